/*
 * Checks the computed properties and power of a hero against sums that are written out by hand.
 * Before each test the game's tables are replaced by a tiny world, and the rune table that is
 * derived from them is built anew. `propOf` starts from a bare hero and adds only what a case
 * names, so that each row of `sources` shows one source alone. A further test puts the sources
 * together to fix the order of adding and multiplying. The last three replace more tables of their
 * own for power, armies and the older estimate.
 */
import { beforeEach, expect, test } from 'vitest';
import { replaceTable } from '#framework/fakeTables';
import type { OtherHeroData } from '../records.ts';
import { calcHeroEmbattleProp } from './calcHeroProp.ts';
import { getCompleteHeroProperty } from './olderPower.ts';
import { calcHeroPower, getArmyPower } from './power.ts';
import { lazyInit, Runic_Table } from './runicTable.ts';

const HERO = 9001;

/** A world of one hero with round numbers, so that each source can be worked out in the head. */
beforeEach(() => {
  const item = { id: 0, name: '', icon: '', class: 6, quality: 5 };
  replaceTable('unit', {
    [HERO]: {
      job: 1,
      skills: [1, 2, 3, 4],
      phyAtk: 100,
      phyAtkGrow: 10,
      phyDef: 50,
      hpMax: 1000,
      hpMaxGrow: 100,
      crtRat: 0.1,
    },
  });
  replaceTable('item', {
    [HERO]: { ...item, id: HERO },
    1: { ...item, id: 1, class: 7, phyAtk: 20, phyAtkEg: 2, hpMaxEg: 10 },
    2: { ...item, id: 2, class: 7 },
    3: { ...item, id: 3, prop: { phyAtk: 7, crtRat: 0.01 }, allProp: 0.02 },
    4: { ...item, id: 4, shuxing: { phyAtk: 5 }, grow: { phyAtk: 1 }, shuxingPct: { phyAtk: 0.1 }, setId: 1 },
    5: { ...item, id: 5, setId: 1, quality: 3 },
  });
  // The ratio is applied once for each star: two stars give 1.1 * 1.1 = 1.21.
  replaceTable('heroStar', {
    5: { 0: { starGrow: 1, starGrowHp: 1, ratio: 1 }, 2: { starGrow: 1, starGrowHp: 1, ratio: 1.1 } },
  });
  // The flat 30 is added before the share: (110 + 30) * 1.1 = 154.
  replaceTable('heroAwaken', { [HERO]: { 1: { effect: { phyAtk: 30, evdRat: 0.02 }, allEffect: 0.1 } } });
  // Only skill 2 is meant to lift a hero who learned it. Skills 3 and 4 share its effect, but one
  // is hidden and the other of type 5; skill 9 comes through the set of runes.
  replaceTable('skill', {
    1: { effect: [1], type: 1, cd: 20 },
    2: { effect: [2], type: 2 },
    3: { effect: [2], type: 2, hide: true },
    4: { effect: [2], type: 5 },
    9: { effect: [3], type: 2 },
  });
  // The 999 belongs to the blow of skill 1 and would stand out if it leaked into the hero's
  // attack. In effect 2 the share of defence grows by 0.1 with each level after the first: 0.2 +
  // 11 * 0.1 = 1.3 at level 12.
  replaceTable('effect', {
    1: { func: 'phyHurt', property: { phyAtk: 999 } },
    2: { property: { phyAtk: [10, 20], phyDef_R: 0.2 }, propertyAdd: { phyAtk: [[5, 10], 2], phyDef_R: 0.1 } },
    3: { property: { phyAtk: 40 } },
  });
  // With two places, a single piece leaves the other at 0, so no master mixes into the cases with
  // one piece.
  replaceTable('armorSlot', { 1: { id: 1 }, 2: { id: 2 } });
  // Pieces at levels 3 and 4 have 3 as their lowest, which just reaches this row.
  replaceTable('armorMaster', { 1: { 1: { level: 1, equipLevel: 3, phyAtk: 11, intSp: 5 } }, 2: {} });
  // The 0.5 lifts what the pieces bring, 20 * 1.5, and not the hero's own 110.
  replaceTable('armorSuit', { 1: { id: 1, equips: [1, 2], props: [[2, { phyAtk: 0.5, subDmg: 0.03 }]] } });
  // At level 2 the piece is scaled by 1.5 * 1.5 = 2.25, and the share of 0.1 comes on top.
  replaceTable('refine', { 5: { 2: { ratio: 1.5, allPropMul: 0.1 } } });
  // The flat 6 joins the piece's 20 before the share: 26 * 1.2 = 31.2.
  replaceTable('armorBreach', { 1: { 1: { effect: { phyAtk: 6 }, allEffect: 0.2 } } });
  replaceTable('treasureGrade', { 4: { 1: { baseInprove: { phyAtk: 3 } } } });
  // Runes 4 and 5 fill the set, the second with exactly the quality of 3; skill 9 then brings 40
  // attack.
  replaceTable('treasureSeries', { 1: { 1: { setId: 1, count: 2, quality: 3, skill: 9 } } });
  // Title 1 is empty and serves as the default, so that an office lifts only where a case asks for
  // it.
  replaceTable('title', { 1: {}, 2: { property: { phyAtk: 8 }, property_r: { phyAtk: 0.05 } } });
  // Effects count once per level: talent 1 at level 2 gives 8, talent 2 at level 3 gives 0.03. The
  // 99 of talent 4 must not show up.
  replaceTable('talent', {
    1: { type: 0, effect: { phyAtk: 4 } },
    2: { type: 4, allProp: 0.01 },
    3: { type: 5, effect: { phyAtk: 1 } },
    4: { type: 6, effect: { phyAtk: 99 } },
  });
  // Only fetter 1 is switched on in the cases; the 9 of the second would make any mistake obvious.
  replaceTable('fetter', {
    [HERO]: { 1: { effect: { phyAtk_R: 0.2, hitRat: 0.04 } }, 2: { effect: { phyAtk_R: 9 } } },
  });
  replaceTable('assistEffect', { 5: { 0: { effect: { phyAtk: 12 }, effectRate: 0.03 } } });
  // This table outlives a test, so it is emptied and then filled again, after the tables above are
  // in place.
  for (const set of Object.keys(Runic_Table)) delete Runic_Table[Number(set)];
  lazyInit();
});

