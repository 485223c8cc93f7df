/*
 * Finds the captive on offer by going through the stages of an abyss in their given order and
 * stopping at the first match.
 */
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';
import { stagesOf } from './records.ts';

/**
 * Admits undefined in its type because an item without a row has no class to ask about.
 */
const HEROES: readonly (number | undefined)[] = [ITEM_CLASS.Hero, ITEM_CLASS.StarHero];

export interface Captive {
  item: number;
  stage: number;
  price: ItemCount;
}

/** The highest one in an abyss who is still in chains. */
export function captiveOf(type: number): Captive | undefined {
  const claims = kuser.remote.fetch(`abyssDungeon.${type}.claims`, {});
  for (const { stage, prisonerReward = [], prisonerCost = [] } of stagesOf(type)) {
    const hero = prisonerReward.find(([item]) => HEROES.includes(table.get('item', item, null)?.class));
    // A stage counts only with a hero, a price and no claim yet.
    if (hero && prisonerCost[0] && !claims[stage]) return { item: hero[0], stage, price: prisonerCost[0] };
  }
  return undefined;
}
