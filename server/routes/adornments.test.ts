/*
 * Dresses heroes with gems and runes, feeds and ranks runes, and checks the server's replies
 * against the document. One visit serves the whole run: the bag, the heroes and the level carry
 * over from test to test. The last test empties the inventory and so has to stay last, or the
 * heroes would be gone for the others. It also lets the client's managers work out what can be
 * made and fed, and asks the server for just that.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { gemId, runeSandId, runicId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { modelManagers } from '#hero/fakeHeroes';
import { foodExp, growTo } from '#hero/growth/runeLevels';
import { foodFor } from '#hero/runes/food';
import { type HeroRecord, NOBODY } from '#items/records';
import { route } from '#net/route';
import { logIn, logOut } from '#player/fakeLogin';
import { countOf, grant } from '#server/bag';
import { chanceOf } from '#server/fight/chance';
import { type Guest, type Visit, visitAs } from '#server/testing';

/** for random bags */
const BUDGET = 500;

let visit: Visit;
let guest: Guest;
let document: PlayerDocument;

beforeAll(async () => {
  visit = await visitAs('newcomer');
  ({ guest, document } = visit);
  document.level = 40;
});

afterAll(() => visit.end());

const hero = (sid: string) => document.inventory[sid] as HeroRecord;
/**
 * Looks in the bag at the moment of the call, because stacks split and vanish as things are worn
 * or used up. An empty string means that he has none.
 */
const sidOf = (cid: number) => Object.keys(document.inventory).find((sid) => document.inventory[sid].cid === cid) ?? '';

test('gems are worn where a place is open, three of a kind, and what a hero wears makes no other', async () => {
  const ruby = gemId(1, 1);
  grant(document, [[ruby, 8]]);
  // The default for `gemSid` is worked out at each call, so every wish is for a ruby that is in
  // the bag just then.
  const wear = (slot: number, gemSid = sidOf(ruby)) => guest.ask(route.gemWear, { heroSid: '1', gemSid, slot });
  for (const slot of [1, 2, 3]) expect(await wear(slot)).toMatchObject({ code: 0 });
  // Refused for being a fourth ruby, not for its place: a ruby from place 1 may move to place 4 a
  // little later, which leaves the number worn at three.
  expect(await wear(4)).toEqual({ code: 1 });
  expect(await wear(7)).toEqual({ code: 1 }); // opens later
  expect(await wear(1, '2')).toEqual({ code: 1 }); // a hero
  expect(await wear(4, hero('1').gem[1])).toMatchObject({ code: 0 });
  expect(hero('1').gem).toMatchObject({ 1: NOBODY, 4: expect.stringMatching(/\d+/) });

  const make = (count: number) => guest.ask(route.gemCompound, { tarCid: gemId(1, 2), count });
  // One gem of the second level takes four rubies. Of eight, three are worn and five lie loose,
  // enough for one but not for two. After making one, four are left with the worn ones counted.
  expect(await make(2)).toMatchObject({ code: 4012 });
  expect(await make(0)).toEqual({ code: 1 });
  expect(await make(1)).toMatchObject({ code: 0, reward: [[gemId(1, 2), 1]] });
  expect([countOf(document, ruby), countOf(document, gemId(1, 2))]).toEqual([4, 1]);
  expect(await guest.ask(route.gemUnwear, { heroSid: '1', gemSid: hero('1').gem[2] })).toMatchObject({ code: 0 });
  expect(hero('1').gem[2]).toBe(NOBODY);
});

test('runes are worn in their own places, two of a kind, and go from hero to hero', async () => {
  document.level = 44;
  // The last digit of a rune's id is the place it belongs to, hence the default for `pos`. Asking
  // for another place is how the test gets a refusal.
  const wear = (cid: number, heroId = '1', pos = cid % 10) =>
    guest.ask(route.runicWear, { treasureId: sidOf(cid), heroId, pos });
  const runes = [1, 2, 4, 5].map((slot) => runicId(5, 1, slot));
  grant(
    document,
    runes.map((cid) => [cid, 1]),
  );
  const [first, second, fourth, fifth] = runes;
  expect(await wear(first, '1', 2)).toEqual({ code: 1 });
  expect(await wear(fifth)).toEqual({ code: 1 }); // opens later
  for (const cid of [first, second, fourth]) expect(await wear(cid)).toMatchObject({ code: 0 });
  expect(hero('1').treasure[1]).toEqual({ sid: sidOf(first), cid: first });
  // Nobody has to take it off first: giving the rune to hero 2 empties the place of hero 1. The
  // place on the hero and `heroSid` on the rune must change together, so both are checked.
  expect(await wear(first, '2')).toMatchObject({ code: 0 });
  expect([hero('1').treasure[1], document.inventory[sidOf(first)].heroSid]).toEqual([{ sid: NOBODY }, '2']);
  const off = (heroId: string) => guest.ask(route.runicUnwear, { treasureId: sidOf(first), heroId, pos: '1' });
  // Hero 1 no longer wears it, so he cannot take it off.
  expect(await off('1')).toEqual({ code: 1 });
  expect(await off('2')).toMatchObject({ code: 0 });
  expect([hero('2').treasure[1], document.inventory[sidOf(first)].heroSid]).toEqual([{ sid: NOBODY }, NOBODY]);
});

