/**
 * Ladders of stages. Two heroes and a blade wait at the top of theirs, as long as the realm exists; in its second week each
 * faction has one in its camp. What is won on the way buys who waits there.
 */
import type { StageRow } from '#activity/fights/fightActivity';
import type { LadderRow, LadderType } from '#festivals/ladders/rows';
import { def } from '#framework/def';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { sum } from '#framework/helpers/lists';
import type { ItemCount } from '#ui/rows/items';
import { always, days } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { hourly, teamPower } from './curves.ts';
import { opensAt } from './doors.ts';
import { lineUp } from './fights/lineUp.ts';
import { campsId, ladderIds, soldierIds } from './ids.ts';
import { blade, lvbu, type Whole, zhaoyun } from './shards.ts';
import { grouped, table, texts } from './table.ts';

const STAGES = ['山门', '石径', '松涛亭', '断桥', '云中台', '望月楼', '天阶', '绝顶'];
const BOUTS = ['初试', '比箭', '角力', '骑射', '陷阵', '夺旗', '会战', '点将台'];
/** The first steps bring little; the last one as much as the first three. Together they buy the whole. */
const SHARDS = [5, 6, 8, 9, 10, 12, 14, 16];
/** The camps of two factions bring as much. */
const CAMP_SHARDS = [3, 3, 4, 4, 5, 6, 7, 8];

/** Who holds the steps, and for whom they are made: the level of a player who wins there. */
export interface Way {
  masters: readonly string[];
  levels: readonly number[];
}

/** Who is in the middle of each has so many steps behind him, and what they bring. */
const CLIMBED = 4;

interface Ladder extends Way {
  activity: number;
  type: LadderType;
  top: Whole;
  name: string;
  icon: string;
  title: string;
  desc: string;
}

const ladders: Ladder[] = [
  {
    ...{
      activity: ladderIds.zhaoyun,
      type: 1,
      top: zhaoyun,
      name: '赵云',
      icon: 'head-zhaoyun_png',
      title: 'ladder_zhaoyun_png',
    },
    desc: '登上八阶，集齐信物，赵云便随主公出征',
    masters: ['gongsunzan', 'huangzhong', 'xuchu', 'zhangliao', 'machao', 'zhangfei', 'guanyu', 'zhaoyun'],
    levels: [14, 16, 18, 20, 22, 25, 28, 31],
  },
  {
    ...{ activity: ladderIds.lvbu, type: 1, top: lvbu, name: '吕布', icon: 'head-lvbu_png', title: 'ladder_lvbu_png' },
    desc: '登上八阶，集齐信物，吕布便听主公号令',
    masters: ['yuanshao', 'menghuo', 'zhurong', 'zhangjiao', 'dongzhuo', 'caocao', 'diaochan', 'lvbu'],
    levels: [16, 18, 21, 24, 27, 31, 35, 39],
  },
  {
    ...{
      activity: ladderIds.blade,
      type: 2,
      top: blade,
      name: '青龙刀',
      icon: 'icon-weapon_png',
      title: 'ladder_arms_png',
    },
    desc: '登上八阶，集齐残片，重铸神兵',
    masters: ['huanggai', 'ganning', 'dianwei', 'sunce', 'xiahoudun', 'zhouyu', 'liubei', 'guanyu'],
    levels: [15, 17, 20, 23, 26, 29, 32, 36],
  },
];

/** By faction. */
const camps: Record<number, { top: Whole; masters: readonly string[] }> = {
  1: {
    top: zhaoyun,
    masters: ['xiahouyuan', 'xuchu', 'guojia', 'zhenji', 'dianwei', 'zhangliao', 'simayi', 'caocao'],
  },
  2: {
    top: zhaoyun,
    masters: ['jiangwei', 'pangtong', 'huangzhong', 'machao', 'zhangfei', 'liubei', 'guanyu', 'zhaoyun'],
  },
  3: { top: lvbu, masters: ['huanggai', 'ganning', 'lvmeng', 'sunshangxiang', 'luxun', 'sunce', 'zhouyu', 'sunquan'] },
  4: { top: lvbu, masters: ['yuanshao', 'menghuo', 'zhurong', 'huatuo', 'zhangjiao', 'dongzhuo', 'diaochan', 'lvbu'] },
};
const CAMP_LEVELS = [24, 26, 28, 30, 32, 34, 36, 39];

const TEAM = 5;
/** Of what such a player's team can do; the master counts for two. */
const STRENGTH = 0.95;

export const armyId = (activity: number, stage: number): number => 100 * activity + stage;

function armyOf(master: number, level: number, turn: number) {
  const share = (STRENGTH * teamPower(level)) / (TEAM + 1);
  const team = Array.from({ length: TEAM }, (_, i) => ({
    heroId: i ? soldierIds[(turn + i) % soldierIds.length] : master,
    level,
    star: i ? 0 : Math.floor(level / 10),
    isBoss: i ? undefined : 1,
    power: Math.round(share * (i ? 1 : 2)),
  }));
  return lineUp(team);
}

