/*
 * Plays a unit's casts: a cast sets the hero's animation and pictures going, plans its own end and
 * times those effects that have no action. Effects with an action arrive from outside through
 * `skillEffect`, which shows them and then hands the action on. The speed of the latest cast,
 * `skillTimeScale`, is shared by all of this: it stretches the waits and sets the pace of figures
 * and pictures. States are counted apart from casts in `Buffs`, and a unit that is neither held
 * nor casting takes up its attack again when a state is removed.
 */
import { reportError } from '#framework/debug/crash';
import { director } from '#framework/director';
import { vec2 } from '#framework/geometry/vec2';
import { clamp } from '#framework/helpers/numbers';
import { error } from '#framework/log';
import { sound } from '#framework/sound';
import { table } from '#framework/table';
import type { EffectRow, SkillRow } from '#hero/rows';
import type { UnitRow } from '#ui/rows/items';
import { ActorAct, type BattleActor } from '../contracts/actor.ts';
import { TICK_MS, TICK_SEC } from '../contracts/battle.ts';
import type { BattleUnit } from '../contracts/unit.ts';
import { type BattleView, currentSceneBattle } from '../contracts/view.ts';
import type { UnitRecord } from '../record/record.ts';
import { callSkillEffect } from '../skill/callSkillEffect.ts';
import { effectSound } from '../skill/effectSound.ts';
import { SkillName } from '../vis/skillName.ts';
import { Buffs } from './buffs.ts';
import { Walker } from './walker.ts';

/** What "effect" says of who is meant. */
const [TARGET, HIMSELF] = [110, 201];
/** Shown on the caster. */
const ON_CASTER = 1;
/** What moves the caster: such a cast ends when another one does. */
const MOVES = ['grab', 'charge', 'blink', 'jump'];
/** from the figure's head to a banner */
const BANNER_GAP = 30;
/** So far below the top of the screen a banner begins at least, or the heads of both sides would lie over it. */
const HEADS = 80;
/**
 * Keeps `skillTimeScale` above 0, since waits are divided by it.
 */
const SLOWEST = 0.1;

/**
 * Looks up each effect's row, in the order of the ids; the index therefore also fits `effect` and
 * `effectDelay` of the skill.
 */
const effectsOf = ({ effect = [] }: SkillRow): EffectRow[] => effect.map((id) => table.get('effect', id));

/** A unit's skills, their effects and its states, as they are seen. */
export abstract class Caster extends Walker {
  abstract readonly udata: UnitRecord;
  abstract readonly heroCdata: UnitRow;
  inBattle = false;
  isSpelling = false;
  skillTimeScale = 1;
  lastSkillId: number | undefined;
  lastEffectId: number | undefined;
  readonly beginSkillPos = new vec2();
  protected lastSkill: SkillRow | undefined;
  private readonly buffs = new Buffs();
  /**
   * Cancels the planned end of the current cast; undefined when none is planned.
   */
  private forgetEnd: (() => void) | undefined;

  protected abstract self(): BattleUnit;

  /**
   * The order matters: `lastSkill` and `skillTimeScale` must be set before `awaitEnd`, which reads
   * both to decide whether and when the cast ends.
   */
  setSkill(skillId: number, hitSpd = 0): void {
    if (!this.actorList.length) return; // he has fallen
    const skill = table.get('skill', skillId);
    const effects = effectsOf(skill);
    const view = currentSceneBattle();
    this.lastSkillId = skillId;
    this.lastSkill = skill;
    // Keeps the place where the cast began, as a copy that does not follow the unit.
    this.vPos.copyOut(this.beginSkillPos);
    if (this.inBattle && skill.preAnim) {
      view?.setPreAnim([this.hero], skill.preAnim * TICK_SEC);
      this.hero.resume();
    }
    if (skill.sound) sound.playSkillSound(skill.sound);
    // A `hitSpd` of 0.5 gives 1.5, so waits shrink to two thirds; -0.95 would give 0.05 and is
    // held at 0.1.
    this.skillTimeScale = Math.max(SLOWEST, 1 + hitSpd);
    this.animate(skill);
    this.isSpelling = true;
    this.awaitEnd(skill, view);
    for (const [i, effect] of effects.entries()) {
      if (!effect.func) this.applyLater(skill.effect[i], effect, skill.effectDelay?.[i] ?? 0, view);
    }
    if (view && skill.namePic && this.hero.cdata.portrait) this.showName(view, skill.namePic, this.hero.cdata.portrait);
  }

  private animate({ vfx = [], anim, loop = 1, animStop }: SkillRow): void {
    const { hero, skillTimeScale, target } = this;
    for (const id of vfx) this.wear(hero, id, hero, skillTimeScale, 'skill');
    hero.timeScale = skillTimeScale;
    // Turns the hero to the target; without one he keeps his direction.
    if (target) hero.direction = vec2.direction(target.vPos, this.vPos);
    if (anim) hero.setAnim(anim, loop, animStop !== 1);
  }

  /**
   * `addVFX` may give nothing back; only a picture that exists gets the pace.
   */
  private wear(figure: BattleActor, id: number, source: BattleActor, timeScale: number, tag?: string): void {
    const picture = figure.addVFX(id, source, tag);
    if (picture) picture.timeScale = timeScale;
  }

