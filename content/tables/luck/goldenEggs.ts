/** Three eggs before the moon. One of them holds the great gift, and then all are laid anew. */
import { GOLD_HAMMER } from '#festivals/eggs/records';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from '../calendar.ts';
import { activityEntry, entry } from '../doors.ts';
import { boxId, drawIds } from '../ids.ts';
import { STAR_COIN } from '../shops.ts';
import { table, texts } from '../table.ts';
import { ticket } from './ticket.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_SKIP_BATTLE } = itemIds;

export interface GoldenPrize {
  thing: ItemCount;
  weight: number;
  /** everybody hears of it */
  isTold?: boolean;
}

/** How often an egg holds the great gift while another one is whole. */
export const WINS = 0.25;

/** What is in the others, and what is the great gift. */
export const goldenPrizes: Readonly<Record<'small' | 'great', readonly GoldenPrize[]>> = {
  small: [
    { thing: [ITEM_DIAMOND, 5], weight: 40 },
    { thing: [STAR_COIN, 10], weight: 30 },
    { thing: [ITEM_SKIP_BATTLE, 1], weight: 30 },
  ],
  great: [
    { thing: [ITEM_HERO_SOUL, 3], weight: 42 },
    { thing: [ITEM_ARMOR_STUFF, 2], weight: 42 },
    { thing: [boxId(2), 1], weight: 14 },
    { thing: [ITEM_HERO_RECRUIT, 1], weight: 2, isTold: true },
  ],
};

const id = drawIds.eggs;

export default [
  table('activity', [
    {
      ...{ id, clientType: 'smashEgg', name: '砸金蛋', runs: week(1) },
      ...{ begins: { egg: [1, 1, 1], hammerGet: 0 }, midway: { egg: [1, 0, 1], hammerGet: 1 } },
    },
  ]),
  entry('topMain', {
    ...{ ...activityEntry(id), event: def.OpenKey.smashEgg, args: [] },
    ...{ icon: 'entry_golden_eggs', order: 2, redOff: [4, 6] },
  }),
  ticket(GOLD_HAMMER, '金锤', 'mallet', '新春砸金蛋，一锤一枚。每日任务可得。'),
  table('const', { HAMMER_DAILY_LIMIT: { value: 3 } }),
  texts({
    helpSmashEgg: `一把金锤敲开一枚金蛋，蛋中必有一礼。
三枚之中有一枚藏着大奖，敲中后三枚重新摆上；只剩最后一枚时，大奖必在其中。
每完成一件每日任务得一把金锤，每日最多三把。`,
    goldenEggLuck: '{0}砸金蛋，得了{1}x{2}',
  }),
];
