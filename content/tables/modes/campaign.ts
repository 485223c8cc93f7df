/**
 * The campaign through history: twelve famous battles, three times over and ever harder, for one team and for two. All of
 * them follow from the level for which a battle is made.
 */
import { itemIds } from '#framework/def/items';
import { type HistoryBattleRow, LINES, type Line, MOST_STARS, type StarGoodsRow } from '#modes/campaign/rows';
import type { ItemCount } from '#ui/rows/items';
import { heroNamed } from '../cast.ts';
import { hourly, teamPower } from '../curves.ts';
import { lineUp } from '../fights/lineUp.ts';
import { type FieldName, fieldId } from '../fights/maps.ts';
import { boxId, campaignArmyId, eggId, runeSandId, soldierIds } from '../ids.ts';
import { lvbu, zhaoyun } from '../shards.ts';
import { priceOf } from '../shops.ts';
import { grouped, table, texts } from '../table.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_GOLD, ITEM_HERO_EXP, ITEM_HERO_RECRUIT } = itemIds;
const { ITEM_HERO_SOUL } = itemIds;

/** In the order of the years, with who holds the field there, and who stands by him with a second team. */
const battles: [place: string, field: FieldName, generals: [string, string]][] = [
  ['黄巾', 'plain', ['zhangjiao', 'zuoci']],
  ['虎牢关', 'pass', ['lvbu', 'dianwei']],
  ['界桥', 'river', ['gongsunzan', 'zhaoyun']],
  ['长安', 'court', ['dongzhuo', 'diaochan']],
  ['神亭岭', 'forest', ['sunce', 'zhouyu']],
  ['宛城', 'stronghold', ['dianwei', 'xuchu']],
  ['下邳', 'village', ['zhangliao', 'lvbu']],
  ['官渡', 'camp', ['yuanshao', 'zhenji']],
  ['赤壁', 'ships', ['caocao', 'xiahoudun']],
  ['定军山', 'grand', ['xiahouyuan', 'zhangliao']],
  ['夷陵', 'forest', ['luxun', 'ganning']],
  ['五丈原', 'snow', ['simayi', 'guojia']],
];
const A_ROUND = battles.length;

/** For whom the first and the last battle of each difficulty are made. */
const levels: Record<Line, [first: number, last: number][]> = {
  1: [
    [18, 32],
    [40, 62],
    [66, 98],
  ],
  2: [
    [46, 56],
    [60, 78],
    [82, 102],
  ],
};

const numbers = levels[1].flatMap((_, round) => battles.map((_, i) => A_ROUND * round + i + 1));

function partsOf(line: Line, number: number) {
  const [round, place] = [Math.floor((number - 1) / A_ROUND), (number - 1) % A_ROUND];
  const [first, last] = levels[line][round];
  const [name, field, generals] = battles[place];
  return { round, name, field, generals, level: first + ((last - first) * place) / (A_ROUND - 1) };
}

// Who stands there

const TEAM = 5;
/** Of what somebody of that level can do: his second team is weaker than the first. */
const STRENGTH: Record<Line, number[]> = { 1: [0.8], 2: [0.7, 0.5] };
const GENERAL = 1.4;

function armyOf(line: Line, number: number, team: number) {
  const { generals, level } = partsOf(line, number);
  const share = (teamPower(level) * STRENGTH[line][team]) / (TEAM - 1 + GENERAL);
  return lineUp(
    Array.from({ length: TEAM }, (_, i) => ({
      heroId: i ? soldierIds[(number + i + team) % soldierIds.length] : heroNamed(generals[team]),
      level: Math.floor(level),
      star: i ? 0 : Math.floor(level / 10),
      isBoss: i ? undefined : 1,
      power: Math.round(share * (i ? 1 : GENERAL)),
    })),
  );
}

const armiesOf = (line: Line, number: number): [id: number, team: number][] =>
  STRENGTH[line].map((_, team) => [campaignArmyId(line, number, team), team]);

// What it brings

const stageId = (line: Line, number: number): number => 100 * line + number;

/** So many may fall for three stars, for two, for one. Each victory has a star. */
const FALLEN: Record<Line, number[]> = { 1: [0, 2, 4], 2: [1, 4, 9] };

/** Half an hour of loot for each star. */
function rewardsAt(level: number): ItemCount[][] {
  const { gold, heroExp } = hourly(level);
  return [[[ITEM_GOLD, Math.round(gold / 2)]], [[ITEM_HERO_EXP, Math.round(heroExp / 2)]], [[ITEM_HERO_SOUL, 2]]];
}

