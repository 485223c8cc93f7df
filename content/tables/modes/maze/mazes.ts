/** Three mazes of three stages, whom one meets there, and the secret one. */
import { itemIds } from '#framework/def/items';
import { SECRET_BOARD } from '#modes/maze/records';
import { Encounter } from '#modes/maze/rows';
import type { ItemCount } from '#ui/rows/items';
import { HOUR_IN_DIAMONDS } from '../../curves.ts';
import { go } from '../../forward.ts';
import { boxId, runeSandId } from '../../ids.ts';
import { priceOf } from '../../shops.ts';
import { grouped, table } from '../../table.ts';
import { boards, secretBoard } from './boards.ts';
import { layerOf, type Stage } from './layers.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_MOPPINGUP, ITEM_RECRUIT_COST } =
  itemIds;

interface Maze {
  name: string;
  /** once its door is open */
  says: string;
  /**
   * Counts stages outside the maze, as the toast for a locked door says; it is no index into
   * `stages` below.
   */
  unlockStage: number;
  /**
   * From the easiest to the hardest: the description takes its range of levels from the first and
   * the last. All must have equally many layers, since the export counts them by the first stage
   * alone.
   */
  stages: Stage[];
}

/**
 * The place in this list becomes the maze's type, background and difficulty, and goes into the ids
 * of its armies, so a new maze belongs at the end. Of the board numbers, those below 100 have
 * stairs and those above 100 a master, which is why each stage ends with one of the latter.
 */
const mazes: Maze[] = [
  {
    ...{ name: '石兵八阵', says: '石不动，路在动', unlockStage: 35 },
    stages: [
      { level: 22, boards: [101], master: 'huangyueying', captains: ['huanggai'] },
      { level: 27, boards: [102], master: 'menghuo', captains: ['zhurong', 'ganning'] },
      { level: 32, boards: [103], master: 'zhugeliang', captains: ['jiangwei', 'pangtong'] },
    ],
  },
  {
    ...{ name: '寒潭龙窟', says: '水底有灯', unlockStage: 50 },
    stages: [
      { level: 38, boards: [11, 104], master: 'ganning', captains: ['lvmeng', 'huanggai'] },
      { level: 44, boards: [12, 102], master: 'luxun', captains: ['lusu', 'sunshangxiang'] },
      { level: 50, boards: [13, 105], master: 'zhouyu', captains: ['sunce', 'xiaoqiao'] },
    ],
  },
  {
    ...{ name: '古陵幽宫', says: '墓中灯火，千年未熄', unlockStage: 150 },
    stages: [
      { level: 66, boards: [12, 11, 105], master: 'dongzhuo', captains: ['yuanshao', 'diaochan'] },
      { level: 78, boards: [13, 12, 103], master: 'zhangjiao', captains: ['zuoci', 'huatuo'] },
      { level: 90, boards: [11, 13, 105], master: 'caocao', captains: ['dianwei', 'xuchu'] },
    ],
  },
];

/**
 * By maze, stage and layer, each from 0, while `layerOf` is told numbers from 1. Made once and
 * used three times below, so that the shown loot, the cells and the armies agree.
 */
const layers = mazes.map(({ stages }, m) =>
  stages.map((stage, s) => stage.boards.map((_, l) => layerOf(m + 1, s + 1, l + 1, stage))),
);

/**
 * Turns a list into a record that counts from 1, as the tables want it: ['a', 'b'] becomes { 1:
 * 'a', 2: 'b' }.
 */
const numbered = <T>(list: readonly T[]): Record<number, T> => Object.fromEntries(list.map((one, i) => [i + 1, one]));

/** All that lies on the way, the master's gifts first. */
function lootOf(stage: (typeof layers)[0][0]): ItemCount[] {
  // One sum for each item over all layers of the stage: 100 gold on one cell and 150 on another
  // are shown as 250.
  const sums = new Map<number, number>();
  const cells = stage.flatMap(({ row }) => Object.values(row.map).flatMap((line) => Object.values(line)));
  // Three of the master's four quarters carry only his army, hence the empty default. The keys
  // come back as strings, so they are made numbers again for the sums and the sorting.
  for (const [id, count] of cells.flatMap(({ resources = {} }) => Object.entries(resources))) {
    sums.set(Number(id), (sums.get(Number(id)) ?? 0) + count);
  }
  // Sorted by item id, the highest first; the amounts play no part.
  return [...sums].sort(([a], [b]) => b - a);
}

// Whom one meets

const blessing = (more: object) => ({ type: Encounter.BLESSING, ...more });
const TANK = 6;

/**
 * The discount is in tenths: 8 goes to `priceOf` as 0.8, while the row itself keeps the 8. Costs
 * and goods are mapped from the same list, so the third cost belongs to the third good.
 */
const shops: [discount: number, goods: ItemCount[]][] = [
  [
    8,
    [
      [boxId(2), 1],
      [runeSandId(1), 1],
      [ITEM_HERO_SOUL, 8],
      [ITEM_ARMOR_STUFF, 8],
    ],
  ],
  [
    7,
    [
      [ITEM_HERO_RECRUIT, 1],
      [boxId(3), 1],
      [runeSandId(2), 1],
      [ITEM_MOPPINGUP, 1],
    ],
  ],
];

