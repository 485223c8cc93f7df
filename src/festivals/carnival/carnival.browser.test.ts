/*
 * Plays the carnival panel in a real browser, from the player's taps down to the requests that
 * reach the net. Each test logs in through open, which builds a FakeScreen with a made-up record
 * and pushes the panel; taps then queue requests, screen.answer() lists and settles them, and
 * kuser.remote.apply plays the server's pushes. The screen is shared by the helpers and closed
 * after each test. The bare imports matter: they load the modules of the carnival's activities,
 * which nothing else here would pull in.
 */
import { afterEach, expect, test } from 'vitest';
import { ActivityMan } from '#activity/model/activityMan';
import { carnivalChestId, carnivalId } from '#content/tables/ids';
import type { Box } from '#engine/display/box';
import { countLive, watchLive } from '#engine/live';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import '#items/cells/rewardCells';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { type IrSevenCarnivalDay2, PanelSevenCarnival2 } from './panelSevenCarnival2.ts';
import { PanelSevenCarnival2ProgressBox } from './progressBox.ts';
import type { SevenCarniavl } from './sevenCarnival.ts';
import './sevenCarnival.ts';
import './sevenCarnivalAdd2.ts';
import './sevenCarnivalChest.ts';
import './sevenCarnivalSign.ts';
import type { WgtSevenCarnival2Sign } from './signPage.ts';
import type { WgtSevenCarnival2TaskList, WidgetSevenCarnival } from './taskPage.ts';

/**
 * Set anew by open, so a test must call open before it touches the screen.
 */
let screen: FakeScreen;
/**
 * The quests of the first day: the ids of a day's activities lie ten apart, with parts 10, 11 and
 * 12 on day one.
 */
const quests = carnivalId + 12;

/**
 * Activity records with the first so many days open. For two days the parts are 10, 11, 12 and 20,
 * 21, 22, beside the carnival and its chests. Times are in seconds, so the server time in
 * milliseconds is divided first.
 */
function running(days: number): Record<string, object> {
  const now = getServerTime() / OneSecond;
  const times = { b: now - 10, e: now + OneDay / OneSecond };
  const ids = Array.from({ length: days }, (_, i) => [10, 11, 12].map((part) => carnivalId + part + 10 * i)).flat();
  return Object.fromEntries([carnivalId, carnivalChestId, ...ids].map((id) => [id, times]));
}

/**
 * What is in more replaces the defaults of the same name, as it is spread last.
 */
async function open(days: number, more: object = {}): Promise<PanelSevenCarnival2> {
  const remote = { vip: 1, activity: running(days), questActivity: {}, ...more };
  screen = await FakeScreen.open(remote, { 'campaign.ActivityMan': ActivityMan });
  return screen.push(new PanelSevenCarnival2(kuser.activityMan.getActivity(carnivalId) as SevenCarniavl));
}
afterEach(() => screen.close());

/**
 * Looked up on each call, so it follows the box that is open now and gives null once that is
 * closed.
 */
const box = () => director.scene.findLastView(PanelSevenCarnival2ProgressBox) as PanelSevenCarnival2ProgressBox;

// The score of 90 lies below the third chest's 140 but is enough for the first one.
test('a chest on the dial tells what it takes, and is claimed once', async () => {
  const panel = await open(3);
  kuser.remote.apply({ [`activity.${carnivalChestId}.record`]: { cnt: 90 } });
  expect([panel.lbProgess.text, panel.lbFinalNum.text]).toEqual(['积分 90', '300']);
  const [first, , third] = panel.gpProgressReward.children as Box[];
  screen.tap(third);
  expect([box().bnClaim.visible, box().imNoClaim.visible, box().lbTips.text]).toEqual([
    false,
    true,
    '积分达到140即可开启',
  ]);
  box().close();
  screen.game.settle();
  screen.tap(first);
  const { bnClaim } = box();
  screen.tap(bnClaim);
  // The second tap comes before the answer, and must not lead to a second request.
  screen.tap(bnClaim);
  expect(screen.answer()).toEqual([route.claimActivity, { actId: carnivalChestId, args: { act: 'claim', id: 1 } }]);
  expect([screen.asked, box()]).toEqual([[], null]);
  // A score beyond the last chest is shown as the dial's most, 300.
  kuser.remote.apply({ [`activity.${carnivalChestId}.record`]: { cnt: 999 } });
  expect(panel.lbProgess.text).toBe('积分 300');
});

