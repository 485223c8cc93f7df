/*
 * Opens the friends' panels on a fake screen, taps them as a player would, and checks rows,
 * messages and requests. Each test gets a new screen with the real Friend manager and small
 * substitutes for the chapel, the chat and the store. Requests stay in `screen.asked` until
 * `answer` replies to one by its route. Player records are put into dbUserBasic beforehand through
 * `know`, because rows are drawn from them.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { nameClass } from '#engine/registry';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import type { Reply } from '#net/reply';
import { route } from '#net/route';
import { FakeScreen } from '#player/fakeScreen';
import { dbUserBasic, type UserBasic } from '#player/records/playerRecords';
import { View } from '#ui/view';
import { CHAT_CHANNEL, SUB_FRIEND_RECRUIT } from '../chat/records.ts';
import { Friend } from './friend.ts';
import { PanelFriend } from './panelFriend.ts';
import { PanelFriendRecommend } from './panelFriendRecommend.ts';
import { PanelFriendRecruit } from './panelFriendRecruit.ts';
import { PanelFriendRemove } from './panelFriendRemove.ts';
import type { WidgetFriend1, WidgetFriend2 } from './widgetFriend.ts';

/**
 * PanelFriend binds its heart label to this counter through `heartCount`, so it cannot open
 * without one.
 */
class InteriorManger {
  upPrestige = { dsCounter: new DataSource(7) };
}

/** What was posted, as `send` has it. */
let posts: unknown[][] = [];
/**
 * `send` keeps its arguments, the callback among them, and returns true. Nothing is answered until
 * a test calls that callback itself.
 */
class Chat {
  send = (...post: unknown[]) => {
    posts.push(post);
    return true;
  };
}

/** `systemStore.PanelSystemStore` lies in another feature. */
class Store extends View {
  /**
   * Keeps the item it was opened for, so that a test can see what the player was led to.
   */
  constructor(readonly item: number) {
    super({});
  }
}

let screen: FakeScreen;
beforeEach(async () => {
  nameClass('systemStore.PanelSystemStore', Store);
  posts = [];
  const managers = { 'friend.Friend': Friend, 'interior.InteriorManger': InteriorManger, 'chat.Chat': Chat };
  screen = await FakeScreen.open({ level: 30, stat: {} }, managers);
});
afterEach(() => {
  screen.close();
  // The records belong to a module and not to the screen, so they would otherwise last into the
  // next test.
  dbUserBasic.clear();
});

const know = (ids: string[], more: Partial<UserBasic> = {}) => {
  for (const userId of ids) dbUserBasic.setData(userId, { userId, nickName: userId, level: 9, ...more });
  return ids;
};
/** The friends' list is fetched whenever it may have changed. */
const tellFriends = (...ids: string[]) => {
  const data = Object.fromEntries(ids.map((id) => [id, { real: false }]));
  // Repeated until no such question is left, since the panel may ask again after a change.
  while (screen.asked.some(([name]) => name === route.friendFetchList)) answer(route.friendFetchList, { data });
};
/** Answers the oldest question of a route. */
const answer = (name: string, reply: Partial<Reply> = {}) => {
  const at = screen.asked.findIndex(([asked]) => asked === name);
  if (at < 0) throw new Error(`${name} was not asked`);
  // `screen.answer` replies to the oldest question, so the one that was found is moved to the
  // front first.
  screen.asked.unshift(...screen.asked.splice(at, 1));
  return screen.answer(reply)[1];
};
const timesAsked = (name: string) => screen.asked.filter(([asked]) => asked === name).length;
const open = (...ids: string[]) => {
  const panel = screen.push(new PanelFriend());
  // Only unknown players get a plain record here, so details that a test gave through `know`
  // before are kept.
  for (const id of ids) if (!dbUserBasic.check(id, -1)) know([id]);
  tellFriends(...ids);
  return panel;
};
const rows = <R>(panel: { lsFriend: { rows: unknown } }) => panel.lsFriend.rows as R[];

