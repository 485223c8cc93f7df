/** What the league's rewards hold, for the eyes of the player. */
import { mergeAwards, sortAwardByQuality } from '#ui/common/awards';
import { getAward } from '#ui/common/rewards';
import type { ItemCount } from '#ui/rows/items';

/** All of it, the best first. */
export const thingsIn = (rewards: readonly number[]): ItemCount[] =>
  sortAwardByQuality(
    mergeAwards(rewards.map((id) => getAward(id) ?? [])).map(([id, count]): ItemCount => [Number(id), count]),
  );

export const bestOf = (rewards: readonly number[]): ItemCount | undefined => thingsIn(rewards)[0];
