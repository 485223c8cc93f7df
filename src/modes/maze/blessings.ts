/** What blessings of a run bring, and to whom: to the fighters of the server, and to the numbers before a fight. */
import { table } from '#framework/table';
import type { EventState } from './records.ts';
import { Encounter, type MazeEventRow } from './rows.ts';

export const blessingsOf = (events: Readonly<Record<string, EventState>> = {}): MazeEventRow[] =>
  Object.values(events).flatMap(({ id }) => {
    const row = table.get('mazeEvent', id, null);
    return row?.type === Encounter.BLESSING ? [row] : [];
  });

/** By how much a hero has more of it: 0.1 is a tenth. */
export function liftOf(blessings: readonly MazeEventRow[], hero: { country?: number; job: number }) {
  const lift = { health: 0, attack: 0, defence: 0 };
  for (const { country, job, hpMaxUp = 0, atkUp = 0, defUp = 0 } of blessings) {
    if ((country && country !== hero.country) || (job && job !== hero.job)) continue;
    lift.health += hpMaxUp;
    lift.attack += atkUp;
    lift.defence += defUp;
  }
  return lift;
}

/** A line of the list: for whom (nobody named: for all), of what, and how much in all. */
export interface BlessingLine {
  country: number;
  job: number;
  /** life, attack, defence */
  prop: number;
  v: number;
}

/** Whatever is for the same heroes is one line for each property. Lines for all come first, then those for a class. */
export function sumBlessings(blessings: readonly MazeEventRow[]): BlessingLine[] {
  const groups = new Map<string, { country: number; job: number; sums: number[] }>();
  for (const { country = 0, job = 0, hpMaxUp = 0, atkUp = 0, defUp = 0 } of blessings) {
    const key = `${country}${job}`;
    const group = groups.get(key) ?? { country, job, sums: [0, 0, 0] };
    groups.set(key, group);
    [hpMaxUp, atkUp, defUp].forEach((up, prop) => {
      group.sums[prop] += up;
    });
  }
  const lines = [...groups.values()].flatMap(({ country, job, sums }) =>
    sums.flatMap((v, prop) => (v ? [{ country, job, prop, v }] : [])),
  );
  return lines.sort(
    (a, b) =>
      Number(!!a.country) - Number(!!b.country) ||
      Number(!!a.job) - Number(!!b.job) ||
      a.prop - b.prop ||
      a.country - b.country ||
      (a.country ? a.job - b.job : 0),
  );
}
