/*
 * Uses things from the bag of a new player and checks the code of the reply: a box that opens on
 * certain days, and the orders that end a fight at once. `eachNewPlayer` supplies the guest and
 * the document that the tests share.
 */
import { expect, test } from 'vitest';
import { boxId } from '#content/tables/ids';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { addRecord, countOf, grant, newThing } from '#server/bag';
import { eachNewPlayer } from '#server/eachNewPlayer';
import type { Guest } from '#server/testing';

const LANTERNS = boxId(4);
const NOT_ITS_TIME = 13002;

let guest: Guest;
let document: PlayerDocument;
eachNewPlayer((player) => {
  ({ guest, document } = player);
});

// A single date opens the box from that day on without an end; a second one closes it again. A
// refused box must still be in the bag.
test.each([
  { days: ['2000-01-01'], answer: code.OK, left: 0 },
  { days: ['2000-01-01', '2000-01-08'], answer: NOT_ITS_TIME, left: 1 },
  { days: ['2999-01-01'], answer: NOT_ITS_TIME, left: 1 },
])('the box of a feast opens on its days only: $days', async ({ days, answer, left }) => {
  changeRow('item', LANTERNS, { openTime: days as [string, string?] });
  const sid = addRecord(document, newThing(LANTERNS, 1));
  expect((await guest.ask(route.useItem, { sid, count: 1 })).code).toBe(answer);
  expect(countOf(document, LANTERNS)).toBe(left);
});

test('each fight that ends at once costs an order', async () => {
  const orders = countOf(document, itemIds.ITEM_SKIP_BATTLE);
  grant(document, [[itemIds.ITEM_SKIP_BATTLE, 1]]);
  // Runs once more than `orders`, for the one just granted: with 2 at first, three fights succeed
  // and the fourth is refused.
  for (let i = 0; i <= orders; i++) expect(await guest.ask(route.skipBattle)).toMatchObject({ code: code.OK });
  expect(await guest.ask(route.skipBattle)).toMatchObject({ code: code.ITEM_SHORT });
});
