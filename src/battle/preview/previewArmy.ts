/** @namespace preview */
import { type Point, vec2 } from '#framework/geometry/vec2';
import { randomPickCnt } from '#framework/helpers/random';
import type { EffectRow } from '#hero/rows';
import { ArmyPos } from '../army/positions.ts';
import type { PreviewBattle } from './previewBattle.ts';
import { type PreviewRecord, PreviewUnit } from './previewUnit.ts';
import { Camp } from './terms.ts';

/** Whom a caster finds first, by his own place. */
const BACK: Readonly<Record<number, readonly number[]>> = {
  0: [2, 3, 4],
  1: [4, 3, 2],
  2: [2, 3, 4],
  3: [3, 2, 4],
  4: [4, 3, 2],
};
/**
 * Both tables are indexed by the caster's place, so places have to lie between 0 and 4.
 */
const FRONT: Readonly<Record<number, readonly number[]>> = { 0: [0, 1], 1: [1, 0], 2: [0, 1], 3: [0, 1], 4: [1, 0] };

/** One side, and whom effects find on it. */
export class PreviewArmy {
  /**
   * If two records share a place, the one with the higher `sid` stays here, while `units` keeps
   * both.
   */
  readonly unitsByPos: Record<number, PreviewUnit> = {};
  readonly unitsBySid: Record<number, PreviewUnit> = {};
  readonly units: readonly PreviewUnit[];
  livesUnits: readonly PreviewUnit[] = [];
  /** who can be meant: alive and not invincible */
  chooseUnits: readonly PreviewUnit[] = [];

  constructor(
    battle: PreviewBattle,
    readonly camp: Camp,
    readonly unitDatas: readonly PreviewRecord[],
  ) {
    // Sorting a copy leaves the caller's records alone. The order by `sid` also decides ties
    // below, since filters and sorts keep it among equals.
    const records = unitDatas.toSorted((a, b) => a.sid - b.sid);
    this.units = records.map((record) => new PreviewUnit(battle, this, record));
    for (const unit of this.units) {
      this.unitsByPos[unit.pos] = unit;
      this.unitsBySid[unit.sid] = unit;
      ArmyPos[camp][unit.pos].copyOut(unit.vPos);
      unit.vDir.set(camp === Camp.Attack ? 1 : -1, 0);
    }
    // Has to come last, as the lists are filtered from the finished `units`.
    this.updateLives();
  }

  /**
   * The lists are kept, not worked out on demand, so this must run after each death. It refreshes
   * `chooseUnits` too, which is drawn from the living.
   */
  updateLives(): void {
    this.livesUnits = this.units.filter((unit) => unit.isAlive());
    this.updateChooseUnits();
  }

  /**
   * Has to run whenever invincibility begins or ends, or effects would go on finding a unit by its
   * former state.
   */
  updateChooseUnits(): void {
    this.chooseUnits = this.livesUnits.filter(({ canChoose }) => canChoose);
  }

  onUnitInvincible(): void {
    this.updateChooseUnits();
  }

  onUnitDead(): void {
    this.updateLives();
  }

  /** `target` of an effect says who is meant. */
  getEffectTargets(unit: PreviewUnit, code: number, { targetNumber = 1, func, args }: EffectRow): PreviewUnit[] {
    // The battle has already chosen the side before it asks, so 103 and 202 can share a branch:
    // the same search runs on another army. An unknown code finds nobody.
    switch (code) {
      case 101:
        return this.findFrontRowTargets();
      case 102:
        return this.findBackenRowTargets();
      case 103:
      case 202:
        return this.findAllTargets();
      case 104:
        return this.chooseUnits.filter(({ pos }) => pos === unit.pos);
      case 105:
        return this.findHpMaxTarget();
      case 108:
      case 203:
        return this.findRandomTarget(targetNumber);
      case 110:
        // The choice is stored in the caster, so later effects with this code stay on the same
        // target and do not search again.
        if (!unit.target) unit.setTarget(this.findNearestTarget(unit));
        return unit.target ? [unit.target] : [];
      case 113:
        // Unlike 110, this leaves the caster's own target as it is. The `flat` turns "nobody" into
        // an empty list.
        return [this.findNearestTarget(unit) ?? []].flat();
      case 116:
        return this.findBackenRowSingleTargets(unit);
      case 118:
        return func === 'shockwave' ? this.findAllEnemeyInRaduis(unit, Number(args?.[0])) : [];
      case 201:
        return [unit];
      default:
        return [];
    }
  }