test('a day that has not come stays closed; the gift of another one is taken once', async () => {
  const panel = await open(3);
  // With three days open, today has index 2, so index 3 is refused with a message and the
  // selection stays.
  screen.tap(panel.lsDay.rows[3]);
  expect([screen.toasts(), panel.imRankingNow.visible]).toEqual([['21033'], true]);
  screen.tap(panel.lsDay.rows[0]);
  expect(panel.imRankingNow.visible).toBe(false);
  const page = panel.viewStack.contentOf(0) as WgtSevenCarnival2Sign;
  screen.tap(page.wgt3); // for a higher VIP level
  expect([box().bnClaim.visible, box().gpPrice.visible]).toEqual([false, false]);
  expect(box().lbTips.text).toBe('充值升至至尊2后可购买');
  box().close();
  screen.game.settle();
  screen.tap(page.wgt1);
  screen.tap(box().bnClaim);
  // The push with the record comes before the answer here, so the gift is marked as claimed by the
  // record and the box closes by the reply.
  kuser.remote.apply({ [`activity.${carnivalId + 11}.record`]: { claim: { 1: 1 } } });
  expect(screen.answer()).toEqual([route.claimActivity, { actId: carnivalId + 11, args: 1 }]);
  expect([page.wgt1.imClaimed.visible, page.wgt1.imDot.visible, box()]).toEqual([true, false, null]);
});

test('at midnight the next day opens before his eyes, and he stays where he is', async () => {
  const panel = await open(3);
  // Index of the row that is marked as chosen, or -1 if none is.
  const lit = () => (panel.lsDay.rows as IrSevenCarnivalDay2[]).map(({ imCur }) => Number(imCur.visible)).indexOf(1);
  // Today moves from index 2 to 3 while 2 stays chosen, so the sign for today goes out until the
  // player taps the new day.
  kuser.remote.apply({ activity: running(4) });
  screen.game.settle();
  expect([lit(), panel.imRankingNow.visible]).toEqual([2, false]);
  screen.tap(panel.lsDay.rows[3]);
  expect([lit(), panel.imRankingNow.visible, screen.toasts()]).toEqual([3, true, []]);
});

test('quests show how far they are, and keep their places while they are claimed', async () => {
  // A quest's id is its activity's id times 100 plus its place, counted from one.
  const quest = (place: number) => 100 * quests + place;
  // the first asks for a level, the second for a stage, which is counted from one
  const panel = await open(1, { questActivity: { [quest(1)]: [1], [quest(2)]: [12], [quest(4)]: [-2] } });
  screen.tap(panel.lsTab.rows[1]);
  const page = panel.viewStack.contentOf(1) as WgtSevenCarnival2TaskList;
  const rows = () => page.ls.rows as WidgetSevenCarnival[];
  // Progress 1 counts as done, a stage of 12 shows as 11 of 30, a quest without a record starts at
  // 0, and -2 has a text of its own.
  expect(
    rows()
      .map(({ lbProgress }) => lbProgress.text)
      .slice(0, 4),
  ).toEqual(['已完成', '11/30', '0/10', '未得奖励']);
  expect([rows()[0].bnClaim.visible, rows()[1].bnGo.visible, rows()[0].lbScore.text]).toEqual([true, true, '积分+10']);
  screen.tap(rows()[0].bnClaim);
  screen.tap(rows()[0].bnClaim);
  expect(screen.answer()).toEqual([route.claimQuestActivity, { actId: quests, qid: quest(1) }]);
  // The value -1 means claimed. The quest must still be found in row 0, though a freshly sorted
  // list would put it last.
  kuser.remote.apply({ [`questActivity.${quest(1)}`]: [-1] });
  expect([screen.asked, rows()[0].imClaimed.visible, rows()[0].bnClaim.visible]).toEqual([[], true, false]);
});

test('paging through all days leaves nothing behind', async () => {
  const panel = await open(7);
  const page = () => {
    for (const day of [0, 1, 2, 3, 4, 5, 6]) {
      panel.lsDay.tapItem(day);
      panel.lsTab.tapItem(1);
      screen.game.settle();
    }
  };
  // Counting has to start before the first round, so that what this round builds is known.
  watchLive(true);
  page();
  // One full round is the measure: what is made once and kept is already in it, so twenty more
  // rounds must not add anything.
  const once = countLive();
  for (let i = 0; i < 20; i++) page();
  expect(countLive()).toEqual(once);
  watchLive(false);
});
