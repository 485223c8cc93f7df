/*
 * Checks the pulls, the shop beside them, the odds and the rule by which drawn heroes make a line.
 * The first two tests play as a guest and compare bag and reply. The third sets the tables against
 * many draws, and the last feeds small made-up lines to `matchShowTd` alone.
 */
import { expect, test } from 'vitest';
import { reelsId, stakeIds } from '#content/tables/ids';
import { reelPrizes } from '#content/tables/luck/reels';
import { worthOf } from '#content/tables/luck/ticket';
import { linesOf, matchShowTd, winningLines } from '#festivals/reels/lines';
import type { ReelLine } from '#festivals/reels/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { exact } from '#framework/helpers/numbers';
import { route } from '#net/route';
import { countOf, grant } from '#server/bag';
import { sharesOf } from '#server/fairness';
import { visitAs } from '#server/testing';

const POINTS = itemIds.ITEM_LINE_REWARD_SCORE;
/**
 * These are the arguments of a pull; unless a test says otherwise, missing cups are not bought.
 */
const drop = (times: number, isAutoBuy = false) => ({ type: 'drop', times, isAutoBuy });

test('each pull has a line, its prize and a point; what is missing is bought if he wishes', async () => {
  const { guest, document, end } = await visitAs('somebody', { runs: [reelsId], seed: 5 });
  const ask = (args: object) => guest.ask(route.claimActivity, { actId: reelsId, args });
  grant(document, [
    [stakeIds.cup, 3],
    [itemIds.ITEM_DIAMOND, 1000],
  ]);
  // Four cups are held: the three granted here and the one that a morning brings. Ten pulls
  // therefore lack six, which cost 30 diamonds each, 180 together. The first request does not ask
  // to buy them and is refused without taking anything.
  const before = countOf(document, itemIds.ITEM_DIAMOND);
  expect((await ask(drop(10))).code).toBe(code.ITEM_SHORT);
  const { id, reward } = await ask(drop(10, true));
  expect([(id as number[]).length, (reward as unknown[]).length, countOf(document, POINTS)]).toEqual([10, 10, 10]);
  // Prizes can be diamonds themselves, so those won are added to what should be left.
  const won = (reward as [number, number][]).reduce((sum, [id, n]) => (id === itemIds.ITEM_DIAMOND ? sum + n : sum), 0);
  expect([countOf(document, stakeIds.cup), countOf(document, itemIds.ITEM_DIAMOND)]).toEqual([
    0,
    before - 6 * 30 + won,
  ]);
  await end();
});

test('the butcher sells each good as often as he has it', async () => {
  const { guest, document, end } = await visitAs('somebody', { runs: [reelsId] });
  const buy = (shopId: number, count: number) =>
    guest.ask(route.claimActivity, { actId: reelsId, args: { type: 'shop', shopId, count } });
  grant(document, [[POINTS, 200]]);
  // The order matters, as each purchase changes the stock. Good 1 is there twice: three are too
  // many, two are sold, and then one more is too many. 200 points less two at 80 leave 40, which
  // is too little for good 2.
  const codes = [await buy(1, 3), await buy(1, 0), await buy(9, 1), await buy(1, 2), await buy(1, 1), await buy(2, 1)];
  const SOLD_OUT = 4204;
  expect(codes.map(({ code }) => code)).toEqual([SOLD_OUT, code.FAIL, code.FAIL, 0, SOLD_OUT, code.ITEM_SHORT]);
  expect(countOf(document, POINTS)).toBe(40);
  await end();
});

test('lines come as often as the odds say; those that never win hold nobody who belongs together', async () => {
  const lines = linesOf(reelsId);
  const winning = winningLines(reelsId);
  // The weights add up to 100, so each one is a percentage and can be divided by 100 below.
  expect(exact(lines.reduce((sum, { weight }) => sum + weight, 0))).toBe(100);
  // A line that is shown lights all three reels; any other must not light even one by accident.
  for (const line of lines) expect(matchShowTd(winning, line).length).toBe(line.isShow ? 3 : 0);
  const shares = await sharesOf(reelsId, drop(1), [stakeIds.cup, 1], ({ id }) => (id as number[])[0]);
  // The drawn share of each line may be off by one and a half percentage points.
  for (const { id, weight } of lines) expect(Math.abs(shares(id) - weight / 100)).toBeLessThan(0.015);
  const prize = reelPrizes.reduce((sum, thing) => sum + worthOf(thing), 0) / reelPrizes.length;
  const times = lines.reduce((sum, { double, weight }) => sum + (double * weight) / 100, 0);
  // The mean prize times the mean multiplier, plus the one point of each pull, has to be worth
  // about as much as the cup it costs.
  expect(Math.abs(prize * times + worthOf([POINTS, 10]) / 10 - worthOf([stakeIds.cup, 1]))).toBeLessThan(2);
});

/**
 * Heroes that are not given stay undefined, which stands for a line that asks for fewer than
 * three.
 */
const line = (double: number, ...heroes: number[]): ReelLine => {
  const [heroIds1, heroIds2, heroIds3] = heroes;
  return { id: double, double, weight: 1, heroIds1, heroIds2, heroIds3 };
};

// The expected numbers are reels counted from 1. Two of hero 1 against 1, 2, 1 light reels 1 and
// 3, so the place does not matter. Three of him against the same draw light none, as a line counts
// only when it is complete.
test.each([
  ['two of a kind', [line(5, 1, 1)], [1, 2, 1], [1, 3]],
  ['one is missing', [line(5, 1, 1, 1)], [1, 2, 1], []],
  ['a single one', [line(5, 2)], [1, 2, 1], [2]],
  ['the greatest first', [line(50, 1, 1, 1), line(10, 1)], [1, 1, 1], [1, 2, 3]],
  ['a third without a second does not count', [{ ...line(5, 1), heroIds3: 9 }], [1, 2, 3], [1]],
])('who meets: %s', (_case, winning, drawn, reels) => {
  expect(matchShowTd(winning, line(1, ...drawn))).toEqual(reels);
});
