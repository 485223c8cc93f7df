/**
 * The floors of the tower: who guards them, and what they give. All of it follows from the level that somebody should have
 * who stands there (`levelAtFloor`), so a change of `../curves.ts` moves the whole tower.
 */
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { heroNamed, originals } from '../cast.ts';
import { HOUR_IN_DIAMONDS, hourly, levelAtFloor, teamPower } from '../curves.ts';
import { lineUp } from '../fights/lineUp.ts';
import { towerFieldIds } from '../fights/maps.ts';
import { soldierIds, towerArmyId } from '../ids.ts';
import { grouped, table } from '../table.ts';

const { ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_RECRUIT, ITEM_HERO_SOUL, ITEM_RECRUIT_COST } = itemIds;

type Line = 1 | 2;
const LINES: Line[] = [1, 2];
const FLOORS = Array.from({ length: 200 }, (_, i) => i + 1);
const TEAM = 5;
/** One in so many floors pays once more, and one in so many is held by somebody whom everybody knows. */
const [GIFT, GENERAL, SUMMIT] = [5, 10, 50];

// Who stands there

/** From the foot of the tower to its top, and again. */
const generals = [
  ...['huanggai', 'gongsunzan', 'xiahouyuan', 'ganning', 'yuanshao', 'zhangliao', 'huangzhong', 'menghuo', 'xuchu'],
  ...['dianwei', 'machao', 'sunce', 'zhangfei', 'zhouyu', 'dongzhuo', 'zhaoyun', 'simayi', 'guanyu', 'caocao', 'lvbu'],
].map((name) => heroNamed(name));

/** What a team of this power can beat. The second team of whoever has two is weaker than the first. */
const STRENGTH: Record<Line, number[]> = { 1: [0.8], 2: [0.7, 0.5] };
/** A master is so many times as strong as those around him. */
const MASTER = 1.4;

function masterOf(line: Line, floor: number, team: number): number {
  if (floor % GENERAL || team) return originals[(floor * 7 + line * 3 + team * 11) % originals.length].id;
  return generals[(floor / GENERAL - 1 + 7 * (line - 1)) % generals.length];
}

function guardsOf(line: Line, floor: number, team: number) {
  const level = levelAtFloor(line, floor);
  const master = masterOf(line, floor, team);
  const share = (teamPower(level) * STRENGTH[line][team]) / (TEAM - 1 + MASTER);
  const army = Array.from({ length: TEAM }, (_, i) => ({
    heroId: i ? soldierIds[(floor + i + team) % soldierIds.length] : master,
    level: Math.floor(level),
    star: i ? 0 : Math.floor(level / 10),
    isBoss: i ? undefined : 1,
    power: Math.round(share * (i ? 1 : MASTER)),
  }));
  return lineUp(army);
}

const teamsOf = (line: Line) => Array.from({ length: line }, (_, team) => team);

// What it gives

/** Half an hour of loot, with each victory and each sweep. */
const each = (level: number): ItemCount[] => [
  [ITEM_HERO_SOUL, 2],
  [ITEM_GOLD, Math.round(hourly(level).gold / 10)],
];

/** Two hours, only once. */
function once(floor: number): ItemCount[] | undefined {
  if (floor % GIFT) return undefined;
  if (floor % SUMMIT === 0) return [[ITEM_HERO_RECRUIT, 1]];
  return floor % GENERAL
    ? [[ITEM_RECRUIT_COST, 2]]
    : [
        [ITEM_DIAMOND, HOUR_IN_DIAMONDS],
        [ITEM_RECRUIT_COST, 1],
      ];
}

const byLine = <T>(make: (line: Line) => T): Record<Line, T> => ({ 1: make(1), 2: make(2) });

export default [
  table(
    'KillGeneralType',
    LINES.map((id) => ({ id, level: 1, banner: `WZZT-LDXZ0${id}`, mapId: towerFieldIds[id - 1] })),
  ),
  grouped(
    'killGeneral',
    byLine((line) =>
      FLOORS.map((layer) => ({
        ...{ id: layer, layer },
        bossArmy: teamsOf(line).map((team) => towerArmyId(line, layer, team)),
        firstRewardShow: once(layer),
        rewardShow: each(levelAtFloor(line, layer)),
      })),
    ),
  ),
  grouped(
    'army',
    Object.fromEntries(
      LINES.flatMap((line) =>
        FLOORS.flatMap((floor) =>
          teamsOf(line).map((team) => [towerArmyId(line, floor, team), guardsOf(line, floor, team)]),
        ),
      ),
    ),
  ),
  table('const', {
    /** diamonds for the first, second, … sweep that is bought on a day: twice its worth, and rising */
    KILL_GENERAL_SWEEP_COST: { value: [ITEM_DIAMOND, [25, 30, 35, 45, 50]] },
    /** diamonds for the first, second, … reset of a line on a day */
    KILL_GENERAL_REFRESH: { value: [50, 100, 200] },
  }),
];
