/** What the ready players have: enough of everything to try each screen, and something left to do on it. */

import { taxes } from '#city/treasury/taxes';
import {
  boxId,
  compassTicketId,
  eggId,
  equipId,
  gemId,
  globePearlId,
  guestTokenId,
  runeSandId,
  runicId,
  stakeIds,
  wineId,
} from '#content/tables/ids';
import { climbedShards } from '#content/tables/ladders';
import { trainingLadders } from '#content/tables/modes/trainingLadders';
import { ABYSS_COIN, STAR_COIN } from '#content/tables/shops';
import { guestOrders, SMITH_ORDER } from '#content/tables/summon/pools';
import { GOLD_HAMMER } from '#festivals/eggs/records';
import { ROULETTE_COIN, ROULETTE_SCORE } from '#festivals/roulette/records';
import { itemIds } from '#framework/def/items';
import type { ItemPair } from '#server/bag';
import type { Member, Piece } from './household.ts';

/**
 * Each list goes to `household` in ready.ts as an argument of its own, and only `midway` hands
 * over the third. Adding `pieces` to `early` or `rich` therefore changes nothing until their calls
 * there pass it too. A `things` entry is an id with a count and has no room for levels, so a piece
 * with an enhance or refine level has to stand in `pieces`.
 */
interface Belongings {
  heroes: Member[];
  things: ItemPair[];
  /** pieces that lie there grown */
  pieces?: Piece[];
}

/**
 * Counts from 1 and includes `count`, because the slots and kinds handed to the id functions below
 * start at 1, while the index of `Array.from` starts at 0. So `upTo(4)` gives 1, 2, 3, 4, and
 * `upTo(0)` gives an empty list, from which no pairs would come.
 */
const upTo = (count: number): number[] => Array.from({ length: count }, (_, i) => i + 1);
/**
 * One pair for each of the six slots, with `count` meant per slot and not for the whole set:
 * `pieces(5, 1, 2)` in `midway` gives six pairs of 2, twelve pieces in all. The result is spread
 * into `things` and carries no levels. It is not the `pieces` field of `Belongings`, which shares
 * the name but takes grown `Piece` objects.
 */
const pieces = (quality: number, series: number, count = 1): ItemPair[] =>
  upTo(6).map((slot) => [equipId(quality, series, slot), count]);
/**
 * One pair for each of the four kinds, all of the same level, so `gems(3, 4)` means four gems of
 * level 3 in every kind, sixteen together. Mind the order: here the level comes first, but `gemId`
 * takes the kind first. Both are plain numbers, so the compiler would not notice if they were
 * swapped.
 */
const gems = (level: number, count: number): ItemPair[] => upTo(4).map((kind) => [gemId(kind, level), count]);
/**
 * One rune for each of the six slots of a set: `runes(5, 2)` gives the ids from `runicId(5, 2, 1)`
 * to `runicId(5, 2, 6)`, each with a count of 1. The second argument is the set, not a count as in
 * `gems`. Several of the same rune need a pair of their own, like the three of `runicId(6, 1, 1)`
 * in `midway`.
 */
const runes = (quality: number, set: number): ItemPair[] => upTo(6).map((slot) => [runicId(quality, set, slot), 1]);

/** For games of luck, so many of each. */
const tickets = (count: number): ItemPair[] =>
  [
    ...[itemIds.ITEM_HJMJ, itemIds.ITEM_DICE, itemIds.ITEM_GEMROULETTECOUNT],
    ...[compassTicketId, globePearlId, GOLD_HAMMER, ...Object.values(stakeIds)],
  ].map((id) => [id, count]);

