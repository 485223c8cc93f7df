/*
 * Plays whole festival hubs on a fake screen, from opening a hub through its tabs to the pages
 * inside. A test changes any table rows it needs, calls enter with the activities that run, and
 * then opens a hub through its manager or by pushing the panel. What the server would send later
 * is put in with kuser.remote.apply, and the frames after it let the views catch up. The screen is
 * shared by the helpers and closed after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import type { HolidayAct } from '#activity/model/groups';
import { dragonBoatIds, midAutumnIds, newYearIds } from '#content/tables/ids';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { PanelRule } from '#ui/rules/panelRule';
import '#items/cells/rewardCells';
import '#ui/heads/widgetRankFlag';
import '../guest/holidayHeroDisplay.ts';
import type { TabHolidayHeroDisplay } from '../guest/holidayHeroDisplay.ts';
import '../quests/holidayDailyQuest.ts';
import type { TabHolidayDailyQuest, WidgetHolidayDailyQuestReward } from '../quests/holidayDailyQuest.ts';
import '../quests/holidayDailyTask.ts';
import { piecesOf, rewardsOn } from '../quests/piecing.ts';
import '../signIns/holidayAccSign.ts';
import '../signIns/holidaySign.ts';
import { PanelHoliday, PanelHoliday2, PanelHoliday3 } from './hubs.ts';
import type { HolidayManager2, HolidayManager3 } from './managers.ts';
import './managers.ts';

let screen: FakeScreen;
afterEach(() => screen.close());

/**
 * An activity that has begun and ends far ahead, on its first day with nothing claimed. Fields
 * passed in replace these defaults.
 */
const running = (record = {}) => ({ b: 1, e: 9e9, record: { day: 1, claim: {}, ...record } });
const allOf = (...ids: number[]) => Object.fromEntries(ids.map((id) => [id, running()]));

async function enter(activity: object, questActivity = {}): Promise<void> {
  screen = await FakeScreen.open({ level: 30, activity, questActivity }, { 'campaign.ActivityMan': ActivityMan });
  screen.game.frames(5);
}
/**
 * The type is taken on the caller's word and not checked.
 */
const act = <A>(id: number) => kuser.activityMan.getActivity(id) as A;
/**
 * An end of 2 lies long in the past, so the activity is over as soon as the change has settled.
 */
const close = (id: number) => {
  kuser.remote.apply({ [`activity.${id}`]: { b: 1, e: 2 } });
  screen.game.settle();
};
const namesIn = ({ tabBar }: PanelHoliday2) => tabBar.items.map((tab) => (tab as { act: HolidayAct }).act.id);
/**
 * Gives undefined when no tab is selected, since the index then matches no name.
 */
const chosenIn = (hub: PanelHoliday2) => namesIn(hub)[hub.tabBar.selectedIndex];

test('a festival opens on the tab that its place says, keeps the chosen one, and ends with its hub', async () => {
  const { hub, exchange, tasks, sign, taskShop } = midAutumnIds;
  // two more, who sign in there as well
  for (const id of [exchange, taskShop]) changeRow('activity', id, { id, clientType: 'oneYearAccSign', name: `${id}` });
  // Only this activity gets a rule, which is why the help button is hidden on the first tab shown
  // and can be tapped once this one is chosen.
  changeRow('activity', sign, { customCfg: { rule: 'lbPuzzleRule' } });
  // The exchange is left out, so it never opens and has no tab below although its row was changed.
  await enter(allOf(hub, tasks, sign, taskShop));
  const manager = act<HolidayManager2>(hub);
  expect(manager.invokeDisplay()).toBe(true);
  screen.game.settle();
  const [panel] = director.scene.findViews(PanelHoliday2);
  // The chosen tab is the last of the three, so opening does not simply take the first.
  expect([namesIn(panel), chosenIn(panel)]).toEqual([[tasks, sign, taskShop], taskShop]);
  expect(panel.btnHelp.visible).toBe(false);

  panel.tabBar.tapItem(1);
  screen.tap(panel.btnHelp);
  expect(director.scene.findViews(PanelRule)).toHaveLength(1);
  director.scene.findViews(PanelRule)[0].close();
  // Closing the first tab moves the chosen one from index 1 to 0. It must stay chosen by its
  // activity and not by its position.
  close(tasks);
  expect([namesIn(panel), chosenIn(panel)]).toEqual([[sign, taskShop], sign]);
  close(sign);
  close(taskShop);
  // The hub itself still runs here, so it stays open with an empty bar and a hidden stack until
  // its own activity ends.
  expect([namesIn(panel), panel.viewStack.visible]).toEqual([[], false]);
  close(hub);
  expect([director.scene.findViews(PanelHoliday2), manager.invokeDisplay()]).toEqual([[], false]);
});

