/** The fight in a daily dungeon that a player is watching: it is paid when he has seen its end. */
import type { PlayerDocument } from '#framework/protocol';
import { grant, type ItemPair } from './bag.ts';
import { type Player, stateOf, type World } from './world.ts';

interface WatchedFight {
  /** the dungeon and its grade */
  id: number;
  degree: number;
  win: boolean;
  reward: ItemPair[];
  isPaid: boolean;
}

export const watchedBy = stateOf('dungeonFight', (_player: Player): { fight?: WatchedFight } => ({}));

/** Once, however often it is asked. */
export function pay(fight: WatchedFight | undefined, document: PlayerDocument): void {
  if (!fight || fight.isPaid) return;
  const { id, degree, win, reward } = fight;
  const { recordData } = document.dailyDungeon[id];
  fight.isPaid = true;
  recordData[degree] ??= { progress: 0, isFirstClaim: false };
  if (win) recordData[degree].progress = 1;
  grant(document, reward);
}

/** He left in the middle of it, and nobody has asked. */
export function payUnwatched(world: World, player: Player): void {
  const { fight } = watchedBy(player);
  if (fight && !fight.isPaid) world.change(player, (document) => pay(fight, document), { reward: fight.reward });
}
