/** Lands of the league, the steps through them, and what these bring. A season has two lands of its own. */
import { itemIds } from '#framework/def/items';
import { FIRST_OF_SEASON, type LandRow, type StepRow } from '#modes/league/records';
import type { RewardRow } from '#ui/common/rewardRows';
import type { ItemCount } from '#ui/rows/items';
import { type FieldName, fieldId } from '../../fights/maps.ts';
import { leagueRewardId } from '../../ids.ts';
import { grouped, table } from '../../table.ts';

const { ITEM_ARMOR_STUFF, ITEM_BOX_EXCHANGE_COIN, ITEM_DIAMOND, ITEM_GOLD, ITEM_HEGEMONY_LEAGUE_COIN } = itemIds;
const { ITEM_HERO_RECRUIT, ITEM_HERO_SOUL } = itemIds;

interface Land {
  name: string | readonly string[];
  building: string;
  field: FieldName;
  /** with which score one leaves it, and how far one who stays there has come by then */
  upTo: number;
  level: number;
  boxes: number[];
}

/** Who enters the first land is a newcomer to the barracks. */
const BEGINNER = 20;

/** As strong as their level are those whom one meets there: somebody who climbs too high loses until he is back. */
const lands: Land[] = [
  { name: '宛城', building: 'barracks', field: 'plain', upTo: 240, level: 26, boxes: [1, 1, 2] },
  { name: '洛阳', building: 'tavern', field: 'river', upTo: 640, level: 32, boxes: [1, 2, 2, 3] },
  { name: '许昌', building: 'palace', field: 'desert', upTo: 1200, level: 40, boxes: [1, 2, 3, 3] },
  { name: '江东', building: 'harbour', field: 'ships', upTo: 2000, level: 50, boxes: [2, 3, 3, 4] },
  { name: '西凉', building: 'market', field: 'pass', upTo: 3000, level: 62, boxes: [2, 3, 4, 4] },
  { name: '雁门', building: 'tower', field: 'snow', upTo: 4200, level: 74, boxes: [2, 3, 4, 5] },
  { name: '南中', building: 'guild', field: 'forest', upTo: 5600, level: 84, boxes: [3, 4, 4, 5] },
  { name: ['云海', '昆仑', '天阙'], building: 'altar', field: 'grand', upTo: 7200, level: 94, boxes: [3, 4, 5] },
  {
    ...{ name: ['龙宫', '蓬莱', '瀛洲'], building: 'treasury', field: 'underworld' },
    ...{ upTo: 9000, level: 112, boxes: [4, 5, 5] },
  },
];

/** From which score on one meets people of which level. */
export const levelsOnTheWay: readonly (readonly [score: number, level: number])[] = [
  [0, BEGINNER],
  ...lands.map(({ upTo, level }) => [upTo, level] as const),
];

/** After the last one the first comes again. */
export const SEASONS = [1, 2, 3];
/** The way runs on from land to land with three steps in each. */
const STEPS = [1, 2, 3];
/** In a young realm nobody could hold the lands of a season yet. */
const SEASON_LANDS_OPEN = 15;

const idsIn = (season: number): number[] =>
  lands.flatMap((_, i) => (i + 1 >= FIRST_OF_SEASON === season > 0 ? i + 1 : []));

const shown: readonly ItemCount[] = [
  [ITEM_HEGEMONY_LEAGUE_COIN, 4],
  [ITEM_BOX_EXCHANGE_COIN, 5],
  [ITEM_HERO_SOUL, 1],
  [ITEM_ARMOR_STUFF, 1],
];

function landRow(season: number, id: number): LandRow {
  const { name, building, field, upTo, boxes } = lands[id - 1];
  return {
    id,
    name: typeof name === 'string' ? name : name[season - 1],
    openCondition: season ? { openDay: SEASON_LANDS_OPEN } : undefined,
    bg: `hegemony_land_${id}_png`,
    building: `building-${building}_png`,
    gradeItemBg: 'row',
    showReward: shown,
    upgradeScore: upTo,
    boxes,
    battleScene1: fieldId(field),
    battleScene2: fieldId(field, 2),
  };
}

const FREE = 0;
const PAID = 1;
const stepRewardId = (land: number, step: number, track: number): number =>
  leagueRewardId(100 + 100 * track + 10 * land + step);

function stepRow(season: number, id: number, flag: number): StepRow {
  const from = lands[id - 2]?.upTo ?? 0;
  return {
    ...{ season, id, flag, score: from + (flag * (lands[id - 1].upTo - from)) / (STEPS.length + 1) },
    ...{ rewardFree: [stepRewardId(id, flag, FREE)], rewardPay: [stepRewardId(id, flag, PAID)] },
  };
}

/** An hour or two of loot for everybody; with the card all steps together are worth what a month card brings. */
const gifts = (land: number): [free: [type: 1 | 4, ItemCount], paid: ItemCount][] => [
  [
    [4, [ITEM_GOLD, 1]],
    [ITEM_DIAMOND, 60 + 10 * land],
  ],
  [
    [1, [ITEM_HERO_SOUL, 4 + land]],
    [ITEM_ARMOR_STUFF, 12 + land],
  ],
  [[1, [ITEM_HEGEMONY_LEAGUE_COIN, 20 + 5 * land]], land % 3 ? [ITEM_HERO_SOUL, 12 + land] : [ITEM_HERO_RECRUIT, 1]],
];

const byLand = <Row>(season: number, make: (land: number) => Row): Record<number, Row> =>
  Object.fromEntries(idsIn(season).map((land) => [land, make(land)]));

const inAllSeasons = <Row>(make: (season: number) => Row): Record<number, Row> =>
  Object.fromEntries([0, ...SEASONS].map((season) => [season, make(season)]));

export default [
  grouped(
    'hegemonyArea',
    inAllSeasons((season) => byLand(season, (land) => landRow(season, land))),
  ),
  grouped(
    'hegemonyScore',
    inAllSeasons((season) =>
      byLand(season, (land) => Object.fromEntries(STEPS.map((step) => [step, stepRow(season, land, step)]))),
    ),
  ),
  table(
    'reward',
    lands.flatMap((_, i) =>
      gifts(i + 1).flatMap(([[type, free], paid], k): RewardRow[] => [
        { id: stepRewardId(i + 1, k + 1, FREE), type, award: [free] },
        { id: stepRewardId(i + 1, k + 1, PAID), type: 1, award: [paid] },
      ]),
    ),
  ),
];
