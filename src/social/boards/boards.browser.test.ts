/*
 * Plays the boards through a FakeScreen: a test opens PanelRank, answers the requests it sends and
 * reads the labels and states of the page. The helper open does the first exchange, so tests begin
 * with a filled page. Requests have to be answered in the order they are sent, and each answer
 * returns the route and the question, which the tests compare. What the player has worshipped is
 * fed in through kuser.remote.receive, apart from the replies.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { ToastReward } from '#items/rewards/toastReward';
import { route } from '#net/route';
import type { BoardRow } from '#player/boards/boardRow';
import { HeroLeaderBoard } from '#player/boards/heroLeaderBoard';
import { LeaderBoard } from '#player/boards/leaderBoard';
import { FakeScreen } from '#player/fakeScreen';
import { dbUserBasic, type UserBasic } from '#player/records/playerRecords';
import type { BoardTab } from './boardTab.ts';
import { PanelRank } from './panelRank.ts';
import { PanelRankWorship } from './panelRankWorship.ts';
import { BOARD_ARR, RankBoardMgr } from './rankBoardMgr.ts';
import type { TabRankBestHero } from './tabRankBestHero.ts';
import type { TabRankLevel } from './tabRankLevel.ts';

const managers = {
  'com.LeaderBoard': LeaderBoard,
  'rank.HeroLeaderBoard': HeroLeaderBoard,
  'rank.RankBoardMgr': RankBoardMgr,
};

let screen: FakeScreen;
// Each test gets its own screen and player. The cards are laid into dbUserBasic beforehand, so
// that names can appear while the tests answer nothing but board and worship requests.
beforeEach(async () => {
  screen = await FakeScreen.open({ level: 30, mainPowerClient: 250_000 }, managers);
  const cards = { ann: '听雨楼', bob: '观沧海', [kuser.remote.data.userId]: '我' };
  for (const [userId, nickName] of Object.entries(cards)) {
    dbUserBasic.setData(userId, { userId, nickName, level: 9 } as UserBasic);
  }
});
afterEach(() => screen.close());

/**
 * Without a value the score follows from the place: the first has 99, the second 98.
 */
const place = (pos: number, uid: string, val: unknown = 100 - pos) => ({ pos, uid, val, worshipNum: 7 });

/**
 * The page is filled by the answer, so it is fetched from the view stack after that. The key
 * decides which tab is selected, and the request must name the same board.
 */
function open<Tab extends BoardTab>(key: string, top: object[], mine: object[] = []): Tab {
  const panel = screen.push(new PanelRank(key));
  expect(screen.answer({ top, mine })).toEqual([route.queryLeaderboard, { board: key }]);
  return panel.viewStack.contentOf(panel.viewStack.selectedIndex) as Tab;
}

const rowsOf = ({ lsRank }: BoardTab) => lsRank.rows as unknown as BoardRow[];

test('the first stands apart, the others follow, and free places up to the twentieth', () => {
  // The same entry goes into top and mine. His value there is 97, yet the page shows 25万, which
  // comes from the mainPowerClient of 250,000 given to the screen.
  const own = place(3, kuser.remote.data.userId);
  const page = open('power', [place(1, 'ann'), place(2, 'bob'), own], [own]);
  expect([page.lbName.text, page.lbScore.text, page.lbWorship.text]).toEqual(['听雨楼', '99', '7']);
  expect([page.lbRank.text, page.lbData.text]).toEqual(['我的排名 3', '25万']);
  // The list starts at the second place, so row 0 is bob, row 1 the player and row 2 the first
  // free one.
  const [second, third, fourth] = rowsOf(page);
  expect([second.lbName.text, second.currentState, third.currentState]).toEqual(['观沧海', 'up', 'own']);
  expect([fourth.gpContent.visible, fourth.imNull.visible]).toEqual([false, true]);
  expect(page.lsRank.data).toHaveLength(19);
});

test('on the board of heroes the player finds himself and his hero', () => {
  const hero = { power: 120_000, cid: 630_011, star: 1 };
  // Here a uid is the player's id and the hero's, joined by an underscore; the names found below
  // show that the id is taken out again.
  const own = place(2, `${kuser.remote.data.userId}_630011`, hero);
  const page = open<TabRankBestHero>('heroPower', [place(1, 'ann_630011', hero), own], [own]);
  expect([page.lbName.text, page.lbRank.text, page.lbData.text]).toEqual(['听雨楼', '我的排名 2', '12万']);
  expect([rowsOf(page)[0].lbName.text, rowsOf(page)[0].currentState]).toEqual(['我', 'own']);
});

test('two quick taps worship once, the reward floats up, and the day’s second bow is refused', () => {
  const top = [place(1, 'ann')];
  const page = open('power', top);
  screen.tap(page.bnWorship);
  const [panel] = director.scene.findViews(PanelRankWorship);
  panel.ti.text = '你好';
  screen.tap(panel.bnWorship);
  // The first tap has set isAsking, so this one sends nothing; the same holds for the tap after
  // the board has answered, while the worship itself is under way.
  screen.tap(panel.bnWorship);
  expect(screen.answer({ top })).toEqual([route.queryLeaderboard, { board: 'power' }]);
  screen.tap(panel.bnWorship);
  // The day's record arrives before the reply, and the last tap of this test is refused by it.
  kuser.remote.receive({ 'worship.power': true });
  const bow = { board: 'power', userId: 'ann', msgId: 'worshipText1', msg: '你好' };
  expect(screen.answer({ reward: [[itemIds.ITEM_GOLD, 2000]] })).toEqual([route.worship, bow]);
  expect([...director.scene.findViews(ToastReward)]).toHaveLength(1);
  expect([...director.scene.findViews(PanelRankWorship)]).toEqual([]);
  // Closing the panel makes the page ask for its board once more; after that nothing may be left
  // open.
  expect(screen.answer({ top })).toEqual([route.queryLeaderboard, { board: 'power' }]);
  expect(screen.asked).toEqual([]);
  screen.tap(page.bnWorship);
  expect(screen.toasts()).toContain(`${code.CANTWORSHIP}`);
});

test('worship on all boards at once leaves out those that have had it', () => {
  kuser.remote.receive({ worship: { level: true, heroPower: true } });
  const page = open<TabRankLevel>('level', [place(1, 'ann')]);
  // The eight keys of BOARD_ARR without the two received above, in the same order.
  const left = ['power', 'title', 'gladiator', 'gladiator2', 'stage', 'stage2'];
  screen.tap(page.bn1click);
  screen.tap(page.bn1click);
  expect(screen.answer()).toEqual([route.worship, { boards: left }]);
  // The reply alone changes nothing: button and red dot stay on until the record of worships is
  // received, as happens next.
  expect([screen.asked, page.bn1click.enabled, kuser.redot.leadboard?.value]).toEqual([[], true, true]);
  kuser.remote.receive({ worship: Object.fromEntries(BOARD_ARR.map((key) => [key, true])) });
  expect([page.bn1click.enabled, kuser.redot.leadboard?.value]).toEqual([false, false]);
});

test('a board that nobody leads asks for no worship', () => {
  // An empty answer leaves first unset and hasFirst false, which hides the button and turns
  // 'waiting' into 'vacant'.
  const page = open('title', []);
  expect([page.bnWorship.visible, page.currentState]).toEqual([false, 'vacant']);
});