test('fifteen tabs make the page that is seen, and fifty visits to all of them leave nothing behind', async () => {
  const { hub } = midAutumnIds;
  const ids = Array.from({ length: 15 }, (_, i) => 90_001 + i);
  for (const id of ids) changeRow('activity', id, { id, clientType: 'oneYearAccSign', name: `${id}` });
  // The hub takes its tabs from this list, so the fifteen invented activities replace its usual
  // ones.
  changeRow('activity', hub, { customCfg: ids });
  await enter(allOf(hub, ...ids));
  const panel = screen.push(new PanelHoliday2(act(hub)));
  const pages = () => ids.filter((_, i) => panel.viewStack.contentOf(i)).length;
  // A page is made on the first visit to its tab, so one exists after opening.
  expect(pages()).toBe(1);
  // Fifty visits over fifteen tabs reach each at least three times and end on index 4, as 49 % 15
  // is 4.
  for (let visit = 0; visit < 50; visit++) panel.tabBar.tapItem(visit % ids.length);
  screen.game.settle();
  const shown = panel.viewStack.children.filter(({ visible }) => visible);
  // Repeated visits reuse the pages: fifteen were made in fifty visits, and one of them is
  // visible.
  expect([pages(), shown.length]).toEqual([ids.length, 1]);
  panel.close();
  screen.game.settle();
});

test('the guest leads to where he can be won, in the hub in which he stands', async () => {
  const { hub, hero, sign } = newYearIds;
  await enter(allOf(hub, hero, sign));
  // Opens the hub on the tab of the given activity, which is the first, so its page is content 0.
  act<HolidayManager3>(hub).onOpenPanel2(hero);
  screen.game.settle();
  const [panel] = director.scene.findViews(PanelHoliday3);
  const page = panel.viewStack.contentOf(0) as TabHolidayHeroDisplay;
  // The time is 1 day, 2 hours, 3 minutes and 4 seconds in milliseconds. Days are folded into
  // three digits of hours, so 26 hours read 0, 2, 6, followed by 03 and 04.
  expect(page.duration2hhmmss2(93_784_000)).toEqual([0, 2, 6, 0, 3, 0, 4]);
  screen.tap(page.btnGo);
  screen.game.settle();
  // The tap switches the tab inside the same hub; a second panel would make the count 2.
  expect([director.scene.findViews(PanelHoliday3).length, panel.tabBar.selectedIndex]).toEqual([1, 1]);
});

test('a picture is uncovered by its quests; each prize is claimed once, and a new day covers it again', async () => {
  const { hub, puzzle } = dragonBoatIds;
  const [first] = rewardsOn(puzzle, 1);
  // Two of the quests behind the first prize are already claimed, so two pieces are uncovered at
  // the start.
  await enter(allOf(hub, puzzle), Object.fromEntries(first.questId.slice(0, 2).map((id) => [id, [-1]])));
  const panel = screen.push(new PanelHoliday(act(hub)));
  const page = panel.viewStack.contentOf(0) as TabHolidayDailyQuest;
  const pictures = () => page.gpPuzzle.children.map((image) => (image as unknown as { source: string }).source);
  const covered = (n: number) => `pintu0${n}_1_png`;
  expect(pictures().slice(0, 3)).toEqual(['pintu01_png', 'pintu02_png', covered(3)]);
  const prize = page.widgetQuest1 as WidgetHolidayDailyQuestReward;
  expect([prize.lbProgress.text, prize.imgDot.visible]).toEqual(['2/3', false]);

  // This progress reaches the quest's count without being claimed, and that is enough to uncover
  // the piece.
  kuser.remote.apply({ [`questActivity.${first.questId[2]}`]: [99] });
  screen.game.frames(40);
  // The prize can now be claimed, and the hub's own mark rises to 1 with it.
  expect([pictures()[2], prize.lbProgress.text, act<HolidayAct>(hub).up.value]).toEqual(['pintu03_png', '3/3', 1]);
  screen.tap(prize.widgetItem);
  screen.tap(prize.widgetItem);
  // The claim is applied before the request is answered. The second tap must still not have added
  // a request, which the empty queue below shows.
  kuser.remote.apply({ [`activity.${puzzle}.record.claim`]: { 1: 1 } });
  expect(screen.answer()).toEqual([route.claimActivity, { actId: puzzle, args: { id: 1 } }]);
  expect([screen.asked, prize.imClaim.visible, act<HolidayAct>(hub).up.value]).toEqual([[], true, 0]);

  // The whole record is replaced, so yesterday's claim goes with it. The second day has other
  // quests without progress, hence 0/3 and every piece covered again.
  kuser.remote.apply({ [`activity.${puzzle}.record`]: { day: 2, claim: {} } });
  screen.game.settle();
  expect(pictures()).toEqual(piecesOf(rewardsOn(puzzle, 2)).map((_, i) => covered(i + 1)));
  expect([prize.lbProgress.text, prize.imClaim.visible]).toEqual(['0/3', false]);
});