/** What boxes wait for, and what teachers ask: the latter lead to where it is done. */
const quests = [
  { id: 1, desc: '在阵中击败2名守军', count: 2, deed: 'maze' as const },
  { id: 2, desc: '在阵中击败3名守军', count: 3, deed: 'maze' as const },
  { id: 11, desc: '征税2次', count: 2, deed: 'levy' as const, goto: go.taxes },
  { id: 12, desc: '在千层塔挑战或扫荡1次', count: 1, deed: 'tower' as const, goto: go.tower },
  { id: 13, desc: '在每日副本挑战或扫荡1次', count: 1, deed: 'dungeon' as const, goto: go.dungeon },
];
/**
 * Only quests with a `goto` bring this. Quests 1 and 2 have none, as they merely unlock the boxes
 * `p` and `q` in boards.ts, which name them by these ids.
 */
const LESSON: ItemCount[] = [
  [ITEM_HERO_SOUL, 2],
  [ITEM_RECRUIT_COST, 1],
];

/** The first two are for everybody. */
const secrets: [vip: number, goods: ItemCount[]][] = [
  [0, [[runeSandId(1), 2]]],
  [0, [[ITEM_HERO_SOUL, 12]]],
  [2, [[boxId(2), 2]]],
  [4, [[runeSandId(2), 2]]],
  [6, [[ITEM_HERO_RECRUIT, 1]]],
  [
    9,
    [
      [boxId(3), 2],
      [runeSandId(2), 2],
    ],
  ],
];
const SECRET_PRICE = 0.6;
/**
 * Each thing is priced with the same part and the prices are added, so a box with two goods costs
 * the sum of both.
 */
const diamondsFor = (goods: readonly ItemCount[], part: number): number =>
  goods.reduce((sum, thing) => sum + priceOf(thing, part), 0);

/**
 * `ids` turns the lists round, from boards by stage to boards by layer: the second maze becomes {
 * 1: [11, 12, 13], 2: [104, 102, 105] }. All armies are merged into one object, where an id used
 * twice would lose the earlier army. Encounters get their ids by place, so a row put in between
 * renumbers those after it.
 */
export default [
  table(
    'maze',
    mazes.map(({ name, says, unlockStage, stages }, m) => ({
      ...{ type: m + 1, name, bg: m + 1, difficulty: m + 1, unlockStage, typeTx: says },
      desc1: `${stages[0].level}级至${stages[stages.length - 1].level}级`,
      ids: numbered(stages[0].boards.map((_, layer) => stages.map((stage) => stage.boards[layer]))),
      showReward: layers[m].map(lootOf),
    })),
  ),
  grouped('mazeIds', {
    ...boards,
    [SECRET_BOARD]: secretBoard(SECRET_BOARD, (box) => {
      // `box` counts from 0 in reading order. The secret board has six boxes and `secrets` six
      // entries; a seventh box without an entry would fail here on loading.
      const [vip, goods] = secrets[box];
      // The order within `args` matters, as nothing names its parts.
      return { boxLv: box + 1, args: [vip, goods, 0, diamondsFor(goods, SECRET_PRICE)] };
    }),
  }),
  grouped(
    'mazeLayer',
    numbered(layers.map((stages) => numbered(stages.map((all) => numbered(all.map(({ row }) => row)))))),
  ),
  grouped('army', Object.assign({}, ...layers.flat(2).map(({ armies }) => armies))),
  table(
    'mazeEvent',
    [
      blessing({ atkUp: 0.1 }),
      blessing({ hpMaxUp: 0.15 }),
      blessing({ hpMaxUp: 0.05, defUp: 0.2 }),
      blessing({ country: 1, atkUp: 0.15, hpMaxUp: 0.1 }),
      blessing({ country: 2, atkUp: 0.15, hpMaxUp: 0.1 }),
      blessing({ job: TANK, hpMaxUp: 0.2, defUp: 0.2 }),
      { type: Encounter.SHOP },
      { type: Encounter.MENTOR },
    ].map((row, i) => ({ id: i + 1, ...row })),
  ),
  table(
    'mazeShop',
    shops.map(([discount, goods], i) => ({
      ...{ id: i + 1, discount, buyReward: goods.map((thing) => [thing]) },
      buyCost: goods.map((thing) => [[ITEM_DIAMOND, priceOf(thing, discount / 10)] as const]),
    })),
  ),
  table(
    'questMaze',
    quests.map((quest) => ({ ...quest, ...('goto' in quest && { reward: LESSON }) })),
  ),
  table('const', {
    MAZE_FREE_TIMES: { value: 2 },
    MAZE_BUY_TIMES: { value: 5 },
    MAZE_BUY_COST: { value: [ITEM_DIAMOND, 3 * HOUR_IN_DIAMONDS] },
  }),
];