const piece = (cid: number, fields: object = {}) => ({ cid, enhanceLevel: 0, refineLevel: 0, breachLv: 0, ...fields });
const bare: OtherHeroData = { cid: HERO, level: 1, star: 0 };

interface Context {
  title?: number;
  fettEn?: object;
  talent?: object;
  assist?: object;
}

function propOf(hero: Partial<OtherHeroData>, { title = 1, fettEn, talent, assist }: Context = {}) {
  const all = [fettEn, talent] as never[];
  return calcHeroEmbattleProp(1, title, { ...bare, ...hero }, null, (assist ?? null) as never, all[0], all[1]);
}

/** Without anything: attack 100 + 10. */
const sources: [source: string, hero: Partial<OtherHeroData>, context: Context, changes: object][] = [
  ['nothing', {}, {}, { phyAtk: 110, phyDef: 50, hpMax: 1100, crtRat: 0.1 }],
  ['a level', { level: 2 }, {}, { phyAtk: 120, hpMax: 1000 + 100 * 2 * 1.00395 }],
  ['stars', { star: 2 }, {}, { phyAtk: 110 * 1.21, phyDef: 50 * 1.21 }],
  ['an awakening', { awakenLv: 1 }, {}, { phyAtk: (110 + 30) * 1.1, phyDef: 55, evdRat: 0.02 }],
  ['a skill', { skills: { 2: 1 } }, {}, { phyAtk: 120, phyDef: 60 }],
  ['a high skill', { skills: { 2: 12 } }, {}, { phyAtk: 110 + 20 + 14, phyDef: 50 * (1 + 0.2 + 1.1) }],
  ['skills that lift nothing', { skills: { 1: 1, 2: 0, 3: 5, 4: 5 } }, {}, { phyAtk: 110, phyDef: 50 }],
  ['a rune', { treasure: { 1: { cid: 4, level: 3, order: 1 } } }, {}, { phyAtk: 110 * 1.1 + 5 + 2 + 3 }],
  [
    'a set of runes',
    { treasure: { 1: { cid: 4, level: 1, order: 0 }, 2: { cid: 5, level: 1, order: 0 } } },
    {},
    { phyAtk: 110 * 1.1 + 5 + 40 },
  ],
  [
    'a piece',
    { armors: { 1: piece(1, { enhanceLevel: 2 }), 2: '-1' } },
    {},
    { phyAtk: 110 + 24, hpMax: 1100 + 20 * 1.0028 },
  ],
  ['a refined piece', { armors: { 1: piece(1, { refineLevel: 2 }) } }, {}, { phyAtk: 110 + 20 * 2.25 * 1.1 }],
  ['a piece broken through', { armors: { 1: piece(1, { breachLv: 1 }) } }, {}, { phyAtk: 110 + 26 * 1.2 }],
  ['a suit', { armors: { 1: piece(1), 2: piece(2) } }, {}, { phyAtk: 110 + 20 * 1.5, subDmg: 0.03 }],
  [
    'a master',
    { armors: { 1: piece(2, { enhanceLevel: 3 }), 2: piece(2, { enhanceLevel: 4 }) } },
    {},
    { phyAtk: 110 + 11, intSp: 5 },
  ],
  ['a gem', { gem: { 1: { cid: 3 }, 2: '-1' } }, {}, { phyAtk: 110 * 1.02 + 7, phyDef: 51, crtRat: 0.11 }],
  ['an office', {}, { title: 2 }, { phyAtk: 110 * 1.05 + 8 }],
  ['talents', {}, { talent: { 1: 2, 2: 3, 3: 1, 4: 1 } }, { phyAtk: 110 * 1.03 + 8 + 1, phyDef: 51.5 }],
  ['a fetter', {}, { fettEn: { [HERO]: { 1: true } } }, { phyAtk: 132, hitRat: 0.04 }],
  ['an assist', {}, { assist: { 7: { cid: HERO, star: 0 } } }, { phyAtk: 110 * 1.03 + 12, hpMax: 1100 * 1.03 }],
];

