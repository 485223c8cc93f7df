/** What enhancing costs: one step, and as many as five together. */
import { def } from '#framework/def';
import { sum } from '#framework/helpers/lists';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';
import type { Piece } from '../equipment/orders.ts';

const MOST = 5;

export interface EnhanceOffer {
  /** steps that are left, five at most */
  steps: number;
  /** the price of the next one */
  single: ItemCount;
  /** gold for all of them */
  all: number;
}

/** The first entry of a price is the gold. */
export function getEnhanceOffer({ cdata, enhanceLevel }: Piece): EnhanceOffer {
  const levels = table.getGroup('enhanceCost', cdata?.quality ?? 0) ?? {};
  const prices = Array.from({ length: MOST }, (_, step) => enhanceLevel + step).flatMap((level) =>
    levels[level]?.cost && levels[level + 1] ? [levels[level].cost[0]] : [],
  );
  return { steps: prices.length, single: prices[0] ?? [def.ITEM_GOLD, 0], all: sum(prices.map(([, count]) => count)) };
}
