/** The pools of the observatory and of the forge: what a pull costs, and what it brings. */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { DISCOUNT, RECRUIT_TYPE, type RecruitRow } from '#summon/pools';
import { eachWeek } from '../calendar.ts';
import { originals } from '../cast.ts';
import { go } from '../forward.ts';
import { equipId, recruitDiscountActivityId } from '../ids.ts';
import { table, texts, toast } from '../table.ts';
import { gemThings } from '../things/gems.ts';
import { pieces, series } from '../things/names.ts';
import { runes } from '../things/runes.ts';

const { ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_RECRUIT_COST } = itemIds;

type Rates = [star: number, chance: number][];

interface Pool {
  id: number;
  order: number;
  rates: Rates;
  brings: 'heroes' | 'equipment' | 'runes' | 'gems';
  /** what ten at once cost of ten single ones */
  discount?: number;
  /** diamonds in place of an order */
  diamonds?: number;
  free?: boolean;
}

/** Takes the place of an order of the great pool. */
export const STAR_ORDER = 1104;
/** Of the simple forge. */
export const SMITH_ORDER = 1109;

/** What the pools of guests take. */
export const guestOrders = {
  heroes: { id: 1111, name: '群英令', icon: 'ticket', desc: '群英会上招贤所用。', diamonds: 200 },
  arms: { id: 1112, name: '名匠令', icon: 'hammer', desc: '名匠会上铸造所用。', diamonds: 150 },
  runes: { id: 1113, name: '星纹令', icon: 'rune-fire', desc: '星纹会上求符所用。', diamonds: 150 },
  gems: { id: 1114, name: '琳琅令', icon: 'gem-ruby', desc: '琳琅会上求宝所用。', diamonds: 150 },
};

/** Orders that only one pool takes, and what comes with each pull of the great ones. */
export const orders = [
  {
    id: ITEM_RECRUIT_COST,
    name: '访贤帖',
    icon: 'scroll',
    desc: '持帖走访乡里，可得一名武将。',
    from: [go.loot, go.tasks, go.shop],
    forward: go.summons,
  },
  {
    id: itemIds.ITEM_HERO_EXCHANGE_COIN,
    name: '将魂',
    icon: 'honour',
    desc: '召唤所得，可换武将。',
    forward: go.heroExchange,
  },
  {
    id: STAR_ORDER,
    name: '天命令',
    icon: 'ticket',
    desc: '星辰所授之令，可代招贤令。',
    from: [go.shop],
    forward: go.summons,
  },
  {
    id: SMITH_ORDER,
    name: '铸铁帖',
    icon: 'weapon-iron',
    desc: '交给铁匠，可打造一件寻常装备。',
    from: [go.tasks, go.shop],
    forward: go.forge,
  },
  ...Object.values(guestOrders).map(({ diamonds, ...order }) => ({
    ...{ ...order, from: [go.quickBuy, go.guests], forward: go.guests },
    cost: [[ITEM_DIAMOND, diamonds]] as const,
  })),
];

const simple: Rates = [
  [3, 0.64],
  [4, 0.3],
  [5, 0.055],
  [6, 0.005],
];
const great: Rates = [
  [4, 0.5],
  [5, 0.35],
  [6, 0.13],
  [7, 0.02],
];

/** Each star is worth several of the one below. */
const runeRates: Rates = [
  [5, 0.9],
  [6, 0.09],
  [7, 0.01],
];
const gemRates: Rates = [
  [3, 0.65],
  [4, 0.28],
  [5, 0.065],
  [6, 0.005],
];

const pools: Pool[] = [
  { id: 1, order: ITEM_RECRUIT_COST, rates: simple, brings: 'heroes', diamonds: 40 },
  { id: 3, order: ITEM_HERO_RECRUIT, rates: great, brings: 'heroes', diamonds: 200, free: true },
  { id: 4, order: STAR_ORDER, rates: great, brings: 'heroes' },
  { id: 9, order: SMITH_ORDER, rates: simple, brings: 'equipment', diamonds: 40 },
  { id: 10, order: ITEM_EQUIP_RECRUIT, rates: great, brings: 'equipment', diamonds: 150, free: true },
  // without an order, diamonds pay at the first two; the others' orders are bought before
  {
    ...{ id: 11, order: guestOrders.heroes.id, rates: great, brings: 'heroes', free: true },
    ...{ diamonds: guestOrders.heroes.diamonds, discount: 0.9 },
  },
  {
    ...{ id: 12, order: guestOrders.arms.id, rates: great, brings: 'equipment', free: true },
    ...{ diamonds: guestOrders.arms.diamonds, discount: 0.9 },
  },
  { id: 13, order: guestOrders.runes.id, rates: runeRates, brings: 'runes', free: true, discount: 0.9 },
  { id: 14, order: guestOrders.gems.id, rates: gemRates, brings: 'gems', free: true, discount: 0.9 },
];

