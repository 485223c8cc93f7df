/**
 * What the others ask of an army (army/army.ts).
 *
 * @namespace battle
 */
import type { Entity } from '#framework/entities/entity';
import type { vec2 } from '#framework/geometry/vec2';
import type { UnitRecord } from '../record/record.ts';
import type { ActCallback, BattleUnit } from './unit.ts';

/** Pixels a second. */
export const VELO_WALK = 300;
export const VELO_DASH = 1000;
/** everybody at his own speed */
export const VELO_BATTLE = -1;
export const VELO_ARMY_BATTLE = 200;

export const ARMYTYPE = { attack: 0, defend: 1 } as const;

/** Five against five, or ten against ten. */
export const ARMY_FORM_TYPE = { Normal: 0, TEN_V_TEN: 1 } as const;

/**
 * `battle.Army`. Views make it and walk it in, or the fight does when it is given none. It makes its units when the view's
 * container creates it. The dead stay in both maps.
 */
export interface BattleArmy extends Entity {
  data: UnitRecord[];
  readonly vPos: vec2;
  readonly vDir: vec2;
  armyType: number;
  /** the player's own: green bars, and nothing falls out of its dead */
  isFriend: boolean;
  readonly unitByPos: Readonly<Record<number, BattleUnit>>;
  readonly unitBySid: Readonly<Record<number, BattleUnit>>;
  readonly liveCount: number;
  readonly deadCount: number;
  readonly hpMax: number;

  // the fight asks
  /** The units at the records' places take over their numbers. */
  setData(records: readonly UnitRecord[]): void;
  /** Another line-up: who is in both walks to his new place. */
  updateEmbattle(records: readonly UnitRecord[], pos: vec2, dir: vec2, callback?: () => unknown): void;
  enterBattle(): void;
  leaveBattle(): void;
  setVelo(velo: number): void;

  // the view asks
  setFollow(pos: vec2, dir: vec2, callback?: ActCallback): void;
  setMove(pos: vec2, dir: vec2, callback?: ActCallback): void;
  teleport(pos: vec2, dir: vec2): void;
  setIdle(): void;

  // the settings ask
  updatePawnShow(): void;

  // units and skill actions ask
  setDead(unit: BattleUnit): void;
  reviveUnit(unit: BattleUnit): void;
  getRandomUnit(): BattleUnit | null;
}