// Only the named properties are compared, so a case says nothing about the others.
test.each(sources)('%s lifts what it should', (_source, hero, context, changes) => {
  const prop = propOf(hero, context) as unknown as Record<string, number>;
  for (const [key, value] of Object.entries(changes)) expect(prop[key], key).toBeCloseTo(value, 8);
});

test('everything at once', () => {
  const { phyAtk } = propOf(
    {
      level: 2,
      star: 2,
      awakenLv: 1,
      skills: { 2: 1 },
      treasure: { 1: { cid: 4, level: 1, order: 0 }, 2: { cid: 5, level: 1, order: 0 } },
      armors: { 1: piece(1), 2: piece(2) },
      gem: { 1: { cid: 3 } },
    },
    { title: 2, talent: { 2: 1 }, fettEn: { [HERO]: { 1: true } }, assist: { 7: { cid: HERO, star: 0 } } },
  );
  // Stars multiply the grown attack and the awakening comes after them: 120 * 1.21 + 30 = 175.2.
  const own = (100 + 20) * 1.21 + 30;
  // Awakening, fetter, talent, office, rune, gem and assist, in this order. Their shares are added
  // and not compounded: 1.51 in all.
  const multiplied = own * (1 + 0.1 + 0.2 + 0.01 + 0.05 + 0.1 + 0.02 + 0.03);
  // The flat amounts come last and are not lifted by those shares; only the piece's 20 is, by its
  // suit. In all 264.552 + 112 = 376.552.
  expect(phyAtk).toBeCloseTo(multiplied + 8 + 12 + 7 + 20 * 1.5 + 5 + 10 + 40, 8);
});

