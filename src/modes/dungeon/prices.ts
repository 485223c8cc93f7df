/** What additional challenges cost. */
import { getConst } from '#framework/lookups';
import { type CostFunction, costOfPurchases } from '#ui/common/steppedCost';

/** The item that is paid with, and the price of each purchase of a day; the last one goes on. */
type Prices = readonly [item: number, prices: readonly number[]];

/** For who has bought so many today already. */
export function costOf(kind: number, bought: number): CostFunction {
  const [item, prices] = getConst<Prices>(`DUNGEON_TIMES_PRICE${kind}`, [0, []]);
  return costOfPurchases(item, prices, bought);
}
