/** At the new year three beasts come down from the hills, one after the other. All who live in the realm drive them away. */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from './calendar.ts';
import { teamPower } from './curves.ts';
import { beastRewardId, boxId, monsterId, newYearIds, woundRewardId } from './ids.ts';
import { CHAT_AND_BANNER, named } from './social/banners.ts';
import { grouped, table, texts } from './table.ts';

const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL } = itemIds;

/** What carries the beasts' name in the boards of the realm. */
export const BEAST_BOARD = 'festivalBeast';

interface Beast {
  display: string;
  /** its place among the monsters */
  monster: number;
  /** how many fights of the realm's best it bears */
  life: number;
  gifts: ItemCount[];
}

const beasts: Beast[] = [
  {
    ...{ display: 'whitetiger', monster: 0, life: 15 },
    gifts: [
      [ITEM_DIAMOND, 30],
      [boxId(1), 1],
      [ITEM_HERO_SOUL, 4],
    ],
  },
  {
    ...{ display: 'warelephant', monster: 1, life: 20 },
    gifts: [
      [ITEM_DIAMOND, 50],
      [boxId(2), 1],
      [ITEM_ARMOR_STUFF, 6],
    ],
  },
  {
    ...{ display: 'qilin', monster: 3, life: 25 },
    gifts: [
      [ITEM_HERO_RECRUIT, 1],
      [ITEM_DIAMOND, 80],
      [boxId(3), 1],
    ],
  },
];

/** In fights of a player of one's own level: three a day. */
const tiers: [fights: number, gifts: ItemCount[]][] = [
  [1, [[ITEM_DIAMOND, 20]]],
  [
    4,
    [
      [ITEM_HERO_SOUL, 4],
      [ITEM_DIAMOND, 20],
    ],
  ],
  [
    9,
    [
      [ITEM_ARMOR_STUFF, 6],
      [ITEM_DIAMOND, 30],
    ],
  ],
  [
    15,
    [
      [ITEM_HERO_RECRUIT, 1],
      [ITEM_DIAMOND, 30],
    ],
  ],
];

/** Their hide is no thicker for the strong: everybody's blows count by what he can do. */
const HIDE = 20;

const { beast: id, hub } = newYearIds;
const armyId = (beast: number): number => 100 * id + beast;

export default [
  table('activity', [
    {
      ...{ id, clientType: 'holidayBoss', name: '三兽闹春', runs: week(1), data: id, relateActs: [id] },
      ...{ clientRes: ['hub_feast_beast'], customCfg: { fightTimes: 3, parent: hub, board: BEAST_BOARD } },
      midway: { fightTimes: 1, damage: 1_500_000 },
    },
  ]),
  grouped('boss2', {
    [id]: beasts.map(({ display, life }, i) => ({
      ...{ id: i + 1, armyId: armyId(i + 1), display, life },
      killReward: [beastRewardId(i + 1)],
    })),
  }),
  grouped('boss2Damage', {
    [id]: tiers.map(([fights], i) => ({ id: i + 1, fights, reward: [woundRewardId(i + 1)] })),
  }),
  table('reward', [
    ...beasts.map(({ gifts }, i) => ({ id: beastRewardId(i + 1), type: 1 as const, award: gifts })),
    ...tiers.map(([, gifts], i) => ({ id: woundRewardId(i + 1), type: 1 as const, award: gifts })),
  ]),
  grouped(
    'army',
    Object.fromEntries(
      beasts.map(({ monster }, i) => [
        armyId(i + 1),
        [{ heroId: monsterId(monster), level: HIDE, star: 0, pos: 1, isBoss: 1, power: teamPower(HIDE) }],
      ]),
    ),
  ),
  // name
  table('str', [
    { ID: 'BroadBeastFallen', TEXT: `${named(0)}给了猛兽最后一击，它退回山中！`, broadcast: CHAT_AND_BANNER, level: 5 },
  ]),
  texts({
    revoltBattleCount: '可战 {0}/{1}',
    revoltLevel: '{0}级',
    revoltQuestVal: '{0}/{1}',
    revoltPower3: '伤害累计{0}',
    lbGlobalPower1: '累计伤害 {0}',
    lbSumPower: '{0}',
    lbRevoltHurts: '{0} 造成{1}伤害',
    lbHolidayBossNeed: '第{0}只退去后，它才现身',
    ruleHolidayBoss:
      '三只猛兽轮流下山，全境共同迎战，前一只退去，后一只才现身。\n每人每日可迎战三次；速战一次用完余下的次数。\n猛兽退去后，人人可领击退礼；自己的伤害累计到数，可领伤害礼。',
  }),
];
