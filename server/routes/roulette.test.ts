/*
 * Beats the two drums as a seeded guest and follows the coins, the points, the goods on sale and
 * the letters. The local `visit` starts an hour after midnight, moves its clock through `pass` and
 * syncs each time, so that the work of a new day or of the end is done before the next check.
 * Coins and points are granted straight into the document, which makes the expected sums easy to
 * follow. The last test plays nothing and weighs the tables themselves. Each test that opens a
 * visit has to end it.
 */
import { expect, test } from 'vitest';
import { rouletteDoubleId, rouletteId } from '#content/tables/ids';
import { priceOf } from '#content/tables/shops';
import { ROULETTE_COIN, ROULETTE_SCORE, ROULETTE_TYPE, type RouletteCell } from '#festivals/roulette/records';
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { OneDay, OneHour } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf, grant } from '#server/bag';
import { lettersOf } from '#server/letters';
import { visitAs } from '#server/testing';
import { midnightBefore } from '#server/wallClock';
import { LUCKY1SHOP } from '#shop/store/shops';
import type { ItemCount } from '#ui/rows/items';

const { NORMAL, SENIOR } = ROULETTE_TYPE;
/**
 * The hour matters for the sums below: 8 hours later is still the same day, and 16 more lead to
 * 1:00 on the next.
 */
const MORNING = midnightBefore(Date.now()) + OneHour;

async function visit(id = 'somebody', runs = [rouletteId]) {
  let now = MORNING;
  // The seed makes the draws repeatable, and the clock reads the `now` that `pass` moves.
  const visit = await visitAs(id, { runs, seed: 5, now: () => now });
  const claim = (args: unknown) => visit.guest.ask(route.claimActivity, { actId: rouletteId, args });
  const pass = async (ms: number) => {
    now += ms;
    await visit.guest.ask(route.sync, { timeStamp: now, timeZone: -480 });
  };
  return {
    ...visit,
    pass,
    turn: (arg: number = NORMAL) => claim({ action: 'turn', arg }),
    exchange: (arg: number) => claim({ action: 'claim', arg }),
    coins: () => countOf(visit.document, ROULETTE_COIN),
  };
}

test('free beats come hours apart, and anew each morning; the others cost coins', async () => {
  const { document, turn, pass, coins, end } = await visit();
  // Beats in turn, since each beat depends on the free ones and the coins left by the one before.
  const codes = async (count: number) => {
    const all: unknown[] = [];
    for (let i = 0; i < count; i++) all.push((await turn()).code);
    return all;
  };
  // The first beat is free, and the second finds neither a free one nor coins to pay with.
  expect(await codes(2)).toEqual([code.OK, code.LACKS_DIAMONDS]);
  await pass(8 * OneHour);
  expect(await codes(2)).toEqual([code.OK, code.LACKS_DIAMONDS]);
  grant(document, [[ROULETTE_COIN, 30]]);
  const before = coins();
  const { reward, index } = await turn();
  const cell = Object.values(table.getGroup<RouletteCell>('roulette', NORMAL) ?? {})[index as number];
  // Besides the cell's own reward a paid beat brings 12 points and 3 coins, so the 30 coins it
  // costs come down to 27.
  expect(reward).toEqual([cell.reward, [ROULETTE_SCORE, 12], [ROULETTE_COIN, 3]]);
  expect(coins()).toBe(before - 30 + 3);
  // 1:00 plus 8 and 16 hours is 1:00 on the next day, when the free beats have started anew.
  await pass(16 * OneHour);
  expect(await codes(1)).toEqual([code.OK]);
  await end();
});

test('on the last day a beat brings twice the points, and as many coins', async () => {
  // A second activity runs alongside and doubles the points from 12 to 24. The coins stay at 3.
  const { turn, end } = await visit('somebody', [rouletteId, rouletteDoubleId]);
  expect((await turn()).reward).toEqual([expect.anything(), [ROULETTE_SCORE, 24], [ROULETTE_COIN, 3]]);
  await end();
});

