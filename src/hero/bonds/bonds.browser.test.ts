/*
 * Plays the bond panel on a fake screen and checks what the player sees, what is asked of the
 * server and what else opens. Before each test a screen is opened on a copy of a prepared account,
 * and afterwards it is closed. The tests take their fighters from the player state which that
 * account fills, push the panel, tap its cells and give the server's answer by hand.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { readyAccounts } from '#server/accounts/ready';
import { modelManagers } from '../fakeHeroes.ts';
import { HeroDetailType } from '../figures/heroIdle.ts';
import { WidgetUnlock } from '../stars/widgetUnlock.ts';
import { PanelHeroFetter, type WidgetHeroFetterGroup } from './panelHeroFetter.ts';
import type { WidgetHeroFetter } from './widgetHeroFetter.ts';

let screen: FakeScreen;

/** Guan Yu and Zhang Fei fight, Liu Bei assists. */
beforeEach(async () => {
  // The copy keeps what a test changes out of the prepared document.
  screen = await FakeScreen.open(structuredClone(readyAccounts(Date.now()).midway.document), modelManagers);
});
afterEach(() => screen.close());

const heroes = (...figures: string[]) =>
  figures.map((figure) => {
    // The hero must be fighting as well as owned. A missing one throws with its name, which is
    // easier to trace than a panel that fails on undefined.
    const hero = Object.values(kuser.heroManage.heroes).find(
      ({ cid, dsIsEmbattle }) => cid === heroNamed(figure) && dsIsEmbattle.value,
    );
    if (!hero) throw new Error(`${figure} does not fight`);
    return hero.data;
  });
/**
 * Flattens the rows of two into one list in the order shown, so index 1 is the right cell of the
 * first row.
 */
const cellsOf = ({ lsFetter }: PanelHeroFetter) =>
  (lsFetter.children as WidgetHeroFetterGroup[]).flatMap(({ lsItem }) => lsItem.children as WidgetHeroFetter[]);

test('a bond whose partner assists is switched on once, and the player hears of it', () => {
  const panel = screen.push(new PanelHeroFetter(0, heroes('zhangfei')));
  const [peach, tigers, ...empty] = cellsOf(panel);
  // Two bonds and four empty cells make six, the least the panel shows: three rows of two. One
  // hero alone has no arrows.
  expect([panel.btnLeft.visible, panel.btnRight.visible, empty.length]).toEqual([false, false, 4]);
  expect([peach.imgDot.visible, peach.imgMask.visible, tigers.imgMask.visible]).toEqual([true, false, true]);
  screen.tap(peach.gpContent);
  // The second tap comes before the answer and must not cause a second request; the empty
  // screen.asked below proves it.
  screen.tap(peach.gpContent);
  const { mid, fid } = peach.data?.cdata ?? {};
  // The changed flag arrives before the reply is handled, under the same key that the cell is
  // bound to.
  kuser.remote.apply({ [`fettEn.${mid}.${fid}`]: true });
  expect(screen.answer()).toEqual([route.enableFetter, { cid: heroNamed('zhangfei'), fid, st: 1 }]);
  expect([screen.asked, peach.imgDot.visible, peach.imgBg.source]).toEqual([[], false, 'wj-jbbk05_png']);
  expect([...director.scene.findViews(WidgetUnlock)]).toHaveLength(1);
});

test('a bond that is not possible yet shows the partner, once, and asks for nothing', () => {
  const seen: unknown[][] = [];
  addEventListener(def.OPEN_HERO_DETAIL, (...what: unknown[]) => seen.push(what));
  const panel = screen.push(new PanelHeroFetter(0, heroes('zhangfei', 'guanyu')));
  screen.tap(cellsOf(panel)[1].gpContent);
  // The whole list is compared, so opening the partner twice would fail as well.
  expect([seen, screen.asked]).toEqual([[[HeroDetailType.LackHero, heroNamed('zhaoyun')]], []]);
  screen.tap(panel.btnRight);
  expect([panel.btnLeft.visible, panel.btnRight.visible]).toEqual([true, false]);
  expect(cellsOf(panel)[0].imgBg.source).toBe('wj-jbbk05_png');
});
