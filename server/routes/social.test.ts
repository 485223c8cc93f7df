/*
 * Lets several clients chat, write, befriend, honour and overhear each other on one real server. A
 * fresh server starts for each test, with a clock that the tests move through `now`. `enter` logs
 * a player in and returns his connection together with his live document, so a test can change the
 * state directly and then watch replies and pushes. Pushes arrive on their own, so many tests send
 * one more request on a line before they read what it has heard.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import type { PlayerDocument } from '#framework/protocol';
import { OneDay, OneMinute } from '#framework/time/serverTime';
import { route } from '#net/route';
import type { Payload } from '#net/wire/client';
import { announce } from '#server/announcements';
import { countOf } from '#server/bag';
import { sendLetter } from '#server/letters';
import { type GameServer, startServer } from '#server/start';
import { connect, type Guest } from '#server/testing';
import { residentNamed } from '#server/town/people';
import type { Player } from '#server/world';
import { type ChatRecord, LONGEST_LINE, SUB_CORPS_RECRUIT, SUB_LOOKFOR } from '#social/chat/records';
import type { MailRecord } from '#social/mail/records';

/**
 * Four in the morning UTC is noon at UTC+8.
 */
const noon = Date.UTC(2026, 4, 5, 4);
let now = noon;
let server: GameServer;
let guests: Guest[] = [];
beforeEach(async () => {
  // The server reads the clock through a function, so a later change of `now` reaches it at once.
  now = noon;
  server = await startServer({ now: () => now });
});
afterEach(async () => {
  for (const { client } of guests) client.disconnect();
  guests = [];
  await server.close();
});

/**
 * Lines are kept in `guests`, so that also those opened for a reconnect are closed before the
 * server is.
 */
async function line(): Promise<Guest> {
  const guest = await connect(server);
  guests.push(guest);
  return guest;
}

async function enter(id: string, change: Partial<PlayerDocument> = {}) {
  const guest = await line();
  const login = { id, zone: '1', language: 'zh' };
  const { init } = await guest.ask(route.login, login);
  // This is the server's own player and not what the client was sent, so changes to its document
  // count at once.
  const player = server.world.players.get((init as { remote: PlayerDocument }).remote.userId) as Player;
  Object.assign(player.document, change);
  // Pushes begin with this request. The changes above are made before it, so it already finds
  // them.
  await guest.ask(route.loginAck);
  // The default is evaluated at each call, so `heard` gives what has come up to then.
  const heard = (pushes = guest.pushes) => pushes.flatMap(({ chat = [] }) => chat as ChatRecord[]);
  return { ...guest, login, player, document: player.document, userId: player.document.userId, heard };
}

const world = (message: string, more = {}) => ({ type: 1, message, sub: 0, ...more });
const texts = (records: readonly ChatRecord[]) => records.map(({ message }) => message);

test('two talk on the world’s channel and in private, each line as it was typed', async () => {
  const [one, other, third] = [await enter('midway'), await enter('rich'), await enter('third', { level: 20 })];
  // These look like a text key, placeholders and markup, and the last has the greatest length
  // allowed. None may be changed on the way.
  const typed = ['@#item_1_name', '{0}', ' <b>x</b> {0@item}', 'x'.repeat(LONGEST_LINE)];
  for (const message of typed) expect((await one.ask(route.sendChatMessage, world(message))).code).toBe(0);
  const recruit = world('come', { sub: SUB_CORPS_RECRUIT });
  expect((await one.ask(route.sendChatMessage, recruit)).code).toBe(0);
  const secret = { type: 3, message: 'a secret', sub: 0, to: other.userId };
  expect((await one.ask(route.sendChatMessage, secret)).code).toBe(0);
  // The third has asked nothing since the lines were sent, so this gives the pushes time to come
  // in.
  await third.ask(route.sync, { timeStamp: now, timeZone: 0 });

  // The secret comes back to its sender and reaches the one it is for, but not the third.
  expect([one, other, third].map(({ heard }) => texts(heard()))).toEqual([
    [...typed, 'come', 'a secret'],
    [...typed, 'come', 'a secret'],
    [...typed, 'come'],
  ]);
  // The server adds who spoke and when.
  expect(other.heard().at(-1)).toEqual({ ...secret, from: one.userId, time: now });
  const { world: before, private: told } = await other.ask(route.getChatHistory);
  expect([texts(before as ChatRecord[]), texts(told as ChatRecord[])]).toEqual([[...typed, 'come'], ['a secret']]);
});

