import { afterEach, beforeEach, expect, test } from 'vitest';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { route } from '#net/route';
import { FakeScreen } from '../fakeScreen.ts';
import { dbUserBasic } from '../records/playerRecords.ts';
import { TYPE_CORPS_MANAGE } from './cardTypes.ts';
import { HoverCorpsManage } from './hoverCorpsManage.ts';
import { PanelChangeIcon } from './panelChangeIcon.ts';
import { PanelChangeName } from './panelChangeName.ts';
import { PanelPlayer, panelPlayer } from './panelPlayer.ts';
import { PanelPlayerInfo } from './panelPlayerInfo.ts';
import { POS_VICE } from './positions.ts';
import type { TabChangeHeadFrame } from './tabChangeHead.ts';

let screen: FakeScreen;
/** how many the player holds */
let held: Record<number, number>;

/**
 * Looks into held at the time of the call, so a test can fill the bag after the screen is open. A
 * source from getItemClass keeps the count that it was made with.
 */
class Inventory {
  countItem = (id: number) => held[id] ?? 0;
  getItemClass = (id: number) => ({ cntSrc: new DataSource(held[id] ?? 0) });
}

/** The player has never met anybody. */
class Collection {
  hasHeroHandbook = () => false;
}

class Friends {
  blackList: string[] = [];
  isFriend = () => false;
  isBlack = (id: string) => this.blackList.includes(id);
  /**
   * Each id comes back as the result for that player, so the user id in a test is also the
   * server's verdict: '0' accepts and '1121' refuses with that code.
   */
  doApplyFriend = (ids: string[], answer: (reply: object) => void) => answer({ code: 0, result: ids.map(Number) });
  doAddBlack = (id: string) => this.blackList.push(id);
  doRemoveBlack = (id: string) => this.blackList.splice(this.blackList.indexOf(id), 1);
}

/**
 * A counter of 2 uses up the free names, so the rename tests take the paid way. Frame 1 is the one
 * in use, which makes frame 2 a real change.
 */
const document = { nickName: '子龙', level: 2, xp: 30, avatarId: 630_001, headFrameId: 1, counter: { changeName: 2 } };

beforeEach(async () => {
  held = {};
  const managers = { 'inventory.Inventory': Inventory, 'friend.Friend': Friends, 'recruit.RecruitManager': Collection };
  screen = await FakeScreen.open(document, managers);
  // These rows fix the numbers that the tests rely on: a price of 200, room for one blocked
  // player, and 60 xp to leave level 2.
  changeRow('const', 'CHANGE_NAME_COST', { value: 200 });
  changeRow('const', 'BLACKLIST_MAX', { value: 1 });
  changeRow('xp', 2, { exp: 60 });
});

afterEach(() => {
  screen.close();
  // The records live in a module and outlast the screen; without this, a player known to one test
  // would be known to the next.
  dbUserBasic.clear();
});

/**
 * Writes the record straight into the store, so that a card can show the player without an answer
 * from the server.
 */
const known = (userId: string) => dbUserBasic.setData(userId, { userId, level: 7, nickName: userId });

test('a double tap pays for one name', () => {
  // Item 2 is the diamonds, and 200 of them match the price exactly, so the edge of the check is
  // covered as well.
  held = { 2: 200 };
  const panel = screen.push(new PanelChangeName());
  expect([panel.lbFree.visible, panel.lbCost.text]).toEqual([false, '200']);
  panel.txNickName.text = '赵 云';
  screen.tap(panel.bnOk);
  // The space is refused with 1223 and the panel stays open, which is why the same panel can go on
  // with a corrected name.
  expect(screen.toasts()).toEqual(['1223']);
  panel.txNickName.text = '赵云';
  screen.tap(panel.bnOk);
  screen.tap(panel.bnOk);
  expect(screen.answer()).toEqual([route.changeName, { nickName: '赵云' }]);
  // One request was answered and none is left, so the second tap sent nothing.
  expect([screen.asked, panel.destroyed, screen.toasts()]).toEqual([[], true, ['1222']]);
});

// With 199 of 200 diamonds the panel closes without a request. With one ticket the request goes
// out and the panel stays open, because no answer has come yet.
test.each([
  ['short of diamonds', { 2: 199 }, 0],
  ['a ticket in place of diamonds', { 77: 1 }, 1],
])('a new name: %s', (_what, bag, requests) => {
  held = bag;
  const panel = screen.push(new PanelChangeName());
  panel.txNickName.text = '赵云';
  screen.tap(panel.bnOk);
  screen.game.settle();
  expect([screen.asked.length, panel.destroyed]).toEqual([requests, !requests]);
});

