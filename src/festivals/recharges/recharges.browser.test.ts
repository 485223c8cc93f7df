/*
 * Plays the single and the total recharge pages inside their hub against a fake screen. Each test
 * opens the hub with a prepared record, reads the texts and states of the rows, then sends changes
 * through kuser.remote as the server would. Taps are checked by the requests they leave on the
 * screen, and red dots by the `up` value of the activity. The plain imports beside the type
 * imports are needed: a type import is erased, and the page's module would not be loaded.
 */
import { afterEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import type { HolidayAct } from '#activity/model/groups';
import { moonGiftIds } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import '#items/cells/rewardCells';
import '../hubs/managers.ts';
import { PanelHoliday2 } from '../hubs/hubs.ts';
import type { TabHoliday2OneRecharge, WidgetHoliday2OneRecharge } from './holidayOneRecharge.ts';
import './holidayOneRecharge.ts';
import type { TabHoliday2TotalRecharge, WidgetHoliday2TotalRecharge } from './holidayTotalRecharge.ts';
import './holidayTotalRecharge.ts';

/**
 * Filled by open() and closed after each test, so no test sees the state of another.
 */
let screen: FakeScreen;
afterEach(() => screen.close());

/**
 * Runs the hub and one activity for the same span, with the record laid into the activity. It
 * returns the page that the hub has selected; the cast is not checked, so `id` and `Page` have to
 * belong together.
 */
async function open<Page>(id: number, record: object): Promise<Page> {
  const times = { b: 1, e: 9e9 };
  const activity = { [moonGiftIds.hub]: times, [id]: { ...times, record } };
  screen = await FakeScreen.open({ level: 30, activity }, { 'campaign.ActivityMan': ActivityMan });
  screen.game.frames(5);
  const panel = screen.push(new PanelHoliday2(kuser.activityMan.getActivity(moonGiftIds.hub) as HolidayAct));
  return panel.viewStack.contentOf(panel.viewStack.selectedIndex) as Page;
}
const dotOf = (id: number) => kuser.activityMan.getActivity(id)?.up.value;

test('a pack pays three times a day; the next morning money goes for that day alone', async () => {
  const { single } = moonGiftIds;
  const page = await open<TabHoliday2OneRecharge>(single, { day: 1, claim: { 2: 1 }, recharge: { 1: 3, 2: 2 } });
  const rows = () => page.lsItem.rows as WidgetHoliday2OneRecharge[];
  const told = () => rows().map(({ data, lbProgress, currentState }) => [data.cdata.id, lbProgress.text, currentState]);
  // Offer 2 has two of three purchases made and one reward waiting: 3 - 2 + 1 = 2. Offer 3 is
  // untouched and follows, since what can be claimed comes first.
  expect(told().slice(0, 2)).toEqual([
    [2, '2/3', 'claim'],
    [3, '3/3', 'going'],
  ]);
  // The second tap must not ask again: one request is answered below and none is left.
  for (let i = 0; i < 2; i++) screen.tap(rows()[0].btnClaim);
  // With nothing waiting, 3 - 2 + 0 leaves 1, and the dot goes out.
  kuser.remote.apply({ [`activity.${single}.record.claim`]: { 2: 0 } });
  expect(screen.answer()).toEqual([route.claimActivity, { actId: single, args: 2 }]);
  expect([screen.asked, told()[0], dotOf(single)]).toEqual([[], [2, '1/3', 'going'], 0]);

  // The new day changes the list itself: offers of day 2 take the place of those of day 1, and the
  // counts start over.
  kuser.remote.apply({ [`activity.${single}.record`]: { day: 2, claim: {}, recharge: {} } });
  screen.game.settle();
  expect(told()[0]).toEqual([6, '3/3', 'going']);
  screen.tap(rows()[0].btnGoto);
  // The payment has id 1 while the offer has id 6, which shows that the two are kept apart.
  expect(screen.answer()).toEqual([route.pay, expect.objectContaining({ id: 1, entry: `OneRecharge_${single}_6` })]);
});

test('sums are told exactly, and a reward that is reached waits in its place', async () => {
  const { total } = moonGiftIds;
  // 10.1 and 9.9 have no exact binary form, so a plain sum may carry a remainder. The text must
  // still read 30.1.
  const page = await open<TabHoliday2TotalRecharge>(total, { count: 10.1 + 10.1 + 9.9, claim: { 1: 0, 2: 1 } });
  const rows = () => page.lsItem.rows as WidgetHoliday2TotalRecharge[];
  expect(rows()[0].lbDesc.text).toBe('累计充值30元(30.1/30)');
  expect(dotOf(total)).toBe(1);
  // A second entry of 1 raises the dot from 1 to 2, without the page being opened anew.
  kuser.remote.apply({ [`activity.${total}.record`]: { count: 98, claim: { 1: 0, 2: 1, 3: 1 } } });
  expect([rows()[1].currentState, dotOf(total)]).toEqual(['claim', 2]);
});
