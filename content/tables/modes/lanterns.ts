/** The dungeons of the day: each is a lantern with a good of its own, and guards who fight in their own way. */
import type { FieldName } from '../fights/maps.ts';
import { monsterId, soldierIds } from '../ids.ts';

const [BLADE, SCOUT, MEDIC, ARCHER, AUGUR, GUARD] = soldierIds;
const [TIGER, ELEPHANT, OX, QILIN] = [0, 1, 2, 3].map(monsterId);

export interface Lantern {
  /** as its pictures call it */
  name: string;
  /** of the player */
  level: number;
  /** of the realm */
  day?: number;
  /** free challenges of a day */
  count: number;
  field: FieldName;
  /** who leads, from the first grade to the last */
  captains: string[];
  guards: number[];
}

export const lanterns: readonly Lantern[] = [
  {
    // robbers, who are after whoever stands behind
    ...{ name: 'gold', level: 15, count: 2, field: 'village', guards: [SCOUT, SCOUT, BLADE, ARCHER] },
    captains: ['yuanshao', 'ganning', 'lvmeng', 'zhurong', 'zhangliao', 'dongzhuo', 'diaochan', 'lvbu'],
  },
  {
    // an army as it should be
    ...{ name: 'exp', level: 15, count: 2, field: 'camp', guards: [GUARD, BLADE, ARCHER, MEDIC] },
    captains: ['huanggai', 'xiahouyuan', 'jiangwei', 'huangzhong', 'xiahoudun', 'machao', 'zhaoyun', 'guanyu'],
  },
  {
    // a wall of shields
    ...{ name: 'forge', level: 24, count: 2, field: 'stronghold', guards: [GUARD, GUARD, OX, ARCHER] },
    captains: ['huanggai', 'xuchu', 'menghuo', 'dianwei', 'zhangfei', 'dongzhuo', 'sunquan', 'caocao'],
  },
  {
    // sages behind a thin line
    ...{ name: 'jade', level: 30, count: 1, field: 'river', guards: [GUARD, GUARD, AUGUR, MEDIC] },
    captains: ['lusu', 'xiaoqiao', 'pangtong', 'zhenji', 'guojia', 'luxun', 'zhouyu', 'zhugeliang'],
  },
  {
    // beasts, and who has tamed them
    ...{ name: 'rune', level: 35, day: 5, count: 1, field: 'underworld', guards: [TIGER, ELEPHANT, QILIN, TIGER] },
    captains: ['xunyu', 'zuoci', 'menghuo', 'huatuo', 'zhangjiao', 'luxun', 'simayi', 'liubei'],
  },
];

export const GRADES = 8;
const LAST_LEVEL = 92;

/** From which level on each grade is open: the first with its lantern, the others ever further apart. */
export const gradeLevels = ({ level }: Lantern): number[] =>
  Array.from({ length: GRADES }, (_, i) => Math.round(level * (LAST_LEVEL / level) ** (i / (GRADES - 1))));
