/** Sixteen marks in a globe of glass. Whoever draws all of them has paid what they are worth, and the first ones are cheap. */
import '#festivals/marks/records';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { days, week } from '../calendar.ts';
import { activityTab } from '../doors.ts';
import { offers } from '../events.ts';
import { boxId, drawIds, eggId } from '../ids.ts';
import { thanks } from '../packagePrices.ts';
import { STAR_COIN } from '../shops.ts';
import { grouped, table, texts, toast } from '../table.ts';
import { ticket } from './ticket.ts';

/**
 * Prepares a pool of sixteen marks that empties draw by draw, with two price lists and recharge
 * gifts that supply the scrolls. Both runs of the event use the same marks, prices and milestones
 * under their own ids. Ten draws for diamonds and six for scrolls make sixteen, so the price lists
 * and the pool must change together.
 */
const {
  ITEM_ARMOR_STUFF,
  ITEM_DIAMOND,
  ITEM_EQUIP_RECRUIT,
  ITEM_HERO_RECRUIT,
  ITEM_HERO_SOUL,
  ITEM_HJMJ,
  ITEM_HORN,
  ITEM_MOPPINGUP,
  ITEM_SKIP_BATTLE,
} = itemIds;

/** In diamonds, and in scrolls: each draw has its price, and there are no more. */
const diamondPrices = [20, 25, 30, 40, 50, 60, 70, 80, 100, 120];
/**
 * All six draws take 10 scrolls. The milestones give 1, 3, 4 and 5: up to 98 yuan that makes 8,
 * enough for five draws, and only the last one covers the sixth.
 */
const scrollPrices = [1, 1, 1, 2, 2, 3];

/** First, second and lucky prizes. */
const pool: [thing: ItemCount, chance: number][][] = [
  [
    [[ITEM_HERO_RECRUIT, 1], 1.5],
    [[ITEM_EQUIP_RECRUIT, 1], 2],
    [[eggId(4), 1], 2.5],
    [[boxId(3), 1], 3],
  ],
  [
    [[boxId(2), 1], 6],
    [[ITEM_MOPPINGUP, 1], 6],
    [[ITEM_HERO_SOUL, 4], 8],
    [[ITEM_ARMOR_STUFF, 4], 8],
  ],
  [
    [[ITEM_DIAMOND, 20], 6],
    [[ITEM_HORN, 1], 6],
    [[ITEM_SKIP_BATTLE, 2], 6],
    [[STAR_COIN, 20], 5],
    [[ITEM_DIAMOND, 15], 10],
    [[ITEM_SKIP_BATTLE, 1], 10],
    [[STAR_COIN, 10], 10],
    [[ITEM_DIAMOND, 10], 10],
  ],
];

/**
 * Ids are given after the tiers are joined, so they run from 1 to 16; numbered inside a tier they
 * would repeat. Only the first tier has isValuable, since spreading false adds nothing. Mark 13,
 * claimed in the midway state, is the fifth of the third tier, 15 diamonds.
 */
const marks = pool
  .flatMap((tier, i) =>
    tier.map(([thing, chance]) => ({ rewards: [thing], chance, level: i + 1, ...(!i && { isValuable: true }) })),
  )
  .map((row, i) => ({ id: i + 1, ...row }));

/**
 * Charges are running totals and must rise. The gifts are worked out from the difference to the
 * milestone before, so the third one counts 98 - 30 = 68 yuan, while its description still names
 * 98.
 */
const milestones: [charge: number, ...things: ItemCount[]][] = [
  [6, [ITEM_HJMJ, 1]],
  [30, [ITEM_HJMJ, 3]],
  [98, [ITEM_HJMJ, 4], [ITEM_HERO_RECRUIT, 1]],
  [198, [ITEM_HJMJ, 5], [ITEM_EQUIP_RECRUIT, 2]],
];

/**
 * Paired by index with drawIds.marks, so both lists need the same length and order.
 */
const runs = [days(8, 10), week(1, 1, 4)];

export default [
  ...drawIds.marks.flatMap((id, i) => [
    table('activity', [
      {
        ...{ id, data: id, clientType: 'yellowsScret', name: '六合灵珠', runs: runs[i] },
        midway: { secretDiamondCount: 1, rewardClaim: { 13: 1 }, count: 30 },
      },
    ]),
    activityTab(id, { icon: 'hub_marks', order: 1 }),
    grouped('secretReward', { [id]: marks }),
    offers(
      id,
      milestones.map(([charge, ...things], k) => ({
        ...{ charge, desc: `累计充值${charge}元` },
        rewards: thanks(charge - (milestones[k - 1]?.[0] ?? 0), ...things),
      })),
    ),
  ]),
  ticket(ITEM_HJMJ, '秘卷', 'book', '六合灵珠认得卷上的字：一卷在手，可请灵兽吞珠。'),
  table('const', {
    SIXMARK_ROLLTIME: { value: 2 },
    secretDiamondCost: { value: diamondPrices },
    secretCost: { value: scrollPrices },
  }),
  texts({
    lbNoneTimes: '次数已尽',
    lbAchieve: '累充礼',
    lbRewardList: '奖池',
    lbSixMarkCharged: '进度：{0}/{1}',
    lbSixMarkRule: `瓶中十六枚灵珠，每抽一枚少一枚，抽中即得珠中之礼。
用元宝可抽十次，用秘卷可抽六次，越往后越贵。
活动期间累计充值，可在“累充礼”领取秘卷，未领取的随信送到。
“奖池”中列有每枚灵珠的概率。`,
  }),
  table('str', [
    { ID: 'chaojidajiang2', TEXT: '{0}抽得{1}x{2}', broadcast: 2 },
    { ID: 'zhizundajiang1', TEXT: '{0}抽得头彩{1}x{2}' },
  ]),
  table('msg', [toast(21037, '元宝抽珠的次数已用完'), toast(21038, '秘卷抽珠的次数已用完')]),
];
