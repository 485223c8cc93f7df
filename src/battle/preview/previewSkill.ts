/** @namespace preview */
import { vec2 } from '#framework/geometry/vec2';
import { table } from '#framework/table';
import type { SkillRow } from '#hero/rows';
import { BtEvent } from '../record/record.ts';
import type { PendingEffect } from './pendingEffect.ts';
import type { PreviewBattle } from './previewBattle.ts';
import type { PreviewUnit } from './previewUnit.ts';
import { calSkillEffect } from './skillEffects.ts';
import { EffectState } from './terms.ts';

/**
 * Merges two optional fields into the row type for the compiler; nothing is added at run time.
 */
declare module '#hero/rows' {
  interface SkillRow {
    /** what has to happen before it can be used; "probability" asks the first parameter */
    trigger?: string;
    triggerParam?: readonly number[];
  }
}

export class PreviewSkill {
  readonly priority: number;
  /** last tick of its pause */
  cdTime: number;
  /** last tick of the cast */
  endTime = 0;
  /** where the caster stood when the cast began */
  readonly vPos = new vec2();
  /**
   * Ordered by delay, which lets `onUpdate` stop at the first one that is not yet due.
   */
  readonly effects: PendingEffect[];
  effectIndex: number;

  constructor(
    private readonly battle: PreviewBattle,
    private readonly unit: PreviewUnit,
    readonly id: number,
    readonly cdata: SkillRow,
  ) {
    const { priority = 0, initCd = 0, effect, effectDelay = [], preAnim = 0 } = cdata;
    this.priority = priority;
    this.cdTime = initCd;
    this.effects = effect
      .flatMap((effectId, i): PendingEffect[] => {
        // Ids without a row drop out. The delay is still read by the place in the original list,
        // so the remaining effects keep their own.
        const row = table.get('effect', effectId, null);
        // May be negative when `preAnim` is longer than the delay; the effect is then due as soon
        // as the skill is cast.
        const delay = (effectDelay[i] ?? 0) - preAnim;
        const rest = { skill: this, src: unit, state: EffectState.noactive, endTime: 0, delay };
        return row ? [{ id: effectId, cdata: row, ...rest }] : [];
      })
      .sort((a, b) => a.delay - b.delay);
    // Standing at the end means nothing is pending until the first cast sets it back to 0.
    this.effectIndex = this.effects.length;
  }

  /** What only lifts properties is never cast. */
  get doesSomething(): boolean {
    return this.effects.some(({ cdata }) => cdata.func);
  }

  /**
   * True when the pause is over: with `cdTime` 10 it holds from tick 11 on.
   */
  get isCd(): boolean {
    return this.battle.tick > this.cdTime;
  }

  get isEnd(): boolean {
    return this.battle.tick > this.endTime;
  }

  get isSkillEnd(): boolean {
    return this.effectIndex >= this.effects.length;
  }

  checkSkillCanUse({ vPos, target, rangeSq }: PreviewUnit, needsRange: boolean): boolean {
    const { isRange, trigger, triggerParam = [] } = this.cdata;
    const isNear = !!target && vec2.distanceSq(vPos, target.vPos) <= rangeSq;
    if (!this.isCd || !(isRange || !needsRange || isNear)) return false;
    // Chance is drawn only after pause and range have been passed. A trigger of another kind
    // refuses the skill, and so does "probability" without a parameter, since comparing with
    // `undefined` is false.
    return !trigger || (trigger === 'probability' && Math.random() < triggerParam[0]);
  }

  useSkill(): void {
    const { battle, cdata, unit } = this;
    const { cd = 0, duration = 0, preAnim = 0 } = cdata;
    this.cdTime = battle.tick + cd;
    this.endTime = battle.tick + duration - preAnim;
    unit.vPos.copyOut(this.vPos);
    battle.addBtEvent({ evt: BtEvent.cast_spell, id: this.id, src: unit.sid });
    // The same effect objects serve each cast, so state and time have to be set anew.
    for (const effect of this.effects) {
      Object.assign(effect, { state: EffectState.active, endTime: battle.tick + effect.delay });
    }
    this.effectIndex = 0;
    // Applies in this very tick what has no delay; the unit itself calls `onUpdate` only from the
    // next tick on.
    this.onUpdate();
  }

  /** Applies what is due. */
  onUpdate(): void {
    while (!this.isSkillEnd && this.effects[this.effectIndex].endTime <= this.battle.tick) {
      // The index moves on before the effect runs. If the effect stops this very skill, the index
      // set by `setSkillStop` therefore stands.
      calSkillEffect(this.battle, this.effects[this.effectIndex++]);
    }
  }

  setSkillStop(): void {
    // One tick back, so that `isEnd` holds at once. `cdTime` is left alone: a broken cast still
    // has to wait out its pause.
    this.endTime = this.battle.tick - 1;
    this.effectIndex = this.effects.length;
  }
}
