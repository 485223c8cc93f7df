/** The wheel of the lantern feast. A turn brings on average what it takes. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { HOUR_IN_DIAMONDS } from './curves.ts';
import { boxId, gemId, lanternFeastIds } from './ids.ts';
import { grouped, table, texts } from './table.ts';

/**
 * Builds a weighted wheel of twelve gifts and the chests that its progress opens, both keyed by
 * the id of one activity. The weights add up to 1000, so a weight of 4 is a chance of 0.4 per
 * cent; whoever changes one should balance it with another to keep the others' odds.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL } = itemIds;
const { ITEM_HORN, ITEM_MOPPINGUP, ITEM_SKIP_BATTLE } = itemIds;

/** As they hang, from the top on: the great ones apart from each other. */
const lanterns: [thing: ItemCount, weight: number][] = [
  [[boxId(5), 1], 4],
  [[ITEM_HERO_SOUL, 2], 200],
  [[ITEM_MOPPINGUP, 1], 30],
  [[ITEM_HERO_RECRUIT, 1], 10],
  [[ITEM_ARMOR_STUFF, 2], 200],
  [[gemId(1, 2), 1], 45],
  [[ITEM_DIAMOND, 100], 12],
  [[ITEM_SKIP_BATTLE, 1], 219],
  [[ITEM_HORN, 1], 100],
  [[boxId(3), 1], 15],
  [[ITEM_HERO_SOUL, 4], 120],
  [[gemId(2, 2), 1], 45],
];

/** A free turn a day reaches the first one. */
const chests: [progress: number, thing: ItemCount][] = [
  [5, [ITEM_HERO_SOUL, 8]],
  [20, [boxId(3), 1]],
  [50, [ITEM_HERO_RECRUIT, 2]],
  [100, [boxId(5), 1]],
];

const id = lanternFeastIds.wheel;
/**
 * Ten turns cost exactly ten times one turn, with no rebate. The result is a list holding a single
 * pair, the shape in which costs are configured below.
 */
const price = (turns: number): ItemCount[] => [[ITEM_DIAMOND, turns * HOUR_IN_DIAMONDS]];

/**
 * The two sample states lie on either side of the chests: a count of 4 is one short of the first,
 * while 58 has passed 5, 20 and 50. With chests 1 and 2 claimed, the third is left over, which is
 * the case where the rules promise delivery by letter.
 */
export default [
  table('activity', [
    {
      ...{ id, clientType: 'lanternFestivalTurntable', name: '元宵灯会', data: id, runs: week(2) },
      customCfg: { cost1: price(1), cost10: price(10) },
      ...{ midway: { cnt: 4, t: 0 }, settled: { cnt: 58, t: 0, claim: { 1: 1, 2: 1 } } },
    },
  ]),
  grouped('lanternFestivalTurntable', {
    [id]: lanterns.map(([thing, weight], i) => ({ id: i + 1, rewards: [thing], weight })),
  }),
  grouped('lanternFestivalScore', {
    [id]: chests.map(([progress, thing], i) => ({ id: i + 1, progress, rewards: [thing] })),
  }),
  texts({
    lbRouletteFree: '免费',
    lbLanternFestivalTurntableReward: '{0} 得 {1@item}',
    lbRuleLanternFestivalTurntable: `每日可免费点一盏灯，其余每盏需要元宝。
灯光停在哪盏灯上，灯中之物便归你。
每点一盏得一分，积分够了就能打开灯下的宝箱。
活动结束时没有打开的宝箱，会以书信送达。`,
    lbRuleLanternFestivalTurntableRate: `各灯点亮的机会：
{0}`,
  }),
];