test('power weighs attack a second, health, defence, luck and skills', () => {
  replaceTable('const', {
    CALC_POWER_a: { value: 2 },
    CALC_POWER_b: { value: 0.1 },
    CALC_POWER_c: { value: 1 },
    CALC_POWER_e: { value: 1 },
    CALC_POWER_g: { value: 0.01 },
    CALC_POWER_m: { value: 10 },
  });
  // the blow takes two seconds; of the two skills the hidden one does not count; weights that are missing count as 0
  const core = (110 / 2) * 2 + 1100 * 0.1 + 50;
  // Skill 1 at level 3 gives both the factor 1.03 and the flat 30; the hidden one at level 5 would
  // change both. 270 * 1.1 * 1.03 + 30 = 335.91 is cut to 335.
  expect(propOf({ skills: { 1: 3, 3: 5 } }).power).toBe(Math.floor(core * 1.1 * 1.03 + 30));
});

test('an army is as strong as its rows say, or as the world is', () => {
  replaceTable('army', {
    1: { 1: { heroId: HERO, power: 40, prop: { phyAtk: 2, crtRat: 0.1 } }, 2: { heroId: HERO, power: 2 } },
  });
  replaceTable('worldProp', { 1: { 3: { skillLv: 0, hpMax: 3 } } });
  replaceTable('const', { CALC_POWER_a: { value: 1 }, CALC_POWER_b: { value: 1 }, CALC_POWER_m: { value: 0 } });
  // Without a world the power written in the rows is added up: 40 + 2.
  expect(getArmyPower(1)).toBe(42);
  // With a world, the numbers in the rows multiply the hero's own: attack 100 * 2 for the first,
  // health 1000 * 3 for both. The second row has no `prop` and keeps an attack of 100. Defence has
  // no weight here and drops out.
  expect(getArmyPower(1, 1, 3)).toBe(200 / 2 + 3000 + 100 / 2 + 3000);
});

test('the older estimate: a hero with his stars, skills, office and who assists him', () => {
  const bond = { hids: [HERO, HERO], effect: { phyAtk_R: 0.2, hitRat: 0.04 } };
  // Fetter 2 names no `hids`, and its 9 must stay out of the result.
  replaceTable('fetter', { [HERO]: { 1: bond, 2: { effect: { phyAtk_R: 9 } } } });
  const hero = { cid: HERO, level: 3, star: 2, skills: { 2: 1 } };
  const standing = { title: 2, assist: { [HERO]: { cid: HERO, star: 0 } } };
  const property = getCompleteHeroProperty(hero, standing);
  // Growth counts the levels after the first here: level 3 adds 2 * 10, whereas the bare hero of
  // `propOf` already has one growth at level 1.
  const grown = (100 + 2 * 10) * 1.21;
  // Fetter, office and assist lift the attack together by 0.28, then 12 from the assist and 10
  // from the skill are added. The flat 8 of the office is not part of this estimate.
  expect(property.phyAtk).toBeCloseTo(grown * (1 + 0.2 + 0.05 + 0.03) + 12 + 10);
  // Defence gets 0.2 from the skill and 0.03 from the assist, added before they multiply.
  expect([property.phyDef, property.hitRat, property.crtRat]).toEqual([expect.closeTo(50 * 1.21 * 1.23), 0.04, 0.1]);
  // The power is worked out with a tenth of the attack that the same result reports, so feeding
  // the result back in unchanged would not give this number.
  expect(property.power).toBe(calcHeroPower(hero, { ...property, phyAtk: property.phyAtk / 10 }));
});
