/**
 * Chests round a drum. A beat brings on average what it takes: the thing on which the light stops, points and some coins.
 * Coins come with whatever is paid for.
 */
import { ROULETTE_COIN, ROULETTE_FREE_ITEM, ROULETTE_SCORE, ROULETTE_TYPE } from '#festivals/roulette/records';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { boxId, eggId, gemId, rouletteDoubleId, rouletteId, runeSandId } from './ids.ts';
import { grouped, table, texts, toast } from './table.ts';

/**
 * Defines two drums of twenty weighted cells, what a beat costs and brings, and the items that
 * serve as points, coins and free beats. Cells get their ids from their order, and constants carry
 * the type of the drum in their keys. Points add up towards the rewards in TURN_SCORE_REWARD,
 * while coins pay for further beats.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL } = itemIds;
const { ITEM_HORN, ITEM_MOPPINGUP, ITEM_SKIP_BATTLE } = itemIds;

/**
 * The weights of a drum add up to 1000, so a weight of 2 is a chance of 0.2%. Whoever raises one
 * should lower another, or the remaining chances shift.
 */
type Cell = [thing: ItemCount, weight: number];

/** Clockwise from the upper left corner's neighbour; the great ones stand apart from each other. */
const small: Cell[] = [
  [[ITEM_HERO_SOUL, 2], 130],
  [[ITEM_SKIP_BATTLE, 1], 132],
  [[ITEM_HERO_RECRUIT, 1], 2],
  [[ITEM_ARMOR_STUFF, 4], 90],
  [[ITEM_MOPPINGUP, 1], 15],

  [[boxId(3), 1], 5],
  [[ITEM_DIAMOND, 10], 130],
  [[gemId(1, 2), 1], 15],
  [[ITEM_HERO_SOUL, 4], 90],
  [[eggId(3), 1], 20],

  [[boxId(5), 1], 1],
  [[ITEM_ARMOR_STUFF, 2], 130],
  [[ITEM_HORN, 1], 80],
  [[boxId(2), 1], 15],
  [[eggId(4), 1], 2],

  [[ITEM_SKIP_BATTLE, 2], 90],
  [[ITEM_DIAMOND, 50], 15],
  [[ITEM_EQUIP_RECRUIT, 1], 3],
  [[runeSandId(1), 1], 20],
  [[gemId(2, 2), 1], 15],
];

/**
 * Keeps the kind of thing in each place as on the small drum, mostly with larger counts or better
 * odds; the tenth cell is a box here instead of an egg.
 */
const great: Cell[] = [
  [[ITEM_HERO_SOUL, 6], 120],
  [[ITEM_SKIP_BATTLE, 3], 130],
  [[ITEM_HERO_RECRUIT, 1], 10],
  [[ITEM_ARMOR_STUFF, 10], 80],
  [[ITEM_MOPPINGUP, 1], 60],

  [[boxId(3), 1], 15],
  [[ITEM_DIAMOND, 30], 130],
  [[gemId(1, 2), 2], 25],
  [[ITEM_HERO_SOUL, 10], 80],
  [[boxId(6), 1], 2],

  [[ITEM_ARMOR_STUFF, 6], 120],
  [[eggId(3), 3], 25],
  [[boxId(5), 1], 3],
  [[ITEM_HORN, 2], 90],
  [[eggId(4), 1], 8],

  [[boxId(2), 2], 25],
  [[ITEM_DIAMOND, 150], 12],
  [[ITEM_EQUIP_RECRUIT, 1], 10],
  [[runeSandId(2), 1], 30],
  [[gemId(2, 2), 2], 25],
];

/**
 * Ids run from 1 to 20 in the order of the list, so moving a cell changes its id as well as its
 * place.
 */
const cells = (drum: Cell[]) => drum.map(([reward, weight], i) => ({ id: i + 1, reward, weight }));

/** What a beat takes in coins, and brings besides. */
const terms = (type: ROULETTE_TYPE, cost: number, score: number, coins: number) => ({
  [`LUCKY_ROULETTE_COST_${type}`]: { value: [[ROULETTE_COIN, cost]] },
  [`TURN_SCORE_${type}`]: {
    value: [
      [ROULETTE_SCORE, score],
      [ROULETTE_COIN, coins],
    ],
  },
});

