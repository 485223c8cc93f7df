/*
 * Plays the caves' fights through real requests and checks both the replies and the player's
 * document, which the tests read and change directly. Each test visits anew as 'rich' and ends its
 * visit. The first follows a deal of rivals through the fights to the shrines' counts, the second
 * writes those counts by hand and claims, the third buys tickets.
 */
import { expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { REFRESH_ID } from '#modes/treasure/records';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { visitAs } from '#server/testing';
import type { ItemCount } from '#ui/rows/items';

test('rivals are dealt for a point, and who is beaten counts for the shrines', async () => {
  const { guest, document, end } = await visitAs('rich');
  const refresh = async () => (await guest.ask(route.wintreasureRefresh, {})).code;
  const rivals = () => document.bt4Treasure?.enemy ?? {};
  expect([await refresh(), Object.keys(rivals()).length, countOf(document, REFRESH_ID)]).toEqual([0, 6, 1]);
  for (const uid of Object.keys(rivals())) {
    const before = document.questTreasure?.[2]?.[0] ?? 0;
    // Each fight replaces the rivals' record, so the outcome is read from the document afterwards:
    // true means beaten, and shrine 2 must then have gained exactly one victory.
    const { reward } = await guest.ask(route.wintreasureChanllenge, { uid });
    const won = rivals()[uid] ? 1 : 0;
    expect([(reward as ItemCount[]).length, document.questTreasure?.[2]?.[0] ?? 0]).toEqual([1, before + won]);
  }
  const [uid] = Object.keys(rivals());
  rivals()[uid] = true;
  expect((await guest.ask(route.wintreasureChanllenge, { uid })).code).toBe(code.FAIL);
  // One point was left after the first deal, so this refresh succeeds and the next is refused.
  expect([await refresh(), (await refresh()) !== 0]).toEqual([0, true]);
  await end();
});

test('a shrine is emptied once, when there are victories enough', async () => {
  const { guest, document, end } = await visitAs('rich');
  // Two victories are enough for shrine 2, five are too few for shrine 4.
  document.questTreasure = { 2: [2], 4: [5] };
  const claim = async (id: number) => (await guest.ask(route.claimQuestTreasure, { id })).code;
  expect([await claim(4), await claim(2), await claim(2)]).toEqual([code.FAIL, 0, code.FAIL]);
  await end();
});

test('more fights come as tickets, as many as the player may buy', async () => {
  const { guest, document, end } = await visitAs('rich');
  const tickets = () => countOf(document, itemIds.ITEM_WINTREASURE_TICKET);
  const before = tickets();
  const buy = async (count: number) => (await guest.ask(route.wintreasureBuyChanllenge, { count })).code;
  expect([await buy(2), await buy(99), await buy(-1)]).toEqual([0, code.ARENA_BUY_FAIL, code.ARENA_BUY_FAIL]);
  expect(tickets() - before).toBe(2);
  await end();
});
