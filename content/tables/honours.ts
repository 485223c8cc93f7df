/** What both VIP ladders bring: privileges in words, free packets, and the gifts of the paid one. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { heroNamed } from './cast.ts';
import { boxId } from './ids.ts';

const { ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_ARMOR_STUFF } = itemIds;
const [TICKET, HOUR, EQUIPMENT] = [200, 50, 100];

/** Stages to pass for each level of the free ladder. */
export const PASSED = [0, 5, 10, 20, 35, 55, 80, 110, 150, 220, 320];

export interface RightsWords {
  away(hours: number): string;
  coins(percent: number): string;
  talk(count: number): string;
  runs(count: number): string;
  fast: string;
  atOnce: string;
  persuade: string;
  stages(count: number): string;
}

/** What a level of the free ladder brings. */
export const freeRightsOf = (level: number, words: RightsWords): string =>
  [words.stages(PASSED[level]), level === PASSED.length - 1 && words.persuade].filter(Boolean).join('\n');

/** The same numbers as in benefits.ts, in the words of a language. */
export const rightsOf = (level: number, words: RightsWords): string =>
  [
    words.away(8 + Math.floor(level / 2)),
    level > 0 && words.coins(2 * level),
    words.talk(40 + 5 * level),
    level >= 4 && words.runs(level < 6 ? 1 : 2),
    level >= 4 && words.fast,
    level >= 4 && words.atOnce,
  ]
    .filter(Boolean)
    .join('\n');

export const chinese: RightsWords = {
  away: (hours) => `离线收益最多积攒${hours}小时`,
  coins: (percent) => `征战所得金币+${percent}%`,
  talk: (count) => `每日可免费传音${count}次`,
  runs: (count) => `每日可多购买速战${count}次`,
  fast: '征战可用四倍速',
  atOnce: '赋税可一次征完，劝降可一劝到底',
  persuade: '劝降可一劝到底',
  stages: (count) => `通关${count}关后，可领取贵宾礼包`,
};

export const freePacket = (level: number): ItemCount[] => [
  [ITEM_HERO_RECRUIT, 1 + Math.floor(level / 4)],
  [boxId(1), 1 + Math.floor(level / 2)],
  [boxId(2), 1 + Math.floor(level / 2)],
];

export const paidPacket = (level: number): ItemCount[] => [
  [ITEM_HERO_RECRUIT, 1 + level],
  [ITEM_DIAMOND, 50 + 50 * level],
  [boxId(1), 3 + 2 * level],
  [ITEM_HERO_SOUL, 20 + 20 * level],
];

/** A hero of these levels comes with the gift. */
export const guests: Record<number, string> = {
  3: 'sunshangxiang',
  6: 'zhaoyun',
  9: 'zhugeliang',
  12: 'diaochan',
  15: 'lvbu',
};
const HERO = 2000;

/** The thing that names him, and the row of "reward" that gives him. */
export const guestGiftId = (level: number): number => 20_800 + level;
export const guestRewardId = (level: number): number => 7200 + level;

export function superGift(level: number): { gift: ItemCount[]; price: readonly [before: number, now: number] } {
  const guest = guests[level];
  const gift: ItemCount[] = [
    ...(guest ? [[heroNamed(guest), 1] as const] : []),
    [ITEM_HERO_RECRUIT, 2 + 2 * level],
    [boxId(3), 1 + level],
    [boxId(1), 4 + 2 * level],
    [ITEM_ARMOR_STUFF, 20 + 20 * level],
  ];
  const worth =
    (guest ? HERO : 0) +
    TICKET * (2 + 2 * level) +
    EQUIPMENT * (1 + level) +
    HOUR * (4 + 2 * level) +
    6 * (20 + 20 * level);
  return { gift, price: [worth, Math.round((worth * 0.4) / 10) * 10] };
}
