/** The calendars of the sign-in: a gift for each day of a month, the better ones a week apart. */

import type { SignRow } from '#activity/sign/records';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { heroNamed } from './cast.ts';
import { boxId } from './ids.ts';
import { box, grouped, table, texts } from './table.ts';

/**
 * Fills two calendars of thirty days, keyed by the day, and exports them with the words about
 * doubling. A day takes the closing gift, a great one or a usual one, in that order of precedence.
 */
const { ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_RECRUIT_COST } = itemIds;
const DAYS = 30;

/** What the days between bring, in turn. */
const usual: ItemCount[] = [
  [boxId(1), 1],
  [boxId(2), 1],
  [ITEM_DIAMOND, 30],
  [ITEM_HERO_SOUL, 6],
  [boxId(1), 1],
  [ITEM_RECRUIT_COST, 1],
];
/**
 * Every third day that is not a great one is doubled from a VIP level that rises by the week: day
 * 9 asks for 2, day 30 for 5. Day 21 falls on both counts and stays undoubled.
 */
const [GOLD_DAYS, WEEK] = [3, 7];

const month = (great: ItemCount[], last: ItemCount): Record<number, SignRow> =>
  Object.fromEntries(
    Array.from({ length: DAYS }, (_, i) => {
      const id = i + 1;
      const isGreat = id % WEEK === 0;
      // The great gifts fall on days 7, 14, 21 and 28, so `great` needs four entries; day 14 takes
      // the second. Usual gifts are picked by the day itself, so day 8 takes usual[1] and the one
      // that day 7 would have had is skipped.
      const gift = id === DAYS ? last : isGreat ? great[id / WEEK - 1] : usual[i % usual.length];
      return [
        id,
        { id, reward: [gift], doubleVip: !isGreat && id % GOLD_DAYS === 0 ? 1 + Math.floor(i / WEEK) : undefined },
      ];
    }),
  );

export default [
  grouped('basicSign', {
    1: {
      1: month(
        [
          [boxId(3), 1],
          [ITEM_HERO_RECRUIT, 3],
          [boxId(3), 2],
          [ITEM_HERO_RECRUIT, 5],
        ],
        [heroNamed('sunshangxiang'), 1],
      ),
      2: month(
        [
          [ITEM_HERO_RECRUIT, 3],
          [boxId(3), 1],
          [ITEM_HERO_RECRUIT, 5],
          [boxId(3), 2],
        ],
        [boxId(5), 1],
      ),
    },
  }),
  texts({ lbSVIPDouble: '至尊{0}双倍' }),
  table('msg', [box(32301, '充值任意金额，今日的礼物还能再领一次。要去充值吗？', { LBYES: '充值', LBNO: '取消' })]),
];