test('what is chosen for the head is sent, and nothing else', () => {
  const same = screen.push(new PanelChangeIcon());
  screen.tap(same.btnConfirm);
  screen.game.settle();
  // Nothing was changed, so the panel closes at once without asking the server.
  expect([screen.asked, same.destroyed]).toEqual([[], true]);

  const panel = screen.push(new PanelChangeIcon());
  panel.tabBar.tapItem(1);
  screen.game.frames();
  const { lsIcon } = panel.viewStack.contentOf(1) as TabChangeHeadFrame;
  // Row 1 is a frame that the player has, with id 2. Row 3 is one that he lacks: its description
  // is toasted, and both the selection and the panel's id stay with row 1.
  lsIcon.tapItem(1);
  lsIcon.tapItem(3);
  expect([panel.selectFrameId, lsIcon.selectedIndex, screen.toasts()]).toEqual([2, 1, ['在节庆活动中获得']]);
  screen.tap(panel.btnConfirm);
  screen.tap(panel.btnConfirm);
  expect([screen.answer(), screen.asked]).toEqual([[route.changeHeadFrameId, { id: 2 }], []]);
  expect(panel.destroyed).toBe(true);
});

test('nobody is blocked before it is known who he is, nor beyond the limit', () => {
  const stranger = screen.push(new PanelPlayer('12'));
  // No record exists for player 12, so the button is not enabled yet and the tap has no effect.
  screen.tap(stranger.bnBlack);
  expect([kuser.friend.blackList, screen.toasts()]).toEqual([[], []]);

  known('13');
  const card = screen.push(new PanelPlayer('13'));
  // The import is a live binding, so panelPlayer shows the newest card each time it is read, and
  // undefined after the last has closed.
  expect([stranger.destroyed, panelPlayer]).toEqual([true, card]);
  screen.tap(card.bnBlack);
  expect([kuser.friend.blackList, card.bnBlack.text, screen.toasts()]).toEqual([
    ['13'],
    getCStr('lbPlayerInfoCancelShield'),
    ['1141'],
  ]);
  // Player 13 already fills the one place on the list, so 14 is turned down with 1120.
  known('14');
  screen.tap(screen.push(new PanelPlayer('14')).bnBlack);
  expect([kuser.friend.blackList, screen.toasts()]).toEqual([['13'], ['1120']]);
  panelPlayer?.close();
  expect(panelPlayer).toBeUndefined();
});

test('a friend request that the server refuses is no success, and robots get none', () => {
  const told = (userId: string) => {
    known(userId);
    screen.tap(screen.push(new PanelPlayer(userId)).bnFriend);
    return screen.toasts();
  };
  expect(['0', '1121', 'robot_5'].map(told)).toEqual([['1119'], ['1121'], ['1119']]);
});

test('the leader of a guild expels a member, and his card closes', () => {
  const expelled: string[] = [];
  const kick = (userId: string, done: () => void) => {
    expelled.push(userId);
    done();
  };
  // Gives the user a guild in which player 15 is a vice leader; that is why the hover offers to
  // recall him from the post. The fake kick reports back at once, so the closing of both views can
  // be checked directly.
  Object.assign(kuser, { corps: { cda: { members: { 15: { pos: POS_VICE } } }, kick } });
  const card = screen.push(new PanelPlayer('15', TYPE_CORPS_MANAGE));
  screen.tap(card.bnBlack);
  screen.game.settle();
  const hover = director.scene.findLastView(HoverCorpsManage);
  expect(hover?.bnVice.text).toBe(getCStr('lbPlayerInfoRecallViceCorps'));
  if (hover) screen.tap(hover.bnKick);
  screen.game.settle();
  expect([expelled, card.destroyed, hover?.destroyed]).toEqual([['15'], true, true]);
});

test('the own profile follows the document, and shows how far the next level is', () => {
  const panel = screen.push(new PanelPlayerInfo());
  // The visible part of the bar as a share of its width. A bar without a clip counts as full.
  const share = () => (panel.imProgress.clipRect?.width ?? panel.imProgress.width) / panel.imProgress.width;
  expect([panel.lbXp.text, share()]).toEqual(['30/60', 0.5]);
  kuser.remote.apply({ nickName: '赵云' });
  expect(panel.lbName.text).toBe('赵云');
  // Makes the player's level 2 the highest. The progress is read on opening, so a second panel is
  // needed to see the difference.
  table.playerMaxLevel = 2;
  const another = screen.push(new PanelPlayerInfo());
  expect([another.lbXp.text, another.imProgress.clipRect]).toEqual(['已满级', undefined]);
});
