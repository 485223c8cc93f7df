/**
 * Guests of the observatory. For four days of each week a pool of its own is open, and whoever pulls often gets gifts; a
 * realm's first week has its heroes, too.
 */
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { RECRUIT_TYPE } from '#summon/pools';
import type { ItemCount } from '#ui/rows/items';
import { days, eachWeek, week } from './calendar.ts';
import { cast, heroNamed } from './cast.ts';
import { activityTab } from './doors.ts';
import { go } from './forward.ts';
import { boxId, equipId, favouredId, gemId, guestIds, guestTokenId, runeSandId, runicId } from './ids.ts';
import { priceOf } from './shops.ts';
import { guestOrders } from './summon/pools.ts';
import { grouped, type TableSource, table, texts } from './table.ts';
import { runicSets, series } from './things/names.ts';

const { ITEM_ARMOR_STUFF, ITEM_HERO_SOUL, ITEM_HERO_RECRUIT, ITEM_EQUIP_RECRUIT } = itemIds;
/**
 * Slots count from 1, and both suits and runes are shown as one piece for each of these six.
 */
const PLACES = [1, 2, 3, 4, 5, 6];

/** Who or what stands before the moon, and the words below. */
type Shown = [what: number | number[], name: string];

/**
 * The name comes from the cast. Without a match there it is the empty string, and an empty name
 * means no title further down: `null` in the activity and no entry in the texts.
 */
const hero = (figure: string): Shown => {
  const id = heroNamed(figure);
  return [id, cast.find((hero) => hero.id === id)?.figure.name ?? ''];
};
/**
 * The ids of six pieces stand for the suit. Quality and number are both needed to find its name,
 * as numbers start again with each quality: 7 and 6 each have a suit 1 and a suit 2.
 */
const suit = (quality: number, number: number): Shown => [
  PLACES.map((slot) => equipId(quality, number, slot)),
  series.find((suit) => suit.quality === quality && suit.number === number)?.name[0] ?? '',
];
/**
 * Given to `map` below, so the index decides the number of the set: the first entry of `runicSets`
 * gets the pieces of set 1. The names must stand in the order in which the sets are numbered.
 */
const runes = ([name]: readonly string[], i: number): Shown => [PLACES.map((slot) => runicId(7, i + 1, slot)), name];
const gems = (level: number): Shown => [[1, 2, 3, 4].map((kind) => gemId(kind, level)), ''];

const heroes = ['lvbu', 'zhugeliang', 'diaochan', 'zhaoyun', 'caocao'].map(hero);

/**
 * `id` is the key under which the activity, its gifts and its inn find each other. `order` picks
 * the one item of `guestOrders` that both the gifts and the inn hand out, and the position within
 * `shown` becomes part of the key of a title.
 */
interface Guests {
  id: number;
  pool: number;
  order: keyof typeof guestOrders;
  runs: ReturnType<typeof days>;
  shown: Shown[];
  /** what its inn has before all else */
  best: ItemCount[];
}

/**
 * The first two share a pool and the heroes shown, and differ in when they run and in what their
 * inn has first. Activities, gifts, inns and titles are all made from this list, so a new entry
 * needs nothing more than its ids.
 */
const all: Guests[] = [
  {
    ...{ id: guestIds.first, pool: RECRUIT_TYPE.ACT_Hero, order: 'heroes', runs: days(1, 7), shown: heroes },
    best: [[heroNamed('machao'), 1]],
  },
  {
    ...{ id: guestIds.heroes, pool: RECRUIT_TYPE.ACT_Hero, order: 'heroes', runs: week(1, 1, 4), shown: heroes },
    best: [[heroNamed('zhouyu'), 1]],
  },
  {
    ...{ id: guestIds.arms, pool: RECRUIT_TYPE.ACT_Equip, order: 'arms', runs: week(2, 1, 4) },
    ...{ shown: [suit(7, 1), suit(7, 2), suit(6, 1), suit(6, 2)], best: [[ITEM_EQUIP_RECRUIT, 3]] },
  },
  {
    ...{ id: guestIds.runes, pool: RECRUIT_TYPE.ACT_Runic, order: 'runes', runs: week(3, 1, 4) },
    ...{ shown: runicSets.map(runes), best: [[runeSandId(2), 3]] },
  },
  {
    ...{ id: guestIds.gems, pool: RECRUIT_TYPE.Act_Gem, order: 'gems', runs: week(4, 1, 4) },
    ...{ shown: [gems(5), gems(4)], best: [[gemId(1, 2), 5]] },
  },
];

/** Pulls, and how many of them one gets back; the dearest gift is a chest. */
const milestones: [pulls: number, orders: number][] = [
  [10, 1],
  [30, 1],
  [50, 2],
  [80, 0],
  [120, 5],
];

/** A token is worth a twentieth of a pull. */
const TOKEN = 10;

