/** Gifts that are offered for some hours: with a new level, and when something great has happened. */
import type { GiftRow } from '#festivals/timedGifts/records';
import { itemIds } from '#framework/def/items';
import { OpenKey } from '#framework/def/openKeys';
import type { ItemCount } from '#ui/rows/items';
import { entry, opensAt } from './doors.ts';
import { boxId, gemId, giftRewardId, runeSandId } from './ids.ts';
import { filled, payFor } from './packagePrices.ts';
import { table, texts } from './table.ts';

/**
 * Splits each gift into two rows: an offer with its hours and payment, and a reward with its
 * contents. They are joined by a reward id made from the gift's own id. Gifts for levels and gifts
 * for events go to separate offer tables but share the reward table, so no id may occur in both
 * lists. The sum in yuan feeds both halves, the payment of the offer and the filling of the
 * reward.
 */
const { ITEM_ARMOR_STUFF, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP } = itemIds;

/**
 * Only what is written by hand is picked from the row; level, payment and reward are worked out
 * later. Gifts for events leave out from, as no player level brings them.
 */
interface Gift extends Pick<GiftRow, 'id' | 'name' | 'desc' | 'hours' | 'from'> {
  /**
   * Follows whatever payFor accepts. It stays out of the finished row, which carries the payment
   * id instead.
   */
  yuan: Parameters<typeof payFor>[0];
  /**
   * Handed to filled together with the sum, whose result is the award; the offer row never holds
   * them.
   */
  things: ItemCount[];
}

/**
 * Ids of gifts for levels begin above this, and the remainder gives their number: 101 becomes 1
 * and 106 becomes 6, while events 1 to 11 keep theirs. An id of 200 would give 0.
 */
const TOGETHER = 100;

/** By the level of the player with which they come. */
const grown: Gift[] = [
  {
    ...{ id: 101, from: 12, hours: 6, yuan: 6, name: '初露锋芒', desc: '初战告捷，正是添人添马之时' },
    things: [[ITEM_HERO_SOUL, 16]],
  },
  {
    ...{ id: 102, from: 20, hours: 6, yuan: 18, name: '厉兵秣马', desc: '铁匠铺已开张，备足好铁再出征' },
    things: [
      [ITEM_EQUIP_RECRUIT, 2],
      [ITEM_ARMOR_STUFF, 16],
    ],
  },
  {
    ...{ id: 103, from: 30, hours: 8, yuan: 30, name: '攻城拔寨', desc: '前有雄关，请诸将同心' },
    things: [
      [ITEM_HERO_RECRUIT, 2],
      [ITEM_HERO_SOUL, 32],
    ],
  },
  {
    ...{ id: 104, from: 40, hours: 8, yuan: 68, name: '名震一方', desc: '四方豪杰闻名而来，且备厚礼相迎' },
    things: [
      [ITEM_HERO_RECRUIT, 6],
      [boxId(3), 2],
      [ITEM_HERO_SOUL, 40],
    ],
  },
  {
    ...{ id: 105, from: 60, hours: 12, yuan: 98, name: '割据称雄', desc: '疆土日广，府库也当充盈' },
    things: [
      [ITEM_HERO_RECRUIT, 8],
      [boxId(5), 1],
    ],
  },
  {
    ...{ id: 106, from: 90, hours: 12, yuan: 198, name: '问鼎天下', desc: '天下归心，只差最后一步' },
    things: [
      [ITEM_HERO_RECRUIT, 15],
      [boxId(5), 3],
      [ITEM_EQUIP_RECRUIT, 3],
    ],
  },
];

/**
 * The type is stated because a bare literal would widen to lists of numbers, which are no pairs of
 * item and count.
 */
