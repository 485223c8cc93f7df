/**
 * What a pull costs, and who comes: the same for the pools of the observatory and for those that open for some days.
 *
 *     const short = spend(document, priceOf(document, row, num, isUseItem));
 *     return short ?? callAndBoast(world, document, row.id, num);
 */
import { guestTokenId } from '#content/tables/ids';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { exact } from '#framework/helpers/numbers';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import {
  costOf,
  type PoolRecord,
  payment,
  RECRUIT_ACTIVITYID_TYPE,
  RECRUIT_TYPE,
  type RecruitRow,
} from '#summon/pools';
import { runningOf } from './activities.ts';
import { boast } from './announcements.ts';
import { countOf, grant, type ItemPair } from './bag.ts';
import { drawOne } from './luck.ts';
import { fulfil, openWishes } from './wishes.ts';
import type { World } from './world.ts';

const { EQUIP2, HERO2, HERO_SPECAIL } = RECRUIT_TYPE;

/** What each pull gives besides. */
const gifts: Readonly<Record<number, number>> = {
  [HERO2]: itemIds.ITEM_HERO_EXCHANGE_COIN,
  [EQUIP2]: itemIds.ITEM_ARMOR_STUFF,
  ...Object.fromEntries(RECRUIT_ACTIVITYID_TYPE.map((pool) => [pool, guestTokenId])),
};

type Called = Record<'recruitReward' | 'reward', ItemPair[]>;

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

/** For some days a few heroes come so many times as often as others of their stars, and nobody looks at wishes. */
const FAVOUR = 5;

function favouredOn(document: PlayerDocument, now: number): readonly number[] {
  const [running] = runningOf(document, 'upPool', now);
  const { day = 1 }: { day?: number } = running?.activity.record ?? {};
  return (running && table.getFromGroup('upPool', running.row.id, day, null)?.pool) ?? [];
}

/** Wishes come first, and for certain comes somebody whom the player lacks, as long as there is one. */
function pull(document: PlayerDocument, id: number, favoured: readonly number[]): number {
  const { showRate, showRewardArr = [] } = table.get('recruit', id);
  const pool = document.recruit?.[id];
  const promised = Math.max(promisedStar(pool, 'whc2'), promisedStar(pool, 'wholeHeroCount'));
  const isCertain = promised === BEST;
  const star = isCertain ? BEST : Math.max(promised, drawStar(showRate));
  const all = showRewardArr.filter((item) => qualityOf(item) === star);
  const had = document.nh?.had ?? {};
  const missing = isCertain ? all.filter((item) => !had[item]) : [];
  const called = favoured.length
    ? (drawOne(Math.random, missing.length ? missing : all, (hero) => (favoured.includes(hero) ? FAVOUR : 1)) as number)
    : firstOf(id === HERO2 ? openWishes(document, all) : [], missing, all);
  fulfil(document, called);
  return called;
}

/** The best come last. */
export function callAll(world: World, document: PlayerDocument, id: number, num: number): Called {
  const favoured = id === HERO2 ? favouredOn(document, world.now()) : [];
  const recruitReward = Array.from({ length: num }, (): ItemPair => {
    const called: ItemPair = [pull(document, id, favoured), 1];
    grant(document, [called]);
    return called;
  });
  recruitReward.sort(([a], [b]) => qualityOf(a) - qualityOf(b));
  const reward: ItemPair[] = gifts[id] ? [[gifts[id], num]] : [];
  grant(document, reward);
  return { recruitReward, reward };
}

/** Everybody hears of the best heroes. */
export function callAndBoast(world: World, document: PlayerDocument, id: number, num: number): Called {
  const called = callAll(world, document, id, num);
  const [best] = called.recruitReward.at(-1) ?? [];
  if (best && isHero(best) && qualityOf(best) === BEST) boast(world, document, 'BroadRecruit', `@#item_${best}_name`);
  return called;
}

/** What it takes out of the bag. Only great pools take what replaces orders while orders are there. */
export function priceOf(document: PlayerDocument, row: RecruitRow, num: number, way: number, factor = 1): ItemPair[] {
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
