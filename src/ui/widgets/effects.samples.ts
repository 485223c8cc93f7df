/*
 * Builds widgets with fixed texts, pictures and numbers, so that each can be looked at by itself.
 * A call makes a new widget, sets it up in the order its class needs and returns it; the caller
 * puts it on the stage. Some of these functions also carry a number, `seenAfter`.
 */
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { BubbleTips, BubbleTipsBase } from './bubbleTips.ts';
import { TweenFlower, Unlock, WidgetNewYear } from './effects.ts';
import { FailHint } from './failHint.ts';
import { FloatImage } from './floatImage.ts';
import { WidgetBossHp } from './widgetBossHp.ts';
import { WidgetHeroStar } from './widgetHeroStar.ts';
import { WidgetHeroStar2 } from './widgetHeroStar2.ts';

/** It pops up above the button that has it. */
export const bubble = () => {
  const button = Object.assign(new Image(), { source: 'icon-hero_png' });
  button.addChild(new BubbleTips('又有武将来投！'));
  return button;
};
bubble.seenAfter = 1500;
export const lastingBubble = () => new BubbleTipsBase('今日贡品待领取');
export const newYear = () => new WidgetNewYear();
newYear.seenAfter = 1500;
export const failHint = () => new FailHint();
export const floating = () => new FloatImage('icon-gift_png');
floating.seenAfter = 300;

export const flower = () => {
  const flower = new TweenFlower(true);
  flower.changeResultImg('icon-gem-ruby_png');
  return flower;
};

export const unlocking = () => {
  const lock = new Unlock();
  // The spring starts when the lock comes to the stage, and `once` keeps a second entry from
  // playing it again.
  lock.once('enterStage', () => lock.unlock());
  return lock;
};
unlocking.seenAfter = 200;

export const bossLife = () => {
  const sizes = { dbWidth: 400, dbHeight: 40, width: 396, height: 36 };
  const bar = new WidgetBossHp(
    3,
    ['bar-fill-red_png'],
    ['bar-fill-gold_png', 'bar-fill-plum_png'],
    'bar-track_png',
    sizes,
  );
  bar.setHp(250, 300);
  return bar;
};

export const stars = () => {
  const column = Object.assign(new Group(), { flow: 'column', gap: 24, align: 'center' });
  for (const [mode, count] of [
    [1, 3],
    [1, 7],
    [4, 5],
    [2, 8],
  ]) {
    // The mode has to be set before `addChild`, because the star row reads it when it is added.
    const row = column.addChild(Object.assign(new WidgetHeroStar(), { STAR_MODE: mode }));
    row.setStar(count);
  }
  const glowing = column.addChild(new WidgetHeroStar2());
  glowing.setStar(7);
  // Comes after `setStar`, which ends by stopping any glow.
  glowing.playStarAni(8);
  return column;
};
