/** Who fights: a player's heroes, an army of the tables, or units picked by hand. */
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { strangerInWorld, strangerOf } from '#hero/properties/strangers';
import type { OtherEmbattle, OtherHeroData, PropVector } from '#hero/records';
import { formationRecord } from '#server/records';
import type { ArmyRow } from '#ui/rows/armies';
import { getHeroQuality, unitOf } from '#ui/rows/items';
import { propertiesOf } from '../rating.ts';
import type { Player } from '../world.ts';
import { withFactions } from './factions.ts';
import type { Fighter } from './fighter.ts';

/** The second team stands below the first. */
export const TEAM = 5;
/** Each side counts from its own number. */
export const FIRST_SID = [1, 101];

export type Somebody = Omit<Fighter, 'sid'>;

/** Troops are full as long as nothing tells of them. */
const TROOPS = 100;

function fighterOf(hero: OtherHeroData, pos: number, property: PropVector): Somebody {
  const { cid, level, star, skills = {} } = hero;
  const spMax = getConst<number[]>('MAX_RAGE', [])[unitOf(cid).job] ?? 0;
  const hpMax = Math.round(property.hpMax);
  return {
    ...{ key: cid, hid: cid, pos, level, star, quality: getHeroQuality(cid) },
    ...{ hp: hpMax, hpMax, sp: Math.min(property.intSp, spMax), spMax, tp: TROOPS, tpMax: TROOPS },
    skills,
    property,
  };
}

/** The level of the world, and how armies of this kind grow with it: a group of "worldProp". */
export type World = [kind: number, level: number];

function fighterOfRow(row: ArmyRow, pos: number, world?: World): Somebody {
  const { hero, property } = world ? strangerInWorld(row, ...world) : strangerOf(row);
  return { ...fighterOf(hero, pos, property), isBoss: Number(row.isBoss ?? 0) };
}

export const armyOf = (armyId: number, world?: World): Somebody[] =>
  Object.entries(table.getGroup('army', armyId) ?? {}).map(([key, row], i) => ({
    ...fighterOfRow(row, row.pos ?? i, world),
    key: row.seq ?? Number(key),
  }));

/** Each with the same level. */
export const unitsOf = (ids: readonly number[], level: number): Somebody[] =>
  ids.map((heroId, pos) => fighterOfRow({ heroId, level }, pos));

/** The chosen team of a player, or both. */
export function teamsOf(player: Player, both = false): Somebody[][] {
  const formation = formationRecord(player);
  const [key, selected] = formation.embattleLastSelect.main;
  const teams: Partial<Record<number, OtherEmbattle>> = formation.embattle[key] ?? {};
  return (both ? [0, 1] : [selected]).map((number) => {
    const team = teams[number] ?? {};
    const properties = propertiesOf(formation, team);
    return Object.entries(team).map(([pos, hero]) => fighterOf(hero, Number(pos), properties[pos]));
  });
}

/** One side of a fight, of one team or two. */
export const sideOf = (teams: readonly (readonly Somebody[])[], side: 0 | 1): Fighter[] =>
  withFactions(teams.flatMap((team, group) => team.map((one) => ({ ...one, pos: one.pos + group * TEAM })))).map(
    (one, i) => ({ ...one, sid: FIRST_SID[side] + i }),
  );