  /** On the clock of the record; outside of a fight, on the view's. */
  private awaitEnd({ duration = 0, preAnim = 0 }: SkillRow, view: BattleView | undefined): void {
    // The end of an earlier cast is cancelled first, or its timer would cut the new one short.
    this.forgetEnd?.();
    this.forgetEnd = undefined;
    if (!view || this.needPersistSkill()) return;
    // The part before `preAnim` is left out: a duration of 30 with a `preAnim` of 10 at double
    // speed leaves 10 ticks. The player's clock takes ticks, the view's takes milliseconds.
    const ticks = (duration - preAnim) / this.skillTimeScale;
    const player = view.battle?.player;
    if (player) {
      const id = player.setTimeout(this.onSkillEnd, this, ticks);
      this.forgetEnd = () => player.clearTimeout(id);
    } else {
      const id = view.setTimeout(this.onSkillEnd, this, ticks * TICK_MS);
      this.forgetEnd = () => view.clearTimeout(id);
    }
  }

  /** Whether the skill moves him: the end of the next cast ends it. */
  needPersistSkill(): boolean {
    return !!this.lastSkill && effectsOf(this.lastSkill).some(({ func }) => func && MOVES.includes(func));
  }

  /** Effects without an action come by the table; all others when the record says so. */
  private applyLater(id: number, { target }: EffectRow, delay: number, view: BattleView | undefined): void {
    // With no action there is nobody else to name the target, so the row itself must say one of
    // the two.
    if (target !== TARGET && target !== HIMSELF) {
      error(`技能效果(ID=${id})没填技能效果(func), 且目标不是110也不是201`);
      return;
    }
    // Chosen at the cast, not when the delay is over: a change of target in between does not
    // redirect the effect.
    const unit = target === TARGET ? this.target : this.self();
    if (unit) view?.setTimeout(this.skillEffect, this, (delay * TICK_MS) / this.skillTimeScale, unit, id);
  }

  /** The banner stands above his head, also when a spotlight has made him larger, and within what is seen of the field. */
  private showName({ world }: BattleView, namePic: string, portrait: string): void {
    const { hero, heroCdata, udata } = this;
    const banner = new SkillName(portrait, namePic, heroCdata.name, udata.quality ?? 0);
    const { width, height } = banner;
    // Centred on the hero, but shifted so that the whole width stays on the field.
    const left = clamp(hero.vPos.x - width / 2, 0, world.content.width - width);
    const top = hero.vPos.y - hero.height * (hero.display?.scaleY ?? 1);
    const bottom = Math.min(top - BANNER_GAP, director.height);
    const { y, scaleY } = world.content;
    banner.x = left;
    // The upper limit is a place on the screen, turned into the content's own coordinates. With
    // the content at y -100 and scale 2, and no notch, it is (80 + 100) / 2 = 90. A bottom of 150
    // and a height of 50 give 100, which is lower down and therefore stands.
    banner.y = Math.max(bottom - height, (HEADS + director.notchSize - y) / scaleY);
    world.content.addChild(banner);
  }

  onSkillEnd(): void {
    const { hero } = this;
    // An animation that is already over gives way to idling at once; one still running is not cut
    // off, and `autoIdle` is set instead.
    if (hero.animEnd && hero.currAct === ActorAct.ACT_ANIM) hero.setIdle();
    else hero.autoIdle = true;
    this.stopCasting();
    this.resetAttack();
  }

  protected stopCasting(): void {
    this.isSpelling = false;
    this.forgetEnd?.();
    this.forgetEnd = undefined;
  }

  /**
   * Shows one effect and then carries out its action. A missing row is logged and reported but
   * does not throw, so the fight goes on.
   */
  skillEffect(target: BattleUnit, effectId: number): void {
    const effect = table.get('effect', effectId, null);
    if (!effect) {
      error('技能效果找不到 ID=', effectId);
      reportError(`skill effect not found id=${effectId}`);
      return;
    }
    const { func, vfx = [], anim, loop = 1 } = effect;
    const heard = effectSound(effect);
    if (heard) sound.playSkillSound(heard);
    this.lastEffectId = effectId;
    const { hero, skillTimeScale } = this;
    const figure = effect.role === ON_CASTER ? this.actorList[0] : target.hero;
    // Without a figure to show it on, the action below is left out as well.
    if (!figure) return;
    // Pictures of a state are left to `addBuffVFX`, which keeps count of them so that they can be
    // taken off again.
    for (const id of effect.isBuff ? [] : vfx) {
      if (table.get('vfx', id).onlyHit) continue;
      // `vfxTran` swaps the roles: the caster wears the picture, and the figure meant by the
      // effect is its source.
      if (effect.vfxTran) this.wear(hero, id, figure, skillTimeScale);
      else this.wear(figure, id, hero, skillTimeScale);
    }
    if (anim) {
      figure.timeScale = skillTimeScale;
      figure.setAnim(anim, loop);
    }
    if (func) callSkillEffect(func, this.self(), target, effect.args);
  }

  // States

  hasBuff(key: string): number {
    return this.buffs.has(key);
  }

  addBuffVFX(effectId: number): void {
    // A unit with no figures left still has the state counted, only without pictures.
    this.buffs.add(effectId, this.actorList[0], this.skillTimeScale);
  }

  removeBuffVFX(effectId: number): void {
    this.buffs.remove(effectId);
    // While he is held or in a cast he must not start attacking; the end of the cast calls
    // `resetAttack` itself.
    if (!this.isHeld && !this.isSpelling) this.resetAttack();
  }

  protected undress(): void {
    this.buffs.undress();
  }
}
