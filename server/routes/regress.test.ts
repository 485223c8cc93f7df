/*
 * Checks that steps of growth can be taken back one by one, that the listed things return, and
 * that the price is paid. One visit and one document serve all tests, and each adds its own hero
 * or piece of equipment to the bag. The gold granted at the start pays for them, so the test that
 * spends all of it has to stay last.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { equipId } from '#content/tables/ids';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { undoing } from '#hero/growth/undoing';
import type { HeroRecord } from '#items/records';
import { route } from '#net/route';
import { addRecord, countOf, grant, type ItemPair, newHero, newThing, spend } from '#server/bag';
import { type Guest, type Visit, visitAs } from '#server/testing';

let visit: Visit;
let guest: Guest;
let document: PlayerDocument;

beforeAll(async () => {
  visit = await visitAs('somebody');
  ({ guest, document } = visit);
  grant(document, [[itemIds.ITEM_GOLD, 1e6]]);
});

afterAll(() => visit.end());

const guanyu = heroNamed('guanyu');
/**
 * Each way pairs a rule from `undoing` with a record grown to step 3 and the request that takes
 * one step back. The route `backward` serves two of them: type 1 for stars, type 2 for refining.
 */
const ways = [
  {
    way: undoing.star,
    make: () => newHero(guanyu, { star: 3 }),
    ask: (sid: string) => guest.ask(route.backward, { type: 1, sid }),
  },
  {
    way: undoing.awakening,
    make: () => newHero(guanyu, { awakenLv: 3 }),
    ask: (sid: string) => guest.ask(route.heroRegressAwaken, { sid }),
  },
  {
    way: undoing.refining,
    make: () => ({ ...newThing(equipId(7, 1, 1)), refineLevel: 3 }),
    ask: (sid: string) => guest.ask(route.backward, { type: 2, sid }),
  },
  {
    way: undoing.breach,
    make: () => ({ ...newThing(equipId(8, 1, 1)), breachLv: 3 }),
    ask: (sid: string) => guest.ask(route.breachDown, { sid }),
  },
];

test.each(ways)('each $way.field is taken back for what its row lists, down to none', async ({ way, make, ask }) => {
  const sid = addRecord(document, make());
  // The cast allows the step to be read by the name of its field, whichever of the four it is.
  const record = document.inventory[sid] as unknown as Record<string, number>;
  const [[price, paid]] = getConst<ItemPair[]>('REGRESS_COST', []);
  for (const left of [2, 1, 0]) {
    // The list has to be read before the request, since it depends on the step that the record
    // then loses.
    const listed = way.returned(record as never);
    expect(listed.length).toBeGreaterThan(1);
    const before = listed.map(([id]) => countOf(document, id));
    expect(await ask(sid)).toMatchObject({ code: 0, reward: listed });
    expect(record[way.field]).toBe(left);
    // The price may be of a kind that also comes back. If 500 of it return and 100 are paid, the
    // bag gains only 400, so what was paid is added again before comparing.
    const gained = listed.map(([id], i) => countOf(document, id) - before[i] + (id === price ? paid : 0));
    expect(gained).toEqual(listed.map(([, count]) => count));
  }
  // The loop went from 3 down to 0, and at 0 there is no step left to take.
  expect(await ask(sid)).toMatchObject({ code: code.CANTREGRESS });
});

test('a skill that the lost star had opened is closed again', async () => {
  const opened = table.get('unit', guanyu).skills.find((id) => table.get('skill', id).star) ?? 0;
  // The hero has exactly the star that the skill asks for, so losing one is enough to close it.
  const sid = addRecord(document, newHero(guanyu, { star: table.get('skill', opened).star }));
  const hero = document.inventory[sid] as HeroRecord;
  expect(hero.skills[opened]).toBe(1);
  await guest.ask(route.backward, { type: 1, sid });
  expect(hero.skills[opened]).toBe(0);
  // A skill that does not depend on the lost star has to stay open.
  expect(Object.values(hero.skills)).toContain(1);
});

test('without its price, or of something that has no such step, nothing is taken back', async () => {
  const sid = addRecord(document, newHero(guanyu, { star: 1 }));
  // A hero has no refining step, so this fails before any price is asked.
  expect(await guest.ask(route.backward, { type: 2, sid })).toMatchObject({ code: code.FAIL });
  spend(document, [[itemIds.ITEM_GOLD, countOf(document, itemIds.ITEM_GOLD)]]);
  expect((await guest.ask(route.backward, { type: 1, sid })).code).not.toBe(0);
  // A refusal for lack of gold must leave the star in place.
  expect((document.inventory[sid] as HeroRecord).star).toBe(1);
});
