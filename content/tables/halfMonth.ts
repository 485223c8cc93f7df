/** A realm's second week: seven days with quests and a small store, and a gallery with a gift for each of them. */
import { QuestKind } from '#activity/goals/questKinds';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { days } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { hourly } from './curves.ts';
import { activityTab, entry } from './doors.ts';
import { bundles, questId, quests } from './events.ts';
import { type Asks, goal } from './goals.ts';
import { boxId, galleryId, gemId } from './ids.ts';
import type { Pair } from './names.ts';
import { priceOf } from './shops.ts';
import { grouped, table, texts } from './table.ts';

const {
  ITEM_ARMOR_STUFF,
  ITEM_DIAMOND,
  ITEM_EQUIP_RECRUIT,
  ITEM_GOLD,
  ITEM_HERO_EXP,
  ITEM_HERO_RECRUIT,
  ITEM_HERO_SOUL,
  ITEM_MOPPINGUP,
} = itemIds;

const HALF_MONTH = 60;
/**
 * Days of the realm, both included. They must span as many days as `week` has entries: 8 + 6 = 14.
 */
const FIRST = 8;
const LAST = 14;

interface Day {
  /** of the second tab, and of the third */
  asks: [Asks[], Asks[]];
  /**
   * Offered first in the day's store, at the price that goes with 0.6.
   */
  good: ItemCount;
}

const fights: Asks[] = [
  ['fight', 10],
  ['stage', 1],
  ['tower', 5],
];
const growth: Asks[] = [
  ['heroLevel', 20],
  ['skillLevel', 10],
  ['enhance', 20],
];
const town: Asks[] = [
  ['levy', 15],
  ['buy', 3],
  ['idleLoot', 5],
];
const luck: Asks[] = [
  ['recruit', 5],
  ['fastLoot', 2],
  ['heroes', 15],
];

/**
 * Each day joins two of the four lists above and adds a goal of its own to the first, sometimes to
 * the second as well. The last goal of the first list on the last day is the one that brings the
 * hero, so its place matters.
 */
const week: Day[] = [
  { asks: [[...growth, ['level', 35]], town], good: [ITEM_HERO_SOUL, 20] },
  { asks: [[...luck, ['passed', 53]], fights], good: [ITEM_HERO_RECRUIT, 1] },
  { asks: [[...town, ['level', 37]], growth], good: [ITEM_ARMOR_STUFF, 20] },
  { asks: [[...fights, ['passed', 54]], luck], good: [ITEM_EQUIP_RECRUIT, 1] },
  { asks: [[...growth, ['enhanced', 35]], town], good: [gemId(1, 2), 2] },
  {
    asks: [
      [...luck, ['level', 38]],
      [...fights, ['place', 20]],
    ],
    good: [gemId(2, 2), 2],
  },
  { asks: [[...town, ['passed', 55]], growth], good: [ITEM_HERO_RECRUIT, 2] },
];

export const halfMonthAsks = week.flatMap(({ asks }) => asks.flat());

/** What lies in the store each day. */
export const halfMonthGoods: Pair[] = [
  ['今夜主礼', "Tonight's best"],
  ['行军干粮', 'Provisions'],
  ['添灯小礼', 'Small gift'],
];

/**
 * Takes the index of the day, from 0: the activities of the seven days are 61 to 67, right behind
 * the main one.
 */
const activityOf = (i: number) => HALF_MONTH + 1 + i;
/**
 * Gifts are measured by the hourly income at this one level, whatever level the player has.
 */
const LEVEL = 36;
const PART = 0.15;

/**
 * Even places give gold, odd ones experience for heroes. An hourly 1000 would make a gift of 150.
 * Callers pass the place of a quest within its tab or the index of a day, both from 0.
 */
const gift = (place: number): ItemCount =>
  place % 2
    ? [ITEM_HERO_EXP, Math.round(hourly(LEVEL).heroExp * PART)]
    : [ITEM_GOLD, Math.round(hourly(LEVEL).gold * PART)];

/** The stage that the last day asks for brings a hero. */
const HERO = heroNamed('xiaoqiao');
const lastDay = week.length - 1;
/**
 * Kept as the very array from `week`, because `questsOf` recognises it by identity. An equal pair
 * written anew would not match, and the hero would give way to an ordinary gift.
 */
const lastStage = week[lastDay].asks[0].at(-1);
/**
 * The quest of signing in comes first, then the 4 goals of the second tab, so the stage is number
 * 1 + 4 = 5. This holds only while one quest stands before them and the stage is last in its tab.
 */
