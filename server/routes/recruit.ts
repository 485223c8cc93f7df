/** Heroes and equipment are called: what a pull costs, and who comes. */

import { StateEnum, stateAt } from '#activity/model/activityTimes';
import { code } from '#framework/code';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { exact } from '#framework/helpers/numbers';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { answerAdvert } from '#server/adverts';
import { boast } from '#server/announcements';
import { answer, type Routes } from '#server/answer';
import { countOf, grant, type ItemPair, spend } from '#server/bag';
import { whole } from '#server/checks';
import { did } from '#server/deeds';
import { eachMorning, todayOf } from '#server/today';
import { fulfil, openWishes } from '#server/wishes';
import type { Player, World } from '#server/world';
import {
  costOf,
  DISCOUNT,
  type DiscountRecord,
  discountFactor,
  type PoolRecord,
  payment,
  RECRUIT_TYPE,
  type RecruitRow,
  tenLimits,
} from '#summon/pools';

const { EQUIP1, EQUIP2, HERO1, HERO2, HERO_SPECAIL } = RECRUIT_TYPE;
const POOLS: readonly number[] = [HERO1, HERO2, EQUIP1, EQUIP2];
const TEN = 10;
/** from one advert to the next */
const ADVERT_REST = 600_000;

/** What each pull gives besides. */
const gifts: Readonly<Record<number, number>> = {
  [HERO2]: itemIds.ITEM_HERO_EXCHANGE_COIN,
  [EQUIP2]: itemIds.ITEM_ARMOR_STUFF,
};

const BEST = 7;
/** What comes for certain after so many pulls, by the counter that the client shows. */
const promises = { whc2: { star: BEST, every: 30 }, wholeHeroCount: { star: 6, every: 10 } } as const;

const isHero = (id: number): boolean => table.get('item', id).class === ITEM_CLASS.Hero;
const qualityOf = (id: number): number => table.get('item', id).quality;
const oneOf = <T>(things: readonly T[]): T => things[Math.floor(Math.random() * things.length)];

function drawStar(rates: RecruitRow['showRate'] = []): number {
  let chance = Math.random();
  for (const [star, share] of rates) {
    chance -= share;
    if (chance < 0) return star;
  }
  return rates[0][0];
}

/** Out of the first of these lists that has somebody. */
const firstOf = (...lists: (readonly number[])[]): number => oneOf(lists.find(({ length }) => length) ?? []);

/** The star that this pull was promised; 0 for none. */
function promisedStar(pool: PoolRecord | undefined, counter: keyof typeof promises): number {
  const left = pool?.[counter];
  if (!pool || left === undefined) return 0;
  const { star, every } = promises[counter];
  pool[counter] = left > 1 ? left - 1 : every;
  return left > 1 ? 0 : star;
}

/** Wishes come first, and for certain comes somebody whom the player lacks, as long as there is one. */
function pull(document: PlayerDocument, id: number): number {
  const { showRate, showRewardArr = [] } = table.get('recruit', id);
  const pool = document.recruit?.[id];
  const promised = Math.max(promisedStar(pool, 'whc2'), promisedStar(pool, 'wholeHeroCount'));
  const isCertain = promised === BEST;
  const star = isCertain ? BEST : Math.max(promised, drawStar(showRate));
  const all = showRewardArr.filter((item) => qualityOf(item) === star);
  const had = document.nh?.had ?? {};
  const missing = isCertain ? all.filter((item) => !had[item]) : [];
  const called = firstOf(id === HERO2 ? openWishes(document, all) : [], missing, all);
  fulfil(document, called);
  return called;
}

/** The best come last. */
function callAll(document: PlayerDocument, id: number, num: number): Record<'recruitReward' | 'reward', ItemPair[]> {
  const recruitReward = Array.from({ length: num }, (): ItemPair => {
    const called: ItemPair = [pull(document, id), 1];
    grant(document, [called]);
    return called;
  });
  recruitReward.sort(([a], [b]) => qualityOf(a) - qualityOf(b));
  const reward: ItemPair[] = gifts[id] ? [[gifts[id], num]] : [];
  grant(document, reward);
  return { recruitReward, reward };
}

