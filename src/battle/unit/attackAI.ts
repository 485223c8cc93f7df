/** @namespace battle */
import { director } from '#framework/director';
import { FSM } from '#framework/entities/fsm';
import { vec2 } from '#framework/geometry/vec2';
import { table } from '#framework/table';
import type { SkillRow } from '#hero/rows';
import { TICK_MS, TICK_SEC } from '../contracts/battle.ts';
import { type BattleUnit, UnitAct } from '../contracts/unit.ts';
import { currentSceneBattle } from '../contracts/view.ts';

/**
 * Used when the unit's row is missing or names no `atkRng`.
 */
const RANGE = 100;
const NORMAL_ATTACK = 1;

interface Attack {
  id: number;
  /** ticks until it is ready */
  cd: number;
  cdata: SkillRow;
}

/** Lets a unit that no record moves strike at somebody, for a point each time: it is only to be looked at. */
export class AttackAI extends FSM {
  readonly range: number;
  /**
   * Only skills of type `NORMAL_ATTACK` whose row exists, in the order of the unit's row. The
   * entries belong to this instance, so `cd` can be counted down in them.
   */
  readonly skills: Attack[];
  target: BattleUnit | null = null;

  constructor(readonly owner: BattleUnit) {
    super();
    const { atkRng, skills = [] } = table.get('unit', owner.udata.hid, null) ?? {};
    this.range = atkRng ?? RANGE;
    this.skills = skills.flatMap((id) => {
      const cdata = table.get('skill', id, null);
      return cdata?.type === NORMAL_ATTACK ? [{ id, cd: cdata.initCd ?? 0, cdata }] : [];
    });
    // Once the owner is gone, waits that are still pending see `isFinished` and do nothing.
    owner.byDestroy(() => {
      this.isFinished = true;
    });
  }

  setTarget(target: BattleUnit | null): void {
    if (target === this.target) return;
    this.target = target;
    // Only a sleeper is woken. In any other state the new target is simply used from then on, also
    // by effects of a running skill that are still to come.
    if (this.checkTarget() && this.state === 'sleep') this.toState('idle');
  }

  checkTarget(): boolean {
    return !!this.target && this.target.currAct !== UnitAct.ACT_DEAD;
  }

  protected override onCreate(): void {
    this.toState(this.checkTarget() ? 'idle' : 'sleep');
  }

  protected override onDestroy(): void {}

  protected override onUpdate(): void {
    super.onUpdate();
    if (this.state === 'sleep') return;
    // `tickSec` is in seconds and `cd` in ticks: an update of half a tick takes 0.5 off. This goes
    // on during a skill too, but not in sleep.
    for (const skill of this.skills) if (skill.cd > 0) skill.cd -= director.tickSec / TICK_SEC;
  }

  private get isNear(): boolean {
    // Compares squares to spare the root. The bound is exclusive: with a range of 100, a distance
    // of 99 is near and 100 is not.
    return !!this.target && vec2.distanceSq(this.owner.vPos, this.target.vPos) < this.range ** 2;
  }

  idleUpdate(): void {
    if (this.isNear) this.tryUseSkill();
    else this.toState('move');
  }

  moveBegin(): void {
    this.owner.setAttack(this.target);
  }

  moveUpdate(): void {
    if (this.isNear) this.tryUseSkill();
  }

  tryUseSkill(): boolean {
    // The first ready skill wins, so the order in the row is the priority. When none is ready, the
    // state stays and the next update asks again.
    const ready = this.skills.findIndex(({ cd }) => cd <= 0);
    if (ready >= 0) this.toState('skill', ready);
    return ready >= 0;
  }

  skillBegin(index: number): void {
    const skill = this.skills[index];
    const { id, cdata } = skill;
    const { effect, effectDelay = [], duration = 0, cd = 0 } = cdata;
    // The cooldown starts with the cast, not with its end.
    skill.cd = cd;
    this.owner.setSkill(id);
    for (const [i, effectId] of effect.entries()) {
      // Only effects with a `func` are timed here; `Caster.setSkill` sees to those without one
      // itself.
      if (table.get('effect', effectId, null)?.func) {
        this.later((effectDelay[i] ?? 0) * TICK_MS, () => this.apply(effectId));
      }
    }
    this.later(duration * TICK_MS, () => this.toState('idle'));
  }

  /** The waits end with the view. */
  private later(ms: number, call: () => void): void {
    currentSceneBattle()?.setTimeout(() => this.isFinished || call(), this, ms);
  }

  /**
   * Reads the target when the effect is due, not when the skill began, and does nothing if there
   * is none by then.
   */
  private apply(effectId: number): void {
    const { owner, target } = this;
    const row = table.get('effect', effectId, null);
    if (!target || !row) return;
    owner.skillEffect(target, effectId);
    if (row.func === 'phyHurt' || row.func === 'magHurt') target.damage(1, 0, 1, row, true, owner);
    else if (row.func === 'heal') owner.heal(1, 1, true);
    else if (row.func === 'projectile') {
      const [missile, follow] = row.args ?? [];
      const velo = table.get('projectile', Number(missile), null)?.velo ?? 0;
      // Milliseconds in the air: a distance of 300 at a `velo` of 600 gives 500. Without a speed
      // the following effects are due after 0 ms.
      const flight = velo > 0 ? (vec2.distance(owner.vPos, target.vPos) / velo) * 1000 : 0;
      // `follow` may be a single id, a list or absent; each id comes back through `apply`, so a
      // hit can set off further effects.
      for (const next of [follow ?? []].flat()) this.later(flight, () => this.apply(Number(next)));
    }
  }
}
