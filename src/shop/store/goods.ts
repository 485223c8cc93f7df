/** What the cells of a shop show, as the player's document and the tables have it now. */
import { ITEM_CLASS } from '#framework/def/items';
import { above, kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { checkIsAdv } from '#ui/device/adverts';
import type { ItemCount } from '#ui/rows/items';
import {
  ABYSSDUNGEONSHOP,
  ARMYSHOP,
  BATTLEFIELDSHOP,
  type DealtShop,
  type GoodsEntry,
  type MultiBuyShop,
  NEWACERSHOP,
  STARCOINSHOP,
} from './shops.ts';

declare module '#net/above' {
  interface OwnGuild {
    level?: number;
  }
}

interface Ware {
  /** row of the shop's table */
  id: number;
  /** purchases that a cell tells; without one there is no end to them */
  limit?: number;
  /** purchases that are left */
  times?: number;
  /** of the full price */
  discount?: number;
  /** for one purchase */
  costid: number;
  costn: number;
  reward: ItemCount;
}

interface DealtGood extends Ware {
  shop: DealtShop;
  group: number;
  /** its place among what was dealt */
  index: number;
  times: number;
  /** free for who watches an advert */
  adv: boolean;
}

interface ListedGood extends Ware {
  shop: MultiBuyShop;
  /** the guild has to grow up to this level */
  corpsLv?: number;
}

export type Good = DealtGood | ListedGood;

export const isDealtGood = (good: Good): good is DealtGood => 'index' in good;

export const goodsIn = (shop: string): readonly GoodsEntry[] => kuser.remote.fetch(`shop.${shop}.goods`, []);

/** New goods may have come since: at its place something else may lie. */
export function isStillThere(shop: string, index: number, { group, id }: Pick<GoodsEntry, 'group' | 'id'>): boolean {
  const entry = goodsIn(shop)[index];
  return entry?.group === group && entry.id === id;
}

const nameOf = (good: Good): string => `${isDealtGood(good) ? good.group : ''}.${good.id}`;
/** Whatever is left of them. */
export const areSame = (some: readonly Good[], others: readonly Good[]): boolean =>
  some.map(nameOf).join() === others.map(nameOf).join();

const dealt = (shop: DealtShop): DealtGood[] =>
  goodsIn(shop).map(({ group, id, count }, index) => {
    const { cost, fixReward, stock = 1, showDiscount, adv } = table.getFromGroup(shop, group, id);
    return {
      ...{ shop, group, id, index, limit: stock, times: count, discount: showDiscount },
      ...{ costid: cost[0], costn: cost[1], reward: fixReward[0] },
      adv: shop === NEWACERSHOP && !!adv && checkIsAdv(),
    };
  });

function guildGoods(): ListedGood[] {
  const guildLevel = above.corps?.cda?.level ?? 0;
  return Object.values(table.getAll(ARMYSHOP) ?? {}).map(({ id, cost, fixReward, showDiscount, level }) => ({
    ...{ shop: ARMYSHOP, id, costid: cost[0], costn: cost[1], reward: fixReward[0], discount: showDiscount },
    corpsLv: guildLevel < level ? level : undefined,
  }));
}

const ofToday = (shop: typeof STARCOINSHOP | typeof BATTLEFIELDSHOP): ListedGood[] =>
  kuser.storeManager.getShopItems(shop).map(({ id, cost, fixReward, stock }) => {
    const good = { shop, id, costid: cost[0], costn: cost[1], reward: fixReward[0] };
    if (shop !== BATTLEFIELDSHOP || !stock) return good;
    return { ...good, limit: stock, times: stock - kuser.remote.fetch(`shopWar.${id}`, 0) };
  });

/** The best heroes come only when the realm is some days old. */
function mayBeShown({ reward: [id] }: Good): boolean {
  if (kuser.openDay >= getConst('SHOP_8STAR_HERO_SHOW_DAY', 7)) return true;
  const { class: kind, quality } = table.get('item', id);
  return kind !== ITEM_CLASS.Hero || quality <= 7;
}

export function goodsOf(shop: string): Good[] {
  switch (shop) {
    case NEWACERSHOP:
      return dealt(shop).filter(mayBeShown);
    case ABYSSDUNGEONSHOP:
      return dealt(shop);
    case ARMYSHOP:
      return guildGoods().filter(mayBeShown);
    case STARCOINSHOP:
    case BATTLEFIELDSHOP:
      return ofToday(shop).filter(mayBeShown);
    default:
      return [];
  }
}