/** Two evenings old: who was called first leads, in the simple pieces that stages leave. */
export const early: Belongings = {
  heroes: [
    {
      ...{ hero: 'zhaoyun', level: 28, star: 3, skillLevel: 20, team: 0 },
      equipment: { quality: 5, series: 1, count: 4, enhanceLevel: 20, refineLevel: 1 },
    },
    {
      ...{ hero: 'zhangfei', level: 27, star: 2, skillLevel: 18, team: 0 },
      equipment: { quality: 4, series: 0, enhanceLevel: 18 },
    },
    {
      ...{ hero: 'xuchu', level: 26, star: 2, skillLevel: 15, team: 0 },
      equipment: { quality: 4, series: 0, enhanceLevel: 16 },
    },
    {
      ...{ hero: 'gongsunzan', level: 25, star: 1, skillLevel: 12, team: 0 },
      equipment: { quality: 4, series: 0, count: 5, enhanceLevel: 14 },
    },
    {
      ...{ hero: 'huangyueying', level: 24, star: 1, skillLevel: 12, team: 0 },
      equipment: { quality: 4, series: 0, enhanceLevel: 14 },
    },
    { hero: 'ganning', level: 8 },
    { hero: 'lusu', cnt: 2 },
    { hero: 'jiangwei', cnt: 3 },
    { hero: 'huanggai' },
  ],
  things: [
    [itemIds.ITEM_GOLD, 180_000],
    [itemIds.ITEM_DIAMOND, 620],
    [itemIds.ITEM_HERO_EXP, 25_000],
    [itemIds.ITEM_HERO_SOUL, 120],
    [itemIds.ITEM_ARMOR_STUFF, 30],
    [itemIds.ITEM_HERO_RECRUIT, 3],
    [itemIds.ITEM_HERO_EXCHANGE_COIN, 18],
    [itemIds.ITEM_RECRUIT_COST, 4],
    [SMITH_ORDER, 3],
    [boxId(1), 3],
    [boxId(2), 1],
    [equipId(4, 0, 2), 2],
    [equipId(4, 0, 5), 1],
    [equipId(3, 0, 1), 4],
    [STAR_COIN, 60],
    [taxes.order, 1],
  ],
};

/** The sworn brothers lead, and one more step makes the first of them divine. */
export const midway: Belongings = {
  heroes: [
    {
      ...{ hero: 'guanyu', level: 42, star: 9, awakenLv: 1, skillLevel: 34, team: 0 },
      equipment: { quality: 6, series: 1, enhanceLevel: 34, refineLevel: 2 },
      gems: 4,
      runes: { quality: 5, set: 1, count: 4, level: 8 },
    },
    {
      ...{ hero: 'zhangfei', level: 41, star: 6, skillLevel: 30, team: 0 },
      equipment: { quality: 5, series: 1, enhanceLevel: 30, refineLevel: 1 },
      gems: 3,
      runes: { quality: 5, set: 2, count: 2, level: 5 },
    },
    {
      ...{ hero: 'zhugeliang', level: 40, star: 5, skillLevel: 30, team: 0 },
      equipment: { quality: 5, series: 1, enhanceLevel: 28 },
    },
    {
      ...{ hero: 'zhenji', level: 38, star: 5, skillLevel: 25, team: 0 },
      equipment: { quality: 5, series: 1, count: 4, enhanceLevel: 20 },
    },
    {
      ...{ hero: 'zhurong', level: 36, star: 4, skillLevel: 25, team: 0 },
      equipment: { quality: 4, series: 0, count: 3, enhanceLevel: 20 },
    },
    { hero: 'lvbu', level: 30, star: 2, skillLevel: 15, team: 1 },
    { hero: 'dianwei', level: 25, star: 1, skillLevel: 10, team: 1 },
    { hero: 'liubei', level: 20, star: 1, assists: true },
    // three forms of one man, a stack, one who is dear to him, and spare ones for the next steps
    { hero: 'xuchu', cnt: 3 },
    { hero: 'xuchu', form: 1, level: 10 },
    { hero: 'xuchu', form: 1 },
    { hero: 'xuchu', form: 2 },
    { hero: 'jiangwei', cnt: 5 },
    { hero: 'huangzhong', level: 15, isLock: true },
    { hero: 'guanyu', cnt: 2 },
    { hero: 'pangtong', cnt: 3 },
    { hero: 'ganning', cnt: 3 },
    { hero: 'zuoci', cnt: 3 },
    { hero: 'yuanshao', cnt: 3 },
    { hero: 'huanggai', cnt: 2 },
    { hero: 'lusu', cnt: 4 },
  ],
  things: [
    [itemIds.ITEM_GOLD, 2_000_000],
    [itemIds.ITEM_DIAMOND, 1600],
    [itemIds.ITEM_HERO_EXP, 150_000],
    [itemIds.ITEM_HERO_SOUL, 1600],
    [itemIds.ITEM_ARMOR_STUFF, 160],
    [itemIds.ITEM_TALENT, 60],
    ...tickets(12),
    [itemIds.ITEM_HERO_RECRUIT, 25],
    // the next form of xuchu’s second one lacks nothing else
    [itemIds.ITEM_HERO_EXCHANGE_COIN, 24],
    [itemIds.ITEM_HORN, 3],
    [trainingLadders[1].ticket, 4],
    [itemIds.ITEM_TOURNAMENT_TICKET_GEM, 3],
    [boxId(1), 6],
    [boxId(2), 2],
    [boxId(4), 1],
    [boxId(5), 2],
    ...pieces(5, 1, 2),
    [equipId(6, 2, 1), 1],
    [equipId(6, 2, 3), 1],
    [equipId(4, 0, 2), 7],
    ...gems(3, 4),
    [gemId(1, 5), 1],
    [gemId(2, 2), 9],
    ...runes(5, 2),
    [runicId(6, 1, 1), 3],
    [runicId(3, 1, 2), 3],
    [runicId(4, 3, 5), 1],
    [runeSandId(1), 12],
    [runeSandId(2), 3],
    [eggId(3), 5],
    [STAR_COIN, 900],
    [ROULETTE_COIN, 480],
    [ROULETTE_SCORE, 60],
    [taxes.order, 3],
    [itemIds.ITEM_RECRUIT_COST, 12],
    [SMITH_ORDER, 4],
    [ABYSS_COIN, 340],
    [wineId, 7],
    ...climbedShards,
    [guestOrders.heroes.id, 12],
    [guestTokenId, 26],
  ],
  pieces: [{ cid: equipId(5, 1, 4), enhanceLevel: 12, refineLevel: 2 }],
};

