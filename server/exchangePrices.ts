/** What has to stand in the slots of an offer of the exchange. */
import { type ExchangeRow, ItemChooseType, slotsOf } from '#festivals/exchange/records';
import { HeroRankUpCostType } from '#hero/costs/costSlot';
import type { Price } from './spending.ts';

export const pricesOf = (offer: ExchangeRow): Price[] =>
  slotsOf(offer).flatMap((slot): Price | [] => {
    if (slot.type === ItemChooseType.ITEM) return [];
    const { quality, need: units } = slot.heroData;
    if (slot.type === ItemChooseType.SAME)
      return { type: HeroRankUpCostType.SAME, quality, units, cid: slot.heroData.heroId };
    return { type: HeroRankUpCostType.QUALITY, quality, units, class: slot.tct, rare: slot.heroData.rare };
  });