const all: Record<Pool['brings'], { id: number; quality: number }[]> = {
  heroes: originals,
  equipment: series.flatMap(({ quality, number }) =>
    pieces.map((_, slot) => ({ id: equipId(quality, number, slot + 1), quality })),
  ),
  runes: runes.map(({ id, quality }) => ({ id, quality })),
  gems: gemThings.map(({ id, quality }) => ({ id, quality })),
};

const TEN = 10;

const row = ({ id, order, rates, brings, diamonds, free, discount }: Pool): RecruitRow => ({
  ...{ id, type: id, recruitCost: [[order, 1]], recruitCost10: [[order, Math.round(TEN * (discount ?? 1))]], discount },
  ...(diamonds ? { replaceItemId: ITEM_DIAMOND, replaceScale: diamonds } : {}),
  dailyFree: free ? 1 : undefined,
  showRate: rates,
  showRewardArr: all[brings].filter(({ quality }) => rates.some(([star]) => star === quality)).map(({ id }) => id),
});

export default [
  table('recruit', pools.map(row)),
  table('activity', [
    {
      ...{ id: recruitDiscountActivityId, clientType: DISCOUNT },
      customCfg: {
        ...{ recruitId: [RECRUIT_TYPE.HERO2, RECRUIT_TYPE.EQUIP2], freeTimes: 3 },
        ...{ clientBroadcost: 'bcRecruitDiscount', clientBcLv: 8, clientBcMinute: 60 },
      },
      runs: eachWeek(1, 3),
      begins: { discount: 0.8, freeTimes: 3, extraTimes: 0, recharge: 0, times: 0 },
      midway: { freeTimes: 2, times: 1 },
    },
  ]),
  table(
    'item',
    orders.map(({ icon, ...order }) => ({
      ...{ ...order, class: ITEM_CLASS.ITEM, quality: 4 },
      ...{ icon: `icon-${icon}_png`, mIcon: `icon-${icon}_png` },
    })),
  ),
  table('const', {
    /** how often ten can be called at once on a day */
    RECRUIT_COUNT_HERO: { value: 20 },
    RECRUIT_COUNT_EQUIP: { value: 20 },
    /** pulls for adverts: how many adverts, and how many pulls for each */
    RECRUIT_MAX_ADV: { value: 10 },
    RECRUIT_COUNT_ADV: { value: 1 },
  }),
  table('msg', [toast(21403, '今日十连次数已用完'), toast(4209, '活动已结束')]),
  texts({
    bcRecruitDiscount: '观星台今日十连八折，群星正亮，莫负良夜！',
    recruitRewardExplain1: '可得三星至六星武将',
    recruitRewardExplain3: '每召一次，另得将魂一枚',
    recruitRewardExplain9: '可得三星至六星装备',
    recruitRewardExplain10: '每铸一次，另得玄铁一块',
    recruitCount: '召唤{0}次',
    recruitCountHero: '招贤{0}次',
    recruitCountEquip: '铸造{0}次',
    recruitAgain10: '再来10次',
    recruitFreeCount: '免费{0}次',
    recruitFreeTimeNoCount: '{0} 后免费一次',
    recruitItemAdd: '×{0}',
    recruitResultTipsHero: '召唤所得，已收入行囊',
    recruitResultTipsEquip: '铸造所得，已收入行囊',
    recruitWholeEquipTimes: '再铸{0}次，必得六星',
    lbRedCount1: '再召{0}次，必得七星',
    lbRecruitMax: '今日十连 {0}/{1}',
    lbRecruitActivityBtn10: '再召10次',
    lbRecruitActivityBtnN: '再召{0}次',
    lbActivityShowTime: '{0}',
    toastMaxAdvRecruitTimes: '今日赠召次数已用完',
    toastAdvRecruitCD: '稍等片刻再来',
  }),
];
