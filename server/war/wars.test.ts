/*
 * Lets rivals alone fight twelve camp wars, hour by hour over three days, and judges the results
 * together. Each seed gives one war, which reports how many different sizes blue's land had and
 * which camp won. The checks then look at the spread over all twelve, not at a single outcome.
 */
import { expect, test } from 'vitest';
import { teamPower } from '#content/tables/curves';
import { OneDay, OneHour } from '#framework/time/serverTime';
import { CAMP } from '#modes/war/records';
import { campAt, tilesOf } from '#modes/war/rules';
import { letFight, PACE } from './rivals.ts';
import { beginWar, countScores, join, recover, type War } from './war.ts';
import { rivalsNear } from './wars.ts';

const LEVEL = 45;
const WARS = 12;

function fight(seed: number) {
  const about = { zone: 1, activity: 703, season: 1, grade: 1, begin: 0, end: 3 * OneDay };
  const war = beginWar({ ...about, level: 28, seed: 7919 * seed });
  // Odd seeds put red ahead and even ones blue, so each camp has the first choice in six of the
  // twelve wars.
  for (const { id, level } of rivalsNear(1, LEVEL, seed % 2 > 0))
    join(war, { id, power: teamPower(level), health: 100 });
  const fronts = new Set<number>();
  for (let time = 0; time < war.end && !war.over; time += OneHour) {
    letFight(war, time, PACE.unseen, () => false, { usualPower: teamPower(LEVEL), challenge: () => {} });
    recover(war, time);
    fronts.add(landOf(war));
    war.changed.clear();
  }
  // A war still open after the last hour has no `over`, so its winner comes from the scores.
  return { war, fronts: fronts.size, winner: (war.over ?? countScores(war)).winCamp };
}

const landOf = (war: War): number => tilesOf().filter((tile) => campAt(war.map.mapDict, tile) === CAMP.BLUE).length;

test('wars without any player: the front moves, both camps win, and most last to their end', () => {
  const wars = Array.from({ length: WARS }, (_, seed) => fight(seed + 1));
  for (const { fronts } of wars) expect(fronts).toBeGreaterThan(10);
  for (const camp of [CAMP.BLUE, CAMP.RED]) {
    expect(wars.filter(({ winner }) => winner === camp).length).toBeGreaterThan(1);
  }
  expect(wars.filter(({ war }) => war.over).length).toBeLessThan(WARS / 2);
}, 240_000);
