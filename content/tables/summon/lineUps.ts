/** Famous line-ups of heroes, and suits of equipment: whoever collects them is rewarded. */
import { itemIds } from '#framework/def/items';
import type { CombRow } from '#hero/rows';
import type { ItemCount } from '#ui/rows/items';
import { cast, heroNamed } from '../cast.ts';
import { bonds } from '../growth/bonds.ts';
import { equipId, lineUpRewardId } from '../ids.ts';
import type { Pair } from '../names.ts';
import { table, texts } from '../table.ts';
import { pieces, series } from '../things/names.ts';
import { lineUpAdvice } from './lineUpAdvice.ts';

const { ITEM_DIAMOND, ITEM_EQUIP_RECRUIT, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_ARMOR_STUFF } = itemIds;

/** By faction. */
export const lineUps: { name: Pair; heroes: string[] }[][] = [
  [
    { name: ['帐前虎卫', 'Tiger Guards'], heroes: ['dianwei', 'xuchu'] },
    { name: ['夏侯兄弟', 'The Xiahou Brothers'], heroes: ['xiahoudun', 'xiahouyuan'] },
    { name: ['曹营谋主', "Cao Cao's Minds"], heroes: ['guojia', 'xunyu', 'simayi'] },
  ],
  [
    { name: ['桃园结义', 'Peach Garden Oath'], heroes: ['liubei', 'guanyu', 'zhangfei'] },
    { name: ['卧龙凤雏', 'Dragon and Phoenix'], heroes: ['zhugeliang', 'pangtong'] },
    { name: ['五虎上将', 'Five Tiger Generals'], heroes: ['guanyu', 'zhangfei', 'zhaoyun', 'machao', 'huangzhong'] },
  ],
  [
    { name: ['琴瑟和鸣', 'Lute and Zither'], heroes: ['xiaoqiao', 'zhouyu'] },
    { name: ['江东双璧', 'Twin Jades'], heroes: ['sunce', 'zhouyu'] },
    { name: ['江东四都督', 'Four Commanders of Jiangdong'], heroes: ['zhouyu', 'lusu', 'lvmeng', 'luxun'] },
  ],
  [
    { name: ['南中之王', 'Rulers of the South'], heroes: ['menghuo', 'zhurong'] },
    { name: ['凤仪亭', 'Phoenix Pavilion'], heroes: ['dongzhuo', 'lvbu', 'diaochan'] },
    { name: ['方外之人', 'Beyond the World'], heroes: ['zhangjiao', 'zuoci', 'huatuo'] },
  ],
];

/** The bonds that these heroes have among themselves. */
export const bondsAmong = (heroes: readonly string[]): Pair[] =>
  bonds.filter((bond) => bond.heroes.every((hero) => heroes.includes(hero))).map(({ name }) => name);

type LineUp = Omit<CombRow, 'award'> & { box: readonly ItemCount[] };

const MEMBER = 5;
const qualityOf = (hero: string): number => cast.find(({ figure }) => figure.id === hero)?.quality ?? 0;

const adviceOn = (id: number) => {
  const { effect, leader, play } = lineUpAdvice[id];
  return { effectTx: effect[0], mainTx: leader[0], reasonTx: play[0] };
};

/** Their names as pictures, beside their ids. */
export const titles = lineUps.flatMap((all, faction) =>
  all.map(({ name }, i) => [10 * (faction + 1) + i + 1, name[0]] as const),
);

const ofHeroes: LineUp[] = lineUps.flatMap((all, faction) =>
  all.map(({ name, heroes }, i) => ({
    ...{ ID: 10 * (faction + 1) + i + 1, NAME: name[0], COUNTRY: faction + 1, SORT: i + 1 },
    IMG: `comb_${10 * (faction + 1) + i + 1}_png`,
    ...adviceOn(10 * (faction + 1) + i + 1),
    HEROES: heroes.map((hero) => heroNamed(hero)),
    DESC: [`同阵可结羁绊：${bondsAmong(heroes)[0][0]}`],
    box: [
      [ITEM_HERO_RECRUIT, 1],
      [ITEM_HERO_SOUL, 2 * heroes.reduce((sum, hero) => sum + qualityOf(hero), 0)],
    ],
  })),
);

const [LOWEST, HIGHEST] = [5, 7];

const ofEquipment: LineUp[] = series
  .filter(({ quality }) => quality >= LOWEST && quality <= HIGHEST)
  .map(({ quality, number, name }) => ({
    ...{ ID: 100 * quality + number, NAME: name[0], star: quality, SORT: number },
    HEROES: pieces.map((_, slot) => equipId(quality, number, slot + 1)),
    DESC: ['穿戴二、四、六件，各得套装之力'],
    box: [
      [ITEM_EQUIP_RECRUIT, 1],
      [ITEM_ARMOR_STUFF, 4 * quality],
    ],
  }));

const all = [...ofHeroes, ...ofEquipment];
const MEMBER_REWARD = lineUpRewardId(0);

export default [
  table(
    'comb',
    all.map(
      ({ box: _, ...row }): CombRow => ({
        ...row,
        award: [...row.HEROES.map(() => [MEMBER_REWARD]), [lineUpRewardId(row.ID)]],
      }),
    ),
  ),
  table('reward', [
    { id: MEMBER_REWARD, type: 1, award: [[ITEM_DIAMOND, MEMBER]] },
    ...all.map(({ ID, box }) => ({ id: lineUpRewardId(ID), type: 1 as const, award: box })),
  ]),
  texts({
    lbRecommendClaimCondition: '集齐阵中武将，即可领取',
    lbRecommendClaimCondition2: '集齐整套装备，即可领取',
    lbSuits: '成套兵甲',
    lbEquipRecommend: '套装之礼',
  }),
];
