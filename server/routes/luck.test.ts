/*
 * Checks the festival games of chance against their own tables and through the server's routes.
 * One table of cases compares how often each share comes up with the weight on its list, and
 * another compares what the prizes are worth with what they cost. The remaining tests play the
 * rules of each game by request. They go through visit, which starts one activity and hands back
 * ways to overwrite its record and to send a claim, so a case can begin in the middle of a game.
 * What is drawn depends on the seed given there.
 */
import { expect, test } from 'vitest';
import { compassTicketId, drawIds, globePearlId } from '#content/tables/ids';
import { goldenPrizes, WINS } from '#content/tables/luck/goldenEggs';
import { worthOf } from '#content/tables/luck/ticket';
import { sectorsOf } from '#festivals/compass/records';
import { LAST, SPECIAL } from '#festivals/dice/records';
import { EGGS, GOLD_HAMMER } from '#festivals/eggs/records';
import { cellsOf } from '#festivals/globe/records';
import { marksOf } from '#festivals/marks/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { sum } from '#framework/helpers/lists';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { route } from '#net/route';
import { countOf, grant } from '#server/bag';
import { sharesOf } from '#server/fairness';
import { visitAs } from '#server/testing';

const { ITEM_DIAMOND, ITEM_DICE, ITEM_GEMROULETTECOUNT, ITEM_HJMJ } = itemIds;
const [marks] = drawIds.marks;
const [dice] = drawIds.dice;
const { wheel, compass, globe, eggs } = drawIds;
/**
 * The dice and the eggs are expected to answer with this once nothing is left to pay with, where
 * the other games here answer with a named code.
 */
const LACKS = 4012;

async function visit(id: number) {
  const visit = await visitAs('somebody', { runs: [id], seed: 5 });
  const { document, guest } = visit;
  const activity = document.activity[id];
  // Replaces the whole record instead of merging into it, so a field left out is gone afterwards.
  const set = (record: object) => Object.assign(activity, { record });
  // The key is left out when there are no args, as for the dice. The test is for undefined and not
  // for falsy values, since 0 is a proper choice of egg.
  const ask = (args?: unknown) => guest.ask(route.claimActivity, { actId: id, ...(args !== undefined && { args }) });
  return { ...visit, activity, set, ask };
}

interface Game {
  name: string;
  id: number;
  args?: object;
  ticket: number;
  /** Which of the shares an answer names. */
  placeOf(reply: { index?: unknown; step?: unknown }): number;
  /**
   * A function, so that the lists are read when the case runs and not while the table of cases is
   * built.
   */
  weights(): number[];
}

test.each<Game>([
  {
    ...{ name: 'marks', id: marks, args: { type: 'secretReward', costType: 'secret' }, ticket: ITEM_HJMJ },
    // Marks answer with an id counted from 1, so mark 1 is share 0. This holds while the ids
    // follow the order of the list.
    placeOf: ({ index }) => Number(index) - 1,
    weights: () => marksOf(marks).map(({ chance }) => chance),
  },
  {
    ...{ name: 'dice', id: dice, ticket: ITEM_DICE },
    placeOf: ({ step }) => Number(step) - 1,
    weights: () => [1, 1, 1, 1, 1, 1],
  },
  {
    ...{ name: 'compass', id: compass, args: { act: 'turn' }, ticket: compassTicketId },
    // The last sector answers 0 and the first answers 1: (1 + 7) % 8 is 0, and (0 + 7) % 8 is 7.
    placeOf: ({ index }) => (Number(index) + 7) % 8,
    weights: () => sectorsOf(compass).map(({ clientChance }) => clientChance),
  },
  {
    ...{ name: 'globe', id: globe, args: { action: 'turn', arg: 1 }, ticket: globePearlId },
    // The globe answers with a list of places, one for each turn, and a single turn is asked for
    // here.
    placeOf: ({ index }) => (index as number[])[0],
    weights: () => cellsOf(globe).map(({ chance }) => chance),
  },
])('$name: what comes is as likely as its list says', async ({ id, args, ticket, placeOf, weights }) => {
  const drawn = await sharesOf(id, args, [ticket, 1], placeOf);
  for (const [i, weight] of weights().entries()) {
    const share = weight / sum(weights());
    // The bound is four standard deviations of a share over 10,000 draws. For a share of 1/6 that
    // is about 0.015. A weight of zero would fail, because its bound is zero and the difference
    // has to be below it.
    expect(Math.abs(drawn(i) - share)).toBeLessThan(4 * Math.sqrt((share * (1 - share)) / 10_000));
  }
});

