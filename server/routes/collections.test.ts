/*
 * Asks the server for collection rewards as a new player and checks both the answers and what the
 * player's document then holds. One test covers single heroes, the other a line-up with its chest.
 * eachNewPlayer hands over guest and document; the tests change the bag directly through document
 * and send their requests through guest.
 */
import { expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { addRecord, countOf, grant, newHero } from '#server/bag';
import { eachNewPlayer } from '#server/eachNewPlayer';
import type { Guest } from '#server/testing';

let guest: Guest;
let document: PlayerDocument;

eachNewPlayer((player) => {
  ({ guest, document } = player);
});

const [liubei, guanyu, zhangfei] = ['liubei', 'guanyu', 'zhangfei'].map((name) => heroNamed(name));
const BROTHERS = 21;
const diamonds = () => countOf(document, itemIds.ITEM_DIAMOND);

test('a first meeting is rewarded once, in whatever form, and outlives the hero', async () => {
  const sid = addRecord(document, newHero(heroNamed('guanyu', 2)));
  // With the record gone, the claim can rest only on what nh remembers of him.
  delete document.inventory[sid];
  const before = diamonds();
  const claim = (cid: number | number[]) => guest.ask(route.claimNewItemReward, { cid });
  expect((await claim(liubei)).code).not.toBe(0);
  // Guanyu listed twice pays once, and liubei, who was not met, does not spoil the request.
  expect((await claim([guanyu, guanyu, liubei])).code).toBe(0);
  expect((await claim(guanyu)).code).not.toBe(0);
  expect([diamonds() - before, document.nh?.claimed]).toEqual([25, { [guanyu]: 1 }]);
});

test('each member of a line-up brings something, and all together open its chest', async () => {
  const claim = (heroCid?: number) => guest.ask(route.claimCombReward, { combId: BROTHERS, heroCid });
  expect(table.get('comb', BROTHERS).HEROES).toEqual([liubei, guanyu, zhangfei]);
  grant(document, [
    [liubei, 1],
    [guanyu, 1],
  ]);
  // The claims run one after another: liubei is paid, then refused as claimed; zhangfei is not
  // owned; the chest stays shut without him.
  const codes = [await claim(liubei), await claim(liubei), await claim(zhangfei), await claim()].map(
    ({ code }) => code,
  );
  expect(codes.map(Boolean)).toEqual([false, true, true, true]);
  grant(document, [[zhangfei, 1]]);
  const orders = countOf(document, itemIds.ITEM_HERO_RECRUIT);
  expect((await claim()).code).toBe(0);
  expect(countOf(document, itemIds.ITEM_HERO_RECRUIT) - orders).toBe(1);
  expect((await claim()).code).not.toBe(0);
  // This collects what is left, guanyu and zhangfei; key 0 below is the chest.
  await guest.ask(route.claimCombRewardAll, { combType: 0 });
  expect(document.comb?.[BROTHERS]).toEqual({ 0: 1, [liubei]: 1, [guanyu]: 1, [zhangfei]: 1 });
});