test('a rune rises as far as what it is fed reaches, and leaves its stack', async () => {
  const rune = runicId(6, 2, 3);
  const feed = (units: Record<string, number>, sid = sidOf(rune)) =>
    guest.ask(route.runicUpgrade, { mainTreasureId: sid, beDevourTreasureIds: units });
  grant(document, [
    [rune, 3],
    [runicId(4, 1, 1), 2],
    [runeSandId(2), 5],
  ]);
  // Taken before anything is fed: the weak runes will be used up, and `sidOf` could not find them
  // afterwards.
  const [sid, weak, sand] = [rune, runicId(4, 1, 1), runeSandId(2)].map(sidOf);
  // In order: no food, the whole stack including the rune to be fed, more sand than the five he
  // has, a negative count, a fraction, and a hero. The exact amounts further down also prove that
  // these took nothing.
  const refused: Record<string, number>[] = [
    {},
    { [sid]: 3 },
    { [sand]: 6 },
    { [sand]: -1 },
    { [sand]: 0.5 },
    { 1: 1 },
  ];
  for (const units of [...refused, { none: 1 }]) {
    expect(await feed(units), JSON.stringify(units)).toMatchObject({ code: 1 });
  }
  const gives = (cid: number) => foodExp({ cdata: table.get('item', cid) });
  const { level, exp } = growTo(6, 1, 0, 2 * gives(runeSandId(2)) + 2 * gives(runicId(4, 1, 1)));
  // Makes sure that the food is worth several levels; otherwise the comparison below would prove
  // little.
  expect(level).toBeGreaterThan(3);
  expect(await feed({ [sand]: 2, [weak]: 2 })).toMatchObject({ code: 0 });
  // Only one rune of the three rises. It keeps the sid with a count of 1, and the other two stay
  // as they were, so the count of this rune is still 3.
  expect(document.inventory[sid]).toMatchObject({ cnt: 1, level, exp });
  expect([rune, runeSandId(2), runicId(4, 1, 1)].map((cid) => countOf(document, cid))).toEqual([3, 3, 0]);
});

test('a rank takes gold and another rune of as many stars', async () => {
  const rune = runicId(7, 2, 3);
  grant(document, [
    [rune, 2],
    [runicId(6, 2, 4), 1],
    [itemIds.ITEM_GOLD, 1e7],
  ]);
  const rise = (...ids: string[]) => guest.ask(route.runicUprank, { treasureId: sidOf(rune), ids });
  // Read before the refusals, so the difference at the end also shows that they cost no gold.
  const gold = countOf(document, itemIds.ITEM_GOLD);
  // No rune at all, a rune of fewer stars, and two where one is wanted.
  for (const ids of [[], [sidOf(runicId(6, 2, 4))], [sidOf(rune), sidOf(rune)]]) {
    expect(await rise(...ids), JSON.stringify(ids)).toEqual({ code: 1 });
  }
  // The rune and its food come from the same stack of two: one is used up, the other remains with
  // a count of 1 and the first rank.
  expect(await rise(sidOf(rune))).toMatchObject({ code: 0 });
  expect(document.inventory[sidOf(rune)]).toMatchObject({ cnt: 1, order: 1 });
  const [[, price]] = table.getFromGroup('treasureGrade', rune, 0).cost ?? [[0, 0]];
  expect(gold - countOf(document, itemIds.ITEM_GOLD)).toBe(price);
});

test('what the labels promise is what the server makes, whatever lies in the bag', async () => {
  const until = Date.now() + BUDGET;
  const chance = chanceOf(1);
  // Both ends are possible: `dice(13)` gives 0 to 13, and `1 + dice(5)` a place from 1 to 6.
  const dice = (most: number) => Math.floor(chance() * (most + 1));
  do {
    document.inventory = {};
    const bag = [1, 2, 3].map((level): [number, number] => [gemId(3, level), dice(13)]);
    const food = [3, 4, 5].map((quality): [number, number] => [runicId(quality, 1, 1 + dice(5)), dice(3)]);
    grant(
      document,
      [...bag, ...food].filter(([, count]) => count),
    );
    grant(document, [[runicId(6, 1, 1), 1]]);
    // The client's managers get a copy, so what they do cannot reach the server's document.
    const remote = structuredClone(document);
    const { gemManager } = logIn({ remote, managers: modelManagers });
    const makeable = Object.entries(gemManager.upCompound.value);
    const feed = foodFor(sidOf(runicId(6, 1, 1)));
    logOut();
    const units: Record<string, number> = {};
    // `foodFor` names a sid once for each unit, while the route wants counts: a, a, b becomes 2 of
    // a and 1 of b.
    for (const { sid } of feed) units[sid] = (units[sid] ?? 0) + 1;
    const told = JSON.stringify([bag, food]);
    // With nothing to feed there is no request, since an empty meal is refused.
    if (feed.length) {
      const gives = feed.reduce((sum, food) => sum + food.gives, 0);
      const rune = sidOf(runicId(6, 1, 1));
      const reply = await guest.ask(route.runicUpgrade, { mainTreasureId: rune, beDevourTreasureIds: units });
      expect(reply, told).toMatchObject({ code: 0 });
      expect(document.inventory[rune], told).toMatchObject(growTo(6, 1, 0, gives));
    }
    // Number-like keys come in rising order, so this starts with the greatest id. Making a lower
    // gem first would add to the stock for the next one, and the promised count would no longer be
    // the most.
    for (const [id, count] of makeable.reverse()) {
      const ask = (more: number) => guest.ask(route.gemCompound, { tarCid: Number(id), count: count + more });
      // One more than promised must fail and use up nothing, or the promised count could not
      // succeed right after it.
      expect([await ask(1), await ask(0)], told).toMatchObject([{ code: 4012 }, { code: 0 }]);
    }
  } while (Date.now() < until);
});