/**
 * Shared by both teams of `rich`. The second team spreads it first and then sets `star: 14` and
 * `awakenLv: 2`; the later keys win, so level 99 and skill level 90 remain. Placed before the
 * spread, those two would be overwritten with 18 and 4. It has no declared type, and keys that
 * arrive by a spread are not checked as excess, so a misspelt one would pass silently.
 */
const best = { level: 99, star: 18, awakenLv: 4, skillLevel: 90 };
/**
 * What a hero of the two full teams wears; only the series of the equipment and the set of the
 * runes differ, 1 and 1 for the first team, 2 and 2 for the second. `hero` is left out of the type
 * because the caller adds it. It is called inside the `map`, so every hero gets objects of his
 * own. It shares no key with `best`, so the order of these two spreads does not matter.
 */
const dressed = (series: number, set: number): Omit<Member, 'hero'> => ({
  equipment: { quality: 9, series, enhanceLevel: 95, refineLevel: 7 },
  gems: 9,
  runes: { quality: 8, set, count: 6, level: 30 },
});

/** Two full teams in their best but one form. */
export const rich: Belongings = {
  heroes: [
    ...['zhaoyun', 'zhugeliang', 'guanyu', 'liubei', 'diaochan'].map(
      (hero): Member => ({ hero, form: 2, team: 0, ...best, ...dressed(1, 1) }),
    ),
    ...['sunquan', 'zhouyu', 'lvbu', 'simayi', 'caocao'].map(
      (hero): Member => ({ hero, form: 1, team: 1, ...best, star: 14, awakenLv: 2, ...dressed(2, 2) }),
    ),
    ...['machao', 'huangzhong', 'sunce', 'luxun', 'guojia', 'zhenji', 'dianwei', 'huatuo'].map(
      (hero): Member => ({ hero, form: 1, level: 60, star: 10, assists: true }),
    ),
    { hero: 'zhaoyun', cnt: 9 },
    { hero: 'pangtong', cnt: 20 },
    { hero: 'jiangwei', cnt: 50 },
    { hero: 'zhangfei', cnt: 9 },
  ],
  things: [
    [itemIds.ITEM_GOLD, 999_999_999],
    [itemIds.ITEM_DIAMOND, 9_999_999],
    [itemIds.ITEM_HERO_EXP, 99_999_999],
    [itemIds.ITEM_HERO_SOUL, 99_999],
    [itemIds.ITEM_ARMOR_STUFF, 99_999],
    [itemIds.ITEM_TALENT, 4800],
    ...tickets(40),
    [itemIds.ITEM_HERO_RECRUIT, 500],
    [itemIds.ITEM_HERO_EXCHANGE_COIN, 2400],
    [itemIds.ITEM_AWAKEN_EGG, 2],
    [itemIds.ITEM_HORN, 999],
    [itemIds.ITEM_TOURNAMENT_TICKET_GEM, 9],
    [itemIds.ITEM_TOURNAMENT_TICKET_RUNE, 9],
    [boxId(1), 250],
    [boxId(3), 40],
    [boxId(5), 3],
    [itemIds.ITEM_UPDATE_USERNAME, 5],
    ...pieces(9, 1, 3),
    ...pieces(9, 2, 3),
    ...pieces(8, 2, 9),
    ...gems(8, 20),
    ...runes(8, 3),
    ...runes(3, 1),
    [runeSandId(3), 400],
    [STAR_COIN, 99_999],
    [ROULETTE_COIN, 1200],
    [ROULETTE_SCORE, 130],
    [taxes.order, 60],
    [itemIds.ITEM_RECRUIT_COST, 300],
    [SMITH_ORDER, 300],
    [ABYSS_COIN, 2400],
    [wineId, 12],
  ],
};
