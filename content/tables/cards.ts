/**
 * Subscription cards: what they cost, and what they bring at once and day by day. A card of 30 yuan brings ten times as
 * many diamonds as a pack of that price, to who comes back every day.
 */
import { itemIds } from '#framework/def/items';
import { PRIVILEGE_CARD_ID } from '#modes/league/records';
import type { Deed } from '#server/deeds';
import { CARD, type CardRow } from '#shop/cards/records';
import type { ItemCount } from '#ui/rows/items';
import { heroNamed } from './cast.ts';
import { boxId } from './ids.ts';
import { payRow } from './payRow.ts';
import { grouped, table, texts, toast } from './table.ts';

/**
 * One list of offers feeds both the card table and the pay table, so that a card and its payment
 * cannot drift apart. `payIdOf` links the two: it turns the number of a card into the id of its
 * payment on both sides. Price, diamonds at once and price picture all come from the one `price`
 * of an offer. The quests and texts that go with the cards stand beside them in the export.
 */
const { ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_ARMOR_STUFF, ITEM_MOPPINGUP } = itemIds;
/**
 * Days. A card without end is one with a very large number of them, so it needs no case of its own
 * here.
 */
const [WEEK, MONTH, FOR_GOOD] = [7, 30, 99_999];
/** Of the lifetime card; those of all others are told by the card. */
const LIFETIME = { card: 3, payId: 13 };
/**
 * Card 3 pays under 13, any other under 100 more than its number: card 11 under 111. Two cards
 * must never share a number, or their payments would share an id.
 */
const payIdOf = (card: number): number => (card === LIFETIME.card ? LIFETIME.payId : 100 + card);

/**
 * Shorthand for an amount of diamonds as thing and count.
 */
const diamonds = (count: number): ItemCount => [ITEM_DIAMOND, count];

/**
 * What is written by hand for a card. The three fields left out are derived in `cards`; `price`
 * and `gifts` serve that derivation and do not reach the row under these names.
 */
type Offer = Omit<CardRow, 'rid' | 'rewardNow' | 'priceIm'> & { price: number; gifts?: ItemCount[] };

/** Seven days, the middle and the last of which are the better ones. */
const week = (share: number): ItemCount[][] => [
  [[boxId(1), 2 * share]],
  [[boxId(2), 2 * share]],
  [[ITEM_HERO_RECRUIT, share]],
  [[ITEM_HERO_SOUL, 40 * share]],
  [[boxId(1), 3 * share]],
  [[ITEM_ARMOR_STUFF, 40 * share]],
  [[ITEM_HERO_RECRUIT, 2 * share]],
];

/** For a ladder of the training grounds. */
const ladder = (id: number, name: string, scene: string): Offer => ({
  id,
  name,
  days: FOR_GOOD,
  price: 68,
  banner: `event-${scene}_png`,
});

/**
 * Takes three numbers in a row: `ladders(17)` fills 17 to 19, `ladders(21)` fills 21 to 23. Card
 * 20 stands between them, so a fourth ladder would collide with it.
 */
const ladders = (first: number): Offer[] => [
  ladder(first, '夺宝特权卡', 'campaign'),
  ladder(first + 1, '夺符特权卡', 'maze'),
  ladder(first + 2, '夺玉特权卡', 'arena'),
];

/**
 * `rewardDay` is one list of gifts, while `newRewardDay` holds a list for each of seven days. Card
 * 11 takes `week(2)`, twice the amounts of card 12: 4 boxes on the first day instead of 2.
 */
const offers: Offer[] = [
  {
    id: LIFETIME.card,
    name: '长明卡',
    days: FOR_GOOD,
    price: 98,
    rewardFirst: [[heroNamed('zhenji'), 1]],
    rewardDay: [diamonds(120)],
  },
  {
    id: 7,
    name: '远行卡',
    days: WEEK,
    price: 12,
    gifts: [[ITEM_MOPPINGUP, 3]],
    claimReward: [
      [ITEM_MOPPINGUP, 1],
      [boxId(1), 1],
      [boxId(2), 1],
    ],
  },
  {
    id: 11,
    name: '金冠周卡',
    days: WEEK,
    price: 68,
    newRewardDay: week(2),
    banner: 'event-treasure_png',
    icon: 'card_title_11_png',
  },
  {
    id: 12,
    name: '银辉周卡',
    days: WEEK,
    price: 30,
    newRewardDay: week(1),
    banner: 'event-stars_png',
    icon: 'card_title_12_png',
  },
  {
    id: 13,
    name: '玉璧月卡',
    days: MONTH,
    price: 128,
    rewardDay: [diamonds(200)],
    banner: 'event-summon_png',
    icon: 'card_title_13_png',
  },
  {
    id: 14,
    name: '明月卡',
    days: MONTH,
    price: 30,
    rewardFirst: [[heroNamed('xiaoqiao'), 1]],
    rewardDay: [diamonds(90)],
  },
  { id: PRIVILEGE_CARD_ID, name: '问鼎令', days: MONTH, price: 30 },
  {
    id: 16,
    name: '书院卡',
    days: 999,
    price: 68,
    claimReward: [diamonds(60), [boxId(2), 1]],
  },
  ...ladders(17),
  { id: 20, name: '豪杰特权卡', days: FOR_GOOD, price: 98 },
  ...ladders(21), // the same in an edition whose store renews them
];

