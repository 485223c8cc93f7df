/**
 * Who fights and belongs to no player: heroes, soldiers and beasts of the table "army".
 *
 * @namespace hero2
 */
import { table } from '#framework/table';
import { BASIC_PROPS } from '#items/propertyKeys';
import type { ArmyRow } from '#ui/rows/armies';
import { unitOf } from '#ui/rows/items';
import type { OtherHeroData, PropVector } from '../records.ts';
import { calcHeroProp } from './calcHeroProp.ts';
import { calcHeroPower, grownWith } from './power.ts';
import { addProp, getProp } from './vectors.ts';

export interface Stranger {
  hero: OtherHeroData;
  property: PropVector;
}

/** All that his stars have opened has grown with him. */
export function strangerOf({ heroId: cid, level = 1, star = 0, prop }: ArmyRow): Stranger {
  const unit = unitOf(cid);
  const learned = unit.skills.filter((id) => (table.get('skill', id, null)?.star ?? 0) <= star);
  const hero = { cid, level, star, skills: Object.fromEntries(learned.map((id) => [id, level])) };
  const property = calcHeroProp(hero, level, 0);
  if (!table.get('item', cid, null)) {
    // soldiers and beasts have no stars, which bring the heroes what they begin with
    Object.assign(property, addProp({ ...property }, getProp(unit, BASIC_PROPS), BASIC_PROPS));
  }
  for (const key of BASIC_PROPS) property[key] *= prop?.[key] ?? 1;
  property.power = calcHeroPower(hero, property);
  return { hero, property };
}

/** As strong as `getArmyPower` says for this level of the world. */
export function strangerInWorld(row: ArmyRow, worldPropId: number, level: number): Stranger {
  const { heroId: cid, star = 0 } = row;
  const { atkSpd = 0, intSp = 0 } = unitOf(cid);
  const { skills, strength } = grownWith(table.getFromGroup('worldProp', worldPropId, level), row);
  const property: PropVector = { ...strength, atkSpd, intSp, power: 0 };
  const hero = { cid, level, star, skills };
  property.power = calcHeroPower(hero, property);
  return { hero, property };
}
