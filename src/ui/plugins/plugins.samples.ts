/*
 * Builds sample displays of the plug-ins and of the skip button. The marks go onto a grid of
 * picture cells, each installed first and given its state afterwards. The skip button is made as a
 * bare widget, without a host or a battle, and its parts are switched by hand.
 */
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { getServerTime } from '#framework/time/serverTime';
import { CircleLight } from './circleLight.ts';
import { DiscountTag } from './discountTag.ts';
import { DownTime } from './downTime.ts';
import { EntryHover } from './entryHover.ts';
import { Finger } from './finger.ts';
import { ImgTag } from './imgTag.ts';
import type { Plugin } from './plugin.ts';
import { Redot } from './redot.ts';
import { WidgetSkip } from './widgetSkip.ts';

/** Each on a cell of its own. */
export function marks(): Group {
  const cells = Object.assign(new Group(), { flow: 'tiles', columns: 4, gapX: 64, gapY: 88 });
  // Install precedes the state because setters such as the one of ImgTag need a host to add their
  // picture to.
  const put = <P extends Plugin>(plugin: P, state: Partial<P> = {}) => {
    plugin.install(cells.addChild(Object.assign(new Image(), { source: 'cell-2_png', width: 112, height: 112 })));
    Object.assign(plugin, state);
  };
  put(new Redot(-8, -8), { show: true });
  // Three dots of one class need three hosts. They read 7, 42 and 99+.
  for (const value of [7, 42, 150]) put(new Redot(-8, -8, Redot.TYPE_DOT_NUM), { value });
  put(new DiscountTag(5, -12, -12), { show: true });
  put(new ImgTag('tab_double_png', -12, null, null, -12), { show: true });
  put(new CircleLight(), { show: true });
  put(new DownTime(getServerTime() + 4_000_000, true));
  put(new Finger(40, 40), { show: true });
  put(new EntryHover(), { show: '可以合成武将了' });
  return cells;
}

marks.seenAfter = 1500; // the countdown has begun

/**
 * Returns a function, so that each call builds a fresh widget. Either the cost or the condition
 * shows, not both.
 */
const skip = (costs: boolean) => () => {
  const widget = new WidgetSkip(() => {});
  widget.visible = true;
  widget.gpCost.visible = costs;
  widget.lbSkipCondition.visible = !costs;
  widget.lbSkipCondition.text = '30级解锁';
  return widget;
};
export const skipForItem = skip(true);
export const skipLocked = skip(false);
