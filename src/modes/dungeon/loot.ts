/**
 * What enemies carry: a pile for each of them, which falls out when he dies. The server makes the piles, and the scene
 * hands them out.
 *
 * @namespace dungeon
 */
import { sum } from '#framework/helpers/lists';
import { addInCost, type Cost } from '#ui/costs/costLists';
import type { ItemCount } from '#ui/rows/items';

export type Pile = readonly ItemCount[];

/** Piles of bosses, and of all others. */
export interface LootRecord {
  boss?: readonly Pile[];
  soldier?: readonly Pile[];
}

/** With all of it as one list, each thing once. */
export function newMergeReward<R extends LootRecord>(record: R): R & { reward: Cost[] } {
  return { ...record, reward: merged(Object.values(record).flat(2)) };
}

function merged(rewards: Pile): Cost[] {
  const list: Cost[] = [];
  addInCost(list, rewards as ItemCount[]);
  return list;
}

/** A pile for each thing. */
export const sameReward = (rewards: Pile): Pile[] => merged(rewards).map((pair) => [pair]);

/** How much there is in a pile, whatever it is. */
export const arraySum = (pile: Pile): number => sum(pile.map(([, count]) => count));

/** Halves the pile with most of its first thing. */
export function arrayDivision(piles: readonly Pile[]): Pile[] {
  const largest = piles.reduce((best, pile) => (pile[0][1] > best[0][1] ? pile : best));
  const [[id, count]] = largest;
  const half = Math.floor(count / 2);
  return [...piles.filter((pile) => pile !== largest), [[id, half]], [[id, count - half]]];
}

/** Joins the two smallest, where the smallest lay. */
export function arrayConcat(piles: readonly Pile[]): Pile[] {
  const [smallest, next] = [...piles].sort((a, b) => arraySum(a) - arraySum(b));
  return piles.flatMap((pile) => {
    if (pile === next) return [];
    return pile === smallest ? [[...smallest, ...next]] : [pile];
  });
}

/** The rewards in piles, the largest first: one for each who has fallen, as far as that can be done. */
export function allocateReward(rewards: Pile, armies: readonly { deadBoss: number; deadSoldier: number }[]): Pile[] {
  const fallen = sum(armies.map(({ deadBoss, deadSoldier }) => deadBoss + deadSoldier));
  let piles = sameReward(rewards);
  if (piles.length < fallen) {
    while (piles.length && piles.length < fallen) piles = arrayDivision(piles);
    piles = piles.filter(([[, count]]) => count > 0);
  } else {
    for (let pass = 0; pass < piles.length; pass++) if (piles.length > fallen) piles = arrayConcat(piles);
  }
  return piles.sort((a, b) => arraySum(b) - arraySum(a));
}
