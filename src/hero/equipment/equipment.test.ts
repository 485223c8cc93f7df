/*
 * Checks what is advised for a hero's equipment (wearing, enhancing, refining) and the plan of a
 * quick enhancement. Before each test a few item and cost rows replace the real ones, and requests
 * are recorded in `sent` instead of leaving. `play` then logs in with a single hero and a bag made
 * for the case, after which the checks read the bag through the managers of that login. Logging
 * out afterwards keeps one test's player from reaching the next.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { network } from '#net/network';
import { logOut } from '#player/fakeLogin';
import { logInWithHeroes } from '../fakeHeroes.ts';
import { checkArmorEnhance, checkArmorRefine, checkArmorWear } from './checks.ts';
import { getEnhanceLevelCount } from './enhancePlan.ts';

/** Two kinds of pieces for the first place, two for the second. */
const [POOR, GOOD, SECOND] = [1, 2, 3];
let sent: [route: string, payload: object][] = [];

/**
 * An untouched piece that nobody wears, unless `fields`, spread last, says otherwise.
 */
const piece = (cid: number, fields: object = {}) => ({
  ...{ cid, cnt: 1, heroSid: '-1', enhanceLevel: 0, refineLevel: 0, breachLv: 0 },
  ...fields,
});

/** A hero who wears `armors`, a bag with these pieces and so much gold. */
function play(armors: Record<string, string>, pieces: Record<string, object>, gold = 0, level = 60): string {
  // The edit runs before the login, so the managers find the finished bag when they start.
  logInWithHeroes((document) => {
    // Any hero of the first team serves as the pattern; he is filed again under sid 1, which the
    // tests rely on.
    const [sid] = Object.keys(document.embattle.main_1[0]);
    const hero = { ...document.inventory[sid], armors };
    document.inventory = { 1: hero, g: { cid: 901, cnt: gold }, ...pieces } as never;
    // The former team would name heroes that the new bag no longer holds.
    document.embattle.main_1 = { 0: { 1: 0 } };
    document.level = level;
  });
  return '1';
}

beforeEach(() => {
  sent = [];
  vi.spyOn(network, 'request').mockImplementation((route, payload) => {
    sent.push([route, payload]);
  });
  changeRow('item', POOR, { id: POOR, class: 11, quality: 5, slot: 1 });
  changeRow('item', GOOD, { id: GOOD, class: 11, quality: 6, slot: 1 });
  changeRow('item', SECOND, { id: SECOND, class: 11, quality: 5, slot: 2 });
  changeRow('item', 901, { id: 901, class: 1 });
  // Rows 0 to 10 cost 10 gold each, so 50 gold pay for five steps. The plans below treat 10 as the
  // last level.
  const steps = Object.fromEntries(Array.from({ length: 11 }, (_, i) => [i, { cost: [[901, 10]] }]));
  replaceTable('enhanceCost', { 5: steps, 6: steps } as never);
  replaceTable('refine', { 5: { 1: { cost: [[901, 10]], costEquips: [5, 2] } } } as never);
});
afterEach(() => {
  logOut();
  vi.restoreAllMocks();
});

test.each([
  ['a better one of his own or a free one', { 1: 'a', 2: '-1' }, ['b']],
  ['nothing that is only as good', { 1: 'b', 2: '-1' }, []],
])('a hero is advised %s', (_what, armors, advice) => {
  // `c` is as good as `b` but sits on hero 77, so it is not advised in either case.
  const hero = play(armors, { a: piece(POOR, { heroSid: '1' }), b: piece(GOOD), c: piece(GOOD, { heroSid: '77' }) });
  expect(checkArmorWear(hero)).toEqual(advice);
});

// The piece stands at level 1 and its next step costs 10. Player level 7 with 10 gold is just
// enough; one level or one gold less leaves nothing to advise.
test.each([
  [7, 10, [1]],
  [6, 10, []],
  [7, 9, []],
])('a piece of level 1 is enhanced at player level %i with %i gold: %o', (level, gold, slots) => {
  const hero = play({ 1: 'a' }, { a: piece(POOR, { heroSid: '1', enhanceLevel: 1 }) }, gold, level);
  expect(checkArmorEnhance(hero)).toEqual(slots);
});

