/*
 * Runs a real game server for each test and lets one or more players act on its guilds through the
 * routes, from joining and founding to the work of officers. A shared clock replaces real time, so
 * waits of minutes or days are made by adding to it before the next request. Results are checked
 * from three sides: the answer to a request, the player's document as the server holds it, and the
 * changes pushed to other members. Connections and server are closed after each test, so nothing
 * carries over.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { OneDay, OneHour, OneMinute } from '#framework/time/serverTime';
import { route } from '#net/route';
import { leader, loyal } from '#server/accounts/guilds';
import { countOf } from '#server/bag';
import { type GameServer, startServer } from '#server/start';
import { connect, type Guest } from '#server/testing';
import type { Player } from '#server/world';
import type { ChatRecord } from '#social/chat/records';
import type { GuildRecord } from '#social/guild/records';

/**
 * Date.UTC counts months from zero, and four o'clock there is noon eight hours further east.
 */
const noon = Date.UTC(2026, 4, 5, 4);
/**
 * The server reads this through a function, so tests move time by assigning to it; it is set back
 * before each test.
 */
let now = noon;
let server: GameServer;
let guests: Guest[] = [];
const begin = async (isLively = false) => {
  server = await startServer({ now: () => now, isLively });
};
beforeEach(async () => {
  now = noon;
  await begin();
});
// The list is emptied as well, or the next test would disconnect these clients again.
afterEach(async () => {
  for (const { client } of guests) client.disconnect();
  guests = [];
  await server.close();
});

async function enter(id: string) {
  const guest = await connect(server);
  guests.push(guest);
  const { init } = await guest.ask(route.login, { id, zone: '1' });
  const { userId } = (init as { remote: PlayerDocument }).remote;
  // The server's own document and not the copy sent at login, so later changes show without
  // another request.
  const { document } = server.world.players.get(userId) as Player;
  await guest.ask(route.loginAck);
  const query = async (cid: string, ...attr: string[]) => {
    const { corps } = await guest.ask(route.queryCorp, { cids: [cid], info: 2, attr });
    return (corps as GuildRecord[])[0];
  };
  // Gathers all guild changes pushed so far and skips other pushes, so the last entry is the
  // newest.
  const news = () => guest.pushes.flatMap(({ onCorpChange }) => (onCorpChange ? [onCorpChange] : []));
  return { ...guest, document, userId, query, news };
}

const [OPEN, CAREFUL] = ['11', '12'];
const founding = { name: '东山草堂', icon: '3_4', txt: '' };
const diamonds = (document: PlayerDocument) => countOf(document, itemIds.ITEM_DIAMOND);

test('guilds live in each realm, and strangers learn no more of them than their card', async () => {
  const { ask, query } = await enter('midway');
  const { corps } = await ask(route.queryCorpsList);
  const { corps: cards } = await ask(route.queryCorp, { cids: corps, info: 1 });
  const sizes = (cards as GuildRecord[]).map(({ cid, memberCount }) => [cid, memberCount]);
  expect(Object.fromEntries(sizes)).toEqual({ 1: 8, 11: 14, 12: 12, 13: 10 });
  // Members, log and applications are asked for as well, yet a stranger gets only the id and the
  // name.
  expect(await query(OPEN, 'name', 'members', 'log', 'apply')).toEqual({ cid: OPEN, name: '桃园义社' });
});

test('an open guild takes him at once, a careful one within a minute', async () => {
  const { ask, document, news, query } = await enter('midway');
  expect((await ask(route.joinCorps, { cid: CAREFUL })).code).toBe(0);
  // Not a member yet: the application is kept with the time at which it runs out, a day from now.
  expect(document.corps).toEqual({ applys: { [CAREFUL]: now + OneDay } });
  now += OneMinute;
  await ask(route.queryCorpsList);
  expect(document.corps).toEqual({ corpId: CAREFUL });
  const { members, tanhe, log } = await query(CAREFUL, 'members', 'tanhe', 'log');
  // He enters at position 4, an ordinary member, and the last line of the log carries his name.
  expect([members[document.userId].pos, tanhe, log.at(-1)?.args]).toEqual([4, {}, [document.nickName]]);
  expect(news()).toMatchObject([{ memberChange: { [document.userId]: { pos: 4 } } }]);

  await ask(route.quitCorp);
  // Right after leaving, even another guild with open doors refuses him.
  expect([document.corps?.corpId, (await ask(route.joinCorps, { cid: OPEN })).code]).toEqual([undefined, code.FAIL]);
  now += 12 * OneHour;
  // Twelve hours are enough for other guilds, but the one he left has a longer wait of its own.
  expect((await ask(route.joinCorps, { cid: CAREFUL })).code).toBe(code.FAIL);
  expect((await ask(route.joinCorps, { cid: OPEN })).code).toBe(0);
  expect(document.corps?.corpId).toBe(OPEN);
});

