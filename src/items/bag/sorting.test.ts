/*
 * Checks the display orders of `sorting.ts` and the cutting of a record into stacks by
 * `splitItem`. Each order is written down as a finished list, which `expectOrder` has to get back
 * from two different starting arrangements. Rows of the item table are adjusted with `changeRow`
 * before the sorting, so that two neighbours differ in the rank under test.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_CLASS } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { logIn, logOut } from '#player/fakeLogin';
import type { AnyRecord } from '../records.ts';
import { sortArmor, sortGem, sortHero, sortItem, sortRunic, sortRunic_2 } from './sorting.ts';
import { splitItem } from './splitItem.ts';

afterEach(() => {
  // Not every test logs in, so the logout depends on there being a login.
  if (kuser.isLoggedIn) logOut();
});

/**
 * No `cdata` is set here, so the ranks look the row up in the table and see what `changeRow` put
 * there.
 */
const record = (cid: number, more: Partial<AnyRecord> = {}): AnyRecord => ({ cid, cnt: 1, ...more });

/** Sorted from both ends, so that no pair stands right by chance. */
function expectOrder(
  sort: (a?: AnyRecord | null, b?: AnyRecord | null) => number,
  ordered: (AnyRecord | null)[],
): void {
  // Sorting works in place, hence the copies: `ordered` itself must stay as it was written to be
  // compared with.
  expect([...ordered].sort(sort)).toEqual(ordered);
  expect([...ordered].reverse().sort(sort)).toEqual(ordered);
}

test('the item page: by place, then the usable, the kind, the level, the quality', () => {
  changeRow('item', 73, { usage: 2 });
  changeRow('item', 87, { class: ITEM_CLASS.MATIRIAL });
  changeRow('item', 78, { level: 3 });
  expectOrder(sortItem, [
    ...[800_001, 800_002].map((cid) => record(cid)),
    ...[73, 87, 78, 129, 128].map((cid) => record(cid)),
    record(77),
    record(8, { cnt: 5 }),
    record(8, { cnt: 2 }),
    null,
  ]);
});

test('heroes: who is in the formation, then the better, the rarer, the grown, the newer, the first', () => {
  class Formation {
    engagedHeroSids = ['9'];
  }
  logIn({ managers: { 'embattle.EmbattleManager': Formation } });
  changeRow('item', 630_006, { sortQuality: 9 });
  changeRow('item', 630_004, { rare: 3 });
  changeRow('item', 630_003, { rare: 1 });
  changeRow('item', 630_005, { rare: 1 });
  // From the fourth on, the rarity is equal. Star 2 beats star 1, level 5 beats level 4, cid
  // 630005 beats 630003, and at the end sid 6 precedes 10, which a comparison as text would turn
  // round.
  const ordered = [
    record(630_030, { sid: '9' }),
    record(630_006, { sid: '1' }),
    record(630_004, { sid: '2' }),
    record(630_003, { sid: '3', star: 2 }),
    record(630_003, { sid: '4', star: 1, level: 5 }),
    record(630_005, { sid: '5', star: 1, level: 4 }),
    record(630_003, { sid: '6', star: 1, level: 4 }),
    record(630_003, { sid: '10', star: 1, level: 4 }),
  ];
  expectOrder(sortHero, [...ordered, null]);
  // The same order has to hold when the records are wrapped as `{ data }`.
  const heroes = ordered.map((data) => ({ data }));
  expect([...heroes].reverse().sort(sortHero)).toEqual(heroes);
});

test('runes, equipment and gems: what is worn comes first', () => {
  // Order 2 with level 1 precedes order 1 with level 9, so order outweighs level. A `heroSid` of
  // -1, as text or as number, has to count as not worn.
  const runes = [
    record(734_011),
    record(733_011, { order: 2, level: 1 }),
    record(733_011, { order: 1, level: 9 }),
    record(733_012, { order: 1, level: 8, heroSid: '-1' }),
    record(733_011, { order: 1, level: 8, heroSid: -1 as never }),
  ];
  const worn = record(733_011, { heroSid: '4' });
  // The worn rune moves from the front to the back between the two orders, while the others keep
  // their places.
  expectOrder(sortRunic, [worn, ...runes, null]);
  expectOrder(sortRunic_2, [...runes, worn, null]);
  expectOrder(sortArmor, [
    record(702_001, { heroSid: '4' }),
    record(703_001),
    record(702_001, { breachLv: 1 }),
    record(702_001, { refineLevel: 2, enhanceLevel: 1 }),
    record(702_001, { refineLevel: 1, enhanceLevel: 9 }),
    record(702_002),
    record(702_001),
  ]);
  // 720102 stands before 720201 despite its smaller cid: the level of the item is asked before the
  // cid.
  expectOrder(sortGem, [record(720_101, { heroSid: '4' }), record(720_102), record(720_201), record(720_101)]);
});

// 198 is an exact multiple and must leave no empty third stack; a `maxStack` of 0 sets no limit.
test.each([
  [250, 99, [99, 99, 52]],
  [198, 99, [99, 99]],
  [99, 99, [99]],
  [250, 0, [250]],
])('%i of a thing, of which %i lie together', (cnt, maxStack, counts) => {
  changeRow('item', 800_001, { maxStack });
  const all = record(800_001, { cnt, sid: '3' });
  const stacks = splitItem(all);
  expect(stacks).toEqual(counts.map((cnt) => ({ ...all, cnt })));
  // What needs no cutting has to come back as the same object, not as an equal copy.
  if (counts.length === 1) expect(stacks[0]).toBe(all);
});
