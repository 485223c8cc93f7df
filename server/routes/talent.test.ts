/*
 * Checks the altar and the talents through their routes, on a new player rich enough to pay. What
 * the altar should take and give is worked out with `altarPreview` and compared with the reply and
 * with the change in the inventory. Refusals must leave the inventory alone. The talent test is
 * one long sequence, where each rise depends on those before it.
 */
import { expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { equipId, runicId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { altarPreview } from '#hero/growth/refunds';
import type { AnyRecord, BagRecord, HeroRecord } from '#items/records';
import { route } from '#net/route';
import { addRecord, countOf, grant, newHero, newThing } from '#server/bag';
import { eachNewPlayer } from '#server/eachNewPlayer';
import type { Guest } from '#server/testing';
import { wear } from '#server/wearing';

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_TALENT } = itemIds;
const XUCHU = heroNamed('xuchu');
const BLADE = equipId(6, 1, 1);
const RUNE = runicId(6, 1, 1);

let guest: Guest;
let document: PlayerDocument;

// Level 60 and ample gold and diamonds, so that no offering fails for want of means. No talent
// items are given, as one test needs the player without them.
eachNewPlayer((player) => {
  ({ guest, document } = player);
  document.level = 60;
  grant(document, [
    [ITEM_GOLD, 1e9],
    [ITEM_DIAMOND, 1e5],
  ]);
});

/**
 * Returns the key of the new record in the inventory, by which requests name it; `thing` does the
 * same.
 */
const hero = (growth: Partial<HeroRecord> = {}) => addRecord(document, newHero(XUCHU, growth));
const thing = (cid: number, growth: object = {}) => addRecord(document, { ...newThing(cid), ...growth } as BagRecord);
const record = (sid: string) => document.inventory[sid] as AnyRecord;
const offer = (sid2Num: Record<string, number>) => guest.ask(route.talentAltar, { sid2Num });
/**
 * Rewards may come in any order, so both sides are compared by item id, on a copy.
 */
const sorted = (pairs: unknown) => [...(pairs as [number, number][])].sort(([a], [b]) => a - b);

// The offerings are functions because their records need the player, who doesn't exist yet when
// this table is built.
test.each<[string, () => [sid: string, units: number][]]>([
  ['an untouched hero', () => [[hero(), 1]]],
  [
    'a grown one, and two of a stack',
    () => [
      [hero({ level: 31, star: 3, awakenLv: 1 }), 1],
      [hero({ cnt: 3 }), 2],
    ],
  ],
  [
    'pieces',
    () => [
      [thing(BLADE, { enhanceLevel: 41, refineLevel: 3, breachLv: 1 }), 1],
      [thing(BLADE), 1],
    ],
  ],
  [
    'runes',
    () => [
      [thing(RUNE, { level: 12, exp: 33, order: 2 }), 1],
      [thing(RUNE, { cnt: 3 }), 3],
    ],
  ],
])('the altar takes and gives what is told before: %s', async (_name, give) => {
  // The price depends on the player's level, so each offering is made at a low and a high one.
  // `give` runs anew each time, as the altar has taken the earlier records.
  for (const level of [20, 60]) {
    document.level = level;
    const given = give();
    // One entry per unit, so 2 of a stack stand twice. They are copied before the request, which
    // changes or removes the records.
    const units = given.flatMap(([sid, count]) => new Array<AnyRecord>(count).fill(structuredClone(record(sid))));
    const { refund, cost } = altarPreview(units, level);
    const before = structuredClone(document);
    const { code, reward } = await offer(Object.fromEntries(given));
    expect([code, sorted(reward)]).toEqual([0, sorted(refund)]);
    for (const id of [ITEM_GOLD, ITEM_DIAMOND, ITEM_TALENT]) {
      const [paid, got] = [cost, refund].map((list) => list.find(([item]) => item === id)?.[1] ?? 0);
      // An item can be both paid and refunded, so only the difference shows in the bag.
      expect(countOf(document, id) - countOf(before, id)).toBe(got - paid);
    }
    const left = given.map(([sid, count]) => before.inventory[sid].cnt - count);
    // A record given away whole must be gone and counts as 0. The `cid` is compared too, since the
    // reward might have taken over the freed key.
    expect(
      given.map(([sid]) => (document.inventory[sid]?.cid === before.inventory[sid].cid ? record(sid).cnt : 0)),
    ).toEqual(left);
  }
});

test('growth comes back by its share, steps in full, and only above a level it costs', () => {
  const grown = [newHero(XUCHU, { level: 2 }), newHero(XUCHU, { level: 2 })];
  const fees = (level: number) => altarPreview(grown, level).cost.map(([id]) => id);
  // The price in diamonds begins above level 50: at 50 it is gold alone.
  expect([fees(50), fees(51)]).toEqual([[ITEM_GOLD], [ITEM_GOLD, ITEM_DIAMOND]]);
  const [one, two] = [[grown[0]], grown].map((units) => altarPreview(units, 60).refund);
  // Two equal heroes give back exactly twice what one does, with no loss from rounding them
  // together.
  expect(two).toEqual(one.map(([id, count]) => [id, 2 * count]));
  expect(altarPreview([newHero(XUCHU)], 60)).toMatchObject({ refund: [[ITEM_TALENT, expect.any(Number)]] });
});

test('the altar refuses what the player keeps, what it does not take and what is not there', async () => {
  const [fights] = Object.values(document.embattleSlot.main_1[0]).map(String);
  const worn = thing(BLADE);
  // Worn by a hero who is not offered himself, which must be enough to keep the piece.
  wear(document, hero(), 'armors', '1', worn);
  const stack = hero({ cnt: 2 });
  const before = structuredClone(document.inventory);
  // Locked, fighting and worn have codes of their own; the rest get the general refusal: 3 out of
  // a stack of 2, a negative count, a missing record beside a good one, a thing the altar doesn't
  // take, and nothing at all.
  const asked: [Record<string, number>, number][] = [
    [{ [hero({ isLock: true })]: 1 }, 32250],
    [{ [fights]: 1 }, 32251],
    [{ [worn]: 1 }, 32252],
    [{ [stack]: 3 }, 1],
    [{ [stack]: -1 }, 1],
    [{ [stack]: 1, 9999: 1 }, 1],
    [{ [thing(equipId(9, 1, 1))]: 1 }, 1],
    [{}, 1],
  ];
  for (const [sid2Num, code] of asked) expect(await offer(sid2Num), JSON.stringify(sid2Num)).toMatchObject({ code });
  // The copy is older than some records made for the list, so this match allows additions but no
  // loss or change.
  expect(document.inventory).toMatchObject(before);
});

test('a talent rises for its price, opens the next ones, and never outgrows those before it', async () => {
  const raise = async (cid: number) => (await guest.ask(route.talentUpgrade, { cid })).code;
  // The player starts with talent 1 at level 1 and nothing to pay with, so it stays there.
  expect([await raise(1), document.talent]).toEqual([4012, { 1: 1 }]);
  grant(document, [[ITEM_TALENT, 10_000]]);
  expect([await raise(2), await raise(99), await raise(1), document.talent]).toEqual([1, 1, 0, { 1: 2 }]);
  // Level 3 of talent 1 opens talents 2 and 3, each at level 1.
  expect([await raise(1), document.talent]).toEqual([0, { 1: 3, 2: 1, 3: 1 }]);
  // Talent 2 rises to 3, the level of talent 1, and is then held back.
  expect([await raise(2), await raise(2), await raise(2), document.talent[2]]).toEqual([0, 0, 1, 3]);
  const spent = 10_000 - countOf(document, ITEM_TALENT);
  // Two rises each, to levels 2 and 3, at 3 and at 6 per level reached: 15 + 30 = 45. The refused
  // attempts cost nothing.
  expect(spent).toBe(3 * (2 + 3) + 6 * (2 + 3));
  document.talent = { 1: 10 };
  expect(await raise(1)).toBe(1);
});
