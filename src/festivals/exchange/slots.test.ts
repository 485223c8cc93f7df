/*
 * Checks how the slots of an offer are filled from a bag, first with a small bag whose outcome is
 * known, then with forty random ones. `bagOf` logs a player in with the given bag and returns a
 * copy of his document; `offer` and `slotsOf` make the slots, and `fill` and `invite` work on them
 * in place. In the random rounds the units chosen are also put to the server's own check, so that
 * client and server agree on what may be spent.
 */
import { afterEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { equipId, runicId } from '#content/tables/ids';
import { ITEM_CLASS } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { logInWithHeroes } from '#hero/fakeHeroes';
import { logOut } from '#player/fakeLogin';
import { newHero, newThing } from '#server/bag';
import { pricesOf } from '#server/exchangePrices';
import { maySpend } from '#server/spending';
import { type ExchangeRow, type Slot, slotsOf } from './records.ts';
import { candidatesFor, fill, invite, unitsIn } from './slots.ts';

afterEach(logOut);

const [FIGHTS, ASSISTS] = ['9001', '9002'];

/** Nothing but this is in his bag. */
function bagOf(inventory: PlayerDocument['inventory']): PlayerDocument {
  let kept = {} as PlayerDocument;
  logInWithHeroes((document) => {
    // One hero fights and one assists. Their sids are fixed, so a test that puts them into the bag
    // can tell that neither is ever taken.
    const main_1 = { 0: { 0: FIGHTS }, 1: {} };
    document.inventory = inventory;
    document.embattleSlot = { main_1 };
    document.embattle = { main_1: { 0: { [FIGHTS]: 0 }, 1: {} } };
    document.assist = { main_1: { [ASSISTS]: 0 } } as never;
    // Copied after the line-up is set, so the server's check sees the same player as the client.
    kept = structuredClone(document);
  });
  return kept;
}

const offer = (more: Partial<ExchangeRow>): ExchangeRow => ({ id: 1, actId: 1, times: 1, fixedReward: [], ...more });
const chosenIn = (slots: readonly Slot[]) => slots.map((slot) => ('heroData' in slot ? slot.heroData.selectHero : []));

test('copies go where they are asked for, the best heroes only by hand, and the least grown things first', () => {
  bagOf({
    1: newHero(heroNamed('pangtong'), { cnt: 2 }),
    2: newHero(heroNamed('ganning'), { cnt: 2 }),
    3: newHero(heroNamed('huatuo')),
    4: { ...newThing(runicId(5, 1, 1)), level: 9 },
    5: newThing(runicId(5, 1, 1)),
  });
  const heroes = slotsOf(
    offer({
      ...{ toCostType: ITEM_CLASS.Hero, toCostSame: [[heroNamed('pangtong'), 1]] },
      toCostHero: [
        [5, 3, 1],
        [6, 1, 2],
      ],
    }),
  );
  fill(heroes);
  // The copy takes one of the two units of record 1. The next slot needs three and gets the one
  // left there and both of record 2, hence the totals 2 and 2.
  const [[copy], three, byHand] = chosenIn(heroes);
  expect([copy, three.length, byHand]).toEqual(['1', 3, []]);
  expect(unitsIn(heroes)).toEqual({ 1: 2, 2: 2 });
  // Only the last slot invites: the first takes copies, the second is full, and huatuo is still
  // free for the third.
  invite(heroes, true);
  expect(heroes.map((slot) => 'heroData' in slot && 'canAdd' in slot.heroData && slot.heroData.canAdd)).toEqual([
    false,
    false,
    true,
  ]);

  // Both runes match; record 5 goes because record 4 has grown to level 9.
  const runes = slotsOf(offer({ toCostType: ITEM_CLASS.Runic, toCostSame: [[runicId(5, 1, 1), 1]] }));
  fill(runes);
  expect(chosenIn(runes)).toEqual([['5']]);
});

test('whatever the bag holds, no unit stands in two slots, nobody goes who must not, and the server takes the same', () => {
  // A fixed seed gives the same forty bags on every run, so a failure can be repeated. The product
  // stays below 2^53, where numbers are still exact.
  let seed = 11;
  const random = (below: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % below;
  };
  const cast = ['pangtong', 'ganning', 'zuoci', 'jiangwei', 'huatuo'].map((name) => heroNamed(name));
  const pieces = [equipId(5, 1, 1), equipId(5, 1, 2), equipId(4, 0, 1)];
  for (let round = 0; round < 40; round++) {
    // About one hero in four has a star, one in five is locked and one in six is awakened; none of
    // these may be taken.
    const hero = () =>
      newHero(cast[random(cast.length)], {
        ...{ cnt: 1 + random(3), star: Number(!random(4)), isLock: !random(5), awakenLv: Number(!random(6)) },
      });
    // One piece in four is worn by hero 1, which has to keep it out of the slots.
    const piece = () => ({
      ...newThing(pieces[random(pieces.length)]),
      ...{ cnt: 1, heroSid: random(4) ? '-1' : '1', isLock: !random(5), enhanceLevel: random(3) },
    });
    // The two in the line-up come from the same three heroes that copies are asked of, so they
    // would fit if nothing held them back. Heroes count from 1 and pieces from 101, so no sid is
    // used twice.
    const document = bagOf(
      Object.fromEntries([
        ...[FIGHTS, ASSISTS].map((sid) => [sid, newHero(cast[random(3)])]),
        ...Array.from({ length: random(9) }, (_, i) => [i + 1, hero()]),
        ...Array.from({ length: random(9) }, (_, i) => [i + 101, piece()]),
      ]),
    );
    const isHeroes = random(3) > 0;
    const row = offer({
      toCostType: isHeroes ? ITEM_CLASS.Hero : ITEM_CLASS.EQUIP,
      toCostSame: random(2) ? [[isHeroes ? cast[random(3)] : pieces[0], 1 + random(2)]] : [],
      toCostHero: Array.from({ length: random(3) }, () => [5, 1 + random(3), isHeroes ? 1 : 0] as const),
    });
    const slots = slotsOf(row);
    fill(slots);
    invite(slots, true);
    const units = unitsIn(slots);
    for (const [sid, count] of Object.entries(units)) {
      const { cnt, star = 0, awakenLv = 0, isLock = false, heroSid = '-1' } = document.inventory[sid];
      expect(count).toBeLessThanOrEqual(cnt);
      expect([star, awakenLv, isLock, heroSid, sid === FIGHTS, sid === ASSISTS]).toEqual([
        0,
        0,
        false,
        '-1',
        false,
        false,
      ]);
    }
    for (const slot of slots) {
      // A slot may stay short only when nobody is left for it beyond the units already placed.
      if (!('heroData' in slot) || slot.heroData.selectHero.length === slot.heroData.need) continue;
      expect(candidatesFor(slot, units)).toEqual([]);
    }
    // Holds for an offer without slots too: no units are then spent, and the server has to accept
    // that.
    const isFull = slots.every(
      (slot) => !('heroData' in slot) || slot.heroData.selectHero.length === slot.heroData.need,
    );
    expect(maySpend(document, units, pricesOf(row))).toBe(isFull);
    // Trades one unit for a locked record. The number of units stays the same, so the server has
    // to refuse because of who goes, not how many.
    const kept = Object.keys(document.inventory).find((sid) => !units[sid] && document.inventory[sid].isLock);
    const [first] = Object.keys(units);
    if (isFull && kept && first)
      expect(maySpend(document, { ...units, [first]: units[first] - 1, [kept]: 1 }, pricesOf(row))).toBe(false);
    // Every round logs in anew, while the hook runs only once, after the whole test.
    logOut();
  }
});
