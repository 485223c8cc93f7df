/*
 * Runs `Chat` behind a faked login and checks where pushed lines land, what they count, what
 * sending asks of the network and what outlives a logout. `enter` logs in with `Chat` and a small
 * `Friend` as managers and returns the chat. A spy on `network.request` records each request, and
 * tests that need a reply pass it to the callback found there. Tests that need a second login log
 * out first, because the stored calls are read when a `Chat` is constructed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { def } from '#framework/def';
import { addEventListener } from '#framework/events';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneHour } from '#framework/time/serverTime';
import { network } from '#net/network';
import { route } from '#net/route';
import { logIn, logOut } from '#player/fakeLogin';
import { Chat } from './chat.ts';
import {
  CHAT_CHANNEL,
  type ChatRecord,
  SEEMS_SAID,
  SUB_FRIEND_RECRUIT,
  SUB_HEROSTAGE,
  SUB_LOOKFOR,
  SUB_NORMAL,
} from './records.ts';
import { spokenAt } from './spokenAt.ts';

const { WORLD, LookFor, CORPS, PRIVATE } = CHAT_CHANNEL;
/**
 * Has to equal the id that the faked login gives the player, or the cases about his own lines
 * would test a stranger's.
 */
const OWN = 'fake';

/**
 * Holds the one method that `onPush` asks of `kuser.friend`.
 */
class Friend {
  isBlack = (id: string) => id === 'blocked';
}

/**
 * Set up before any login, so the history request from the constructor of `Chat` is recorded too.
 */
const request = vi.spyOn(network, 'request');
/**
 * Level 30 is the default and `remote` is spread after it, so a case can lower it, as `{ level: 4
 * }` does.
 */
const enter = (remote: object = {}) =>
  logIn({ remote: { level: 30, ...remote }, managers: { 'chat.Chat': Chat, 'friend.Friend': Friend } }).chat;

// Drops the recorded calls and also the implementation that one test installs, which would
// otherwise answer the next test's requests.
beforeEach(() => {
  request.mockReset();
});
afterEach(logOut);

const line = (more: Partial<ChatRecord> = {}): ChatRecord => ({
  ...{ type: 1, message: 'x', sub: SUB_NORMAL, from: 'other', time: 1 },
  ...more,
});
/**
 * One length per channel, in the order system, world, visits, guild, private.
 */
const lengths = ({ dsSmsArr }: Chat) => dsSmsArr.map(({ value }) => value.length);

test.each<[what: string, more: Partial<ChatRecord>, lists: number[], counts: [upPrivate: number, upCorps: number]]>([
  ['news', { type: 0, sub: undefined, from: undefined }, [1, 0, 0, 0, 0], [0, 0]],
  ['the world', {}, [0, 1, 0, 0, 0], [0, 0]],
  ['a call for a visit', { sub: SUB_LOOKFOR }, [0, 0, 1, 0, 0], [0, 0]],
  ['the guild', { type: 2 }, [0, 0, 0, 1, 0], [0, 0]],
  ['a call for help in the guild', { type: 2, sub: SUB_HEROSTAGE }, [0, 0, 0, 1, 0], [0, 1]],
  ['his own call for help', { type: 2, sub: SUB_HEROSTAGE, from: OWN }, [0, 0, 0, 1, 0], [0, 0]],
  ['in private', { type: 3 }, [0, 0, 0, 0, 1], [1, 0]],
  ['a blocked player', { type: 3, from: 'blocked' }, [0, 0, 0, 0, 0], [0, 0]],
])('%s: where it stands, and what it counts', (_, more, lists, counts) => {
  const chat = enter();
  const heard = vi.fn();
  addEventListener('chatMsg', heard);
  chat.onPush([line(more)]);
  expect([lengths(chat), [chat.upPrivate.value, chat.upCorps.value]]).toEqual([lists, counts]);
  // The blocked player's line is in no list, so neither an event nor a last strip is expected; the
  // other cases expect exactly one event.
  const isHeard = lists.some(Boolean);
  expect([heard.mock.calls.length, !!chat.lastDanmaku]).toEqual([Number(isHeard), isHeard]);
});

test('what was said before is no news, but for private lines', () => {
  const chat = enter();
  const heard = vi.fn();
  addEventListener('chatMsg', heard);
  // The third argument of the recorded request is the callback that takes the reply.
  const [, , answer] = request.mock.calls.find(([asked]) => asked === route.getChatHistory) ?? [];
  const private1 = line({ type: 3 });
  answer?.({ code: 0, world: [line()], private: [private1], system: [{ data: ['chatWelcome'], time: 2 }] } as never);
  // Three old lines are kept, but only the system's is pushed as new, hence one event. The private
  // line still raises `upPrivate`.
  expect([lengths(chat), heard.mock.calls.length, chat.upPrivate.value]).toEqual([[1, 1, 0, 0, 1], 1, 1]);
  expect(chat.lastDanmaku?.message).toEqual(['chatWelcome']);
});