const gems: ItemCount[] = [
  [gemId(1, 2), 5],
  [gemId(2, 2), 5],
];
const sand: ItemCount[] = [
  [runeSandId(1), 8],
  [runeSandId(2), 3],
];
/** He needs souls and company. */
const companions: Omit<Gift, 'id' | 'name' | 'desc'>[] = [
  { hours: 2, yuan: 30, things: [[ITEM_HERO_SOUL, 96]] },
  {
    ...{ hours: 2, yuan: 68 },
    things: [
      [ITEM_HERO_SOUL, 96],
      [ITEM_EQUIP_RECRUIT, 4],
    ],
  },
  {
    ...{ hours: 2, yuan: 98 },
    things: [
      [ITEM_HERO_RECRUIT, 8],
      [ITEM_HERO_SOUL, 96],
    ],
  },
];

/** Each has its own occasion: the screens name it by its id. */
const events: Gift[] = [
  { id: 1, hours: 4, yuan: 30, name: '美玉初琢', desc: '宝石台已开，正好镶上几颗', things: gems },
  { id: 2, hours: 4, yuan: 30, name: '符光初现', desc: '符文已成，撒上灵砂更见威力', things: sand },
  {
    ...{ id: 3, hours: 4, yuan: 18, name: '天赋觉醒', desc: '祭坛火起，愿诸将各展其长' },
    things: [[ITEM_HERO_SOUL, 56]],
  },
  {
    ...{ id: 4, hours: 4, yuan: 68, name: '破甲重铸', desc: '旧甲可破，新甲当更坚' },
    things: [
      [ITEM_ARMOR_STUFF, 120],
      [ITEM_EQUIP_RECRUIT, 4],
    ],
  },
  { id: 5, name: '良将入营', desc: '良将新至，先养其魂', ...companions[0] },
  { id: 6, name: '良将披甲', desc: '良将新至，岂可无甲', ...companions[1] },
  { id: 7, name: '良将聚首', desc: '良将已得，再请同袍来会', ...companions[2] },
  { id: 8, name: '神将入营', desc: '神将临世，先养其魂', ...companions[0] },
  { id: 9, name: '神将披甲', desc: '神将临世，当配神兵', ...companions[1] },
  { id: 10, name: '神将聚首', desc: '神将已得，再请同袍来会', ...companions[2] },
  {
    ...{ id: 11, hours: 3, yuan: 18, name: '更上层楼', desc: '武将升格，趁势再进一步' },
    things: [
      [ITEM_HERO_SOUL, 40],
      [ITEM_MOPPINGUP, 2],
    ],
  },
];

/**
 * Takes out the sum and the things, so that only fields of the row are copied. Gift 104 gets level
 * 4, the payment for 68 and the reward id made from 104, not from 4.
 */
const rows = (gifts: readonly Gift[]): GiftRow[] =>
  gifts.map(({ yuan, things: _, ...gift }) => ({
    ...{ ...gift, level: gift.id % TOGETHER, rid: [payFor(yuan)], reward: giftRewardId(gift.id) },
  }));

/**
 * The rewards are built from both lists at once; a gift left out there would point to a reward
 * that has no row. Events that share their contents still get a reward each, since the id differs.
 * The feature opens at level 12, just where the first gift for a level begins, so lowering one
 * calls for lowering the other.
 */
export default [
  table('limitTimeReward', rows(grown)),
  table('eventTimeLimitGift', rows(events)),
  table(
    'reward',
    [...grown, ...events].map(({ id, yuan, things }) => ({
      ...{ id: giftRewardId(id), type: 1, award: filled(yuan, ...things) },
    })),
  ),
  opensAt(12, { id: 80, key: 'timeGift', title: '限时好礼', icon: 'icon-gift_png', desc: '' }),
  entry('topMain2', {
    ...{ id: 2, order: 2, icon: 'entry_timed', event: OpenKey.timeLimitTotal, redOff: [4, 6] },
    ...{ open: OpenKey.timeLimitTotal, redot: OpenKey.timeLimitTotal },
    btnEff: { type: 'timer3', src: OpenKey.timeLimitTotal },
  }),
  texts({
    lbTimeLimitTimes: '{0}',
    lbTimeLimitTimesEnd: '已到时',
    lbTimeLimitTips: '香尽礼散，莫失良机',
    lbGiftEmpty: '好礼还在路上',
    toastTimeLimitTimesEnd: '礼包已过时限',
  }),
];
