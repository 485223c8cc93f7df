/*
 * Runs the developers' fights against a real server, with one guest who is logged in before the
 * tests and shared by them. Replies carry an encoded battle, which is decoded again to see who
 * stood on which side. Chance decides how the fights go, so the tests look at line-ups and at the
 * share of wins, not at a particular outcome.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { decode } from '#battle/record/decode';
import { armiesOf } from '#battle/record/record';
import { heroNamed } from '#content/tables/cast';
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { type GameServer, startServer } from '#server/start';
import { connect, type Guest } from '#server/testing';

let server: GameServer;
let guest: Guest;
/**
 * The guest's own userId, taken from the login reply; the team fights name players by it and not
 * by the login name.
 */
let own: string;

beforeAll(async () => {
  server = await startServer();
  guest = await connect(server);
  const { init } = await guest.ask(route.login, { id: 'midway', zone: '1' });
  own = (init as { remote: PlayerDocument }).remote.userId;
});

afterAll(async () => {
  guest.client.disconnect();
  await server.close();
});

test('developers have players fight with both their teams', async () => {
  const other = await connect(server);
  const { init } = await other.ask(route.login, { id: 'rich', zone: '1' });
  const { userId } = (init as { remote: PlayerDocument }).remote;
  const players = [own, userId];
  // One uid on a side means that this player brings both his teams, hence the armies of more than
  // five below.
  const [att, def] = players.map((uid) => ({ team: { uids: [uid] }, emb: 'main_1' }));
  const { data } = await guest.ask(route.testTeam, { att, def });
  expect(armiesOf(decode(data)).every((army) => army.length > 5)).toBe(true);
  const nobody = { team: { uids: ['nobody'] }, emb: 'main_1' };
  expect(await guest.ask(route.testTeam, { att, def: nobody })).toMatchObject({ code: code.FAIL });
  other.client.disconnect();
});

test('developers have whom they like fight, and count who wins', async () => {
  const [guanyu, lvbu] = ['guanyu', 'lvbu'].map((name) => heroNamed(name));
  const { data } = await guest.ask(route.toBattle, { attack: [guanyu], defend: [lvbu, guanyu] });
  expect(armiesOf(decode(data)).map((army) => army.map(({ hid }) => hid))).toEqual([[guanyu], [lvbu, guanyu]]);

  const { win } = await guest.ask(route.testBattle, { attId: 1, defId: 2, times: 20 });
  // The reply is a share of the 20 fights. Strictly between 0 and 1 means that both sides won at
  // least once, so the fights are not copies of one another.
  expect(win).toBeGreaterThan(0);
  expect(win).toBeLessThan(1);

  // In turn: a side without units, a unit that no table knows, and an army that does not exist.
  const refused = [
    [route.toBattle, { attack: [], defend: [lvbu] }],
    [route.toBattle, { attack: [12345], defend: [lvbu] }],
    [route.testBattle, { attId: 1, defId: 999, times: 1 }],
  ] as const;
  for (const [name, wish] of refused) expect(await guest.ask(name, wish)).toMatchObject({ code: code.FAIL });
});
