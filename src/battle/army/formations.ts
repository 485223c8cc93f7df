/**
 * Armies out of formations, for the console: `battle.getPlayerArmyData()`.
 *
 * @namespace battle
 */
import { type Point, vec2 } from '#framework/geometry/vec2';
import { isRecord } from '#framework/helpers/records';
import { kuser } from '#framework/kuser';
import { calcHeroEmbattleProp } from '#hero/properties/calcHeroProp';
import { getCompleteHeroProperty } from '#hero/properties/olderPower';
import type { OtherHeroData, PropVector, UserEmbattleRecord } from '#hero/records';
import { getHeroQuality } from '#ui/rows/items';
import { currentSceneBattle } from '../contracts/view.ts';
import { armiesOf, type BattleRecord, type UnitRecord } from '../record/record.ts';
import { fullRage } from '../unit/fullRage.ts';
import { Army } from './army.ts';

const FULL_TROOPS = 1000;

/** The player's heroes at places of a formation, by their sids. Nobody has a name or health yet. */
export function getMainArmyEmbattleData(places: Readonly<Record<string, number>>): Partial<UnitRecord>[] {
  return Object.entries(places).flatMap(([sid, pos]) => {
    const hero = kuser.heroManage.heroes[sid];
    if (!hero) return [];
    const { cid, data } = hero;
    const { tpMax = FULL_TROOPS } = hero.getProperty();
    const { star, tp = tpMax } = data;
    return { hid: cid, pos, sp: 0, spMax: fullRage(cid), tpMax, tp, star, quality: getHeroQuality(cid) };
  });
}

/** The selected team. */
export const getPlayerArmyData = (): Partial<UnitRecord>[] =>
  getMainArmyEmbattleData(kuser.embattle.dsMainEmbattle.value);
export const getMainArmyData = getPlayerArmyData;

/** A team as it stands in the player's document. */
export const getArmyByEmbattleSource = (key: string, team = 0): Partial<UnitRecord>[] =>
  getMainArmyEmbattleData(kuser.remote.fetch(`embattle.${key}.${team}`, {}) as Record<string, number>);

/** One side of a record, on the battlefield that is shown. */
export function spawnArmyFromBattle(record: BattleRecord, index: 0 | 1, pos: Point, dir: Point): Army {
  const army = new Army(armiesOf(record)[index]);
  vec2.fromObjectOut(pos, army.vPos);
  vec2.fromObjectOut(dir, army.vDir);
  currentSceneBattle()?.container.addEntity(army);
  return army;
}

export interface RatedHero {
  heroData: OtherHeroData;
  unitProp: PropVector;
}

/** The first of the strongest. */
function pickStrongest(heroes: readonly OtherHeroData[], rate: (hero: OtherHeroData) => PropVector): RatedHero | null {
  const rated = heroes.map((heroData) => ({ heroData, unitProp: rate(heroData) }));
  return rated.reduce<RatedHero | null>(
    (best, hero) => (best && best.unitProp.power >= hero.unitProp.power ? best : hero),
    null,
  );
}

/** Of another player's selected team; null when the record does not tell. */
export function pickMaxPowerUnit(card: Partial<UserEmbattleRecord>): RatedHero | null {
  const { embattleLastSelect, embattle, level = 1, title = 0, assist, fetter, talent } = card;
  const [key, index] = embattleLastSelect?.main ?? [];
  const team = key !== undefined && index !== undefined && embattle?.[key]?.[index];
  if (!isRecord(team)) return null;
  return pickStrongest(Object.values(team), (hero) =>
    calcHeroEmbattleProp(level, title, hero, team, assist, fetter, talent, true),
  );
}

/** By the older estimate of power, which knows nobody beside them. */
export const pickMaxPowerUnitFromEmbattle = (heroes: readonly OtherHeroData[]): RatedHero | null =>
  pickStrongest(heroes, (hero) => getCompleteHeroProperty(hero));
