/*
 * Puts three missed records into the player's document and returns the panel that sells them back.
 * The records must be applied first, since the panel copies them when it is created; its total is
 * 62 + 20 + 60 = 142.
 */
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { PanelRetrieveResource } from './panelRetrieveResource.ts';

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_EXP, ITEM_USER_EXP } = itemIds;

const missed = (day: number, cnt: number, reward: Record<string, number>, diamonds: number) => ({
  ...{ day, cnt, reward, cost: { [ITEM_DIAMOND]: diamonds } },
});

export const retrieve = () => {
  kuser.remote.apply({
    recall: {
      1: missed(2, 31, { [ITEM_GOLD]: 145_000, [ITEM_USER_EXP]: 4200 }, 62),
      2: missed(1, 1, { [ITEM_GOLD]: 31_200, [ITEM_HERO_EXP]: 15_600 }, 20),
      3: missed(3, 15, { [ITEM_GOLD]: 78_000 }, 60),
    },
  });
  return new PanelRetrieveResource();
};
retrieve.seenAfter = 2000;