const heroQuest = questId(activityOf(lastDay), 1 + week[lastDay].asks[0].length);

/**
 * Signing in fills tab 1, and the two lists of goals go to tabs 2 and 3, hence `t + 2`. Places
 * start from 0 again in each tab, so both begin with gold.
 */
const questsOf = ({ asks }: Day, i: number) =>
  quests(activityOf(i), [
    { ...goal('day', 1), type: QuestKind.SIGN, tage: 1, fixedReward: [[ITEM_DIAMOND, 20], gift(i)] },
    ...asks.flatMap((tab, t) =>
      tab.map((asked, place) => ({
        ...goal(...asked),
        ...{ tage: t + 2, fixedReward: asked === lastStage ? [[HERO, 1] as const] : [gift(place)] },
      })),
    ),
  ]);

/**
 * `i` chooses the description from `halfMonthGoods`, so the order of calls in `storeOf` has to
 * follow that list. The same discount is shown and used for the price, which keeps the two in
 * step.
 */
const sold = (i: number, thing: ItemCount, showDiscount: number, times: number) => ({
  desc: halfMonthGoods[i][0],
  ...{ reward: [thing], times, showDiscount, price: [[ITEM_DIAMOND, priceOf(thing, showDiscount)] as const] },
});

const storeOf = ({ good }: Day, i: number) =>
  bundles(activityOf(i), [sold(0, good, 0.6, 2), sold(1, [ITEM_MOPPINGUP, 1], 0.8, 3), sold(2, [boxId(2), 1], 0.5, 1)]);

// The gallery

/** On the great days something hangs there. */
const paintings: Record<number, [name: string, bg: string, showIm: string, gift: ItemCount] | undefined> = {
  1: ['月下对弈', 'jade', 'icon-book_png', [ITEM_HERO_SOUL, 10]],
  3: ['江上夜游', 'plum', 'icon-lantern_png', [boxId(2), 1]],
  5: ['深山访贤', 'jade', 'icon-scroll_png', [ITEM_ARMOR_STUFF, 10]],
  7: ['满月华宴', 'red', 'icon-summon_png', [ITEM_HERO_RECRUIT, 1]],
};

/**
 * Days without a painting fall back to an empty list: no name, no picture, and an ordinary gift.
 * Those are days 2, 4 and 6 with the indexes 1, 3 and 5, so it is experience each time. `day`
 * counts within the week, `dayReal` within the realm: day 3 is 10.
 */
const galleryDays = week.map((_, i) => {
  const day = i + 1;
  const [name, bg, showIm, great] = paintings[day] ?? [];
  return {
    ...{ day, dayReal: FIRST + i, fixedReward: [[ITEM_DIAMOND, 10] as const, great ?? gift(i)] },
    ...(name && { name, bg: `week-painting-${bg}_png`, showIm }),
  };
});

const runs = days(FIRST, LAST);

/**
 * Each day's activity opens on its own day, yet all of them close with the last: the first runs
 * from 8 to 14, the seventh on 14 alone. Whoever comes late can still make up for earlier days.
 */
export default [
  table('activity', [
    { id: HALF_MONTH, clientType: 'carnival_half', name: '半月庆', runs },
    ...week.map((_, i) => ({ id: activityOf(i), clientType: 'halfMonthDay', runs: days(FIRST + i, LAST) })),
    { id: galleryId, clientType: 'carnival_half2', name: '画廊', runs },
  ]),
  table(
    'halfmonth',
    week.map((_, i) => ({ id: activityOf(i), name: ['签到', '任务', '加练', '特卖'] })),
  ),
  ...week.map(questsOf),
  ...week.map(storeOf),
  grouped('fixedReward', { [galleryId]: Object.fromEntries(galleryDays.map((row) => [row.day, row])) }),
  entry('topMain', {
    ...{ id: HALF_MONTH, order: 1, icon: 'entry_halfMonth', event: 'openHalfMonth', redOff: [4, 6] },
    ...{ open: `activity-${HALF_MONTH}`, redot: `activity-${HALF_MONTH}` },
  }),
  activityTab(galleryId, { icon: 'hub_gallery', order: 4 }),
  table('const', { ACTIVITY_SEVENDAY_HERO: { value: [heroQuest, HERO] } }),
  texts({
    signClaim: '签到领取',
    lbCanBuyTimes: '还可购买{0}次',
    lbDayReward: '第{0}日的礼物',
    lbActivityShowEnd: '已错过',
  }),
];