/**
 * A milestone with orders gives that many and 10 of ITEM_HERO_SOUL; one with 0 orders gives the
 * chest alone. So 50 pulls bring 2 orders and the souls, 80 pulls bring one chest, and all five
 * together return 9 orders.
 */
const giftsOf = ({ id, order }: Guests): TableSource =>
  grouped('recruitActivity', {
    [id]: milestones.map(([count, orders], i) => ({
      ...{ id: i + 1, count, data: id },
      rewards: orders ? [[guestOrders[order].id, orders] as const, [ITEM_HERO_SOUL, 10] as const] : [[boxId(5), 1]],
    })),
  });

/**
 * The best things come first and can be had once each. Rows are numbered by position, so one more
 * entry in `best` moves the ids of all the goods behind it.
 */
const innOf = ({ id, order, best }: Guests): TableSource => {
  const goods: [thing: ItemCount, times: number, level?: number][] = [
    ...best.map((thing): [ItemCount, number] => [thing, 1]),
    [[guestOrders[order].id, 1], 5],
    [[ITEM_HERO_RECRUIT, 1], 2],
    [[boxId(3), 1], 3],
    [[ITEM_HERO_SOUL, 20], 5],
    [[ITEM_ARMOR_STUFF, 20], 5, 24],
  ];
  // The price in tokens follows from the worth of the goods: something worth 200 costs 200 / 10 =
  // 20 tokens. Rounding turns a worth below 5 into a price of 0, so goods have to be worth more
  // than that.
  return grouped('recruitShopActivity', {
    [id]: goods.map(([thing, times, level], i) => ({
      ...{ id: i + 1, price: [[guestTokenId, Math.round(priceOf(thing) / TOKEN)]], reward: [thing], times, level },
    })),
  });
};

/**
 * Places count from 0 in the code and from 1 in the key: place 0 of activity 7 is `guest7_1`. The
 * activity and the texts both build their keys here, which keeps them equal.
 */
const titleKey = (id: number, place: number): string => `guest${id}_${place + 1}`;

/** Who answers more often, on each of three days. */
const favoured = [
  ['guanyu', 'diaochan', 'machao', 'luxun'],
  ['zhaoyun', 'zhouyu', 'zhangliao', 'zhenji'],
  ['zhugeliang', 'simayi', 'huangzhong', 'sunce'],
].map((names, i) => ({ id: i + 1, pool: names.map((name) => heroNamed(name)) }));

/**
 * `show` and `suit` run side by side: the title at one index belongs to the things at the same
 * index. The row of `guestIds.all` gathers the weekly pools and leaves out the first one, which
 * runs on days 1 to 7 and has a tab of its own.
 */
export default [
  table('activity', [
    ...all.map(({ id, pool, runs, shown }) => ({
      ...{ id, clientType: 'recruit', name: '星台盛会', data: id, runs },
      customCfg: {
        ...{ recruitId: pool, rule: 'lbGuestRule', show: shown.map(([what]) => what) },
        suit: shown.map(([, name], i) => (name ? titleKey(id, i) : null)),
      },
      midway: { count: 26, claim: { 1: 1 } },
    })),
    {
      ...{ id: guestIds.all, clientType: 'recruitMgr', name: '星台盛会', runs: eachWeek(1, 4) },
      relateActs: all.filter(({ id }) => id !== guestIds.first).map(({ id }) => id),
    },
    { id: favouredId, clientType: 'upPool', runs: eachWeek(5, 7), begins: { day: 1 } },
  ]),
  ...all.flatMap((guests) => [giftsOf(guests), innOf(guests)]),
  ...[guestIds.first, guestIds.all].map((id) => activityTab(id, { icon: 'hub_guests', order: 2 })),
  grouped('upPool', { [favouredId]: favoured }),
  table('item', [
    {
      ...{ id: guestTokenId, name: '远客信物', class: ITEM_CLASS.ITEM, quality: 5 },
      ...{ icon: 'icon-worship_png', mIcon: 'icon-worship_png', from: [go.guests], forward: go.guests },
      desc: '星台每召唤一次，远客便留一件信物，可在求贤驿换礼。',
    },
  ]),
  texts({
    ...Object.fromEntries(
      all.flatMap(({ id, shown }) => shown.flatMap(([, name], i) => (name ? [[titleKey(id, i), name]] : []))),
    ),
    lbRecruitActivityTime: '剩余 {0}',
    lbRecruitActivityOver: '已散场',
    lbRecruitActivityNextTime: '{0} 后开始',
    lbRecruitActRewardTitle: '召唤{0}次',
    lbRecruitShopCount: '可换 {0}/{1}',
    lbGuestRule: `盛会期间，每日可免费召唤一次。
其余每次用去一枚令牌；十次同召，只收九枚。
召唤越多，好礼越多，召满次数即可领取。
每召唤一次，远客另留一件信物，可在求贤驿换礼；信物下次盛会还能用。
盛会结束时未领的好礼，会寄到你的信箱。`,
  }),
];