test('two quick taps send one heart, and whoever has got his goes below the others', () => {
  const panel = open('a', 'b');
  const [{ bnGive, data }] = rows<WidgetFriend1>(panel);
  screen.tap(bnGive);
  screen.tap(bnGive);
  expect(timesAsked(route.friendGiveHeart)).toBe(1);
  // The new state arrives before the reply, and the list is drawn again only with the reply and
  // the fetch after it.
  kuser.remote.receive({ friendList: { [data.userId]: { giveHeart: 0, receiveHeart: 0 } } });
  expect(answer(route.friendGiveHeart)).toEqual({ ids: ['a'] });
  tellFriends('a', 'b');
  // b can still be given a heart and moves up, while a's button is off. The dot stays because of
  // b.
  expect(rows<WidgetFriend1>(panel).map((row) => [row.data.userId, row.bnGive.enabled])).toEqual([
    ['b', true],
    ['a', false],
  ]);
  expect([panel.imDotGive.visible, screen.toasts()]).toEqual([true, ['1130']]);
});

// `told` is the first message and `requests` the number of questions. Nine claims still leave room
// for one more, ten do not.
test.each([
  ['no heart waits', {}, 0, ['1140'], 0],
  ['enough claimed today', { a: { receiveHeart: 1 } }, 10, ['1129'], 0],
  ['one waits', { a: { receiveHeart: 1 } }, 9, [], 1],
])('all hearts are claimed: %s', (_, friendList, receiveHeartCount, told, requests) => {
  kuser.remote.receive({ friendList, stat: { receiveHeartCount } });
  const panel = open('a');
  screen.tap(panel.bnClaimAll);
  screen.tap(panel.bnClaimAll);
  // A refusal is told at each tap, so only the first message is compared. Where a heart waits, the
  // two taps make one request.
  expect([screen.toasts().slice(0, 1), timesAsked(route.friendClaimHeart)]).toEqual([told, requests]);
});

test('of all who have applied some find room, and the empty list says so', () => {
  // Changed before the panel opens, because PanelFriend reads the limit once, when it is made.
  // With a as a friend there is room for one more.
  changeRow('const', 'FRIEND_MAX', { value: 2 });
  const { friend } = kuser;
  const panel = open('a');
  for (const id of know(['b', 'c'])) friend.onPushApply(id);
  panel.tabBar.tapItem(1);
  screen.game.settle();
  expect([rows(panel).length, panel.gpApplys.visible, panel.gpEmpty.visible]).toEqual([2, true, false]);
  screen.tap(panel.bnYesAll);
  // b is taken in and c meets a full list. One friend before and one accepted stay within 2, so
  // the success is told with its number.
  answer(route.friendYes, { result: [0, 4002] });
  expect([screen.toasts(), rows(panel).length]).toEqual([['1124 1'], 1]);
  screen.tap(panel.bnYesAll);
  // The list is full at 2 of 2, so the panel refuses without asking. `toasts` gives only what was
  // told since it was last called.
  expect([screen.toasts(), timesAsked(route.friendYes)]).toEqual([['1128'], 0]);
  screen.tap(panel.bnNoAll);
  answer(route.friendNo);
  expect([rows(panel).length, panel.gpEmpty.visible, panel.lbFriendCount.text]).toEqual([0, true, '好友 2/2']);
});

test('who has just fought rests first', () => {
  const panel = open('a');
  kuser.localData.set('friendChallengeTime', getServerTime() + 12.5 * OneSecond);
  const [{ bnFight }] = rows<WidgetFriend1>(panel);
  screen.tap(bnFight);
  expect([screen.toasts(), timesAsked(route.friendChallenge)]).toEqual([['32270 13'], 0]);
  kuser.localData.set('friendChallengeTime', 0);
  screen.tap(bnFight);
  screen.tap(bnFight);
  expect(timesAsked(route.friendChallenge)).toBe(1);
  // A failed challenge writes no new rest, so the stored time stays 0.
  answer(route.friendChallenge, { code: 1 });
  expect(kuser.localData.get('friendChallengeTime', 0)).toBe(0);
});

