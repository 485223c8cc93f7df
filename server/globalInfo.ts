/** What all players have to do with something, by its type: features add theirs. */
import { sum } from '#framework/helpers/lists';
import { getArmyPower } from '#hero/properties/power';
import { embattleRecord } from './records.ts';
import { strengthOf } from './strength.ts';
import type { Player, World } from './world.ts';

type Find = (world: World, path: string, asker: Player) => Record<string, unknown> | undefined;

const finders = new Map<string, Find>();

export function tellGlobally(type: string, find: Find): void {
  finders.set(type, find);
}

export const findGlobally = (type: string, ...asked: Parameters<Find>): Record<string, unknown> | undefined =>
  finders.get(type)?.(...asked);

/** Nobody learns from somebody who is so many times as strong as the enemy. */
const OUT_OF_REACH = 3;

/** The one who has won against these armies with the least, and his heroes: who has lost there can learn from him. */
export function weakestWinner(
  world: World,
  asker: Player,
  armies: readonly number[],
  hasWon: (player: Player) => boolean,
): Record<string, unknown> | undefined {
  const powerOf = (player: Player): number => strengthOf(player)[armies.length > 1 ? 'power10' : 'mainPower'];
  const winners = [...world.players.values()].filter((player) => player !== asker && hasWon(player));
  const [best] = winners.map((player) => ({ player, power: powerOf(player) })).sort((a, b) => a.power - b.power);
  const enemy = sum(armies.map((army) => getArmyPower(army)));
  return best && best.power < OUT_OF_REACH * enemy ? embattleRecord(best.player, world.now()) : undefined;
}
