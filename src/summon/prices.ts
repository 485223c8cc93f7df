/** What pulls cost now. The buttons of the pools and the one that calls again show the same. */
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import type { DataSource } from '#framework/values/dataSource';
import { costOf, DISCOUNT, type DiscountRecord, discountFactor, type RecruitRow } from './pools.ts';

const TEN = 10;

export interface Price {
  item?: number;
  text: string;
  /** the pulls that it pays for */
  num: number;
}

export const poolRow = (id: number): RecruitRow => table.get('recruit', id);
export const freePulls = (id: number): number => kuser.remote.fetch(`recruit.${id}.freeCount`, 0);

/** As many pulls as the orders of a pool pay for, ten at most. */
export function paidPulls(id: number): number {
  const [order, price] = costOf(poolRow(id), 1);
  return Math.min(Math.floor(kuser.inventory.countItem(order) / price), TEN);
}

/** A great pool: free ones first, then with orders, then one with what replaces them. */
export function greatPull(id: number, second: number | undefined, free: number): Price {
  const row = poolRow(id);
  const [order, price] = costOf(row, 1);
  if (free) return { item: row.replaceItemId, text: str('recruitFreeCount', free), num: 1 };
  const num = (second && paidPulls(second)) || paidPulls(id);
  if (num) return { item: order, text: String(num), num };
  return { item: row.replaceItemId, text: num2str(price * (row.replaceScale ?? 1)), num: 1 };
}

export function greatTen(id: number, factor: number, round = Math.floor): Price {
  const row = poolRow(id);
  const [, price] = costOf(row, TEN);
  const text = num2str(round(exact(price * (row.replaceScale ?? 1) * factor)));
  return { item: row.replaceItemId, text, num: TEN };
}

// Days on which ten are cheaper

export interface Discount {
  readonly open: DataSource<unknown>;
  readonly cdata: { readonly customCfg?: { readonly recruitId?: unknown } };
  source<T>(path: string, fallback: T): DataSource<T>;
}

/** The last one that is open for a pool. */
export function findDiscount(pool: number): Discount | undefined {
  const all = (kuser.activityMan.activityTypeDict[DISCOUNT] ?? []) as unknown as Discount[];
  return all.findLast(({ open, cdata }) => {
    const pools = cdata.customCfg?.recruitId;
    return !!open.value && Array.isArray(pools) && pools.includes(pool);
  });
}

/** It may end while somebody looks at the price. */
export const factorOf = (activity: Discount | undefined): number =>
  activity?.open.value ? discountFactor(activity.source<DiscountRecord>('record', {}).value) : 1;
