/*
 * Runs the page of meals against a fake screen and server. serve sets the times of both meals
 * around the present and opens a page on them; the tests then look at the button, the hint at the
 * next meal and the red dot. Since the page reads the meals in its constructor, the times have to
 * be in place before it is made.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { ActivityMan } from '#activity/model/activityMan';
import { mealIds, mealsId } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { getServerTime, OneHour, OneSecond } from '#framework/time/serverTime';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { FoodWing } from './foodWing.ts';
import type { FoodWingManager } from './foodWingManager.ts';
import './foodWingManager.ts';

const [NOON, EVENING] = mealIds;
let screen: FakeScreen;
beforeEach(async () => {
  const managers = { 'inventory.Inventory': Inventory, 'campaign.ActivityMan': ActivityMan };
  screen = await FakeScreen.open({ activity: { [mealsId]: { b: 1, e: -1 } } }, managers);
});
afterEach(() => {
  vi.restoreAllMocks();
  screen.close();
});

/** Each meal lasts for an hour, and begins so many from now. */
function serve(noon: number, evening: number, record = {}): FoodWing {
  // Hours from now, turned into the seconds that b and e are given in; -0.5 means that the meal
  // began half an hour ago.
  const at = (hours: number) => (getServerTime() + hours * OneHour) / OneSecond;
  const meal = (from: number) => ({ b: at(from), e: at(from + 1), record });
  kuser.remote.receive({ [`activity.${NOON}`]: meal(noon), [`activity.${EVENING}`]: meal(evening) });
  // Lets the activities take in the new times before the page reads them.
  screen.game.settle();
  const page = new FoodWing(kuser.activityMan.getActivity(mealsId) as FoodWingManager);
  screen.push(new PanelCampainEmpty(page));
  return page;
}
/**
 * The dot belongs to the manager's id and stands for both meals.
 */
const dot = () => kuser.redot[`activity-${mealsId}`]?.value;

test('what is served is eaten once', () => {
  const page = serve(-0.5, 6);
  expect([page.btnEat.enabled, page.lbNext.visible, dot()]).toEqual([true, false, true]);
  screen.tap(page.btnEat);
  // The first request is still unanswered, so this tap must send nothing.
  screen.tap(page.btnEat);
  kuser.remote.receive({ [`activity.${NOON}.record`]: { haveClaim: true } });
  // answer() is evaluated first and hands back the one request, so asked shows what is left after
  // it: nothing.
  expect([screen.answer(), screen.asked]).toEqual([[route.claimActivity, { actId: NOON }], []]);
  expect([page.btnEat.enabled, page.imBg.source, dot()]).toEqual([false, 'diwangbuji0_png', false]);
});

// Meals last an hour: begun at -2, noon is over and evening comes in 3 hours. With -8 and -2 both
// are over, and the page falls back to the first.
test.each([
  ['between the meals the second one is next', -2, 3, 1],
  ['after both the first one is', -8, -2, 0],
])('%s', (_, noon, evening, next) => {
  const page = serve(noon, evening);
  const times = page.gpTimes.children.map((label) => (label as unknown as { text: string }).text);
  expect([page.btnEat.visible, page.lbNext.text, dot()]).toEqual([false, times[next], false]);
  // If both labels read the same, the check above would pass whichever meal was chosen.
  expect(times[0]).not.toBe(times[1]);
});