test('new players are recommended when all have been asked, and nobody new leaves the others there', () => {
  const panel = screen.push(new PanelFriendRecommend());
  expect(timesAsked(route.friendRecommend)).toBe(1);
  answer(route.friendRecommend, { data: know(['a', 'b']) });
  for (const code of [0, 0]) {
    // Always the first row: whoever was asked leaves the list, and the next one takes his place.
    screen.tap(rows<WidgetFriend2>(panel)[0].bnApply);
    answer(route.friendApply, { result: [code] });
  }
  // The second application empties the list, and that alone asks for new players.
  expect([rows(panel).length, timesAsked(route.friendRecommend)]).toEqual([0, 1]);
  answer(route.friendRecommend, { data: know(['c']) });
  screen.tap(panel.bnRefresh);
  answer(route.friendRecommend, { data: [] });
  // An empty answer keeps c in the list and shows the tip instead.
  expect([rows(panel).length, panel.lbTips.visible, timesAsked(route.friendRecommend)]).toEqual([1, true, 0]);
});

test('who lacks horns is led to them, and the guild hears him all the same, once', () => {
  let called = 0;
  const pop = screen.push(new PanelFriendRecruit(() => called++));
  screen.tap(pop.bnWorld);
  const store = director.scene.findLastView(Store);
  // The store opens for the horn, and nothing has been posted.
  expect([store?.item, posts]).toEqual([def.ITEM_HORN, []]);
  store?.close();
  screen.game.settle();
  screen.tap(pop.bnCorps);
  screen.tap(pop.bnCorps);
  // The second value, skipped here, is not compared; the last is the callback for the reply.
  const [[channel, , sub, to, done]] = posts;
  expect([posts.length, channel, sub, to]).toEqual([1, CHAT_CHANNEL.CORPS, SUB_FRIEND_RECRUIT, undefined]);
  (done as (reply: Reply) => void)({ code: 0 });
  screen.game.settle();
  // Two taps made one post, and its good reply calls the panel's callback once and closes it.
  expect([called, pop.destroyed]).toEqual([1, true]);
});

test('who has been away for a week is chosen to part with, and nobody else unless the player says so', () => {
  const left = (days: number) => ({ isOnline: false, lastLogout: getServerTime() - days * OneDay });
  // Seven days exactly are enough to be chosen, 6.9 are not.
  know(['gone'], left(7));
  know(['late'], left(6.9));
  // Whoever is online has lastLogout -1, which must not be read as a time long past.
  know(['here'], { isOnline: true, lastLogout: -1 });
  open('gone', 'late', 'here');
  const panel = screen.push(new PanelFriendRemove());
  const chosen = () => rows<WidgetFriend2>(panel).map(({ data, cbSelect }) => [data.userId, cbSelect.selected]);
  expect(chosen()).toEqual([
    ['gone', true],
    ['late', false],
    ['here', false],
  ]);
  // With the only chosen friend cleared, the button tells 1143 and asks nothing.
  screen.tap(rows<WidgetFriend2>(panel)[0].cbSelect);
  screen.tap(panel.bnRemove);
  expect([screen.toasts(), timesAsked(route.friendRemove)]).toEqual([['1143'], 0]);
  // Clearing a box does not sort the rows again, so late is still the second one.
  screen.tap(rows<WidgetFriend2>(panel)[1].cbSelect);
  screen.tap(panel.bnRemove);
  expect(answer(route.friendRemove)).toEqual({ ids: ['late'] });
  expect([chosen().length, screen.toasts(), kuser.friend.isFriend('late')]).toEqual([2, ['1116 1'], false]);
});