test.each([
  ['only blanks', world('  '), code.FAIL],
  ['5,000 letters', world('x'.repeat(5000)), code.FAIL],
  ['a call for a visit, which only the server posts', world('', { sub: SUB_LOOKFOR }), code.FAIL],
  ['a line of the system', { ...world('x'), type: 0 }, code.FAIL],
  ['nobody to hear it', { ...world('x'), type: 3, to: 'nobody' }, code.SELECT_CHAT_TO],
  ['a guild that is not there', { ...world('x'), type: 2 }, code.DONT_HAVE_CORPS],
])('%s: refused', async (_, said, refusal) => {
  const { ask, heard } = await enter('midway');
  expect((await ask(route.sendChatMessage, said)).code).toBe(refusal);
  // A refused line is not even pushed back to the one who typed it.
  expect(heard()).toEqual([]);
});

test('the world hears so many lines a day for nothing, and then for horns', async () => {
  // At 54 one free line is left. It leaves all 3 horns, the next three lines cost one each, and
  // the fifth finds none.
  const { ask, document } = await enter('midway', { useFreeChatWorld: 54 });
  const horns = () => countOf(document, itemIds.ITEM_HORN);
  const results: unknown[] = [];
  for (let i = 0; i < 5; i++) results.push([(await ask(route.sendChatMessage, world('x'))).code, horns()]);
  expect(results).toEqual([
    [0, 3],
    [0, 2],
    [0, 1],
    [0, 0],
    [code.ITEM_SHORT, 0],
  ]);
  // The new day brings free lines again, so this one passes without a horn.
  now += OneDay;
  await ask(route.sync, { timeStamp: now, timeZone: 0 });
  expect((await ask(route.sendChatMessage, world('x'))).code).toBe(0);
  // The level is asked for as well: at 4 the channel is closed, although free lines are left.
  document.level = 4;
  expect((await ask(route.sendChatMessage, world('x'))).code).toBe(code.LEVEL_OPEN);
});

test('what is pushed while the line is away comes once, in its order, when it is back', async () => {
  const [one, other] = [await enter('midway'), await enter('third', { level: 20 })];
  one.client.disconnect();
  // The server notices the lost line a little later. Without this wait, the pushes might still go
  // to the old connection.
  await expect.poll(() => one.player.connection).toBeUndefined();
  for (const message of ['a', 'b', 'c']) await other.ask(route.sendChatMessage, world(message));
  await other.ask(route.friendApply, { ids: [one.userId] });
  sendLetter(one.player, { title: 'news' }, now);

  const back = await line();
  expect((await back.ask(route.reconnect, one.login)).code).toBe(0);
  await back.ask(route.friendApplyList);
  // Each push becomes the number of its kind: 0 for chat, 1 for the application, 2 for the letter.
  // They come one by one and in the order in which they arose.
  expect(back.pushes.map(({ chat, friendApply, mail }) => [chat, friendApply, mail].findIndex(Boolean))).toEqual([
    0, 0, 0, 1, 2,
  ]);
  expect(back.pushes.every((push: Payload) => !('remote' in push))).toBe(true);
  // What was kept is handed over once, so a second return hears nothing.
  const again = await line();
  await again.ask(route.reconnect, one.login);
  await again.ask(route.friendApplyList);
  expect(again.pushes).toEqual([]);
});

test('a letter pays once, also when the answer was lost, and none with a gift is thrown away', async () => {
  const one = await enter('midway');
  // The letters come with the push that follows `loginAck`.
  const letters = Object.values((one.pushes.find(({ mail }) => mail) as { mail: Record<string, MailRecord> }).mail);
  const [gift] = letters.filter(({ attach, isClaimed }) => attach && !isClaimed);
  const sids = { sids: [gift.sid] };
  expect((await one.ask(route.deleteMail, sids)).code).toBe(code.NO_DELETE_WITH_ATTACH);
  const diamonds = countOf(one.document, itemIds.ITEM_DIAMOND);
  // The server carries out the claim, but its reply never arrives and the line breaks. That is why
  // the request below is not awaited.
  server.misbehave({ loseReply: route.claimMail });
  void one.ask(route.claimMail, sids);
  await expect.poll(() => one.player.connection).toBeUndefined();
  const back = await line();
  await back.ask(route.reconnect, one.login);
  // Asked again, the claim succeeds without a reward, and the 20 diamonds have been added just
  // once.
  expect(await back.ask(route.claimMail, sids)).toEqual({ code: 0 });
  expect(countOf(one.document, itemIds.ITEM_DIAMOND)).toBe(diamonds + 20);
  // Deleting a letter that is already gone succeeds too, so a client may repeat this request as
  // well.
  expect([await back.ask(route.deleteMail, sids), await back.ask(route.deleteMail, sids)]).toEqual([
    { code: 0 },
    { code: 0 },
  ]);
});

