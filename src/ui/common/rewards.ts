/**
 * What the rows of table "reward" give.
 *
 * @namespace com
 */
import { def } from '#framework/def';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { ShownAward } from '../costs/awards.ts';
import type { ItemCount } from '../rows/items.ts';
import { mergeAwards } from './awards.ts';
import type { XpRow } from './rewardRows.ts';

/** What grows with the player's level. */
const SHARES: Record<number, 'coin_level' | 'Xp_level' | 'heroXp_level' | undefined> = {
  [def.ITEM_GOLD]: 'coin_level',
  [def.ITEM_USER_EXP]: 'Xp_level',
  [def.ITEM_HERO_EXP]: 'heroXp_level',
};

const playerLevel = () => kuser.remote.fetch('level', 1);

/** The awards of a reward for a player of that level; nothing when no range of levels holds it. */
export function getAward(rewardId: number, level?: number): readonly ItemCount[] | undefined {
  const row = table.get('reward', rewardId);
  switch (row.type) {
    case 1:
      return row.award;
    case 2:
    case 3:
      return highestOf(row.award.flat());
    case 4:
      return sharesOf(row.award, table.get('xp', level ?? playerLevel()));
    case 5:
      return row.award ? ofLevel(row.award, level ?? playerLevel()) : [];
  }
}

/** Of each item the most that one of the lists can bring. */
function highestOf(awards: readonly ItemCount[]): ItemCount[] {
  const counts = new Map<number, number>();
  for (const [id, count] of awards) counts.set(id, Math.max(count, counts.get(id) ?? count));
  return [...counts].sort(([a], [b]) => a - b);
}

/** In tens. */
function sharesOf(awards: readonly ItemCount[], xp: XpRow): ItemCount[] {
  return awards.flatMap(([id, factor]) => {
    const share = SHARES[id];
    return share ? [[id, 10 * Math.floor(exact(factor * xp[share]) / 10)] as const] : [];
  });
}

function ofLevel(ranges: readonly ItemCount[], level: number): readonly ItemCount[] | undefined {
  const range = ranges.findLast(([lowest]) => lowest <= level);
  return range && getAward(range[1], level);
}

/** Everything that a quest gives. */
export function getQuestAward(quest: {
  fixedReward?: readonly ItemCount[];
  reward?: readonly number[];
}): [itemId: string, count: number][] {
  return mergeAwards([quest.fixedReward ?? [], ...(quest.reward ?? []).map((id) => getAward(id) ?? [])]);
}

/** What item renderers show of rewards that are all of one list, or grow with the player's level. */
export function rewardArrToItemDataArr(rewardIds: readonly number[]): ShownAward[] {
  return rewardIds.flatMap((rewardId) => {
    const { type, award } = table.get('reward', rewardId);
    return (award as readonly ItemCount[]).map(([cid, count]) => {
      const share = type === 4 ? SHARES[cid] : undefined;
      const cnt = share ? exact(count * table.get('xp', playerLevel())[share]) : count;
      return { cdata: table.get('item', cid), cnt, cid };
    });
  });
}

/** The lists of these rows added up as they stand. */
export function getRewardByIds(rewardIds: readonly number[]): [itemId: string, count: number][] {
  return mergeAwards(rewardIds.map((id) => table.get('reward', id).award as readonly ItemCount[]));
}