function battleRow(line: Line, number: number): HistoryBattleRow {
  const { round, name, field, level } = partsOf(line, number);
  return {
    ...{ id: number, type: line, difficulty: round + 1, name },
    ...{ level: Math.floor(level), stages: [stageId(line, number)], stageId: ((number - 1) % A_ROUND) + 1 },
    mapId: fieldId(field, line),
  };
}

// What stars open

const HALF = 0.6;
const shard = ({ shard: id }: { shard: number }, count: number): ItemCount => [id, count];

/** For a sum of stars: the thing, and how often it is there. */
const goods: Record<Line, [stars: number, thing: ItemCount, stock: number][]> = {
  1: [
    [3, [eggId(3), 2], 3],
    [9, [ITEM_HERO_SOUL, 20], 3],
    [18, [ITEM_HERO_RECRUIT, 1], 2],
    [27, [eggId(4), 1], 2],
    [36, shard(zhaoyun, 5), 2],
    [45, [runeSandId(1), 5], 3],
    [54, [boxId(3), 1], 3],
    [63, [eggId(4), 2], 2],
    [72, shard(zhaoyun, 10), 2],
    [84, [ITEM_HERO_RECRUIT, 5], 1],
    [96, [boxId(5), 1], 2],
    [108, shard(zhaoyun, 20), 2],
  ],
  2: [
    [3, [ITEM_ARMOR_STUFF, 20], 3],
    [9, [eggId(4), 1], 2],
    [18, [ITEM_EQUIP_RECRUIT, 1], 3],
    [27, [runeSandId(2), 2], 3],
    [36, shard(lvbu, 5), 2],
    [45, [boxId(3), 2], 3],
    [54, [eggId(4), 2], 2],
    [63, [ITEM_EQUIP_RECRUIT, 3], 2],
    [72, shard(lvbu, 10), 2],
    [84, [runeSandId(2), 5], 2],
    [96, [boxId(5), 1], 2],
    [108, shard(lvbu, 20), 2],
  ],
};

/** Four for each difficulty. */
const GROUP = 4;

function shelves(line: Line): Record<number, StarGoodsRow[]> {
  const rows = goods[line].map(([stars, thing, stock], i) => ({
    ...{ id: (i % GROUP) + 1, stars, stock, fixReward: [thing] },
    ...{ cost: [ITEM_DIAMOND, priceOf(thing, HALF)] as const, oldCost: [ITEM_DIAMOND, priceOf(thing)] as const },
  }));
  return Object.fromEntries(levels[line].map((_, i) => [i + 1, rows.slice(GROUP * i, GROUP * (i + 1))]));
}

/** A difficulty opens when all battles before it have their three stars. */
const locks = { value: levels[1].map((_, round) => MOST_STARS * A_ROUND * round) };

export default [
  grouped('historyDungeon', {
    1: numbers.map((number) => battleRow(1, number)),
    2: numbers.map((number) => battleRow(2, number)),
  }),
  table(
    'hdStage',
    LINES.flatMap((line) =>
      numbers.map((number) => ({
        id: stageId(line, number),
        Army: armiesOf(line, number).map(([id]) => id),
        stars: FALLEN[line],
        fixedReward: rewardsAt(partsOf(line, number).level),
      })),
    ),
  ),
  grouped(
    'army',
    Object.fromEntries(
      LINES.flatMap((line) =>
        numbers.flatMap((number) => armiesOf(line, number).map(([id, team]) => [id, armyOf(line, number, team)])),
      ),
    ),
  ),
  grouped('hdShop', shelves(1)),
  grouped('hd2Shop', shelves(2)),
  table('const', {
    HISTORY_DUNGEON_DF_LOCK1: locks,
    HISTORY_DUNGEON_DF_LOCK2: locks,
    HISTORY_DUNGEON_BANNER: { value: ['river_one_png', 'river_two_png'] },
  }),
  texts({
    lbHistoryAgainTips: '再战可补足星数',
    lbHistoryDungeonIsNotStar: '集齐{0}颗星后开启',
    lbHistoryDungeonMy: '我军 {0}',
    dungeonLevelNot: '{0}级后再来挑战',
    historyPassUp: '先赢下前一战',
    lbHistoryDungeonSituation0: '伤亡惨重，已无星可得',
    lbHistoryDungeonSituation1: '伤亡过半，只余一星',
    lbHistoryDungeonSituation2: '有人倒下，尚有两星',
    lbHistoryDungeonSituation3: '全军无恙，可得三星',
    lbHdShopTips: '星数足够，即可选购',
    lbNoRankRecord1: '暂未上榜',
  }),
];