test('a guild is founded and paid once, under a name that nobody has', async () => {
  const { ask, document, query } = await enter('midway');
  const before = diamonds(document);
  const codes = [];
  // Each entry overrides part of a valid request: a taken name, one that is too short, an unknown
  // emblem, the valid request itself, and a second founding by someone who already has a guild.
  for (const more of [{ name: '桃园义社' }, { name: '东' }, { icon: '5_1' }, {}, { name: '另一个' }])
    codes.push((await ask(route.createCorps, { ...founding, ...more })).code);
  const { EXIST_CORPS_NAME, NO_CORPS_NAME_LENGTH, FAIL } = code;
  expect(codes).toEqual([EXIST_CORPS_NAME, NO_CORPS_NAME_LENGTH, FAIL, 0, FAIL]);
  // Five attempts, one payment: the refused ones cost nothing.
  expect(before - diamonds(document)).toBe(500);
  now += 4 * OneMinute;
  const cid = document.corps?.corpId ?? '';
  // Four minutes after the founding two people have applied, without any player asking.
  expect(Object.keys((await query(cid, 'apply')).apply)).toHaveLength(2);

  // The guild name in this message is made up by the sender; the line that arrives must carry the
  // real one.
  const post = { type: 2, message: 'x', sub: 2, param: { name: 'forged' } };
  const reader = await enter('rich');
  expect((await ask(route.sendChatMessage, post)).code).toBe(0);
  await reader.ask(route.queryEntry);
  const [line] = reader.pushes.flatMap(({ chat }) => (chat ?? []) as ChatRecord[]);
  expect([line.type, line.param]).toEqual([1, { corpId: cid, level: 1, name: founding.name, applyLv: 17 }]);
  // The 500 for founding and 20 more for the message.
  expect(before - diamonds(document)).toBe(520);

  await ask(route.quitCorp);
  // The founder was the only member, so the guild is gone once he leaves.
  expect((await ask(route.queryCorp, { cids: [cid] })).corps).toEqual([null]);
});

test('officers admit, appoint and send away; members may not', async () => {
  const [one, chief] = [await enter('midway'), await enter('rich')];
  expect((await one.ask(route.joinCorps, { cid: leader.guild })).code).toBe(0);
  // The officer is told who applied before he decides.
  expect(chief.news()).toEqual([{ applyChange: one.userId }]);
  expect((await chief.ask(route.dealCorpApply, { uid: one.userId, isAllow: true })).code).toBe(0);
  expect(one.document.corps).toEqual({ corpId: leader.guild });

  const forbidden: [string, object][] = [
    [route.kickCorp, { uid: chief.userId }],
    [route.corpRename, { name: '新名字', txt: '' }],
    [route.cleanCorpAllApplList, {}],
    [route.changeCorpJobs, { uid: one.userId, pos: 1 }],
  ];
  // The route is compared along with the code, so a failure shows which request got through.
  for (const [to, payload] of forbidden) expect([to, (await one.ask(to, payload)).code]).toEqual([to, 4312]);

  await chief.ask(route.changeCorpJobs, { uid: one.userId, pos: 1 });
  const { members } = await one.query(leader.guild, 'members');
  // Naming a new leader also moves the old one down to ordinary member.
  expect([members[one.userId].pos, members[chief.userId].pos]).toEqual([1, 4]);
  await one.ask(route.kickCorp, { uid: chief.userId });
  // The expelled player keeps no guild id, only a note that this guild stays closed to him for 24
  // hours.
  expect(chief.document.corps).toEqual({ quitlog: [[leader.guild, now + 24 * OneHour]] });
  expect(one.news().at(-1)).toEqual({ quitCorp: chief.userId });
});

test('who is online was last seen now, the silent leader days ago', async () => {
  const { query, userId } = await enter('loyal');
  const { members } = await query(loyal.guild, 'members');
  const silent = Object.values(members).find(({ pos }) => pos === 1);
  expect(members[userId].offlineTime).toBe(now);
  // If no leader were found the difference would be 0 and the test would fail.
  expect(now - (silent?.offlineTime ?? now)).toBeGreaterThan(3 * OneDay);
});

test('a day of all guilds is caught up in a moment, and nobody speaks while he is away', async () => {
  // The server from the common setup was started without lively guilds, so it is replaced by one
  // that has them.
  await server.close();
  await begin(true);
  const { ask } = await enter('loyal');
  await ask(route.getChatHistory);
  now += OneDay;
  const start = process.cpuUsage(); // a busy machine takes longer, not more of it
  const { corp } = await ask(route.getChatHistory);
  // Measured in microseconds, so the bound is one and a half seconds of processor time.
  expect(process.cpuUsage(start).user).toBeLessThan(1_500_000);
  // Lines from the system do not count as somebody speaking.
  const spoken = (corp as ChatRecord[]).filter(({ from }) => from !== 'system');
  expect(spoken.length).toBeGreaterThan(1);
});