/** Half an hour of loot, and a part of who waits at the top. */
const gifts = ({ shard }: Whole, count: number, level: number): ItemCount[] => [
  [shard, count],
  [itemIds.ITEM_GOLD, Math.round(hourly(level).gold / 2)],
];

/** `ladder` makes the armies of each one its own. */
const stagesOf = (names: readonly string[], ladder: number, top: Whole, levels: readonly number[], shards = SHARDS) =>
  names.map((name, i) => ({
    ...{ stage: i + 1, name, army: armyId(ladder, i + 1) },
    reward: gifts(top, shards[i], levels[i]),
  }));

export const armiesOf = (ladder: number, { masters, levels }: Way) =>
  Object.fromEntries(
    masters.map((master, i) => [armyId(ladder, i + 1), armyOf(heroNamed(master), levels[i], ladder + i)]),
  );

export const climbedShards: [shard: number, count: number][] = ladders.map(({ top }) => [
  top.shard,
  sum(SHARDS.slice(0, CLIMBED)),
]);

/** Armies of the camps lie behind those of the ladders. */
const campLadder = (country: string | number): number => campsId + Number(country);

/** To the page of one ladder. */
const forwardTo = (activity: number): number => activity;
export const ladderForward = forwardTo(ladders[0].activity);

type Rows<Row> = Record<number, Row>;

export const byStage = <Row extends StageRow>(rows: readonly Row[]): Rows<Row> =>
  Object.fromEntries(rows.map((row) => [row.stage, row]));

const rowsOf = (type: LadderType): Rows<LadderRow> =>
  Object.fromEntries(
    ladders
      .filter((ladder) => ladder.type === type)
      .map(({ activity, top, title, desc }) => [
        activity,
        { id: top.id, actid: activity, type, tab: `hub_ladder_${activity}`, tabTx: '', title, desc },
      ]),
  );

/** It leads to the ladder where it is won. */
const shard = ({ activity, top, icon, name }: Ladder, kind: string, desc: string) => ({
  ...{ id: top.shard, name: name + kind, desc, class: ITEM_CLASS.HeroPiece, quality: 7, icon, mIcon: icon },
  from: [forwardTo(activity)],
});

export default [
  table('activity', [
    ...ladders.map(({ activity, desc }) => ({
      ...{ id: activity, clientType: 'heroCome', name: desc, runs: always },
      ...{ midway: { stage: CLIMBED + 1 }, settled: { stage: STAGES.length + 1 } },
    })),
    { id: campsId, clientType: 'countryTraining', name: '四营演武', data: 1, runs: days(8, 14) },
  ]),
  grouped('heroesCome', {
    1: rowsOf(1),
    2: rowsOf(2),
  }),
  grouped(
    'heroesComeStage',
    Object.fromEntries(
      ladders.map(({ activity, top, levels }) => [activity, byStage(stagesOf(STAGES, activity, top, levels))]),
    ),
  ),
  grouped('countryTraining', {
    1: Object.fromEntries(
      Object.entries(camps).map(([country, { top, masters }]) => [
        country,
        byStage(
          stagesOf(BOUTS, campLadder(country), top, CAMP_LEVELS, CAMP_SHARDS).map((row, i) => ({
            ...{ ...row, hid: heroNamed(masters[i]), country: Number(country) },
          })),
        ),
      ]),
    ),
  }),
  grouped(
    'army',
    Object.assign(
      {},
      ...ladders.map((ladder) => armiesOf(ladder.activity, ladder)),
      ...Object.entries(camps).map(([country, { masters }]) =>
        armiesOf(campLadder(country), { masters, levels: CAMP_LEVELS }),
      ),
    ),
  ),
  table('item', [
    ...ladders.slice(0, 2).map((ladder) => shard(ladder, '信物', '集齐八十枚，便可请他出山。')),
    shard(ladders[2], '残片', '集齐八十枚，便可重铸此刀。'),
  ]),
  table(
    'forward',
    ladders.map(({ activity, icon, name, desc }) => ({
      ...{ id: forwardTo(activity), event: def.OPEN_ACTIVITY, args: [activity], icon, title: name, desc },
    })),
  ),
  opensAt(16, { id: 73, key: 'heroesCome', title: '名将阶', icon: 'icon-battle_png', desc: '步步登阶，请名将出山' }),
  texts({
    lbCorpsDungeonStage: '第{0}阵 {1}',
    lbHistoryDungeonStageNum: '第{0}阵',
    lbHeroesComeRule1: `阶上八阵，一阵一阵往上闯，败了可再来，次数不限。
每过一阵，得名将信物；集齐之后，便可请他出山。`,
    lbHeroesComeRule2: `阶上八阵，一阵一阵往上闯，败了可再来，次数不限。
每过一阵，得神兵残片；集齐之后，便可重铸神兵。`,
    lbCountryTraining: `四营各设擂台，每营八阵，败了可再来，次数不限。
每过一阵，得名将信物，可到名将阶请他出山。`,
  }),
];
