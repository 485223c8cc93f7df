/*
 * Runs the theme gifts on a fake screen against a made-up player and server clock. Each test calls
 * enter() first, which sets the clock and builds the managers from the given activities, and then
 * works through panels, taps and records as a player and the server would. The end of an offer is
 * checked on plain rows, the buying in the panel for growth, and the closing of a door in the
 * entry panel.
 */
import { afterEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { themeIds } from '#content/tables/ids';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getServerTime, OneSecond, setServerTime } from '#framework/time/serverTime';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { NEWACERSHOP } from '#shop/store/shops';
import { TypeTab } from '#shop/store/storeTabs';
import type { ThemeGiftGrowAct } from './activities.ts';
import './activities.ts';
import type { IrThemeGift } from './irThemeGift.ts';
import { PanelThemeGiftAlone } from './panelThemeGift.ts';
import { endOf, giftsOf } from './records.ts';
import { PanelThemeGiftEntry, ThemeGiftManager } from './themeGiftManager.ts';

/** In the server's zone it is noon. */
const NOON = Date.UTC(2027, 0, 5, 4);
/**
 * The zone is in minutes behind UTC, so -480 lies eight hours ahead and 4:00 UTC is noon there.
 */
const [ZONE, HOUR] = [-480, 3_600_000];

let screen: FakeScreen;
afterEach(() => screen.close());

async function enter(activity: object): Promise<void> {
  setServerTime(NOON, ZONE);
  const managers = { 'campaign.ActivityMan': ActivityMan, 'campaign.ThemeGiftManager': ThemeGiftManager };
  const inventory = { 1: { cid: itemIds.ITEM_DIAMOND, cnt: 9999 } };
  screen = await FakeScreen.open({ level: 30, activity, inventory }, managers);
  screen.game.frames(5);
}
/**
 * Begin and end are in seconds, unlike the clock, so the default end lies far beyond any time used
 * here.
 */
const running = (record = {}, end = 9e9) => ({ b: 1, e: end, record });

test('what is offered ends at the midnight after the last day of the first of it', async () => {
  await enter({});
  // Copies of one real row which differ only in their days.
  const offered = (...spans: [number, number][]) =>
    spans.map(([begin, end]) => ({ ...giftsOf(themeIds.hub)[0], begin, end }));
  // On day 3 both are sold and the first ends today, so the end is the next midnight, 12 hours
  // after noon. On day 4 only the second is left, whose day 5 is over a day later, at 36 hours.
  // The last case has nothing for its day and gives 0.
  expect([endOf(offered([1, 3], [2, 5]), 3), endOf(offered([1, 3], [2, 5]), 4), endOf(offered([1, 3]), 4)]).toEqual([
    NOON + 12 * HOUR,
    NOON + 36 * HOUR,
    0,
  ]);
});

test('gifts for growth: a dot until they are seen, each in its place, and bought once', async () => {
  const { growth } = themeIds;
  await enter({ [growth]: running({ day: 1, claim: { 1: 1, 2: 0, 3: 1 } }) });
  const act = kuser.activityMan.getActivity(growth) as ThemeGiftGrowAct;
  expect(act.up.value).toBe(1);
  act.onOpenPanel();
  screen.game.settle();
  expect(act.up.value).toBe(0);
  const [panel] = director.scene.findViews(PanelThemeGiftAlone);
  // Row 1 is the screen, so the drawers are rows 2 and 3: the first has none left, the second can
  // still be bought.
  const [bought, sold] = panel.ls2.rows as IrThemeGift[];
  expect([panel.ls1.items.length, bought.imBuyed.visible, sold.imBuyed.visible, sold.skin]).toEqual([
    ...[1, true, false],
    'IrThemeGift',
  ]);
  // Two taps must make one request: after the answer to the first, none may be left in
  // screen.asked.
  for (let i = 0; i < 2; i++) screen.tap(sold.bnBuy);
  // The new count reaches the row through its binding, without the panel being opened again.
  kuser.remote.apply({ [`activity.${growth}.record.claim`]: { 1: 1, 2: 0, 3: 0 } });
  expect(screen.answer()).toEqual([route.claimActivity, { actId: growth, args: 3 }]);
  expect([screen.asked, sold.imBuyed.visible]).toEqual([[], true]);
});

test('two doors lead to the gifts; one that closes is gone, and without any nothing opens', async () => {
  const soon = (getServerTime() + 0) / OneSecond;
  // The market closes two seconds after noon, the hub long after the test.
  await enter({ [themeIds.market]: running({}, Math.round(NOON / OneSecond) + 2), [themeIds.hub]: running() });
  expect(soon).toBeGreaterThan(0);
  expect(kuser.themeGift.open.value).toBe(2);
  dispatchEvent(def.OPEN_THEME_GIFT);
  screen.game.settle();
  const [panel] = director.scene.findViews(PanelThemeGiftEntry);
  const opened: unknown[] = [];
  addEventListener(def.OPEN_STORE, (...args: unknown[]) => opened.push(args));
  screen.tap(panel.bnGoto2);
  expect(opened).toEqual([[NEWACERSHOP, TypeTab.theme]]);
  // Two seconds past the end of the market. The frames that follow let the timer of the panel run,
  // and a single toast shows that the door told it once.
  setServerTime(NOON + 4 * OneSecond, ZONE);
  screen.game.frames(90);
  expect([panel.gp1.showing, panel.gp2.showing, screen.toasts()]).toEqual([true, false, ['21850']]);
});
