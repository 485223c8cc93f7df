/*
 * These tests collect taxes, buy further collections and watch adverts through a server started
 * afresh for each of them. Requests go out as a guest, while the results are read from the
 * player's document on the server. The clock is a variable shared by the whole file, which a test
 * moves forward to reach the next morning.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { taxes } from '#city/treasury/taxes';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { type GameServer, startServer } from '#server/start';
import { connect, type Guest } from '#server/testing';

const DAY = 86_400_000;
/**
 * The server reads this through a function, so a change takes effect at once. It isn't set back
 * between tests.
 */
let now = Date.now();
let server: GameServer;
let guest: Guest;
beforeEach(async () => {
  server = await startServer({ now: () => now });
  guest = await connect(server);
});
afterEach(async () => {
  // Without this the fixed Math.random of the advert test would carry over into the tests after
  // it.
  vi.restoreAllMocks();
  guest.client.disconnect();
  await server.close();
});

async function enter(id: string): Promise<PlayerDocument> {
  const { init } = await guest.ask(route.login, { id, zone: '1' });
  const { userId } = (init as { remote: PlayerDocument }).remote;
  // This is the document the server itself works on, not the copy sent at login, so later requests
  // show in it.
  return server.world.players.get(userId)?.document as PlayerDocument;
}
const attempts = (document: PlayerDocument) => countOf(document, taxes.attempt);

test('taxes can be collected until none are left, and again the next morning', async () => {
  const document = await enter('rich');
  const gold = countOf(document, itemIds.ITEM_GOLD);
  expect(attempts(document)).toBe(40);
  const collected = await guest.ask(route.levy, { count: 40 });
  expect(countOf(document, itemIds.ITEM_GOLD) - gold).toBe((collected.reward as number[][])[0][1]);
  expect([attempts(document), (await guest.ask(route.levy, { count: 1 })).code]).toEqual([0, 4012]);
  now += DAY;
  // The tries are looked at after a request made on the new day, not right after the clock has
  // moved.
  await guest.ask(route.levyBuyCount, {});
  expect(attempts(document)).toBe(40);
});

test('only some may collect all at once, and nobody less than one', async () => {
  const document = await enter('midway');
  const codes = [];
  for (const count of [2, 0, -3]) codes.push((await guest.ask(route.levy, { count })).code);
  // All three requests are refused before anything is spent, so the 25 tries remain.
  expect([codes, attempts(document)]).toEqual([[code.FAIL, code.FAIL, code.FAIL], 25]);
});

test('an advert pays the last taxes once more, a single time', async () => {
  // A 0 lies below both chances, so the collection is doubled and an advert is offered for
  // certain.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const document = await enter('midway');
  const advert = () => guest.ask(route.watchAdv, { type: 'levy', args: {} });
  expect((await advert()).code).toBe(code.ACTIVITY_END);
  const { reward, rrat } = await guest.ask(route.levy, { count: 1 });
  expect([rrat, document.adv?.levy?.ts]).toEqual([[2], expect.any(Number)]);
  // The advert brings the doubled reward unchanged, and asking again finds it used up.
  expect([(await advert()).reward, (await advert()).code]).toEqual([reward, code.ACTIVITY_END]);
});

test('more are sold, as many as the VIP level allows', async () => {
  const document = await enter('midway');
  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  const codes = [];
  // Five purchases are allowed at this level, and the sixth is refused without being charged: the
  // prices below add up to 120.
  for (let i = 0; i < 6; i++) codes.push((await guest.ask(route.levyBuyCount, {})).code);
  expect(codes).toEqual([0, 0, 0, 0, 0, 29103]);
  expect(diamonds - countOf(document, itemIds.ITEM_DIAMOND)).toBe(20 + 20 + 25 + 25 + 30);
});
