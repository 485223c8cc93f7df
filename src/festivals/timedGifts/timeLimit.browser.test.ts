/*
 * Plays through the life of timed gifts on a fake screen: arrival, expiry, purchase, claim and
 * creation on request. Each test starts with gift 101 running for one minute, then pushes server
 * records with receive, lets frames pass or taps, and checks the panels, the requests and the
 * values in kuser.open and kuser.redot. Pending requests stay in screen.asked until screen.answer
 * replies to them, so a test decides when the server speaks.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { View } from '#ui/view';
import { PanelTimeLimit, type WidgetTimeLimitTab } from './panelTimeLimit.ts';
import { PanelTimeLimitBuy } from './panelTimeLimitBuy.ts';
import { TabTimeLimit, type WidgetTimeLimit2 } from './tabTimeLimit.ts';
import { TimeLimit } from './timeLimit.ts';
import { TimeLimitTotal } from './timeLimitTotal.ts';

let screen: FakeScreen;
/**
 * TimeLimitTotal takes its sources from both TimeLimit objects in its constructor, so they have to
 * exist by the time it is built.
 */
const managers = {
  'inventory.Inventory': Inventory,
  'campaign.TimeLimit': TimeLimit,
  'campaign.TimeLimitTotal': TimeLimitTotal,
};
/**
 * A record that ends this long after the server time of the call; a negative rest gives one that
 * is already over.
 */
const until = (rest: number, more: object = {}) => ({ ts: getServerTime() + rest, ...more });

beforeEach(async () => {
  screen = await FakeScreen.open({ limitTimeReward: { 101: until(OneMinute) } }, managers);
});
afterEach(() => screen.close());

/**
 * Counts 3000 frames to the minute: minutes(1.1) runs 3300, enough to carry a gift of one minute
 * past its end.
 */
const minutes = (count: number) => screen.game.frames(count * 60 * 50);

/** In the hub. */
function tapFirstCard(): void {
  const page = new TabTimeLimit();
  screen.push(new View({})).addChild(page);
  screen.game.settle();
  screen.tap((page.lsItem.rows[0] as WidgetTimeLimit2).gpClick);
}

const panels = () => director.scene.findViews(PanelTimeLimit);
/**
 * Looks the panel up anew at each call, and gives undefined when none is open.
 */
const names = ([panel] = panels()) => panel?.tabbar.rows.map((row) => (row as WidgetTimeLimitTab).lbUp.text);
const said = (key: string) => [kuser.open[key]?.value, kuser.redot[key]?.value];

test('a gift that has come greets once, runs out by itself, and the panel goes with it', () => {
  const { timeLimit } = kuser;
  // Gift 101 was there when TimeLimit was built and so was noted as running. It is no news and
  // greets nobody, but it does open the common button.
  expect([timeLimit.checkShow(), said('timeLimitTotal')]).toEqual([false, [1, 0]]);
  kuser.remote.receive({ 'limitTimeReward.103': until(2 * OneMinute) });
  // The first call opens the panel and clears the greeting, so the second has nothing to show.
  expect([timeLimit.checkShow(), timeLimit.checkShow()]).toEqual([true, false]);
  screen.game.settle();
  expect(names()).toEqual(['初露锋芒', '攻城拔寨']);
  minutes(1.1);
  // Now 101 is over while 103 has 0.9 minutes left, which keeps the button open. The next minute
  // ends that one too.
  expect([names(), said('timeLimitTotal')]).toEqual([['攻城拔寨'], [1, 0]]);
  minutes(1);
  expect([panels(), said('timeLimitTotal')]).toEqual([[], [0, 0]]);
});

test('what was paid for waits beyond its time, in the panel and behind its card in the hub', () => {
  // The end has passed by a millisecond, yet isComplete makes the gift wait, so it counts for both
  // the button and its red dot.
  kuser.remote.receive({ 'limitTimeReward.101': until(-1, { isComplete: 1 }) });
  expect(said('timeLimit')).toEqual([1, 1]);
  tapFirstCard();
  const [panel] = panels();
  expect([panel.btnClaim.visible, panel.btnRecharge.visible]).toEqual([true, false]);
  screen.tap(panel.btnClaim);
  screen.tap(panel.btnClaim);
  // Two taps, one request: after the answer nothing else is left in asked.
  expect([screen.answer(), screen.asked]).toEqual([[route.claimLimitTimeReward, { id: 101 }], []]);
  kuser.remote.receive({ 'limitTimeReward.101.isClaim': 1 });
  screen.game.settle();
  expect(panels()).toEqual([]);
});

test('a card buys while its gift runs; who is too late is told so', () => {
  tapFirstCard();
  const [popUp] = director.scene.findViews(PanelTimeLimitBuy);
  // The pop-up opened in time, but the gift ends while it is up. The tap must then give a message
  // and send no payment.
  minutes(1.1);
  screen.tap(popUp.btnBuy);
  expect(screen.asked.filter(([asked]) => asked === route.pay)).toEqual([]);
  expect(screen.toasts()).toEqual(['礼包已过时限']);
});

test('a panel opened before its gift is made waits for it', () => {
  const { eventTimeLimit } = kuser;
  expect([eventTimeLimit.createGift(7, false), eventTimeLimit.createGift(11, false)]).toEqual([true, true]);
  // Neither creation opens a panel by itself, as opensPanel is false. This one opens with nothing
  // to list and stays because requests are on their way.
  eventTimeLimit.openPanel();
  screen.game.settle();
  expect(panels()).toHaveLength(1);
  kuser.remote.receive({ 'eventTimeLimitGift.7': until(OneMinute) });
  screen.answer();
  expect(names()).toEqual(['良将聚首']);
  // Gift 7 has a record by now, so a plain call asks for nothing and gives undefined; forced skips
  // that check.
  expect([eventTimeLimit.createGift(7), eventTimeLimit.createGift(7, false, true)]).toEqual([undefined, true]);
});

test('a panel closes when the gift that it waits for is refused', () => {
  // The refusal is intended, so errors logged along the way are kept out of the output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  kuser.eventTimeLimit.createGift(7, false);
  kuser.eventTimeLimit.openPanel();
  screen.game.settle();
  // Any code but OK makes createGift dispatch dsList, with nothing on its way any more. That is
  // how the waiting panel learns that it can close.
  screen.answer({ code: 1 });
  expect(panels()).toEqual([]);
});
