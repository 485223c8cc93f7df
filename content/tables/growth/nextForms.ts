/** What the next form of a hero takes: companions of his own, of his faction, anybody, and things. */
import { itemIds } from '#framework/def/items';
import type {} from '#hero/nextForms/heroUpQuality';
import type { ItemRow } from '#ui/rows/items';
import type { Hero } from '../cast.ts';
import { formCoins, formGold, formSouls } from '../curves.ts';

type Cost = Pick<ItemRow, 'costHids' | 'toCostCountry' | 'toCostHero' | 'toCost'>;

/** From this quality on a rise takes what only summoning brings. */
const GREAT = 6;

export function nextFormCost({ next, base, figure, quality }: Hero): Cost {
  if (!next) return {};
  return {
    costHids: [[quality < 7 ? 1 : 2, base]],
    toCostCountry: quality < 8 ? [1, figure.faction] : undefined,
    toCostHero: [[2, Math.min(quality - 1, 6)]],
    toCost: [
      [itemIds.ITEM_GOLD, formGold(quality)],
      quality < GREAT
        ? [itemIds.ITEM_HERO_SOUL, formSouls(quality)]
        : [itemIds.ITEM_HERO_EXCHANGE_COIN, formCoins(quality)],
    ],
  };
}
