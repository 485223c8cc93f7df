/** Who pays for the first time wins a hero, and gifts on three days. */
import { itemIds } from '#framework/def/items';
import { always } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { hourly } from './curves.ts';
import { offers } from './events.ts';
import { boxId, dayOfferIds, dragonBoatIds, midAutumnIds, newYearIds, purchaseIds } from './ids.ts';
import { table, texts } from './table.ts';

const {
  ITEM_ARMOR_STUFF,
  ITEM_DIAMOND,
  ITEM_EQUIP_RECRUIT,
  ITEM_GOLD,
  ITEM_HERO_EXP,
  ITEM_HERO_RECRUIT,
  ITEM_HERO_SOUL,
} = itemIds;

/** The city greets with it from this level on. */
const LEVEL = 20;
const { gold, heroExp } = hourly(LEVEL);

export default [
  table('activity', [
    { id: 1, clientType: 'firstRecharge', name: '首充豪礼', runs: always },
    { id: 2, clientType: 'firstRechargeSum', name: '累充豪礼', runs: always },
  ]),
  // for any sum
  offers(1, [
    {
      rewards: [
        [heroNamed('zhouyu'), 1],
        [ITEM_DIAMOND, 60],
        [ITEM_HERO_EXP, 4 * heroExp],
        [ITEM_GOLD, 4 * gold],
      ],
    },
    {
      rewards: [
        [ITEM_HERO_RECRUIT, 1],
        [ITEM_HERO_SOUL, 10],
        [ITEM_HERO_EXP, 2 * heroExp],
        [ITEM_GOLD, 2 * gold],
      ],
    },
    {
      rewards: [
        [ITEM_EQUIP_RECRUIT, 1],
        [ITEM_ARMOR_STUFF, 10],
        [ITEM_DIAMOND, 60],
        [ITEM_GOLD, 2 * gold],
      ],
    },
  ]),
  offers(2, [
    {
      charge: 30,
      rewards: [
        [ITEM_HERO_RECRUIT, 2],
        [ITEM_DIAMOND, 100],
        [ITEM_HERO_SOUL, 20],
        [ITEM_GOLD, 4 * gold],
      ],
    },
    {
      charge: 68,
      rewards: [
        [ITEM_EQUIP_RECRUIT, 3],
        [ITEM_DIAMOND, 150],
        [ITEM_ARMOR_STUFF, 20],
        [ITEM_GOLD, 4 * gold],
      ],
    },
    {
      charge: 98,
      rewards: [
        [boxId(3), 2],
        [ITEM_HERO_RECRUIT, 2],
        [ITEM_DIAMOND, 200],
        [ITEM_HERO_EXP, 4 * heroExp],
      ],
    },
  ]),
  table('const', {
    firstPayTipsLevel: { value: LEVEL },
    /** what welcomes players who have paid before: the first that has something new */
    ENTER_OPEN_CHARGE_ACT_IDS: {
      value: [
        dayOfferIds.recruits,
        dayOfferIds.laterRecruits,
        dayOfferIds.granary,
        purchaseIds.parcels,
        newYearIds.hub,
        dragonBoatIds.hub,
        midAutumnIds.hub,
      ],
    },
  }),
  texts({
    lbFirstRechargeName1: '首充豪礼',
    lbFirstRechargeName2: '累充豪礼',
    lbFirstRechargeName3: '再充豪礼',
    lbHadAccRecharge: '已累计充值{0}元，满30、68、98元另有豪礼',
    lbClaimNow: '立即领取',
  }),
];
