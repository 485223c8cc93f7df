/**
 * Combat power: the one number by which heroes, teams and enemies are compared.
 *
 * @namespace hero2
 */
import { sum } from '#framework/helpers/lists';
import { warn } from '#framework/log';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { BASIC_PROPS, RATIO_PROPS } from '#items/propertyKeys';
import type { ArmyRow } from '#ui/rows/armies';
import type { OtherHeroData, PropVector } from '../records.ts';
import type { WorldPropRow } from '../rows.ts';
import type { Vector } from './vectors.ts';

type Weights = Record<'a' | 'b' | 'c' | 'd' | 'e' | 'f' | 'g' | 'm', number>;

/** Read once for each set of tables. */
const weights = new WeakMap<object, Weights>();

function readWeights(): Weights {
  const constants = table.getAll('const') ?? {};
  const known = weights.get(constants);
  if (known) return known;
  const weigh = (name: string, fallback?: number) => {
    const weight = getConst<number | null>(`CALC_POWER_${name}`, fallback ?? null);
    if (weight === null) warn(`CALC_POWER_${name} is missing and counts as 0`);
    return weight ?? 0;
  };
  const [a, b, c, d, e, f, m] = [...'abcdefm'].map((name) => weigh(name));
  const read = { a, b, c, d, e, f, g: weigh('g', 0.005), m };
  weights.set(constants, read);
  return read;
}

type Rated = Pick<OtherHeroData, 'cid' | 'skills'>;
export type Strength = Omit<PropVector, 'atkSpd' | 'intSp' | 'power'>;

export function calcHeroPower({ cid, skills = {} }: Rated, prop: Strength): number {
  const unit = table.get('unit', cid, null);
  if (!unit) return 0;
  const blow = table.get('skill', unit.skills?.[0] ?? 0, null);
  const seconds = 0.1 * (blow?.cd ?? 0) || 1;
  const attack = unit.phyAtk ? prop.phyAtk : prop.magAtk;
  const levels = sum(Object.entries(skills).map(([id, level]) => (table.get('skill', id, null)?.hide ? 0 : level)));
  return weighPower(prop, attack / seconds, levels);
}

/** `attack` is that of a second, `levels` the sum of those of his skills. */
export function weighPower(prop: Strength, attack: number, levels: number): number {
  const { a, b, c, d, e, f, g, m } = readWeights();
  const core = attack * a + prop.hpMax * b + (prop.phyDef + prop.magDef) * c;
  const luck = 1 + (prop.hitRat + prop.evdRat) * d + (prop.crtRat + prop.atcRat) * e;
  const force = 1 + (prop.subDmg + prop.addDmg) * f;
  return Math.floor(core * luck * force * (1 + levels * g) + levels * m);
}

/** The modes whose enemies grow with the world. */
export const WorldLevelPlayway = { revolt: 1, globalBoss: 2, battleField: 3 } as const;

/** Of an enemy army, whose strength may follow the level of the world. */
export function getArmyPower(armyId: number, worldPropId?: number, worldLevel?: number): number {
  const rows = Object.values(table.getGroup('army', armyId) ?? {});
  if (!worldLevel) return sum(rows.map(({ power }) => power));
  const world = table.getFromGroup<WorldPropRow>('worldProp', worldPropId ?? 0, worldLevel);
  return sum(
    rows.map((row) => {
      const { skills, strength } = grownWith(world, row);
      return calcHeroPower({ cid: row.heroId, skills }, strength);
    }),
  );
}

/** What an enemy has at a level of the world. */
export function grownWith(world: WorldPropRow, { heroId, prop }: ArmyRow) {
  const unit = table.get('unit', heroId);
  const strength: Vector = {};
  for (const key of BASIC_PROPS) strength[key] = (unit[key] || 1) * (world[key] || 1) * (prop?.[key] || 1);
  for (const key of RATIO_PROPS) strength[key] = (unit[key] ?? 0) + (world[key] ?? 0) + (prop?.[key] ?? 0);
  const skills = Object.fromEntries((unit.skills ?? []).map((id) => [id, world.skillLv]));
  return { skills, strength: strength as Strength };
}