test.each([
  [1, []],
  [2, ['1']],
])('with %i untouched pieces of the right quality these can be refined: %o', (spare, slots) => {
  // The spares belong to the second place while the worn piece is for the first: quality counts
  // for the price, not the place.
  const pieces = Object.fromEntries(Array.from({ length: spare }, (_, i) => [`s${i}`, piece(SECOND)]));
  const hero = play({ 1: 'a' }, { a: piece(POOR, { heroSid: '1' }), ...pieces }, 10);
  expect(checkArmorRefine(hero)).toEqual(slots);
});

/**
 * With levels 3 and 3 and 50 gold the steps are a to 4, b to 4, a to 5, b to 5, a to 6. A negative
 * code comes with empty data; for -1 the cost is that of the step the gold did not cover.
 */
const plans: [what: string, levels: [number, number], gold: number, playerLevel: number, plan: object][] = [
  [
    'the lowest first, the first place before the second',
    [3, 3],
    50,
    60,
    { code: 0, data: ['a', 'b', 'a', 'b', 'a'], cost: 50 },
  ],
  ['as far as the gold reaches', [0, 5], 10, 60, { code: 0, data: ['a'], cost: 10 }],
  ['nothing without gold for the first step', [0, 5], 9, 60, { code: -1, data: [], cost: 10 }],
  ['nothing beyond the last level', [10, 10], 99, 60, { code: -2, data: [], cost: 0 }],
  ['nothing beyond the player', [5, 5], 99, 5, { code: -3, data: [], cost: 0 }],
  ['up to the player', [4, 4], 99, 5, { code: 0, data: ['a', 'b'], cost: 20 }],
];

test.each(plans)('a quick enhancement raises %s', (_what, [first, second], gold, level, plan) => {
  const pieces = {
    a: piece(POOR, { heroSid: '1', enhanceLevel: first }),
    b: piece(SECOND, { heroSid: '1', enhanceLevel: second }),
  };
  play({ 1: 'a', 2: 'b' }, pieces, gold, level);
  const { armorData } = kuser.armorManager;
  // The null is a place without a piece, which the plan has to pass over.
  expect(getEnhanceLevelCount([armorData.a, null, armorData.b], 50, false)).toEqual(plan);
});

test('a piece that has not grown can do so when the server leaves out that it has not', () => {
  // No enhanceLevel, refineLevel or breachLv here: missing growth must count as 0 in the checks
  // and in the plan.
  const worn = { cid: POOR, cnt: 1, heroSid: '1' };
  const hero = play({ 1: 'a' }, { a: worn, b: { cid: SECOND, cnt: 1 }, c: { cid: SECOND, cnt: 1 } }, 10);
  const { armorData } = kuser.armorManager;
  expect([checkArmorEnhance(hero), checkArmorRefine(hero)]).toEqual([[1], ['1']]);
  expect(getEnhanceLevelCount([armorData.a], 50, false)).toEqual({ code: 0, data: ['a'], cost: 10 });
});

test('the plan is sent once, a line for each piece', () => {
  play({ 1: 'a', 2: 'b' }, { a: piece(POOR, { heroSid: '1' }), b: piece(SECOND, { heroSid: '1' }) }, 30);
  const { armorData } = kuser.armorManager;
  // Whatever the login itself has asked for is dropped, so only the taps are counted.
  sent = [];
  // 30 gold buy three steps, a, b and a again, hence levels 2 and 1 in a single request. The
  // second tap comes while the first is still unanswered.
  for (let tap = 0; tap < 2; tap++) kuser.armorManager.enhanceQuickFun(Object.values(armorData));
  expect(sent).toEqual([['game.handler.armorEnhanceLevels', { sids: ['a', 'b'], lvs: [2, 1] }]]);
});
