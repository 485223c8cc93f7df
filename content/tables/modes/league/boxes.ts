/** What won fights bring. The longer a box takes to open, the more lies in it: a day of opening is worth about an hour of loot. */
import { itemIds } from '#framework/def/items';
import type { RewardRow } from '#ui/common/rewardRows';
import type { ItemCount } from '#ui/rows/items';
import { leagueRewardId } from '../../ids.ts';
import { table } from '../../table.ts';

const { ITEM_ARMOR_STUFF, ITEM_BOX_EXCHANGE_COIN, ITEM_GOLD, ITEM_HEGEMONY_LEAGUE_COIN, ITEM_HERO_SOUL } = itemIds;

interface Box {
  minutes: number;
  coins: number;
  leagueCoins: number;
  /** hours of loot */
  gold: number;
  /** besides, a bit of one of the things that heroes need */
  hasStuff?: true;
}

const boxes: Box[] = [
  { minutes: 5, coins: 1, leagueCoins: 0, gold: 0.04 },
  { minutes: 30, coins: 1, leagueCoins: 1, gold: 0.06 },
  { minutes: 120, coins: 2, leagueCoins: 2, gold: 0.1 },
  { minutes: 360, coins: 3, leagueCoins: 3, gold: 0.12, hasStuff: true },
  { minutes: 720, coins: 5, leagueCoins: 4, gold: 0.2, hasStuff: true },
];

/** Diamonds for a minute. */
const HURRY = 0.1;

const [COINS, GOLD, STUFF] = [0, 1, 2];
const idOf = (box: number, part: number): number => leagueRewardId(10 * box + part);

const coinsIn = ({ coins, leagueCoins }: Box): ItemCount[] => [
  [ITEM_BOX_EXCHANGE_COIN, coins],
  ...(leagueCoins ? [[ITEM_HEGEMONY_LEAGUE_COIN, leagueCoins] as const] : []),
];

export default [
  table(
    'hegemonyBox',
    boxes.map(({ minutes, hasStuff }, i) => ({
      id: i + 1,
      lv: i + 1,
      icon: `icon-chest-${i + 1}_png`,
      unlockTime: minutes,
      unlockCost: HURRY,
      reward: [COINS, GOLD, ...(hasStuff ? [STUFF] : [])].map((part) => idOf(i + 1, part)),
    })),
  ),
  table(
    'reward',
    boxes.flatMap((box, i): RewardRow[] => [
      { id: idOf(i + 1, COINS), type: 1, award: coinsIn(box) },
      { id: idOf(i + 1, GOLD), type: 4, award: [[ITEM_GOLD, box.gold]] },
      { id: idOf(i + 1, STUFF), type: 2, award: [[[ITEM_HERO_SOUL, 1]], [[ITEM_ARMOR_STUFF, 1]]] },
    ]),
  ),
];
