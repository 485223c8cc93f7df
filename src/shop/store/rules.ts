/** When goods come, and what new ones cost: the server goes by the same. */
import { getArrIv } from '#framework/helpers/lists';
import { table } from '#framework/table';
import { OneDay, OneHour, OneMinute } from '#framework/time/serverTime';
import type { ItemCount } from '#ui/rows/items';
import type { LoopRow, ShopRow, TimeOfDay } from './shops.ts';

export const shopRow = (shop: string): ShopRow | undefined =>
  Object.values(table.getAll('shopConfig') ?? {}).find((row) => row.shop === shop);

/** What is on sale for everybody on a day of the realm's life, which begins with day 1. */
export function goodsOfDay(shop: string, openDay: number): LoopRow[] {
  const day = ((openDay - 1) % (shopRow(shop)?.loopDay ?? 1)) + 1;
  return Object.values(table.getAll<LoopRow>(shop) ?? {}).filter(({ days }) => days.includes(day));
}

/** What new goods cost when they have come so often today. */
export function refreshPrice({ refreshCost }: ShopRow, total: number): ItemCount | undefined {
  if (!refreshCost) return undefined;
  const [item, costs] = refreshCost;
  return [item, getArrIv(costs, total) ?? 0];
}

/** The next of these times on the wall clock that reads `now`; a minute that has begun is over. */
export function nextRefresh(times: readonly TimeOfDay[], now: number): number {
  const midnight = now - (now % OneDay);
  const moments = times.map(([hour, minute]) => midnight + hour * OneHour + minute * OneMinute);
  const thisMinute = now - (now % OneMinute);
  return moments.find((moment) => moment > thisMinute) ?? moments[0] + OneDay;
}
