/*
 * Checks the ceremony from three sides: single requests of a visitor, the odds over many draws,
 * and the board from a score to the letter at the end. The visits run the ceremony as their
 * activity, and the tests read slips, score and letters straight from the server's state. The last
 * test needs no server, as it looks only at how the digits of a slip are laid out.
 */
import { expect, test } from 'vitest';
import { newYearIds, stakeIds } from '#content/tables/ids';
import { worthOf } from '#content/tables/luck/ticket';
import { scratchDigits } from '#festivals/ceremony/digits';
import type { CeremonyRecord } from '#festivals/ceremony/records';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { OneDay, OneSecond } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf, grant } from '#server/bag';
import { sharesOf } from '#server/fairness';
import { lettersOf } from '#server/letters';
import { visitAs } from '#server/testing';
import type { Player } from '#server/world';

const { ceremony } = newYearIds;
const BOARD = `ceremony${ceremony}`;
const drop = { type: 'drop' };

test('a slip brings the prize of its tier and a score; ten are scratched at once, or none', async () => {
  // The fixed seed makes the draws the same on every run.
  const { guest, document, end } = await visitAs('somebody', { runs: [ceremony], seed: 5 });
  const scratch = (args: object) => guest.ask(route.claimActivity, { actId: ceremony, args });
  expect(countOf(document, stakeIds.slip)).toBe(1); // that of the day
  const { index, reward } = await scratch(drop);
  const [drawn] = index as number[];
  expect(reward).toEqual(table.getFromGroup('goodLuck', ceremony, drawn).reward);
  // Ten points for the slip and one for each digit in its place. Tier 1 has no such digit, so tier
  // 4 would give 13.
  expect(document.activity[ceremony].record).toEqual({ score: 10 + drawn - 1 });
  grant(document, [[stakeIds.slip, 19]]);
  expect((await scratch({ ...drop, times: 10 })).index).toHaveLength(10);
  // Of the 19 slips 9 are left, which is too few for ten; the count at the end shows that the
  // refusal took none of them.
  expect((await scratch({ ...drop, times: 10 })).code).toBe(code.ITEM_SHORT);
  expect((await scratch({ ...drop, times: 3 })).code).toBe(code.FAIL);
  expect(countOf(document, stakeIds.slip)).toBe(9);
  await end();
});

test('ten thousand slips bring what the list of odds shows, and what they cost', async () => {
  const tiers = Object.values(table.getGroup('goodLuck', ceremony) ?? {});
  const shares = await sharesOf(ceremony, drop, [stakeIds.slip, 1], ({ index }) => (index as number[])[0]);
  // Chances are percentages and shares are fractions: a chance of 20 passes with a share between
  // 0.185 and 0.215.
  for (const { id, chance } of tiers) expect(Math.abs(shares(id) - chance / 100)).toBeLessThan(0.015);
  const worth = tiers.reduce(
    (sum, { chance, reward }) => sum + chance * reward.reduce((all, thing) => all + worthOf(thing), 0),
    0,
  );
  // The average worth of a prize must lie within 2 of the worth of the slip paid for it.
  expect(Math.abs(worth / 100 - worthOf([stakeIds.slip, 1]))).toBeLessThan(2);
});

test('the board has rivals within reach, and pays by letter', async () => {
  let now = Date.UTC(2026, 4, 4, 2);
  const { server, guest, document, end } = await visitAs('midway', { runs: [ceremony], now: () => now });
  const record: CeremonyRecord = { score: 500 };
  document.activity[ceremony].record = record;
  const ask = () => guest.ask(route.queryLeaderboard, { board: BOARD });
  const { top, mine } = await ask();
  expect((top as unknown[]).length).toBeGreaterThan(10);
  expect(mine).toMatchObject([{ uid: document.userId, val: 500 }]);
  // The end is stored in seconds and the clock runs in milliseconds; this is one hour after it.
  now = (document.activity[ceremony].e ?? 0) * OneSecond + OneDay / 24;
  // Gives the server a request after the end, before the letters are read.
  await guest.ask(route.queryEntry);
  const letters = [...lettersOf(server.world.players.get(document.userId) as Player).values()];
  expect(letters.flatMap(({ args }) => args?.[0] ?? [])).toContain(`@#activity_${ceremony}_name`);
  await end();
});

test.each([0, 3, 5])('%i digits lie in their places, all others elsewhere', (right) => {
  const lucky = '38216';
  for (let i = 0; i < 50; i++) {
    // Repeated fifty times, since one layout could be right by luck.
    const digits = scratchDigits(lucky, right);
    const matches = digits.filter(({ digit }, place) => digit === lucky[place]);
    // The count also catches a wrong digit that happens to equal the lucky one in its place.
    expect([matches.length, matches.every(({ isLucky }) => isLucky)]).toEqual([right, true]);
  }
});
