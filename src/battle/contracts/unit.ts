/**
 * What the others ask of a unit: a hero in the fight (unit/unit.ts).
 *
 * @namespace battle
 */
import type { Entity } from '#framework/entities/entity';
import type { vec2 } from '#framework/geometry/vec2';
import type { EffectRow } from '#hero/rows';
import type { UnitRow } from '#ui/rows/items';
import type { UnitRecord } from '../record/record.ts';
import type { BattleActor } from './actor.ts';
import type { BattleArmy } from './army.ts';

/** Told at the end of the frame: true when the act is done, false when another one has taken its place. */
export type ActCallback = (done: boolean) => unknown;

/** What it is doing; also static members of `battle.Unit`. */
export const UnitAct = {
  ACT_IDLE: 0,
  ACT_MOVE: 1,
  ACT_ATTACK: 2,
  ACT_FOLLOW: 3,
  ACT_CHARGE: 4,
  ACT_BLINK: 5,
  ACT_JUMP: 6,
  ACT_DEAD: 7,
} as const;

export const BossType = { NOT_BOSS: 0, NORMAL_BOSS: 1, REBEL_BOSS: 2 } as const;

/**
 * `battle.Unit`. Its army makes it. From then on the events of the record drive it: who is its target, what it casts, what
 * it loses. It walks to its target by itself.
 */
export interface BattleUnit extends Entity {
  /** nothing for a unit that stands alone */
  readonly army: BattleArmy | null;
  /** its record, kept up to date */
  readonly udata: UnitRecord;
  readonly heroCdata: UnitRow;
  readonly bossType: number;
  /** in the front row */
  readonly isMelee: boolean;
  readonly currAct: number;
  /** its act has come to its end: the army sets it idle */
  readonly actDone: boolean;
  readonly vPos: vec2;
  readonly vDir: vec2;
  /** the figure that shows it, also while it is dying and after */
  readonly hero: BattleActor;
  /** the hero first; the dead have none. A figure that a story gives to another unit changes both lists. */
  readonly actorList: BattleActor[];
  readonly target: BattleUnit | null;
  readonly isSpelling: boolean;
  /** how fast it casts */
  readonly skillTimeScale: number;
  /** where it stood when its skill began */
  readonly beginSkillPos: vec2;
  /** a view may want to know */
  onDead: () => unknown;

  // its army asks
  initData(record: Partial<UnitRecord>): void;
  enterBattle(): void;
  leaveBattle(): void;
  setPos(pos: vec2, dir: vec2): void;
  setVelo(velo: number): void;
  setIdle(): void;
  setMove(pos: vec2, dir: vec2, form?: number, callback?: ActCallback): void;
  /** Walks behind the army's point. */
  setFollow(offset: vec2): void;
  revive(offset?: vec2): void;
  fadeIn(): void;
  fadeOut(): void;

  // the events of the record ask; `show` is false during a skip
  setAttack(target: BattleUnit | null): void;
  setSkill(skillId: number, hitSpd?: number): void;
  skillEffect(target: BattleUnit, effectId: number): void;
  addBuffVFX(effectId: number): void;
  removeBuffVFX(effectId: number): void;
  damage(
    val: number,
    sVal: number | undefined,
    typ: number | undefined,
    effect: EffectRow | null,
    show: boolean,
    source: BattleUnit | null,
  ): void;
  heal(val: number, typ: number | undefined, show: boolean, hpMax?: number): void;
  setSP(val: number, skill: boolean, show: boolean): void;
  setTP(val: number): void;
  setDead(killed: boolean): void;

  // skill actions ask; times are seconds
  setCharge(ease: string, pos: vec2, time: number, vfx: readonly number[], rush?: boolean): void;
  setBlink(pos: vec2, dir: vec2, time: number): void;
  setJump(pos: vec2, time: number, height: number): void;

  // its figures ask
  /** The living figure that the fewest aim at. */
  pickTarget(): BattleActor | undefined;
  getMaxPawnCount(): number;
}
