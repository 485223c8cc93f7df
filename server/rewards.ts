/** What rows of "reward" give: some of them something else each time. */
import { table } from '#framework/table';
import { getAward } from '#ui/common/rewards';
import type { ItemPair } from './bag.ts';
import type { Chance } from './fight/chance.ts';
import { pairs } from './packages.ts';

export function drawReward(id: number, level: number, chance: Chance = Math.random): ItemPair[] {
  const row = table.get('reward', id);
  if (row.type === 2 || row.type === 3) return pairs(row.award[Math.floor(chance() * row.award.length)]);
  return pairs(getAward(id, level));
}
