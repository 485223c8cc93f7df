/** The college: learning grows with what a player does, and each degree has its gifts. */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { Deed } from '#server/deeds';
import { COLLEGE_CARD } from '#shop/cards/records';
import type { ItemCount } from '#ui/rows/items';
import { days } from './calendar.ts';
import { boxId, collegeActivityId, learningId } from './ids.ts';
import { grouped, table } from './table.ts';

const { ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL } = itemIds;
const TYPE = 1;
/** In days. With the next one, learning begins anew. */
const TERM = 28;
const DEGREES = [20, 50, 100, 160, 240, 340, 460, 600, 760, 960];

/** What each deed teaches; the server counts it. */
export const lessons: Partial<Record<Deed, number>> = {
  stage: 2,
  fastLoot: 2,
  recruit: 1,
  levy: 1,
  fight: 1,
  visit: 3,
};

const gifts: ItemCount[] = [
  [boxId(2), 1],
  [ITEM_DIAMOND, 30],
  [ITEM_HERO_SOUL, 20],
];

export default [
  table('activity', [
    {
      id: collegeActivityId,
      clientType: 'fundNew',
      name: '书院',
      customCfg: { type: TYPE, item: learningId, card: COLLEGE_CARD },
      runs: { ...days(1, TERM), every: TERM },
    },
  ]),
  grouped('fundNew', {
    [TYPE]: DEGREES.map((cnt, i) => ({
      id: i + 1,
      cnt,
      low: [gifts[i % gifts.length]],
      high: [i % 5 === 4 ? [ITEM_HERO_RECRUIT, 5] : [ITEM_DIAMOND, 100 + 20 * i]],
    })),
  }),
  table('item', [
    {
      id: learningId,
      name: '文采',
      class: ITEM_CLASS.Currency,
      quality: 4,
      icon: 'icon-book_png',
      mIcon: 'icon-book_png',
      desc: '通关、速战、招募与征收都会增长，书院的礼物看它来给。',
    },
  ]),
];
