/*
 * Plays the race on a fake screen on its seventh day, with the real managers and the real panel.
 * One test follows a quest from tap to claimed and lets a board answer after the panel has closed.
 * The other pages through the days and compares counts of live objects to find leftovers. Both
 * start from the panel that beforeEach opens, and the screen is closed after each.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { ActivityState } from '#activity/records';
import { countLive, watchLive } from '#engine/live';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import { Inventory } from '#items/bag/inventory';
import { route } from '#net/route';
import { LeaderBoard } from '#player/boards/leaderBoard';
import { FakeScreen } from '#player/fakeScreen';
import './activities.ts';
import type { IrOpenServerTask } from './irOpenServerTask.ts';
import { OpenServerRankManage } from './openServerRankManage.ts';
import { OpenServerTimerManager } from './openServerTimerManager.ts';
import { PanelOpenServerRank3 } from './panelOpenServerRank3.ts';
import type { WidgetOpenServerTask } from './widgetOpenServerTask.ts';

const DAYS = [1, 2, 3, 4, 5, 6, 7];
const QUEST = 292701;

let screen: FakeScreen;
let panel: PanelOpenServerRank3;
beforeEach(async () => {
  const now = Math.floor(getServerTime() / OneSecond);
  const day = OneDay / OneSecond;
  // The records hold seconds while getServerTime gives milliseconds, hence the division above. The
  // ranking still has 500 seconds to run.
  const times = { b: now - 7 * day, s: now + 500, e: now + day, state: ActivityState.OPEN };
  // Each id is a group plus the day: 2920 and day 7 give 2927, the activity that the claim below
  // names.
  const ids = DAYS.flatMap((day) => [2900, 2910, 2920, 2930, 2970].map((group) => group + day));
  const remote = {
    openTime: getServerTime() - 6 * OneDay,
    activity: Object.fromEntries([29, ...ids].map((id) => [id, times])),
    questActivity: { [QUEST]: [15] },
  };
  screen = await FakeScreen.open(remote, {
    'inventory.Inventory': Inventory,
    'campaign.ActivityMan': ActivityMan,
    'com.LeaderBoard': LeaderBoard,
    'campaign.OpenServerRankManage': OpenServerRankManage,
    'campaign.OpenServerTimerManager': OpenServerTimerManager,
  });
  panel = screen.push(new PanelOpenServerRank3());
});
afterEach(() => screen.close());

test('a quest of the day is claimed once; the board may answer when its page has gone', () => {
  // The board's request is taken out of the queue and held back, so that the claim is the next one
  // to be answered and the queue can end up empty.
  const [board] = screen.asked.splice(0, 1);
  expect(board[1]).toMatchObject({ board: 'race7' });
  screen.tap(panel.lsTab.rows[1]);
  const page = panel.viewStack.contentOf(1) as WidgetOpenServerTask;
  const row = () => (page.ls.rows as IrOpenServerTask[]).find(({ data }) => data.id === QUEST) as IrOpenServerTask;
  screen.tap(row().bnClaim);
  // The second tap comes before any answer and must not send a second claim; the empty queue below
  // proves it.
  screen.tap(row().bnClaim);
  kuser.remote.receive({ [`questActivity.${QUEST}`]: [-1] });
  expect(screen.answer()).toEqual([route.claimQuestActivity, { actId: 2927, qid: QUEST }]);
  expect([screen.asked, row().imClaimed.visible, row().bnClaim.visible]).toEqual([[], true, false]);
  panel.close();
  screen.game.settle();
  const [, , answer] = board;
  // By now the panel is closed, so showBoard has to keep the places in its rows without touching
  // the labels of the page.
  answer({ code: 0, top: [], mine: [] });
});

test('paging through all days leaves nothing behind', () => {
  const page = () => {
    for (const way of [panel.bnLeft, panel.bnRight]) {
      // Seven days take six steps: left from 7 down to 1, then right back to 7, so each round ends
      // where it began.
      for (const _ of DAYS.slice(1)) {
        screen.tap(way);
        for (const tab of panel.lsTab.rows.keys()) panel.tabs.onSelectTab(tab);
        screen.game.settle();
      }
    }
  };
  // The first round runs uncounted, so that what is made once and kept does not look like a
  // leftover.
  page();
  watchLive(true);
  page();
  const once = countLive();
  for (let i = 0; i < 3; i++) page();
  // Three more rounds must leave the same count as one; anything kept per visit would add up here.
  expect(countLive()).toEqual(once);
  watchLive(false);
});