test('the great drum asks for a privilege, and is free once a day', async () => {
  const { document, turn, pass, coins, end } = await visit();
  grant(document, [[ROULETTE_COIN, 80]]);
  expect((await turn(SENIOR)).code).toBe(code.VIP_NOET_ENOUGH_ROULETTE);
  document.vip = 5;
  // Hardly any time, but the sync lets the free beat of the great drum appear now that he has the
  // privilege.
  await pass(1);
  // The free beat leaves the 80 coins alone and adds 8, which makes 88. The next one costs 80 and
  // adds 8 again, which makes 16, too few for a third.
  expect([(await turn(SENIOR)).code, coins()]).toEqual([code.OK, 88]);
  expect([(await turn(SENIOR)).code, coins()]).toEqual([code.OK, 16]);
  expect((await turn(SENIOR)).code).toBe(code.LACKS_DIAMONDS);
  await pass(OneDay + 1);
  expect((await turn(SENIOR)).code).toBe(code.OK);
  await end();
});

test('ten beats bring a good of the mall on sale', async () => {
  const { document, turn, end } = await visit();
  grant(document, [[ROULETTE_COIN, 1000]]);
  const onSale = () => document.shop?.[LUCKY1SHOP].goods?.map(({ id }) => id);
  // Nine beats are one short of the next good. The tenth puts it on sale and brings both counts to
  // 10.
  for (let i = 0; i < 9; i++) await turn();
  expect(onSale()).toEqual([1, 2]);
  await turn();
  expect([onSale(), document.questShop]).toEqual([[1, 2, 3], { 1: [10], 2: [10] }]);
  await end();
});

test('points bring each gift once; at the end they are gone, and what they have reached comes by letter', async () => {
  const { document, exchange, pass, server, end } = await visit();
  grant(document, [[ROULETTE_SCORE, 120]]);
  const codes: unknown[] = [];
  // 50 is paid once, 250 is more than his 120 points, and 51 is no step of the list. Exchanging
  // does not use the points up, so the gift for 120 is still owed at the end.
  for (const points of [50, 50, 250, 51]) codes.push((await exchange(points)).code);
  expect(codes).toEqual([code.OK, code.ALREADY_CLAIMED, code.CANT_CLAIM, code.FAIL]);
  // Long enough for the activity to be over, when the points are taken and the gifts not yet
  // fetched are sent.
  await pass(8 * OneDay);
  const player = server.world.players.get(document.userId);
  const sent = player ? [...lettersOf(player).values()].map(({ attach }) => attach) : [];
  expect(countOf(document, ROULETTE_SCORE)).toBe(0);
  expect(sent).toContainEqual(getConst<Record<string, ItemCount[]>>('TURN_SCORE_REWARD', {})[120]);
  await end();
});

test.each([NORMAL, SENIOR])('a beat of drum %i is worth what it takes', (type) => {
  const cells = Object.values(table.getGroup<RouletteCell>('roulette', type) ?? {});
  const all = cells.reduce((sum, { weight }) => sum + weight, 0);
  // The average worth of a draw, each price weighted by its chance. Prices of 100 and 20 with
  // weights 1 and 3 would give 25 + 15 = 40.
  const won = cells.reduce((sum, { reward, weight }) => sum + (weight * priceOf(reward)) / all, 0);
  // What comes with every beat, whichever cell is drawn, so it is added without a weight.
  const besides = getConst<ItemCount[]>(`TURN_SCORE_${type}`, []).reduce((sum, thing) => sum + priceOf(thing), 0);
  const [[, cost]] = getConst<ItemCount[]>(`LUCKY_ROULETTE_COST_${type}`, []);
  // The worth may differ from the cost by less than 5 percent either way, so a changed reward or
  // weight usually needs a second change to balance it.
  expect(Math.abs((won + besides) / cost - 1)).toBeLessThan(0.05);
  expect(cells).toHaveLength(20);
});
