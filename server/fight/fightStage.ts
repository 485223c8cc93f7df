/**
 * A stage of an activity's ladder: its army is fought, and who wins gets what it gives, and moves on.
 *
 *     answerActivity('heroCome', oneOf('battle'), (call) => fightStage(call, stage, () => { … }));
 */
import type { PlayerDocument } from '#framework/protocol';
import type { ItemCount } from '#ui/rows/items';
import { grant, type ItemPair } from '../bag.ts';
import { did } from '../deeds.ts';
import type { Player } from '../world.ts';
import { fightFor } from './fightFor.ts';

interface Stage {
  army: number;
  reward: readonly ItemCount[];
}

export function fightStage(
  { player, document }: { player: Player; document: PlayerDocument },
  { army, reward: gives }: Stage,
  moveOn: () => unknown,
) {
  const fight = fightFor({ player }, { armies: [army] });
  if ('code' in fight) return fight;
  did(document, 'fight');
  if (!fight.win) return { data: fight.battle };
  moveOn();
  const reward = gives.map(([id, count]): ItemPair => [id, count]);
  grant(document, reward);
  return { data: fight.battle, reward };
}