/** Of the last activity that makes this pool cheaper now. */
function discountOf(document: PlayerDocument, pool: number, now: number): DiscountRecord {
  const rows = Object.values(table.getAll('activity') ?? {}).filter(
    ({ clientType, customCfg }) => clientType === DISCOUNT && [customCfg?.recruitId].flat().includes(pool),
  );
  const last = rows.findLast(({ id }) => stateAt(document.activity[id], now).state !== StateEnum.DISABLE);
  return (last && document.activity[last.id].record) ?? {};
}

function countDiscounted(record: DiscountRecord): void {
  const { freeTimes = 0, extraTimes = 0, times = 0 } = record;
  Object.assign(record, freeTimes ? { freeTimes: freeTimes - 1 } : { extraTimes: extraTimes - 1 }, {
    times: times + 1,
  });
}

/** What it takes out of the bag. Only great pools take what replaces orders while orders are there. */
function priceOf(document: PlayerDocument, row: RecruitRow, num: number, way: number, factor: number): ItemPair[] {
  if (way === payment.second) return [costOf(table.get('recruit', HERO_SPECAIL), num)];
  const [order, count] = costOf(row, num);
  const { replaceItemId, replaceScale = 1 } = row;
  if (!replaceItemId || way === payment.orders) return [[order, count]];
  const isGreat = row.type === HERO2 || row.type === EQUIP2;
  const held = way === payment.auto || !isGreat ? Math.min(count, countOf(document, order)) : 0;
  const price: ItemPair[] = [
    [order, held],
    [replaceItemId, Math.floor(exact((count - held) * replaceScale * factor))],
  ];
  return price.filter(([, count]) => count > 0);
}

/** The next one comes in a day, also while the player does nothing. */
function takeFreePull(world: World, player: Player, document: PlayerDocument, id: number): boolean {
  const pool = document.recruit?.[id];
  if (!pool?.freeCount) return false;
  pool.freeCount--;
  document.timer[`recruit_recovery_${id}`] = world.now() + OneDay;
  const giveBack = () =>
    world.change(player, ({ recruit }) => {
      if (recruit?.[id]) recruit[id].freeCount = 1;
    });
  setTimeout(giveBack, OneDay).unref();
  return true;
}

eachMorning('recruit', (document) => {
  for (const advert of Object.values(document.adv?.recruit ?? {})) advert.cnt = 0;
});

answerAdvert('recruit', ({ args, document, player, world }) => {
  const { id } = args;
  if (id !== HERO1 && id !== EQUIP1) return { code: code.FAIL };
  todayOf(player, document, world.now());
  document.adv ??= {};
  document.adv.recruit ??= {};
  const { ts, cnt } = document.adv.recruit[id] ?? { ts: 0, cnt: 0 };
  if (cnt >= getConst('RECRUIT_MAX_ADV', 1)) return { code: code.TIMES_USED_UP };
  if (ts > world.now()) return { code: code.CANT_CLAIM };
  document.adv.recruit[id] = { ts: world.now() + ADVERT_REST, cnt: cnt + 1 };
  return callAll(document, id, getConst('RECRUIT_COUNT_ADV', 1));
});

export default {
  [route.recruit]: answer(
    { id: whole, num: whole, isUseItem: whole },
    ({ payload: { id, num, isUseItem }, document, player, world }) => {
      if (!POOLS.includes(id) || num < 1 || num > TEN || (isUseItem === payment.second && id !== HERO2))
        return { code: code.FAIL };
      const row = table.get('recruit', id);
      const today = todayOf(player, document, world.now());
      const limit = num === TEN ? tenLimits[id] : undefined;
      if (limit && (today[limit.counter] ?? 0) >= getConst(limit.most, 0)) return { code: code.RECRUIT_MAX };
      if (num > 1 || !row.dailyFree || !takeFreePull(world, player, document, id)) {
        const discount = num === TEN && isUseItem === payment.replaced ? discountOf(document, id, world.now()) : {};
        const factor = discountFactor(discount);
        const short = spend(document, priceOf(document, row, num, isUseItem, factor));
        if (short) return short;
        if (factor !== 1) countDiscounted(discount);
      }
      if (limit) today[limit.counter] = (today[limit.counter] ?? 0) + 1;
      did(document, 'recruit', num);
      const called = callAll(document, id, num);
      const [best] = called.recruitReward.at(-1) ?? [];
      if (best && isHero(best) && qualityOf(best) === BEST) {
        boast(world, document, 'BroadRecruit', `@#item_${best}_name`);
      }
      return called;
    },
  ),
} satisfies Routes;
