/*
 * Checks prices, limits and yields of the exchange with small table rows of its own, so that the
 * sums can be done by hand. A new player is prepared beforehand, and randomness is fixed.
 */
import { expect, test, vi } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { countOf, grant } from '#server/bag';
import { eachNewPlayer } from '#server/eachNewPlayer';
import type { Guest } from '#server/testing';

const { ITEM_DIAMOND, ITEM_GOLD } = itemIds;

let guest: Guest;
let document: PlayerDocument;
eachNewPlayer((player) => {
  ({ guest, document } = player);
  // 0.5 is not below the chance of 0.1, so no result is doubled.
  vi.spyOn(Math, 'random').mockReturnValue(0.5); // no luck
});

const exchange = async (count: number) => (await guest.ask(route.exchange, { id: 1, count })).code;
const held = () => [countOf(document, ITEM_DIAMOND), countOf(document, ITEM_GOLD)];

test('free exchanges first, then each for the price of the first of them, up to the limit', async () => {
  changeRow('exchange', 1, { cost: [0, 0, 10, 20], extra: [1, 1, 3] });
  changeRow('xp', 1, { coin: 100 });
  changeRow('benifit', 1, { coinBuy: 5, coinPlus: 0.1 });
  // Brings the diamonds to exactly 1000, whatever he began with.
  grant(document, [[ITEM_DIAMOND, 1000 - countOf(document, ITEM_DIAMOND)]]);
  const [, gold] = held();

  // Two are free, so 3 at once are too many although the limit is 5.
  expect([await exchange(-1), await exchange(3), await exchange(2)]).toEqual([code.FAIL, code.EXCHANGE_COUNT, code.OK]);
  // Each yields 100 * 1.1 = 110.
  expect(held()).toEqual([1000, gold + 220]);
  // The first request brings him to 4 of 5, so another 2 no longer fit.
  expect([await exchange(2), await exchange(2)]).toEqual([code.OK, code.EXCHANGE_COUNT]);
  // Both cost 10, though the list says 20 for the fourth; each yields 110 * 3 = 330.
  expect(held()).toEqual([980, gold + 220 + 660]);
  expect(Object.values(document.exchange?.[1].record ?? {}).map(({ profit }) => profit)).toEqual([110, 110, 330, 330]);
});
