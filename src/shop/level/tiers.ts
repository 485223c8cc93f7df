/**
 * The level shop: goods for each tier of levels, on sale for a day from the moment at which the player reaches it. They
 * are bought by their place, as in the shops that deal their goods.
 *
 * @namespace levelShop
 */
import { when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { loginSteps } from '#framework/loginSteps';
import { getCStr } from '#framework/lookups';
import { table } from '#framework/table';
import { getServerTime } from '#framework/time/serverTime';
import type { ItemCount } from '#ui/rows/items';
import type { GoodsEntry } from '../store/shops.ts';

export const LEVELSHOP = 'levelShop';

export interface LevelGoodsRow {
  group: number;
  id: number;
  /** the first one is that of its tier */
  level: readonly [tier: number, ...more: number[]];
  /** row of "forward": the feature that the tier is about */
  forward: number;
  cost: ItemCount;
  /** what is sold, as its first pair */
  fixReward: readonly ItemCount[];
  /** of the full price */
  discount?: number;
  /** free for who watches an advert, and not for sale */
  adv?: boolean;
}

declare module '#framework/tables' {
  interface Tables {
    /** by group */
    levelShop: LevelGoodsRow;
  }
}

declare module '../store/shops.ts' {
  interface GoodsEntry {
    /** the end of its sale; only the level shop has one */
    time?: number;
  }
}

export interface Tier {
  level: number;
  cdatas: LevelGoodsRow[];
}

/** Why nothing can be bought in a tier. */
export enum Closed {
  tooLow = 1,
  over,
}

/** Short words for it. */
export const LEVELSHOP_ERROR: Record<Closed, string> = { [Closed.tooLow]: '等级不足', [Closed.over]: '已过期' };

when(loginSteps.END, () => {
  LEVELSHOP_ERROR[Closed.tooLow] = getCStr('lbNoReachLevel', LEVELSHOP_ERROR[Closed.tooLow]);
  LEVELSHOP_ERROR[Closed.over] = getCStr('lbExpired', LEVELSHOP_ERROR[Closed.over]);
});

const groups = (): LevelGoodsRow[][] =>
  Object.values(table.getAllGroup('levelShop') ?? {}).map((rows) => Object.values(rows));

export const rowOf = ({ group, id }: Pick<GoodsEntry, 'group' | 'id'>): LevelGoodsRow | null =>
  table.getFromGroup('levelShop', group, id, null);

/** Up to the first group that is still too high for the player: he sees what comes next. */
export function tiersFor(level: number): Tier[] {
  const tiers = new Map<number, LevelGoodsRow[]>();
  for (const rows of groups()) {
    for (const row of rows) tiers.set(row.level[0], [...(tiers.get(row.level[0]) ?? []), row]);
    if (rows.some((row) => row.level[0] > level)) break;
  }
  return [...tiers].map(([level, cdatas]) => ({ level, cdatas })).sort((a, b) => a.level - b.level);
}

export const highestTier = (): number => Math.max(1, ...groups().flatMap((rows) => rows.map(({ level }) => level[0])));

export const goodsOnSale = (): readonly GoodsEntry[] => kuser.remote.fetch(`shop.${LEVELSHOP}.goods`, []);

/** A good of a tier, with its place in the whole list. */
export interface LevelGood extends GoodsEntry {
  index: number;
}

export const goodsOfTier = (level: number): LevelGood[] =>
  goodsOnSale()
    .map((entry, index) => ({ ...entry, index }))
    .filter((entry) => rowOf(entry)?.level[0] === level);

export const isOver = ({ time = 0 }: GoodsEntry): boolean => time <= getServerTime();

/** A tier closes with the first of its goods. */
export function checkShop(level: number): Closed | undefined {
  if (kuser.remote.fetch('level', 1) < level) return Closed.tooLow;
  const [first] = goodsOfTier(level);
  return !first || isOver(first) ? Closed.over : undefined;
}
