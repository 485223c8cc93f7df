/** Gifts wrapped in cloth: three of a tier, two tiers a day, and boxes for what is paid meanwhile. */
import type { Offer } from '#activity/offers/offers';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { offers } from './events.ts';
import { boxId, choiceIds, gemId } from './ids.ts';
import { filled, payFor, thanks } from './packagePrices.ts';
import { table, texts } from './table.ts';

const { ITEM_ARMOR_STUFF, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } = itemIds;

/**
 * Offers are laid out for days 1 to 7: with two tiers of three cloths that makes 42 of them.
 */
const DAYS = 7;
/**
 * Follows the parameter of `payFor`, so the prices in `tiers` are checked against whatever amounts
 * it accepts.
 */
type Yuan = Parameters<typeof payFor>[0];
/**
 * After the three fixed fields comes one list of items for each round, as many as wanted but at
 * least one: with none, the pick by day below would find nothing to spread.
 */
type Cloth = readonly [cloth: string, yuan: Yuan, desc: string, ...days: ItemCount[][]];

/** What is in them goes round. */
const tiers: { whole: Yuan; vip?: number; cloths: Cloth[] }[] = [
  {
    whole: 30,
    cloths: [
      ['jade', 6, '翠锦包裹，行路之资', [[ITEM_HERO_SOUL, 12]], [[ITEM_ARMOR_STUFF, 12]], [[ITEM_MOPPINGUP, 2]]],
      [
        ...(['plum', 12, '紫绡包裹，练兵之物'] as const),
        [
          [boxId(2), 4],
          [ITEM_HERO_SOUL, 12],
        ],
        [
          [boxId(3), 2],
          [ITEM_ARMOR_STUFF, 12],
        ],
        [
          [gemId(1, 2), 5],
          [ITEM_HERO_SOUL, 8],
        ],
      ],
      [
        ...(['red', 18, '赤罗包裹，招贤之礼'] as const),
        [
          [ITEM_HERO_RECRUIT, 2],
          [ITEM_HERO_SOUL, 8],
        ],
        [
          [ITEM_EQUIP_RECRUIT, 2],
          [ITEM_ARMOR_STUFF, 24],
        ],
        [
          [ITEM_HERO_RECRUIT, 1],
          [ITEM_EQUIP_RECRUIT, 1],
          [boxId(2), 2],
        ],
      ],
    ],
  },
  {
    whole: 128,
    vip: 1,
    cloths: [
      [
        ...(['jade', 30, '翠锦裹玉，内有乾坤'] as const),
        [
          [boxId(3), 4],
          [ITEM_HERO_SOUL, 40],
          [ITEM_MOPPINGUP, 2],
        ],
        [
          [boxId(2), 10],
          [ITEM_ARMOR_STUFF, 40],
          [ITEM_MOPPINGUP, 1],
        ],
      ],
      [
        ...(['plum', 45, '紫绡裹金，价值连城'] as const),
        [
          [ITEM_EQUIP_RECRUIT, 5],
          [ITEM_ARMOR_STUFF, 48],
          [boxId(2), 4],
        ],
        [
          [gemId(1, 2), 10],
          [gemId(2, 2), 10],
          [ITEM_HERO_SOUL, 32],
        ],
      ],
      [
        ...(['red', 68, '赤罗裹神兵，一层厚过一层'] as const),
        [
          [boxId(5), 1],
          [ITEM_HERO_RECRUIT, 4],
          [ITEM_EQUIP_RECRUIT, 2],
          [ITEM_HERO_SOUL, 32],
        ],
        [
          [boxId(5), 2],
          [ITEM_EQUIP_RECRUIT, 3],
          [ITEM_ARMOR_STUFF, 48],
        ],
      ],
    ],
  },
];

/**
 * The rounds repeat by the remainder of the day, counted from 0. On day 5 `day` is 4: the first
 * tier's jade has three rounds, 4 % 3 is 1, and it gives 12 ITEM_ARMOR_STUFF; the second tier's
 * jade has two, 4 % 2 is 0, and its first round is back. Each cloth carries its own price and also
 * that of its whole tier, 30 against 6 + 12 + 18 = 36 one by one. The result is ordered by day,
 * then tier, then cloth.
 */
const gifts = Array.from({ length: DAYS }, (_, day) =>
  tiers.flatMap(({ whole, vip, cloths }, tier) =>
    cloths.map(
      ([cloth, yuan, desc, ...rounds]): Omit<Offer, 'id'> => ({
        ...{ day: day + 1, grade: tier + 1, chargeId: [payFor(yuan)], seckillChargeId: [payFor(whole)], vip, desc },
        ...{ icon: `cloth_${cloth}`, pic: `cloth_${cloth}`, title: `cloth_title_${cloth}` },
        rewards: filled(yuan, ...rounds[day % rounds.length]),
      }),
    ),
  ),
).flat();

/**
 * Both activities run over the same week. In the sums, `charge` is the running total, but `thanks`
 * gets only the step from the total before: 98 - 30 = 68, 198 - 98 = 100, and so on to 648 - 328 =
 * 320. Moving one total therefore changes two steps, its own and the next.
 */
export default [
  table('activity', [
    {
      ...{ id: choiceIds.cloths, clientType: 'rechargeGift', name: '锦绣三重礼', runs: week(3) },
      midway: { claim: { 1: 1 } },
    },
    {
      ...{ id: choiceIds.clothSums, clientType: 'rechargeGiftSum', name: '锦绣累充', runs: week(3) },
      midway: { chargeNum: 36, claims: {} },
    },
  ]),
  offers(choiceIds.cloths, gifts),
  offers(choiceIds.clothSums, [
    { charge: 30, icon: 'sum_box_1', rewards: thanks(30, [boxId(3), 1]) },
    { charge: 98, icon: 'sum_box_2', rewards: thanks(68, [ITEM_HERO_RECRUIT, 1], [boxId(2), 2]) },
    { charge: 198, icon: 'sum_box_3', rewards: thanks(100, [ITEM_EQUIP_RECRUIT, 2], [ITEM_ARMOR_STUFF, 16]) },
    { charge: 328, icon: 'sum_box_3', rewards: thanks(130, [ITEM_HERO_RECRUIT, 2], [boxId(3), 2]) },
    { charge: 648, icon: 'sum_box_4', rewards: thanks(320, [boxId(5), 2], [ITEM_HERO_RECRUIT, 1]) },
  ]),
  texts({
    lbDiscountPrice: '整套 {0}',
    vipLvToolow: '至尊等级不足',
    lbRechargeGiftSumNeed: '活动期间充值{0}元',
  }),
];
