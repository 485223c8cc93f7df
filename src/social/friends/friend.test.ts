/*
 * Runs the Friend manager after a fake login, with a network that never answers by itself.
 * Requests wait in `asked` until `answer` takes the oldest one and calls its callback, so a test
 * decides when and how the server replies. `enter` has to come first in each test, as it logs in
 * and empties that queue. The tests follow hearts, fetching, applications, a lost connection and
 * the block list through their counts, and the last table checks the two sort orders of rows.ts.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { network } from '#net/network';
import type { Answer, Reply } from '#net/reply';
import { route } from '#net/route';
import { logIn, logOut } from '#player/fakeLogin';
import type { UserBasic } from '#player/records/playerRecords';
import { Friend } from './friend.ts';
import { type FriendRow, RowType, sortFetchList, sortRemoveList } from './rows.ts';

let asked: [route: string, payload: unknown, answer: Answer][] = [];
const enter = (remote: object = {}, userData = {}) => {
  const { friend } = logIn({ remote, userData, managers: { 'friend.Friend': Friend } });
  // Emptied after the login, so that a test sees only the questions it causes itself.
  asked = [];
  return friend;
};
/** Answers the oldest question. */
const answer = (reply: Partial<Reply> = {}) => {
  // With nothing waiting this gives two undefined values and calls nobody, so an expectation on
  // the route fails instead of the helper.
  const [name, payload, done] = asked.shift() ?? [];
  done?.({ code: 0, ...reply });
  return [name, payload];
};
const friendsAre = (friend: Friend, ...ids: string[]) => {
  // Age 0 accepts no list that was fetched before, so there is a question for `answer` to take.
  friend.requestFriend(0, () => {});
  answer({ data: Object.fromEntries(ids.map((id) => [id, { real: false, online: true }])) });
};

beforeEach(() => {
  vi.spyOn(network, 'request').mockImplementation((name, payload, done) => {
    asked.push([name, payload, done as Answer]);
  });
});
afterEach(() => {
  // The player leaves while the network is still mocked; the real one comes back only afterwards.
  logOut();
  vi.restoreAllMocks();
});

// The last column is [can be given, can be claimed]. In the second case a has had his heart today
// and b has no state yet, so one can be given and a's can be claimed. In the third a's heart waits
// too, but ten claims use up the day.
test.each([
  ['nothing given yet', {}, 0, [2, 0]],
  ['one has been given a heart, and has sent one', { a: { giveHeart: 0, receiveHeart: 1 } }, 0, [1, 1]],
  ['enough claimed today', { a: { giveHeart: 1, receiveHeart: 1 } }, 10, [2, 0]],
])('hearts: %s', (_, friendList, receiveHeartCount, counts) => {
  const friend = enter({ friendList, stat: { receiveHeartCount } });
  friendsAre(friend, 'a', 'b');
  friend.onPushApply('c');
  const [give, receive] = counts;
  expect([friend.upGive.value, friend.upReceive.value]).toEqual(counts);
  // The red dot adds the one applicant to the hearts: 1 + 2 + 0 = 3 in the first case.
  expect([friend.upFetch.value, kuser.redot.friend?.value]).toEqual([give + receive, 1 + give + receive]);
  // With no claims counted any more, a's waiting heart counts again beside b's new one, hence 2
  // wherever a had one.
  kuser.remote.receive({ 'stat.receiveHeartCount': 0, 'friendList.b': { giveHeart: 0, receiveHeart: 1 } });
  expect(friend.friendDict.b.state).toEqual({ giveHeart: 0, receiveHeart: 1 });
  expect(friend.upReceive.value).toBe('a' in friendList ? 2 : 1);
});

test('the list is fetched when it is too old, and a failure leaves it as it was', () => {
  const friend = enter();
  friendsAre(friend, 'a');
  const heard = vi.fn();
  // Ages -1 and 60 both accept the list just fetched, so `heard` is called twice without a
  // question.
  friend.requestFriend(-1, heard);
  friend.requestFriend(60, heard);
  expect([heard.mock.calls.length, asked.length]).toEqual([2, 0]);
  friend.requestFriend(0, heard);
  answer({ code: 104 });
  // The callback runs after the failure too, and a name that every object inherits, such as
  // 'constructor', is no friend.
  expect([heard.mock.calls.length, friend.isFriend('a'), friend.isFriend('constructor')]).toEqual([3, true, false]);
});

