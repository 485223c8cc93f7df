/*
 * Shows rewards of various sizes in their various forms: pop-ups, three kinds of notes, titled
 * panels and chests. All draw on one list made by won, cut to the wanted length. Samples that go
 * through postReward put their views into the scene themselves and return nothing; the others
 * return a new panel and leave showing it to the caller.
 */
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import type { ItemCount } from '#ui/rows/items';
import { PanelReward2 } from './panelReward2.ts';
import { PanelShowReward2 } from './panelShowReward2.ts';
import { postReward, postReward2, postReward3 } from './postReward.ts';

/** Things that the player has already, of all kinds; the most precious ones first. */
function won(count: number): ItemCount[] {
  const { itemHeroList, itemArmorList, itemGemList, itemRunicList } = kuser.inventory;
  // The player must own at least one of each of the four kinds, or reading value[0].cid throws.
  // The armor comes first in this list, the hero second.
  const owned = [itemArmorList, itemHeroList, itemGemList, itemRunicList].map(({ value }) => value[0].cid);
  const { ITEM_GOLD, ITEM_DIAMOND, ITEM_HERO_EXP, ITEM_HERO_RECRUIT, ITEM_EQUIP_RECRUIT } = itemIds;
  const { ITEM_HERO_SOUL, ITEM_ARMOR_STUFF, ITEM_HORN, ITEM_SKIP_BATTLE, ITEM_UPDATE_USERNAME } = itemIds;
  const things: ItemCount[] = [
    [owned[0], 1],
    [ITEM_DIAMOND, 300],
    [ITEM_GOLD, 120_000],
    [800001, 3],
    [ITEM_HERO_RECRUIT, 5],
    [owned[1], 1],
    [ITEM_HERO_EXP, 8600],
    [owned[2], 2],
    [owned[3], 1],
    [ITEM_EQUIP_RECRUIT, 2],
    [ITEM_HERO_SOUL, 10],
    [ITEM_ARMOR_STUFF, 20],
    [ITEM_HORN, 6],
    [ITEM_SKIP_BATTLE, 10],
    [ITEM_UPDATE_USERNAME, 1],
    [800002, 12],
  ];
  // There are 16 things, so a larger count gives no more. The hero is the sixth: won(5) is without
  // him, won(6) has him.
  return things.slice(0, count);
}

export const rewardOfOne = () => void postReward(won(1));
export const rewardOfFive = () => void postReward(won(5));
export const rewardOfSeven = () => void postReward(won(7), null, false, true);
export const rewardOfSixteen = () => void postReward(won(16));
export const notes = () => postReward2(won(6));
export const richNotes = () => postReward3(won(6));
/**
 * The third argument asks for notes in place of the pop-up.
 */
export const smallNotes = () => void postReward(won(6), null, true);
for (const sample of [rewardOfOne, rewardOfFive, rewardOfSeven, rewardOfSixteen]) {
  Object.assign(sample, { seenAfter: 3000 });
}
// Notes pass quickly: the small ones fade from the start and are gone after 1500, so 3000 would be
// too late for them.
for (const sample of [notes, richNotes, smallNotes]) Object.assign(sample, { seenAfter: 300 });

export const titledRewards = () => new PanelShowReward2(won(6), 1, 'DBQB-TPWR');
/**
 * With a text the panel hides its button, so this shows the other layout.
 */
export const titledRewardsTold = () => new PanelShowReward2(won(9), 1, 'DBQB-TPWR', '连胜九场，方可取走这些宝物');

export const chestToCome = () => new PanelReward2({ reward: won(3), progress: 120 }, false);
export const chestClaimed = () => new PanelReward2({ reward: won(4), progress: 60 }, true);
