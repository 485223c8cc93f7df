/*
 * Runs a page of goals on a fake screen, with three quests of one activity behind it. Before each
 * test the quest rows go into the fake table and their progress into the remote document, and only
 * then is the screen opened. The test compares the rows with the count of waiting quests, taps,
 * and applies the new progress by hand, since the rows and the count both follow that progress.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { collegeActivityId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import '#items/cells/widgetItem'; // what is given
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { PanelCampainEmpty } from '../hubs/panelCampainEmpty.ts';
import type { Activity } from '../model/activity.ts';
import { ActivityMan } from '../model/activityMan.ts';
import { waitingQuests } from './goal.ts';
import { goalsPage } from './goalsPage.ts';
import type { IrGoal } from './irGoal.ts';

class PanelGoals extends goalsPage('EventHeroes') {}

let screen: FakeScreen;

beforeEach(async () => {
  // `more` is spread last, so it can add a `forward` or replace one of the defaults.
  const quest = (id: number, more: object) => {
    const row = { id, actId: collegeActivityId, desc: `quest ${id}`, count: 5 };
    changeRow('activityReward', [collegeActivityId, id], { ...row, fixedReward: [[itemIds.ITEM_GOLD, 9]], ...more });
  };
  quest(1, { forward: 400 });
  quest(2, { forward: 400 });
  quest(3, {});
  // Against a count of 5 the quests are under way (2), claimed (-1) and waiting for their claim
  // (5).
  const remote = { activity: { [collegeActivityId]: { b: 1, e: -1 } }, questActivity: { 1: [2], 2: [-1], 3: [5] } };
  screen = await FakeScreen.open(remote, { 'campaign.ActivityMan': ActivityMan });
});
afterEach(() => screen.close());

test('what waits comes first, is claimed once, and stays in its place', () => {
  const activity = kuser.activityMan.getActivity(collegeActivityId) as Activity;
  const [page, dot] = [new PanelGoals(activity), waitingQuests(activity)];
  expect(dot.value).toBe(1);
  screen.push(new PanelCampainEmpty(page));
  const rows = () => page.lsGoal.rows as IrGoal[];
  const looks = () => rows().map(({ lbGoal, currentState }) => [lbGoal.text, currentState]);
  const [first, second] = [
    ['quest 1', 'going'],
    ['quest 2', 'done'],
  ];
  // The order by id would be 1, 2, 3; the waiting quest moves to the front and the claimed one to
  // the end.
  expect(looks()).toEqual([['quest 3', 'claim'], first, second]);
  expect([rows().map(({ bnGo }) => bnGo.visible), rows()[1].lbProgress.text]).toEqual([[false, true, false], '2/5']);
  screen.tap(rows()[0].bnClaim);
  // The second tap comes before any answer to the first, and must not ask again: `screen.asked`
  // has to be empty further down.
  screen.tap(rows()[0].bnClaim);
  expect(screen.answer()).toEqual([route.claimQuestActivity, { actId: collegeActivityId, qid: 3 }]);
  // Only the progress changes here. The row turns to `done` through its binding, without a new
  // sort, so it is still the first.
  kuser.remote.apply({ 'questActivity.3': [-1] });
  expect([looks()[0], screen.asked, dot.value]).toEqual([['quest 3', 'done'], [], 0]);
});