  findNearestTarget({ vPos }: PreviewUnit): PreviewUnit | undefined {
    const distance = (unit: PreviewUnit) => vec2.distanceSq(vPos, unit.vPos);
    // Squared distances sort just as the plain ones do. `toSorted` matters: sorting in place would
    // disturb the shared list and with it the order of ties.
    return this.chooseUnits.toSorted((a, b) => distance(a) - distance(b))[0];
  }

  findHpMaxTarget(): PreviewUnit[] {
    // Goes by the health a unit has now, not by its maximum.
    return this.chooseUnits.toSorted((a, b) => b.hp - a.hp).slice(0, 1);
  }

  findRandomTarget(count = 1): PreviewUnit[] {
    return randomPickCnt(this.findAllTargets(), count);
  }

  findFrontRowTargets(): PreviewUnit[] {
    // Rows follow from the place alone. An empty row gives an empty list here; `findTargets` of
    // the battle may then put in the caster's target.
    return this.chooseUnits.filter(({ isMelee }) => isMelee);
  }

  findBackenRowTargets(): PreviewUnit[] {
    return this.chooseUnits.filter(({ isMelee }) => !isMelee);
  }

  findBackenRowSingleTargets({ pos }: PreviewUnit): PreviewUnit[] {
    return this.firstOf(BACK[pos]);
  }

  findFrontRowSingleTargets({ pos }: PreviewUnit): PreviewUnit[] {
    return this.firstOf(FRONT[pos]);
  }

  private firstOf(places: readonly number[]): PreviewUnit[] {
    // Asks `canChoose` afresh for each place in turn. From place 3, `BACK` tries 3, then 2, then
    // 4, and an empty place is passed over.
    const found = places.map((pos) => this.unitsByPos[pos]).find((unit) => unit?.canChoose);
    return found ? [found] : [];
  }

  findAllTargets(): PreviewUnit[] {
    // A copy, so that a caller may rearrange it without touching the shared list.
    return this.chooseUnits.slice();
  }

  /** Along the way from `origin` towards a point, as far as that or as `length` says. */
  findAllEnemyInRect(origin: Point, toward: Point, halfWidth: number, length = 0): PreviewUnit[] {
    const axis = vec2.normalize(vec2.direction(toward, origin));
    // A `length` of 0 counts as none given, and the road then ends at the point itself.
    const reach = length || vec2.distance(origin, toward);
    return this.chooseUnits.filter(({ vPos }) => {
      const offset = vec2.sub(vPos, origin);
      const along = vec2.dot(offset, axis);
      const across = offset.x * axis.y - offset.y * axis.x;
      // `along` is the way covered on the axis, `across` the distance to its side. With axis (1,
      // 0) and offset (6, 2) they are 6 and -2, so the unit is found from a reach of 6 and a half
      // width of 2 upwards. Units behind the origin have a negative `along`.
      return along >= 0 && along <= reach && Math.abs(across) <= halfWidth;
    });
  }

  findAllEnemeyInRaduis({ vPos }: PreviewUnit, limit: number): PreviewUnit[] {
    // The limit is held against the squared distance, and a unit exactly on it is left out: 9 away
    // counts as 81 and is within 100, 10 away is not.
    return this.chooseUnits.filter((unit) => vec2.distanceSq(vPos, unit.vPos) < limit);
  }

  checkHasTargetInRaduis(unit: PreviewUnit, limit: number): boolean {
    return this.findAllEnemeyInRaduis(unit, limit).length > 0;
  }
}
