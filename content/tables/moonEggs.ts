/** Three eggs of the moon feast. A hammer is worth an hour of loot, and so is what an egg holds. */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { offers, quests } from './events.ts';
import { type Asks, goal } from './goals.ts';
import { boxId, hammerId, moonEggIds } from './ids.ts';
import { filled, payFor } from './packagePrices.ts';
import { table, texts, toast } from './table.ts';

/**
 * Ties three activities together through one item. Quests and packages give out hammers under
 * `hammerId`, and `relateActs` in the egg activity names both of them. The default export turns
 * the short lists `ways` and `packages` into rows, while `eggPrizes` and `eggGoals` are exported
 * as plain lists. A package whose contents exceed its price throws as soon as the module loads.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } = itemIds;

export interface EggPrize {
  thing: ItemCount;
  /**
   * The weights in `eggPrizes` add up to 100, so drawn in proportion they read as percentages: the
   * two lucky prizes come to 3 + 2 = 5 in 100. Changing one weight shifts the share of the others.
   */
  weight: number;
  /** everybody hears of it */
  isLucky?: boolean;
}

export const eggPrizes: readonly EggPrize[] = [
  { thing: [ITEM_HERO_SOUL, 3], weight: 30 },
  { thing: [ITEM_ARMOR_STUFF, 3], weight: 30 },
  { thing: [ITEM_DIAMOND, 15], weight: 25 },
  { thing: [ITEM_MOPPINGUP, 1], weight: 10 },
  { thing: [boxId(3), 1], weight: 3, isLucky: true },
  { thing: [ITEM_HERO_RECRUIT, 1], weight: 2, isLucky: true },
];

/** One comes each day, the others for what is done in the week. */
const ways: [asks: Asks, hammers: number, daily?: boolean][] = [
  [['day', 1], 1, true],
  [['recruit', 10], 1],
  [['tower', 15], 1],
  [['fight', 40], 1],
  [['heroLevel', 60], 1],
];

export const eggGoals: readonly Asks[] = ways.map(([asks]) => asks);

/**
 * `filled` allows 30 diamonds of worth for a yuan, so 180 for the package of 6. The hammers and
 * things are taken off that, and what remains is added as diamonds.
 */
const packages: [yuan: 6 | 18 | 30 | 68, name: string, hammers: number, ...things: ItemCount[]][] = [
  [6, '小匣铁锤', 5],
  [18, '中匣铁锤', 15],
  [30, '大匣铁锤', 25, [ITEM_HERO_SOUL, 20]],
  [68, '满车铁锤', 50, [ITEM_HERO_RECRUIT, 2]],
];

const runs = week(4);
/**
 * Renamed because `quests` is already an imported function here and `packages` the list above.
 */
const { eggs, quests: questsId, packages: packagesId } = moonEggIds;

export default [
  table('activity', [
    {
      ...{ id: eggs, clientType: 'smashEgg2', name: '月兔金蛋', runs, relateActs: [questsId, packagesId] },
      ...{ begins: { hcnt: 1, egg: [0, 0, 0] }, midway: { hcnt: 7, egg: [0, 1, 0] } },
    },
    { id: questsId, clientType: 'smashEgg2Task', data: questsId, runs },
    { id: packagesId, clientType: 'smashEgg2Reward', runs },
  ]),
  quests(
    questsId,
    ways.map(([asks, hammers, daily]) => {
      // The `desc` that `goal` returns serves as the name too. `daily` is set on the first row
      // alone; on the others the key is absent.
      const row = goal(...asks);
      return { ...row, name: row.desc, ...(daily && { daily }), fixedReward: [[hammerId, hammers]] };
    }),
  ),
  offers(
    packagesId,
    packages.map(([yuan, desc, hammers, ...things]) => ({
      ...{ desc, times: 3, chargeId: [payFor(yuan)] },
      rewards: filled(yuan, [hammerId, hammers], ...things),
    })),
  ),
  table('item', [
    {
      ...{
        id: hammerId,
        name: '砸蛋铁锤',
        desc: '月兔金蛋壳硬，一锤只敲得开一枚。',
        class: ITEM_CLASS.ITEM,
        quality: 5,
      },
      ...{ icon: 'icon-mallet_png', mIcon: 'icon-mallet_png' },
    },
  ]),
  texts({
    lbSurplus: '剩余{0}',
    lbEggLuck: '{0}敲出了{1}x{2}',
    helpSmashEgg2: `一把铁锤敲开一枚金蛋，蛋中必有一礼。
三枚都敲开后，月兔再添三枚新的。
铁锤来自任务与礼包，活动结束后不再保留。
锤子够多时，可以一键全敲，直到用完为止。`,
  }),
  table('msg', [toast(4012, '铁锤不足')]),
];
