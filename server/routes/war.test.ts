/*
 * Plays a war of three days through requests to a server whose clock reads the shared now, so a
 * test moves time by adding to it. A test first calls begin, which sets the clock and logs a guest
 * in; ask then sends one act of the war for him, and queryMap fetches the map from which tiles are
 * chosen and results compared. After each test the visit is ended.
 */
import { afterEach, expect, test } from 'vitest';
import { warIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { OneDay, OneHour, OneMinute, OneSecond } from '#framework/time/serverTime';
import { type LogEntry, type MapReply, type TileDetail, TileType, type WarPushes, WarState } from '#modes/war/records';
import { campAt, neighboursOf, tileAt } from '#modes/war/rules';
import { route } from '#net/route';
import { connect, type Guest, type Visit, visitAs } from '../testing.ts';
import { midnightBefore } from '../wallClock.ts';

const [actId] = warIds;
/** At noon of its second day. */
let now = 0;
let visit: Visit;
afterEach(() => visit.end());

const begin = async (isLively = false) => {
  now = midnightBefore(Date.now()) + 12 * OneHour; // at night wars rest
  visit = await visitAs('midway', { now: () => now, day: 325, seed: 1, isLively });
};
/**
 * The type R is only claimed by the caller; nothing checks the reply against it.
 */
const ask = <R>(args: unknown) =>
  visit.guest.ask(route.claimActivity, { actId, args }) as Promise<R & { code: number }>;
const queryMap = () => ask<MapReply>({ act: 'warQueryMap', enterChannel: 1 });

test('a war of three days began yesterday, and he stands two steps behind its front with a potion', async () => {
  await begin();
  const { state, mine, map, grade } = await queryMap();
  expect([state, grade]).toEqual([WarState.RUNNING, 1]);
  const { row = 0, col = 0, camp = 0, heroDict = {} } = mine ?? {};
  expect(campAt(map.mapDict, { row, col })).toBe(camp);
  // Somebody must be hurt, or the potion below would be refused. An empty heroDict would fail here
  // too, as the least of nothing is Infinity.
  expect(Math.min(...Object.values(heroDict))).toBeLessThan(50);
  expect(await ask('warRecover')).toMatchObject({ code: 0 });
  // An empty heroDict means that all are whole, because a missing hero counts as 100.
  expect((await queryMap()).mine?.heroDict).toEqual({});
  expect(await ask('warRecover')).toMatchObject({ code: 21_711 });
  // He asks for the field he already stands on.
  expect(await ask({ act: 'warOccupy', row, col })).toMatchObject({ code: 21_716 });
});

test('he beats the garrison of a field at the front, and moves there', async () => {
  await begin();
  await ask('warRecover');
  const { map, mine } = await queryMap();
  const camp = mine?.camp ?? 0;
  const free = (place: { row: number; col: number }) =>
    map.mapDict[place.row]?.[place.col] && tileAt(place).type === TileType.FIELD;
  // Lists each step from a field of his camp to a neighbouring field of another. Defended ones are
  // left out, because an attack without tarUid is refused where somebody defends.
  const front = Object.entries(map.mapDict)
    .flatMap(([row, tiles]) => Object.keys(tiles).map((col) => ({ row: Number(row), col: Number(col) })))
    .flatMap((from) => neighboursOf(from).map((to) => ({ from, to })))
    .filter(({ from, to }) => free(from) && free(to))
    .filter(({ from, to }) => campAt(map.mapDict, from) === camp && campAt(map.mapDict, to) !== camp)
    .filter(({ to }) => !map.mapDict[to.row][to.col].isDefend);
  let moved = -1;
  let chosen = front[0];
  // Being on the front does not make a field open to him: it may be full or cut off. The first
  // accepted move decides which goal is attacked.
  for (const way of front) {
    chosen = way;
    moved = (await ask({ act: 'warOccupy', ...way.from })).code;
    if (!moved) break;
  }
  expect(moved).toBe(0);
  const { reward, code } = await ask<{ reward: [number, number][] }>({ act: 'warBattle', ...chosen.to });
  expect(code).toBe(0);
  expect(reward).toContainEqual([itemIds.ITEM_EXPLOIT, 5]);
  // The fight was a free one, and it was counted once.
  expect(visit.document.counter.today.war).toEqual({ battleTimes: 1 });
  const after = await queryMap();
  expect(campAt(after.map.mapDict, chosen.to)).toBe(camp);
  expect(after.mine).toMatchObject(chosen.from); // the victor stays where he stood
  // The beaten field now belongs to his camp, so he may enter it with a move of its own.
  expect(await ask({ act: 'warOccupy', ...chosen.to })).toMatchObject({ code: 0 });
  const { tile } = await ask<{ tile: TileDetail }>({ act: 'warQueryTile', ...chosen.to });
  expect(tile.defenders?.map(({ uid }) => uid)).toEqual([visit.document.userId]);
  const { logDict } = await ask<{ logDict: Record<string, LogEntry> }>('warQueryLog');
  expect(Object.values(logDict).at(-1)).toEqual({ atkUid: visit.document.userId, ...chosen.to });
});

test('what is refused says why, and costs nothing', async () => {
  await begin();
  const { mine } = await queryMap();
  // The enemy's base lies at the far end of the map: row 1 for camp 1, row 13 for the other.
  const enemyBase = { row: mine?.camp === 1 ? 1 : 13, col: 4 };
  expect(await ask({ act: 'warBattle', ...enemyBase })).toMatchObject({ code: 21_712 });
  // A base is no field, so it is refused before its camp or the way there is looked at.
  expect(await ask({ act: 'warOccupy', ...enemyBase })).toMatchObject({ code: 1 });
  expect(await ask({ act: 'warBuyTimes', num: 99 })).toMatchObject({ code: 1403 });
  // Neither the refused attack nor the refused purchase may leave a count behind.
  expect(visit.document.counter.today.war?.battleTimes).toBeUndefined();
});

test('after the end its result is still told, and everybody has a letter', async () => {
  await begin();
  await queryMap();
  // From noon of the second day this leads to 11 o'clock of the fifth, well after the third has
  // ended.
  now += 3 * OneDay - OneHour;
  const { state, winCamp, reason } = await queryMap();
  expect([state, reason]).toEqual([WarState.ENDED, expect.any(Number)]);
  expect(winCamp).toBeDefined();
  expect(await ask('warRecover')).toMatchObject({ code: 4205 });
  expect(visit.guest.pushes.some(({ warBFEnd }) => !!warBFEnd)).toBe(true);
  now += OneMinute;
});

test('who follows a war, in either camp, knows all that somebody learns who asks anew', async () => {
  await begin(true);
  const { server, guest } = visit;
  const other = await connect(server);
  const { init } = await other.ask(route.login, { id: 'latecomer', zone: '1' });
  // His document is changed in the server's own world, before his first query, because a war is
  // found only for those to whom the feature is open.
  const latecomer = server.world.players.get((init as { remote: { userId: string } }).remote.userId);
  Object.assign(latecomer?.document ?? {}, { level: 45 });
  const query = async (who: Guest) =>
    (await who.ask(route.claimActivity, {
      actId,
      args: { act: 'warQueryMap', enterChannel: 1 },
    })) as unknown as MapReply;
  // Each view keeps the map as it was at the start; the pushes are worked into it later.
  const views = await Promise.all([guest, other].map(async (who) => ({ who, ...(await query(who)) })));
  // The camps are 1 and 2, so 3 minus the one gives the other: the latecomer must land opposite
  // the first guest.
  expect(views.map(({ grade, mine }) => [grade, mine?.camp])).toEqual([
    [1, expect.any(Number)],
    [1, 3 - (views[0].mine?.camp ?? 0)],
  ]);
  let fights = 0;
  // In all 1000 seconds pass. Each request lets the war go on up to the new time and sends out its
  // news, so the steps are what drives the fights.
  for (let step = 0; step < 500; step++) {
    now += 2 * OneSecond;
    await ask({ act: 'warQueryTile', row: 7, col: 4 });
  }
  for (const { who, map } of views) {
    const fresh = await query(who);
    // Replayed in the order of arrival, since a later push for a tile replaces the earlier one.
    for (const { warBfMap, warBfCamp } of who.pushes as Partial<WarPushes>[]) {
      if (warBfMap?.md) map.mapDict[warBfMap.row][warBfMap.col] = warBfMap.md;
      // Adds up the fights pushed to both guests, so one that both were told of counts twice.
      if (warBfMap?.log) fights++;
      if (warBfCamp) map.campDict = warBfCamp.campDict;
    }
    expect(map.mapDict).toEqual(fresh.map.mapDict);
    expect(map.campDict).toEqual(fresh.map.campDict);
  }
  expect(fights).toBeGreaterThan(50);
  other.client.disconnect();
}, 240_000);

test('its daily task is there while it runs, and on no other day', async () => {
  await begin();
  const [id] = Object.values(table.getAll('questRoutine') ?? {}).flatMap((row) => (row.deed === 'war' ? row.id : []));
  const hasTask = () => `${id}` in (visit.document.questRoutine ?? {});
  expect(hasTask()).toBe(true);
  now += 3 * OneDay;
  // The day has moved on, but the tasks are looked at only after this request has reached the
  // server.
  await visit.guest.ask(route.sync, { timeStamp: now, timeZone: -480 });
  expect(hasTask()).toBe(false);
});