test('only who has applied becomes a friend, and two quick taps ask once', () => {
  const friend = enter();
  for (const id of ['a', 'b', 'b']) friend.onPushApply(id);
  // Each push counts, even the second one from b, whom applyDict can hold only once. The reply
  // below sets the count right.
  expect(friend.applyCount.value).toBe(3);
  const heard = vi.fn();
  for (let i = 0; i < 2; i++) friend.doFriendYes(['a', 'b', 'c'], (_reply, accepted) => heard(accepted));
  // The codes stand in the order of the ids: a is accepted, b stays an applicant because of 4013,
  // and c has code 0 but never applied. So `accepted` is 1.
  expect(answer({ result: [0, 4013, 0] })).toEqual([route.friendYes, { ids: ['a', 'b', 'c'] }]);
  expect([asked, heard.mock.calls]).toEqual([[], [[1]]]);
  expect([Object.keys(friend.friendDict), Object.keys(friend.applyDict)]).toEqual([['a'], ['b']]);
  expect([friend.friendCount.value, friend.applyCount.value]).toEqual([1, 1]);
});

test('after a lost line both lists are asked for again, and whoever was answered meanwhile is gone', () => {
  const friend = enter();
  for (const id of ['a', 'b']) friend.onPushApply(id);
  dispatchEvent(evtd.RECONN_SUCCESS);
  // The friends come first and the applicants second, and `answer` relies on that order.
  expect(answer({ data: { a: { real: false } } })).toEqual([route.friendFetchList, {}]);
  expect(answer({ data: ['b'] })).toEqual([route.friendApplyList, {}]);
  expect([friend.isFriend('a'), Object.keys(friend.applyDict), friend.applyCount.value]).toEqual([true, ['b'], 1]);
});

test('who is blocked twice is blocked once, also after the next login', () => {
  const friend = enter();
  for (const id of ['a', 'b', 'a']) friend.doAddBlack(id);
  friend.doRemoveBlack('b');
  const stored = asked.map(([, payload]) => payload).at(-1) as { key: string; value: string[] };
  // Blocking a again asks nothing: two requests to block and one to unblock make three.
  expect([asked.length, stored]).toEqual([3, { key: 'blackList', value: ['a'] }]);
  logOut();
  const again = enter({}, { [stored.key]: stored.value });
  expect([again.isBlack('a'), again.isBlack('b'), again.blackCount.value]).toEqual([true, false, 1]);
});

/**
 * `more` is spread last, so it can override what comes before it. The cast lets a row have a
 * partial user record or none.
 */
const row = (userId: string, user?: Partial<UserBasic>, state = {}, more: Partial<FriendRow> = {}): FriendRow => ({
  ...{ userId, type: RowType.friend, friendData: { user: user as UserBasic, state } },
  ...more,
});
const here = { lastLogout: -1, level: 5 };
const away = { lastLogout: 100, level: 50 };

// The rows stand in the order expected. Row 5 has no user record, yet comes before 6, who has had
// his heart today. In the second list 4 has the lowest lastLogout, but -1 means being here, so he
// comes last.
test.each<[string, typeof sortFetchList, FriendRow[]]>([
  [
    'friends: who is here, then hearts, then levels',
    sortFetchList,
    [
      row('1', here),
      row('2', here, { giveHeart: 0, receiveHeart: 1 }),
      row('3', { ...away, level: 60 }, { giveHeart: 1, receiveHeart: 1 }),
      row('4', away),
      row('5'),
      row('6', away, { giveHeart: 0 }),
    ],
  ],
  [
    'to part with: the chosen ones, who left first, then who is here',
    sortRemoveList,
    [
      row('1', { lastLogout: 50 }, {}, { select: true }),
      row('2', { lastLogout: 90 }, {}, { select: true }),
      row('3', { lastLogout: 20 }),
      row('4', here),
    ],
  ],
])('%s', (_, order, rows) => {
  enter();
  // Reversed first, because a comparison that finds all rows equal would otherwise pass.
  expect([...rows].reverse().sort(order)).toEqual(rows);
});