test('a batch into a full channel tells once, and the oldest lines go', () => {
  // With room for 3, a, b and c fill the list; d pushes out a, and e pushes out b.
  changeRow('const', 'CHAT_SMS_RETAIN_NUM', { value: 3 });
  const chat = enter();
  chat.onPush(['a', 'b', 'c'].map((message) => line({ message })));
  const told = vi.fn();
  chat.dsSmsArr[WORLD].addWatch(told, false);
  chat.onPush(['d', 'e'].map((message) => line({ message })));
  expect(told).toHaveBeenCalledTimes(1);
  expect(chat.dsSmsArr[WORLD].value.map(({ message }) => message)).toEqual(['c', 'd', 'e']);
  chat.dsSmsArr[WORLD].removeAllWatch();
});

test('who leaves his guild takes none of its talk into the next one', () => {
  const chat = enter({ corps: { corpId: '5' } });
  chat.onPush([line(), line({ type: 2, sub: SUB_HEROSTAGE })]);
  // The new guild data has no `corpId`, which is what makes `Chat` clear the guild's list and
  // count. The world's line stays.
  kuser.remote.receive({ corps: { quitTime: 5 } });
  expect([lengths(chat), chat.upCorps.value]).toEqual([[0, 1, 0, 0, 0], 0]);
  kuser.remote.receive({ corps: { corpId: '6' } });
  chat.onPush([line({ type: 2 })]);
  expect(lengths(chat)).toEqual([0, 1, 0, 1, 0]);
});

test('only the game’s own words refer to tables, and no name that a player has chosen', () => {
  const chat = enter();
  const reference = `@#item_${def.ITEM_HORN}_name`;
  // The news carries the reference twice: in the place of the player's name it has to stay as
  // typed, in the place of the item it has to become the item's name.
  chat.onPush([line({ message: reference }), { type: 0, message: ['BroadRecruit', reference, reference], time: 1 }]);
  expect(chat.dsSmsArr[WORLD].value[0].message).toBe(reference);
  expect(chat.dsSmsArr[CHAT_CHANNEL.SYSTEM].value[0].message).toEqual(['BroadRecruit', reference, '传令号角']);
});

// `null` stands for a refusal without any request. Each case passes 'other' as the addressee, and
// only the private channel may send it on.
test.each([
  ['a free line', {}, WORLD, { type: 1, to: undefined }],
  ['a call for a visit costs the same', {}, LookFor, { type: 1, to: undefined }],
  ['only private lines go to somebody', {}, CORPS, { type: 2, to: undefined }],
  ['in private', {}, PRIVATE, { type: 3, to: 'other' }],
  ['too young', { level: 4 }, WORLD, null],
  ['no free line, but a horn', { useFreeChatWorld: 999, inventory: { 1: { cid: def.ITEM_HORN, cnt: 1 } } }, WORLD, {}],
])('%s', (_, remote, channel, sent) => {
  const chat = enter(remote);
  // Forgets what the login itself asked, so that only the request of `send` is left to compare.
  request.mockClear();
  expect(chat.send(channel, 'x', SUB_NORMAL, 'other')).toBe(!!sent);
  const asked = request.mock.calls.map(([name, payload]) => [name, payload]);
  expect(asked).toEqual(sent ? [[route.sendChatMessage, expect.objectContaining({ message: 'x', ...sent })]] : []);
});

test('whoever is not to know that nobody hears him sees his own words, but no post', () => {
  const chat = enter();
  // Answers within the call, so the list can be checked right after `send`.
  request.mockImplementation((_route, _payload, answer) => void answer?.({ code: SEEMS_SAID } as never));
  chat.send(WORLD, 'x', SUB_FRIEND_RECRUIT);
  expect(lengths(chat)).toEqual([0, 0, 0, 0, 0]);
  chat.send(WORLD, 'x', SUB_NORMAL);
  expect(chat.dsSmsArr[WORLD].value).toMatchObject([{ message: 'x', from: OWN }]);
});

test('calls that are over are remembered until another day', () => {
  enter().setThingsComplete(['other', 7]);
  logOut();
  expect(enter().localData.things).toEqual({ other_7: 1 });
  // Dates the stored calls two days back; the next login then finds another day and starts empty.
  kuser.localData.set('chatThing', { things: { other_7: 1 }, last: getServerTime() - 2 * OneDay });
  logOut();
  expect(enter().localData.things).toEqual({});
});

test('times by the device’s calendar', () => {
  // Five past noon keeps the line of an hour ago on the same day, whatever the time of the test
  // run.
  const noon = new Date(getServerTime()).setHours(12, 5, 0, 0);
  vi.useFakeTimers({ now: noon });
  // Its date depends on the day of the run, so the expected text is computed; `getMonth` counts
  // from 0.
  const older = new Date(noon - 3 * OneDay);
  expect([0, OneHour, OneDay, 3 * OneDay].map((ago) => spokenAt(noon - ago))).toEqual([
    '12:05',
    '11:05',
    '昨日 12:05',
    `${older.getMonth() + 1}-${older.getDate()} 12:05`,
  ]);
  vi.useRealTimers();
});
