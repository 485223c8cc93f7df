/*
 * Moves a unit by charge, blink or jump instead of walking. Each starts an act and leaves a step
 * function that gets the time passed, and all three end in `land`, which returns the unit to its
 * target or to idling. A blink or a jump works on the unit's own place, while a charge moves only
 * the figures until it is over. For that reason entering another act first has to settle a charge
 * that is still running.
 */
import { vec2 } from '#framework/geometry/vec2';
import { ActorAnim } from '../contracts/actor.ts';
import { type ActCallback, type BattleUnit, UnitAct } from '../contracts/unit.ts';
import { getEaseFunc } from '../skill/getEaseFunc.ts';
import { Caster } from './caster.ts';
import { canFight } from './walker.ts';

/**
 * Tag of the charge's pictures, by which they are removed together.
 */
const CHARGE = 'setCharge';
const LEAPS: readonly number[] = [UnitAct.ACT_CHARGE, UnitAct.ACT_BLINK, UnitAct.ACT_JUMP];
const linear = (share: number) => share;

/** What moves a unit beside its feet: skill actions ask for it. */
export abstract class Leaper extends Caster {
  /** where its figures are in a charge: its own point waits for the end */
  private charging: vec2 | undefined;

  protected override enter(act: number, update?: (dt: number) => unknown, callback?: ActCallback): boolean {
    if (this.charging) {
      // another act cuts it short: he goes on from where he is seen
      this.charging.copyOut(this.vPos);
      this.endCharge();
    }
    return super.enter(act, update, callback);
  }

  private endCharge(): void {
    this.charging = undefined;
    this.hero.removeVFXByTag(CHARGE);
  }

  /** A new target waits for the end of a leap, or he would be back where it began. */
  override setAttack(target: BattleUnit | null): void {
    if (LEAPS.includes(this.currAct)) this.target = target;
    else super.setAttack(target);
  }

  /**
   * The step is set only after `enter` has agreed, so a refused charge leaves no trace. The
   * vectors are copied, and the caller may change his own afterwards.
   */
  setCharge(ease: string, pos: vec2, time: number, vfx: readonly number[], rush = true): void {
    if (!this.enter(UnitAct.ACT_CHARGE)) return;
    const { hero } = this;
    const [start, end, point] = [this.vPos.copy(), pos.copy(), this.vPos.copy()];
    const curve = getEaseFunc(ease) ?? linear;
    this.charging = point;
    if (rush && !this.lastSkill?.animStop) {
      for (const figure of this.actorList) figure.setAnim(ActorAnim.ANIM_RUSH, -1, false);
    }
    for (const id of vfx) hero.addVFX(id, hero, CHARGE);
    let passed = 0;
    this.updateFunc = (dt) => {
      passed += dt;
      const isOver = passed >= time;
      // The last step takes the goal itself, so the charge ends exactly there whatever the curve
      // gives. It also keeps a `time` of 0 from being divided by.
      if (isOver) end.copyOut(point);
      else vec2.lerpOut(start, end, curve(passed / time), point);
      this.placeFigures(point, hero.direction);
      if (!isOver) return;
      end.copyOut(this.vPos);
      // Must come before `land`, or the next act would take this for a charge that was cut short.
      this.endCharge();
      this.land();
    };
  }

  /**
   * He stays where he is until the time is up, then stands at the goal at once.
   */
  setBlink(pos: vec2, dir: vec2, time: number): void {
    const [end, heading] = [pos.copy(), dir.copy()];
    let left = time;
    this.enter(UnitAct.ACT_BLINK, (dt) => {
      left -= dt;
      if (left > 0) return;
      this.setPos(end, heading);
      this.land();
    });
  }

  setJump(pos: vec2, time: number, height: number): void {
    const { hero, vPos } = this;
    const [start, end] = [hero.vPos.copy(), pos.copy()];
    const middle = vec2.middle(start, end);
    // A smaller y is higher on the screen, so this lifts the middle of the curve.
    middle.y -= height;
    let passed = 0;
    this.enter(UnitAct.ACT_JUMP, (dt) => {
      passed += dt;
      // The share is held at 1 when the time is reached, also for a `time` of 0.
      vec2.beizerOut(start, middle, end, time > passed ? passed / time : 1, vPos);
      hero.setPos(vPos, hero.direction);
      if (passed >= time) this.land();
    });
  }

  private land(): void {
    // Cleared first, so that the finished leap's step is not left behind for the act that follows.
    this.updateFunc = undefined;
    this.endAct(true);
    // `target` may have been replaced during the leap by `setAttack`; here it is taken up.
    if (canFight(this.target)) this.setAttack(this.target);
    else this.setIdle();
  }
}
