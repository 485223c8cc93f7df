/** Everybody where his class likes to stand: who is strong in front takes his place first. */
import type { ArmyRow } from '#ui/rows/armies';
import { cast } from '../cast.ts';
import job from '../job.ts';
import { troops } from './troops.ts';

const jobs = new Map([...cast, ...troops].map(({ id, figure }) => [id, figure.job]));
/** Tank, warrior, assassin, ranger, priest, mage. */
const TURNS = [6, 1, 2, 4, 3, 5];

export function lineUp(army: readonly ArmyRow[]): (ArmyRow & { pos: number })[] {
  const jobOf = ({ heroId }: ArmyRow) => jobs.get(heroId) ?? 1;
  const turnOf = (row: ArmyRow) => TURNS.indexOf(jobOf(row));
  const places = new Map<ArmyRow, number>();
  const taken = new Set<number>();
  for (const row of [...army].sort((a, b) => turnOf(a) - turnOf(b))) {
    const { posLimit } = job.content[jobOf(row)] as { posLimit: number[] };
    const pos = posLimit.find((place) => !taken.has(place)) ?? taken.size;
    taken.add(pos);
    places.set(row, pos);
  }
  return army.map((row) => ({ ...row, pos: places.get(row) as number }));
}
