/*
 * Asks a running game server for what it serves over plain HTTP: records of other players by POST
 * to /userinfo, and files by GET. All tests share one server, started before the first and closed
 * after the last. The formation test writes into a player's document in the server's memory and
 * leaves it so, after the first test has read that player.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { config } from '#framework/config';
import { newHero } from './bag.ts';
import { type GameServer, startServer } from './start.ts';

let server: GameServer;

beforeAll(async () => {
  server = await startServer({ tables: {}, page: 'public' });
});

afterAll(() => server.close());

const get = (path: string, init?: RequestInit) => fetch(`http://127.0.0.1:${server.port}${path}`, init);
const post = (body: string) => get('/userinfo', { method: 'POST', body });

test('records of other players, in the order they were asked for', async () => {
  // An unknown uid gives null in its own place, so answers still match the uids by position.
  const answer = await post(JSON.stringify({ uids: ['100002', 'nobody', '100001'], type: 'userBasic' }));
  expect(answer.headers.get('access-control-allow-origin')).toBe('*');
  const { users } = await answer.json();
  expect(users).toEqual([
    expect.objectContaining({ level: 99, guildId: '1' }),
    null,
    expect.objectContaining({ vip: 3 }),
  ]);
});

test('a formation shows its heroes dressed', async () => {
  const player = server.world.players.get('100001');
  if (player) {
    player.document.inventory.blade = { cid: 500, cnt: 1 };
    // A slot holding '-1' is empty and must be missing from the answer. Armors name the thing
    // directly and treasures through sid, yet both must come out as the same inventory entry.
    const worn = { armors: { 1: 'blade', 2: '-1' }, treasure: { 1: { sid: 'blade' }, 2: { sid: '-1' } } };
    player.document.inventory.hero = newHero(630011, worn);
    // Stored by hero with the position as value; the answer turns this round, so the hero stands
    // under key 3.
    player.document.embattle.main_1[0] = { hero: 3 };
    player.document.embattleSlot.main_1[0] = { 0: 'hero' };
  }
  const { users } = await (await post('{"uids":["100001"],"type":"userEmbattle"}')).json();
  const worn = { 1: { cid: 500, cnt: 1 } };
  expect(users[0]).toMatchObject({ nickName: player?.document.nickName, mainPower: expect.any(Number), vip: 3 });
  expect(users[0].embattleSlot.main_1[0]).toEqual({ 0: 630011 });
  expect(users[0].embattle.main_1[0]).toEqual({
    3: expect.objectContaining({ cid: 630011, pos: 3, armors: worn, treasure: worn }),
  });
});

// No JSON at all, no fields, uids that are no list, and an unknown type.
test.each(['', '[]', '{"uids":"a","type":"userBasic"}', '{"uids":[],"type":"all"}'])('refuses %s', async (body) => {
  expect((await post(body)).status).toBe(400);
});

test('files', async () => {
  expect(await (await get('/config.json?v=0.5')).json()).toEqual({ version: config.version });
  const { queryUsers } = await (await get('/serverConfig.json')).json();
  expect(queryUsers).toEqual([`http://127.0.0.1:${server.port}/userinfo`]);
  for (const encoding of ['gzip', null]) {
    // The header is set both times because fetch would otherwise offer compression by itself. It
    // also unpacks the reply, so the text reads the same either way.
    const script = await get('/host.js', { headers: { 'accept-encoding': encoding ?? 'identity' } });
    expect(script.headers.get('content-encoding')).toBe(encoding);
    expect(await script.text()).toContain('loadScript');
  }
  // The dots and slashes are encoded because fetch resolves a plain "/../" before sending, and the
  // server would not see it.
  for (const path of ['/nowhere', '/', '/%2e%2e%2fpackage.json', '/..%5cpackage.json']) {
    expect((await get(path)).status, path).toBe(404);
  }
  // These cannot be read as paths, which is 400 and not 404: %zz is no valid escape, and %00
  // stands for a null character.
  for (const path of ['//', '/%zz', '/%00']) expect((await get(path)).status, path).toBe(400);
});