test('friends send each other a heart a day, and claim so many', async () => {
  const [one, other] = [await enter('midway'), await enter('rich')];
  // `null` stands for all friends.
  const everybody = { ids: null };
  expect([await one.ask(route.friendGiveHeart, everybody), await one.ask(route.friendGiveHeart, everybody)]).toEqual([
    expect.objectContaining({ code: 0 }),
    expect.objectContaining({ code: code.FRIEND_GIVE_NO }),
  ]);
  // Three hearts were given in the first round, and the refused second one adds nothing.
  expect(one.document.stat.giveHeartCount).toBe(3);
  await other.ask(route.sync, { timeStamp: now, timeZone: 0 });
  // The friend's document is patched by path, so just this one entry is sent.
  expect(other.pushes.at(-1)?.remote).toEqual({ [`friendList.${one.userId}`]: { giveHeart: 1, receiveHeart: 1 } });
  const prestige = countOf(other.document, itemIds.ITEM_PERSTIGE);
  const claim = () => other.ask(route.friendClaimHeart, { ids: [one.userId] });
  expect([(await claim()).reward, (await claim()).code]).toEqual([
    [[itemIds.ITEM_PERSTIGE, 5]],
    code.FRIEND_RECEIVE_NO,
  ]);
  expect(countOf(other.document, itemIds.ITEM_PERSTIGE)).toBeGreaterThanOrEqual(prestige + 5);
  now += OneDay;
  await one.ask(route.sync, { timeStamp: now, timeZone: 0 });
  expect((await one.ask(route.friendGiveHeart, { ids: [other.userId] })).code).toBe(0);
  // A new heart was given just before, so the claim fails on the day's limit and not for want of a
  // heart.
  other.document.stat.receiveHeartCount = 10;
  expect((await claim()).code).toBe(code.FRIEND_TODAY_LIMIT);
});

test('somebody of the realm accepts an application after a while, and fights for fun', async () => {
  const { ask, pushes } = await enter('midway');
  const id = residentNamed(1, '观沧海');
  const challenge = () => ask(route.friendChallenge, { uid: id });
  expect((await ask(route.friendRecommend)).data).toHaveLength(8);
  expect((await challenge()).code).toBe(code.FAIL);
  // There is one result for each id, in the order asked. A repeated id does no harm, and an
  // unknown one does not spoil the others.
  expect((await ask(route.friendApply, { ids: [id, id, 'nobody'] })).result).toEqual([0, 0, code.FRIEND_INPUT_ID]);
  expect(Object.keys((await ask(route.friendFetchList)).data as object)).not.toContain(id);
  // The resident has not answered at once; a minute later he is on the list.
  now += OneMinute;
  expect(Object.keys((await ask(route.friendFetchList)).data as object)).toContain(id);
  // Although his id was sent twice, he is announced as a friend once.
  expect(pushes.filter(({ req }) => req)).toEqual([{ req: id }]);
  expect((await ask(route.friendApply, { ids: [id] })).result).toEqual([code.FRIEND_ALREADY]);
  expect(await challenge()).toMatchObject({ code: 0, data: expect.anything() });
});

test('who has no room left accepts nobody, and is not accepted', async () => {
  const [one, other] = [await enter('midway', { vip: 0 }), await enter('third')];
  const apply = async (id: string) => (await one.ask(route.friendApply, { ids: [id] })).result;
  const accept = async () => (await other.ask(route.friendYes, { ids: [one.userId] })).result;
  expect(await apply(other.userId)).toEqual([0]);
  // The limit sinks while an application is open. Now neither a new application nor the acceptance
  // of the old one succeeds.
  changeRow('const', 'FRIEND_MAX', { value: 3 });
  expect([await apply(residentNamed(1, '火神')), await accept()]).toEqual([[4002], [4013]]);
  changeRow('const', 'FRIEND_MAX', { value: 4 });
  // The refused acceptance has left the application open, so it succeeds as soon as there is room
  // for one more.
  expect(await accept()).toEqual([0]);
});