/** What a throw brings on a lap, over all ways to its end. */
function throwOn(lap: number): number {
  const squares = Object.values(table.getGroup('park', lap) ?? {});
  // How likely he is to stop on each square. The start is certain, and the squares fill up from
  // there.
  const passes = [1, ...squares.map(() => 0)];
  let worth = 0;
  // Squares are taken in rising order, so each one has its full chance before it is handed on. The
  // first gets 1/6, and the second gets 1/6 + 1/36 = 7/36. Throws beyond the end are gathered on
  // the last square.
  for (let from = 0; from < LAST; from++) {
    for (let step = 1; step <= 6; step++) passes[Math.min(LAST, from + step)] += passes[from] / 6;
  }
  for (const { pos, fixedReward = [], event } of squares) {
    // A special square counts as one more die, whatever reward its row has.
    worth += passes[pos] * (event === SPECIAL ? worthOf([ITEM_DICE, 1]) : sum(fixedReward.map(worthOf)));
  }
  // Each stop before the end takes one throw, so the sum of their chances is the expected number
  // of throws in a lap.
  return worth / sum(passes.slice(0, LAST));
}

/**
 * The mean by weight: worths of 10 and 20 with weights 1 and 3 make 17.5.
 */
const averageOf = (prizes: readonly { thing: readonly [number, number]; weight: number }[]): number =>
  sum(prizes.map(({ thing, weight }) => weight * worthOf(thing))) / sum(prizes.map(({ weight }) => weight));

function eggsWorth(): number {
  // Blow i + 1 is struck only if the i blows before it did not win. If half of them won and there
  // were three eggs, this would be 1 + 0.5 + 0.25 = 1.75 blows.
  const blows = sum(Array.from({ length: EGGS }, (_, i) => (1 - WINS) ** i));
  // A round ends with exactly one great prize, since the last whole egg wins, and each blow before
  // it brings a small one.
  return (averageOf(goldenPrizes.great) + (blows - 1) * averageOf(goldenPrizes.small)) / blows;
}

// Worth is counted in diamonds, which is why the diamond prices of the marks are added as they
// stand while other costs go through worthOf.
test.each<[string, number, () => number]>([
  [
    'all marks',
    sum(getConst<number[]>('secretDiamondCost', [])) + worthOf([ITEM_HJMJ, sum(getConst<number[]>('secretCost', []))]),
    () => sum(marksOf(marks).map(({ rewards }) => worthOf(rewards[0]))),
  ],
  ['a throw on the first lap', worthOf([ITEM_DICE, 1]), () => throwOn(1)],
  ['a throw on the second lap', worthOf([ITEM_DICE, 1]), () => throwOn(2)],
  ['a throw on the last lap', worthOf([ITEM_DICE, 1]), () => throwOn(3)],
  [
    'all gifts of a compass',
    worthOf([ITEM_GEMROULETTECOUNT, 8]),
    () => sum(sectorsOf(wheel).map(({ rewards }) => worthOf(rewards[0]))),
  ],
  [
    'a turn of the globe',
    worthOf([globePearlId, 1]),
    () => sum(cellsOf(globe).map(({ reward, chance }) => (worthOf(reward) * chance) / 100)),
  ],
  ['a golden egg', worthOf([GOLD_HAMMER, 1]), eggsWorth],
])('%s: worth what it costs', (_name, cost, worth) => {
  expect(worth() / cost).toBeGreaterThan(0.93);
  expect(worth() / cost).toBeLessThan(1.07);
});

test('marks: each is drawn once, for ten prices in diamonds and six in scrolls', async () => {
  const { document, activity, ask, end } = await visit(marks);
  const draw = (costType: string) => ask({ type: 'secretReward', costType });
  expect(activity.data).toBe(marks);
  expect((await draw('secret')).code).toBe(code.ITEM_SHORT);
  grant(document, [
    [ITEM_DIAMOND, 2000],
    [ITEM_HJMJ, 20],
  ]);
  const diamonds = countOf(document, ITEM_DIAMOND);
  const first = await draw('secretDiamond');
  // A mark may hold diamonds itself. They are counted here, so that the price of 20 can be checked
  // apart from the prize.
  const given = sum((first.reward as [number, number][]).map(([id, count]) => (id === ITEM_DIAMOND ? count : 0)));
  expect(countOf(document, ITEM_DIAMOND)).toBe(diamonds - 20 + given);
  // The first mark is already in the set, so nine more use up the ten diamond prices. The six for
  // scrolls then make 16 different marks.
  const drawn = new Set([first.index]);
  for (let i = 1; i < 10; i++) drawn.add((await draw('secretDiamond')).index);
  expect((await draw('secretDiamond')).code).toBe(code.DONT_HAVE_GOLDCOUNT);
  for (let i = 0; i < 6; i++) drawn.add((await draw('secret')).index);
  expect([drawn.size, (await draw('secret')).code]).toEqual([16, code.DONT_HAVE_BOOKCOUNT]);
  await end();
});