/**
 * Ten diamonds for each yuan, then the extra gifts: the card of 12 yuan gives 120 diamonds and 3
 * of `ITEM_MOPPINGUP` at once. The picture is named after the price, so a new price needs a
 * picture of its own.
 */
const cards: CardRow[] = offers.map(({ price, gifts = [], ...card }) => ({
  ...card,
  rid: [payIdOf(card.id)],
  rewardNow: [diamonds(10 * price), ...gifts],
  priceIm: `price_${price}_png`,
}));

/**
 * Rewards are passed one after the other and gathered into a list. The id is missing here, because
 * the export numbers the quests by their place.
 */
const quest = (deed: Deed, count: number, desc: string, ...fixedReward: ItemCount[]) => ({
  deed,
  count,
  desc,
  fixedReward,
});

/**
 * Shared by cards 11, 12 and 13, each of which gets it under a key of its own.
 */
const rule = '购买后立刻得到第一行的礼物，此后每天一份，当日不领则失。\n到期之前续费，天数接着往后算。';

/**
 * Quests are numbered from 1 in the order written, so a new one belongs at the end; put in the
 * middle it would renumber those after it. The percentages in `lbMonthCard3` and
 * `lbMonthCardForever3` repeat what the `benifit` table grants for cards 14 and 3, and have to
 * change together with it.
 */
export default [
  table('card', cards),
  grouped('pay', { default: offers.map(({ id, price }) => payRow(payIdOf(id), CARD, price)) }),
  table(
    'questExplore',
    [
      quest('idleLoot', 10, '领取挂机收益10次', diamonds(50), [boxId(1), 2]),
      quest('fastLoot', 10, '速战10次', diamonds(80), [ITEM_MOPPINGUP, 2]),
      quest('stage', 10, '通过关卡10个', diamonds(100), [ITEM_HERO_RECRUIT, 1]),
      quest('fight', 20, '挑战守将20次', diamonds(60), [boxId(2), 2]),
      quest('levy', 20, '征收20次', diamonds(60), [boxId(1), 3]),
      quest('recruit', 20, '招募20次', diamonds(150), [boxId(3), 1]),
    ].map((row, i) => ({ id: i + 1, ...row })),
  ),
  texts({
    rechargeTips: '每日来领，不来则失',
    lbOriginPrice: '原价{0}',
    lbSurplusDayNum: '剩余{0}天',
    rechargeEta1: '剩余{0}天',
    rechargeEta2: '剩余{0}天',
    rechargeEta3: '永久有效',
    rechargeEta4: '有效期{0}天',
    lbMonthCard3: '三十日内天天有礼。\n征战所得主公经验+20%，武将经验+10%。',
    lbMonthCardForever3: '从此天天有礼。\n征战所得主公经验与金币+10%。',
    lbMonthCardDesc1: '每日零点后可再领，未领的不补',
    lbDayNum: '剩余{0}天',
    lbDay2: '第{0}天',
    ...Object.fromEntries([11, 12, 13].map((card) => [`RebateCardRule${card}`, rule])),
    lbMyScore1: '我的文采：{0}',
    lbOutTime: '剩余{0}',
    collegeCardRule:
      '通关、速战、招募与征收都会增长文采。\n文采达到各阶，即可领取左侧的礼物；持有书院卡，右侧的也归您。',
    lb3cardInfo: '特权卡一经购买，永久有效。\n每张卡对应一个试炼场，每日可多挑战十次，并可领取该场的特权礼物。',
    lbVipAddExpTips: '每次购买都会增长至尊经验',
    lbNoHadCard: '尚未持有这张卡',
    lbClaim: '领取',
    lbClaimAgain: '再领',
    sevenCarnivalDay: '第{0}天',
    lbBuyFundRebateTips: '激活对应的特权卡，即可领取丰厚奖励',
  }),
  table('msg', [toast(1108, '领取成功'), toast(32310, '需要激活{0}')]),
];