test('who overtakes the other stands above him, and the first is honoured once a day', async () => {
  const [one, other] = [await enter('midway'), await enter('rich')];
  const places = async (board: string) => {
    const replies = await Promise.all([one, other].map(({ ask }) => ask(route.queryLeaderboard, { board })));
    // This takes each player's own place, in the order of the two who ask.
    return replies.map(({ mine }) => (mine as { pos: number }[])[0]?.pos);
  };
  const [behind, ahead] = await places('level');
  expect(ahead).toBeLessThan(behind);
  one.document.level = 119;
  // The one who was behind is now first, so the other sinks by exactly one place.
  expect(await places('level')).toEqual([1, ahead + 1]);
  for (const board of ['power', 'title', 'gladiator', 'gladiator2', 'stage', 'stage2', 'heroPower']) {
    const { top } = await one.ask(route.queryLeaderboard, { board });
    expect([board, (top as unknown[]).length]).toEqual([board, 20]);
  }
  const honour = (payload: object) => other.ask(route.worship, payload);
  const first = { board: 'level', userId: one.userId, msgId: 'worshipText1', msg: 'x' };
  expect([(await honour(first)).reward, (await honour(first)).code]).toEqual([
    [[itemIds.ITEM_GOLD, 800]],
    code.CANTWORSHIP,
  ]);
  // The level board was honoured already and `nothing` is no board, so two boards pay 800 each.
  expect((await honour({ boards: ['level', 'power', 'title', 'nothing'] })).reward).toEqual([
    [itemIds.ITEM_GOLD, 1600],
  ]);
  const { top } = await one.ask(route.queryLeaderboard, { board: 'level' });
  // The refused second honour is not counted.
  expect((top as object[])[0]).toEqual({ uid: one.userId, pos: 1, val: 119, worshipNum: 1 });
  now += OneDay;
  await other.ask(route.sync, { timeStamp: now, timeZone: 0 });
  expect((await honour(first)).code).toBe(0);
});

test('what a player is proud of is announced once he has seen it himself', async () => {
  const [one, other] = [await enter('midway'), await enter('rich')];
  const heard = () => other.pushes.flatMap(({ broadcast = [] }) => broadcast as unknown[]);
  await one.ask(route.pay, { id: 8, channel: 'default', chargeType: 'undefined' });
  // The one who paid asks once more, and from then on the announcement may go out after a delay.
  await one.ask(route.getChatHistory);
  // This is ten seconds, which is still too early; after twenty the other hears it.
  now += OneMinute / 6;
  await other.ask(route.getChatHistory);
  expect(heard()).toEqual([]);
  now += OneMinute / 6;
  await other.ask(route.getChatHistory);
  expect(heard()).toEqual([['BroadVip', one.document.nickName, one.document.vip]]);
});

test('who was away hears what was announced meanwhile of the feature that he opens', async () => {
  const one = await enter('midway');
  const vip = ['BroadVip', 'somebody', 7] as const;
  announce(server.world, 1, vip);
  // This goes to another realm, so the player hears one announcement and not two.
  announce(server.world, 3, vip);
  await one.ask(route.getChatHistory);
  expect(one.pushes.filter(({ broadcast }) => broadcast)).toEqual([{ broadcast: [vip] }]);
  one.client.disconnect();
  await expect.poll(() => one.player.connection).toBeUndefined();
  now += OneDay / 2;
  const first = ['BroadHeroStarUp', 'somebody', 5, 630_001] as const;
  // The last argument ties the announcement to a feature, and the history of that feature alone
  // returns it.
  announce(server.world, 1, first, 'openGladiator');
  now += OneDay / 2;
  const { ask, document } = await enter('midway');
  // Two half days have passed since the line was lost, and together they are the time away.
  expect(document.offline).toEqual({ time: OneDay });
  const missed = (type: string) => ask(route.getHistoryNotice, { type });
  expect([(await missed('openGladiator')).historyNotice, (await missed('openDungeon')).historyNotice]).toEqual([
    [{ msg: first }],
    [],
  ]);
  const { system } = await ask(route.getChatHistory);
  // The announcement that he heard before he left does not come again.
  expect((system as { data: unknown }[]).map(({ data }) => data)).toEqual([first, ['chatWelcome']]);
});