/**
 * In seconds: the small drum's second free beat comes 28,800 after the first, and the great drum's
 * wait is 86,400.
 */
const HOUR = 3600;

/**
 * Makes an item row with the same picture for both icons. Points and coins take the default class,
 * while the two sticks for free beats pass Hide instead.
 */
const kept = (id: number, name: string, icon: string, desc: string, kind = ITEM_CLASS.Currency) => ({
  ...{ id, name, desc, class: kind, quality: 5, icon: `icon-${icon}_png`, mIcon: `icon-${icon}_png` },
});

/**
 * Both drums give 0.4 points for a coin spent and return a tenth of the coins: 12 and 3 for 30, 32
 * and 8 for 80. Without doubling, the last reward at 5000 points takes 417 small beats or 157
 * great ones.
 */
export default [
  table('activity', [
    { id: rouletteId, clientType: 'luckyRoulette', name: '击鼓传宝', runs: week(2), midway: { idx: 0, ts: 0 } },
    { id: rouletteDoubleId, clientType: 'luckyDouble', runs: week(2, 7) },
  ]),
  grouped('roulette', { [ROULETTE_TYPE.NORMAL]: cells(small), [ROULETTE_TYPE.SENIOR]: cells(great) }),
  table('const', {
    ...terms(ROULETTE_TYPE.NORMAL, 30, 12, 3),
    ...terms(ROULETTE_TYPE.SENIOR, 80, 32, 8),
    /** How long each free beat of a day comes after the one before it, in seconds. */
    LUCKY_ROULETTE_FREE_TIME_1_NEW: { value: [0, 8 * HOUR] },
    /** and that of the great drum */
    LUCKY_ROULETTE_FREE_TIME_2: { value: 24 * HOUR },
    TURN_SCORE_REWARD: {
      value: {
        50: [[ITEM_HERO_SOUL, 4]],
        120: [[ITEM_ARMOR_STUFF, 6]],
        250: [[gemId(1, 2), 1]],
        500: [[boxId(3), 1]],
        1000: [[ITEM_HERO_RECRUIT, 1]],
        1800: [[ITEM_HERO_RECRUIT, 2]],
        3000: [[boxId(5), 1]],
        5000: [[boxId(6), 1]],
      },
    },
  }),
  table('item', [
    kept(ROULETTE_SCORE, '鼓点', 'honour', '每敲一次鼓得来的分数，可在鼓楼集市兑换好礼。'),
    kept(ROULETTE_COIN, '鼓币', 'drum-coin', '敲鼓所用的铜钱，也可在鼓楼集市里花用。'),
    kept(ROULETTE_FREE_ITEM[ROULETTE_TYPE.NORMAL], '小鼓槌', 'ticket', '可免费敲一次小鼓。', ITEM_CLASS.Hide),
    kept(ROULETTE_FREE_ITEM[ROULETTE_TYPE.SENIOR], '大鼓槌', 'ticket', '可免费敲一次大鼓。', ITEM_CLASS.Hide),
  ]),
  texts({
    lbScoreGet: '每次得{0}分',
    rouletteFreeTime: '{0}后可免费敲一次小鼓',
    lbScoreFreeTime: '{0}后可免费敲一次大鼓',
    rouletteRule: `鼓声停下时，灯光照着哪件宝物，哪件便归你。
小鼓每日可免费敲两次，大鼓须至尊5级，每日可免费敲一次。
每次敲鼓都得积分和鼓币：积分够了可在集市兑换好礼，鼓币可以购物或再敲一次。
最后一日，每次得分加倍。
活动期间充值，每1元另得5枚鼓币。
活动结束时积分清零，够分而未兑换的好礼会以书信送达。`,
    lbScoreAward: '积分好礼',
    lbExchangeShop: '鼓币商铺',
    lbScoreResetTime: '{0}后积分清零',
  }),
  table('msg', [toast(30000, '至尊5级方可敲大鼓')]),
];