test('marks: a milestone is claimed once, from the very sum on', async () => {
  const { document, set, ask, end } = await visit(marks);
  set({ count: 30 });
  const codes: unknown[] = [];
  // Milestone 2 is reached with 30 and asked for twice, 3 is not reached yet, and 99 does not
  // exist.
  for (const id of [2, 2, 3, 99]) codes.push((await ask({ type: 'rechargeClaim', id })).code);
  expect(codes).toEqual([code.OK, code.ALREADY_CLAIMED, code.CANT_CLAIM, code.CANT_CLAIM]);
  expect(countOf(document, ITEM_HJMJ)).toBe(3);
  await end();
});

test('dice: free throws first; nobody passes the end of a lap, and the last one ends there', async () => {
  const { document, activity, set, ask, end } = await visit(dice);
  grant(document, [[ITEM_DICE, 2]]);
  // From square 21 the lap is expected to end whatever is thrown. A record without a lap is in the
  // first one, so he goes on to lap 2.
  set({ pos: 21, freeTimes: 1 });
  expect((await ask()).code).toBe(code.OK);
  expect([activity.record, countOf(document, ITEM_DICE)]).toEqual([{ pos: 0, lap: 2, freeTimes: 0 }, 2]);
  // No free throw is set this time, so one of the two dice has to pay.
  set({ pos: 21, lap: 3 });
  await ask();
  expect([activity.record, countOf(document, ITEM_DICE)]).toEqual([{ pos: LAST, lap: 3, freeTimes: 0 }, 1]);
  expect((await ask()).code).toBe(code.GETEND);
  // The last die pays for the first of these throws, and the second finds none.
  set({ pos: 1 });
  await ask();
  set({ pos: 1 });
  expect((await ask()).code).toBe(LACKS);
  await end();
});

test('a compass gives each gift once, and then all anew; who was lucky is told', async () => {
  const { document, activity, ask, end } = await visit(compass);
  // Five tickets last for eight turns, so three of the turns cost nothing.
  grant(document, [[compassTicketId, 5]]);
  const drawn = new Set<unknown>();
  for (let i = 0; i < 8; i++) drawn.add((await ask({ act: 'turn' })).index);
  expect([[...drawn].sort(), activity.lootInfo]).toEqual([[0, 1, 2, 3, 4, 5, 6, 7], {}]);
  expect([countOf(document, compassTicketId), (await ask({ act: 'turn' })).code]).toEqual([0, code.ITEM_SHORT]);
  // The history still has all eight turns after the list of drawn gifts was emptied, and the
  // refused ninth is not in it.
  expect((await ask({ act: 'history' })).history).toHaveLength(8);
  await end();
});

test('the globe: one turn a day is free, and chests open once', async () => {
  const { document, activity, set, ask, end } = await visit(globe);
  grant(document, [[globePearlId, 10]]);
  await ask({ action: 'turn', arg: 1 });
  expect([activity.record, countOf(document, globePearlId)]).toEqual([{ freeTimes: 0, score: 1 }, 10]);
  expect((await ask({ action: 'turn', arg: 10 })).reward).toHaveLength(10);
  expect([countOf(document, globePearlId), (await ask({ action: 'turn', arg: 1 })).code]).toEqual([0, code.ITEM_SHORT]);
  // Reaches the first chest exactly, while the one at 20 stays out of reach.
  set({ score: 10 });
  const codes: unknown[] = [];
  for (const arg of [10, 10, 20]) codes.push((await ask({ action: 'claim', arg })).code);
  expect(codes).toEqual([code.OK, code.ALREADY_CLAIMED, code.CANT_CLAIM]);
  await end();
});

test('golden eggs: the last whole one wins, and each task brings a hammer, up to the limit', async () => {
  const { document, guest, activity, set, ask, end } = await visit(eggs);
  document.questRoutine = Object.fromEntries([1, 2, 3, 4, 5].map((id) => [id, [99]]));
  for (const id of [1, 2, 3, 4, 5]) await guest.ask(route.claimQuestRoutine, { id });
  // Five tasks are claimed, yet there are three hammers, which is the limit.
  expect([countOf(document, GOLD_HAMMER), activity.record]).toEqual([3, expect.objectContaining({ hammerGet: 3 })]);
  // A 1 stands for a whole egg and a 0 for a broken one, so only the middle one can still be
  // struck. After the win all three are whole again.
  set({ egg: [0, 1, 0] });
  expect([(await ask(0)).code, (await ask(3)).code]).toEqual([code.CANT_CLAIM, code.FAIL]);
  expect([(await ask(1)).win, activity.record]).toEqual([true, { egg: [1, 1, 1] }]);
  for (let i = 0; i < 2; i++) {
    set({});
    await ask(0);
  }
  // All eggs are whole again, so the missing hammer is the one reason left for a refusal.
  set({});
  expect((await ask(0)).code).toBe(LACKS);
  await end();
});
