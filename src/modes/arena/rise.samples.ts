/*
 * Builds the reward panel for a rise with two prizes, one with large ranks and a single prize, and
 * a first rank ever.
 */
import { itemIds } from '#framework/def/items';
import { PanelGladiatorReward } from './panelGladiatorReward.ts';

const { ITEM_DIAMOND, ITEM_GOLD } = itemIds;

export const rise = () =>
  new PanelGladiatorReward(128, 96, [
    [ITEM_DIAMOND, 160],
    [ITEM_GOLD, 32_000],
  ]);

export const riseOnePrize = () => new PanelGladiatorReward(10_000, 4096, [[ITEM_DIAMOND, 16_000]]);

export const riseFirstRank = () => new PanelGladiatorReward(0, 288, [[ITEM_DIAMOND, 12]]);
