/** Gifts that the player may buy once: for his levels, and of a theme while that lasts. */
import { exact } from '#framework/helpers/numbers';
import { above, kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { route } from '#net/route';
import type { ItemCount } from '#ui/rows/items';

export enum GiftType {
  level = 1,
  vip,
  theme,
}

interface Offer {
  id: number;
  /** the level that it takes, and the player's own */
  v: number;
  nv: number;
  reward: readonly ItemCount[];
  /** in diamonds */
  price: number;
  originPrice?: number;
  buyed: boolean;
}

export interface LevelGift extends Offer {
  type: GiftType.level | GiftType.vip;
  route: typeof route.purchaseLevel;
}

export interface ThemeGift extends Offer {
  type: GiftType.theme;
  /** the activity that sells it */
  actid: number;
  title: string;
}

export type Gift = LevelGift | ThemeGift;

export function levelGifts(): LevelGift[] {
  const level = kuser.remote.fetch('level', 0);
  const bought = kuser.remote.fetch('levelShop2Ids', {});
  return Object.values(table.getAll('levelShop2') ?? {}).map(({ id, level: v, fixReward, cost, showDiscount = 1 }) => ({
    ...{ type: GiftType.level, id, route: route.purchaseLevel, v, nv: level, reward: fixReward, price: cost[1] },
    originPrice: showDiscount === 1 ? undefined : Math.trunc(exact(cost[1] / showDiscount)),
    buyed: !!bought[id],
  }));
}

export interface ThemeGiftRow {
  id: number;
  title: string;
  reward: readonly ItemCount[];
  cost: readonly ItemCount[];
  originCost: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity */
    themeGift: ThemeGiftRow;
  }
}

/** Nothing when no activity sells them now. */
export function themeGifts(): ThemeGift[] | undefined {
  const shop = above.themeGift?.getActShop();
  if (!shop) return undefined;
  return Object.entries(shop.fetch<Record<string, number>>('record.claim', {})).map(([id, left]) => {
    const { title, reward, cost, originCost } = table.getFromGroup('themeGift', shop.id, id);
    return {
      ...{ type: GiftType.theme, id: Number(id), actid: shop.id, title, reward, nv: 1, v: 0, buyed: left < 1 },
      ...{ price: cost[0][1], originPrice: originCost[0][1] },
    };
  });
}
