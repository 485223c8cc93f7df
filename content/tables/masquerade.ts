/** The carnival under the autumn moon: a ring, a market, a lion to feed and a float full of gifts. */
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { wares } from './bargains.ts';
import { week } from './calendar.ts';
import { activityEntry, activityTab, entry } from './doors.ts';
import { quests } from './events.ts';
import { type Asks, goal } from './goals.ts';
import { boxId, masqueradeIds } from './ids.ts';
import { armiesOf, armyId, byStage, type Way } from './ladders.ts';
import { grouped, table, texts } from './table.ts';
import { forDiamonds, forMoney, gifts, painted } from './themeGifts.ts';

/**
 * Assembles a festival out of four activities under one parent, which lists them in `relateActs`.
 * One run time and one set of ids join the activity rows to their tabs, shop goods, gifts, armies
 * and quests. The ring is put together by position from `names`, `bouts` and `prizeOf`, while the
 * lion's quests come from `greens`.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } =
  itemIds;

/**
 * The same id must serve an activity's row, its tab and its content, since that is all that links
 * them. `all` is the parent and has no tab of its own, but the entry in `topMain`.
 */
const { all, ring, masks, lion, float } = masqueradeIds;
/**
 * Shared by all five activity rows, so that the parent and its parts keep the same time.
 */
const runs = week(4);

// The ring: whoever is beaten takes off his mask

const bouts: Way = {
  masters: ['ganning', 'zhurong', 'sunshangxiang', 'xuchu', 'diaochan', 'machao', 'zhangfei', 'lvbu'],
  levels: [20, 24, 28, 32, 36, 40, 45, 50],
};
/**
 * Matched by position with the masters and levels in `bouts`: the first name goes with ganning at
 * level 20, the last with lvbu at 50. All three lists need the same length and order.
 */
const names = ['青狐', '火凤', '白鹤', '黑熊', '玉兔', '雪狼', '雷豹', '金龙'];

/** Half an hour of loot each. */
const prizeOf = (bout: number): ItemCount => (bout % 2 ? [ITEM_ARMOR_STUFF, 2] : [ITEM_HERO_SOUL, 2]);

// The lion

const greens: [Asks, ItemCount][] = [
  [
    ['fight', 30],
    [ITEM_HERO_SOUL, 2],
  ],
  [
    ['tower', 10],
    [ITEM_DIAMOND, 10],
  ],
  [
    ['recruit', 5],
    [ITEM_DIAMOND, 10],
  ],
  [
    ['levy', 60],
    [ITEM_ARMOR_STUFF, 2],
  ],
  [
    ['enhance', 100],
    [ITEM_DIAMOND, 10],
  ],
  [
    ['buy', 12],
    [ITEM_HERO_SOUL, 2],
  ],
];
/**
 * Taken from `greens` in the same order as the quests below, so the two cannot drift apart when an
 * ask is changed.
 */
export const lionAsks: readonly Asks[] = greens.map(([asks]) => asks);

/**
 * Adds the `hub_` prefix to the icon and puts the tab into the festival's own group: 'ring'
 * becomes `hub_ring`.
 */
const tab = (id: number, icon: string, order: number) =>
  activityTab(id, { icon: `hub_${icon}`, order }, 'CarnivalFestival');

/**
 * In the entry, `event` and `args` stand after the spread of `activityEntry(all)`, so they win
 * over fields of the same name there. `prizeOf` gets the index from zero, not the stage: stage 1
 * brings hero souls, stage 2 armor stuff, and so on in turn.
 */
export default [
  table('activity', [
    { id: all, clientType: 'CarnivalFestivalTotal', runs, relateActs: [ring, masks, lion, float] },
    {
      ...{ id: ring, clientType: 'CarnivalFestivalBoss', runs, customCfg: { rule: 'lbCarnivalRing' } },
      midway: { stage: 4 },
    },
    {
      ...{ id: masks, clientType: 'exchange_discount', data: masks, runs },
      clientRes: ['event-masks', 'carnival_masks', 'event-counter'],
    },
    { id: float, clientType: 'themeGiftOpenServer', runs, clientRes: ['event-float', 'carnival_float'] },
    { id: lion, clientType: 'openServerTask', runs, clientRes: ['event-lion', 'carnival_lion'] },
  ]),
  entry('topMain', {
    ...{ ...activityEntry(all), event: def.OPEN_CARNIVAL_FESTIVAL, args: [] },
    ...{ icon: 'entry_masquerade', order: 2, redOff: [4, 6] },
  }),
  tab(ring, 'ring', 1),
  tab(masks, 'masks', 2),
  tab(lion, 'lion', 3),
  tab(float, 'float', 4),
  wares(masks, [
    { good: [ITEM_HERO_SOUL, 20], discount: 0.9 },
    { good: [ITEM_EQUIP_RECRUIT, 1], discount: 0.8, order: 1 },
    { good: [ITEM_HERO_RECRUIT, 2], discount: 0.7, order: 1 },
    { good: [boxId(5), 1], discount: 0.6, order: 1, showItem: 1 },
    { good: [ITEM_ARMOR_STUFF, 40], discount: 0.7, vip: 1 },
    { good: [boxId(3), 5], discount: 0.6, vip: 3 },
  ]),
  gifts(float, {
    ...{ from: 1, to: 7 },
    gifts: [
      painted('horses', forMoney('头车大礼', 68, [ITEM_HERO_RECRUIT, 5], [boxId(3), 4])),
      painted('jewels', forMoney('宝灯大礼', 30, [ITEM_EQUIP_RECRUIT, 3], [ITEM_HERO_SOUL, 20])),
      forMoney('花灯一盏', 6, [boxId(2), 2]),
      forMoney('彩绸一匹', 12, [ITEM_HERO_RECRUIT, 1], [ITEM_ARMOR_STUFF, 10]),
      forDiamonds('糖人一串', 0.6, [ITEM_HERO_SOUL, 16], [ITEM_MOPPINGUP, 1]),
    ],
  }),
  grouped('heroesComeStage', {
    [ring]: byStage(names.map((name, i) => ({ stage: i + 1, name, army: armyId(ring, i + 1), reward: [prizeOf(i)] }))),
  }),
  grouped('army', armiesOf(ring, bouts)),
  quests(
    lion,
    greens.map(([asks, gift]) => ({ ...goal(...asks), fixedReward: [gift] })),
  ),
  texts({
    lbCarnivalRing: `月下擂台，八位蒙面高手依次守擂，败了可再来，次数不限。
胜者得彩，再会下一位。`,
  }),
];
