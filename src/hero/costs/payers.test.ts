/*
 * Checks how heroes are handed out to the slots of a price. The table cases log in with a small
 * bag, fill the slots and compare the chosen sids with the expected ones. The last test does the
 * same with generated bags and checks rules instead of fixed answers. Login state is shared
 * through `kuser`, so a logout follows each test and each generated round.
 */
import { afterEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { logOut } from '#player/fakeLogin';
import { newHero } from '#server/bag';
import { logInWithHeroes } from '../fakeHeroes.ts';
import { type CostSlot, HeroRankUpCostType, type HeroSlot } from './costSlot.ts';
import { candidatesFor, fillSlots, payersOf, takenFor } from './payers.ts';

const { QUALITY, SAME, Awaken, COUNTY } = HeroRankUpCostType;
const RAISED = '9000';
const [GUANYU, ZHAOYUN] = [heroNamed('guanyu'), heroNamed('zhaoyun')];
const EGG = 900010;

afterEach(logOut);

/** Nobody but these is there, and the one who is raised. */
function bagOf(...heroes: Parameters<typeof newHero>[]) {
  logInWithHeroes((document: PlayerDocument) => {
    // Formations, assists and inventory are replaced whole, so the outcome depends on the listed
    // heroes alone.
    document.embattle = document.embattleSlot = { main_1: {} };
    document.assist = { main_1: {} };
    document.inventory = { [RAISED]: newHero(GUANYU, { star: 9 }) };
    // Sids count from 1 in the order of the list, which is what the expected answers refer to.
    for (const [i, hero] of heroes.entries()) document.inventory[`${i + 1}`] = newHero(...hero);
  });
}

const slotsFor = (...wanted: [HeroSlot['type'], Partial<HeroSlot['heroData']>][]): CostSlot[] =>
  wanted.map(([type, more], slot) => ({
    type,
    slot,
    heroData: { quality: 7, selectHeros: [], count: 1, hasSelect: true, ...more },
  }));

function chosenFor(slots: CostSlot[]) {
  // The slots are filled in place; one that found nobody keeps its empty list and gives undefined.
  fillSlots(slots, { sid: RAISED, cid: GUANYU });
  return slots.map(({ heroData }) => heroData?.selectHeros[0]);
}

test.each<[string, Parameters<typeof newHero>[], CostSlot[], (string | undefined)[]]>([
  [
    'a copy goes where a copy is asked for',
    [[GUANYU], [ZHAOYUN]],
    slotsFor([QUALITY, {}], [SAME, { cid: GUANYU }]),
    ['2', '1'],
  ],
  ['a copy serves as anybody when nobody else is left', [[GUANYU]], slotsFor([QUALITY, {}]), ['1']],
  [
    'a record pays as often as it has units',
    [[ZHAOYUN, { cnt: 2 }]],
    slotsFor([QUALITY, {}], [QUALITY, {}], [QUALITY, {}]),
    ['1', '1', undefined],
  ],
  ['who stands in for anybody is spent before a copy', [[GUANYU], [EGG]], slotsFor([Awaken, { cid: GUANYU }]), ['2']],
  [
    'starred, awakened and locked heroes stay',
    [
      [ZHAOYUN, { star: 1 }],
      [ZHAOYUN, { awakenLv: 1 }],
      [ZHAOYUN, { isLock: true }],
    ],
    slotsFor([QUALITY, {}]),
    [undefined],
  ],
])('%s', (_name, heroes, slots, chosen) => {
  // In the first case '1' is the copy and '2' somebody else. The first pass refuses '1' for the
  // quality slot because it shares the cid of the raised hero, so '2' goes there and '1' is left
  // for the slot that needs it.
  bagOf(...heroes);
  expect(chosenFor(slots)).toEqual(chosen);
});

test('whatever the bag holds, no unit stands in two places, and nobody pays who must not', () => {
  // A fixed seed gives the same bags on every run: the first step makes 7 * 48271 = 337897, and
  // modulo 9 that is 1, so the first bag holds one hero.
  let seed = 7;
  const random = (below: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % below;
  };
  const cast = ['guanyu', 'zhangfei', 'liubei', 'lvbu', 'dianwei', 'pangtong'].map((name) => heroNamed(name));
  for (let round = 0; round < 40; round++) {
    bagOf(
      ...Array.from(
        { length: random(9) },
        (): Parameters<typeof newHero> => [
          cast[random(cast.length)],
          { cnt: 1 + random(3), star: Number(!random(4)), isLock: !random(5), awakenLv: Number(!random(6)) },
        ],
      ),
    );
    const kinds = [QUALITY, COUNTY, SAME] as const;
    const slots = slotsFor(
      ...Array.from({ length: 1 + random(5) }, (): [HeroSlot['type'], object] => [
        kinds[random(3)],
        { quality: 5 + random(3), country: 2, cid: GUANYU },
      ]),
    );
    chosenFor(slots);
    const payers = payersOf(slots);
    for (const sid of payers) {
      const { cnt, star, isLock, awakenLv } = kuser.heroManage.heroes[sid].data;
      expect([sid === RAISED, star, isLock, awakenLv]).toEqual([false, 0, false, 0]);
      // A sid may come up as often as its record has units, so twice for a `cnt` of 2; a record
      // without `cnt` is one unit.
      expect(payers.filter((other) => other === sid).length).toBeLessThanOrEqual(cnt ?? 1);
    }
    // A slot may stay empty only if nobody is left for it once the choices of the other slots and
    // the raised hero are taken off.
    for (const slot of slots)
      if (!slot.heroData?.selectHeros.length) expect(candidatesFor(slot, takenFor(slot, slots, RAISED))).toEqual([]);
    logOut();
  }
});
