/** @namespace adventure */

import { Acting } from '#battle/acting';
import { DieStyle } from '#battle/contracts/actor';
import type { ActCallback, BattleUnit } from '#battle/contracts/unit';
import { fetchProjectile } from '#battle/skill/projectile';
import { Buffs } from '#battle/unit/buffs';
import { walk } from '#battle/unit/geometry';
import { getUnitModel } from '#battle/unit/unitModel';
import { floatHurt } from '#battle/vis/floatText';
import { director } from '#framework/director';
import { vec2 } from '#framework/geometry/vec2';
import { clamp } from '#framework/helpers/numbers';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import type { EffectRow } from '#hero/rows';
import { getHeroQuality, type ItemCount, type UnitRow } from '#ui/rows/items';
import { FakeActor } from './fakeActor.ts';
import type { FakeBattle } from './fakeBattle.ts';

const ACT = { idle: 0, move: 1, attack: 2, dead: 6, skill: 8 } as const;
/** The ground is seen from above: steps up and down look shorter. */
const ASPECT = 1 / 0.65;
/**
 * Milliseconds for one unit of a skill's `duration` and `effectDelay`: a duration of 12 lasts 1200
 * ms.
 */
const TICK = 100;
/** Figures who are closer than this stand in each other. */
const WIDTH = 90;
/** Spells count too, or three scholars would fight one enemy for ever. */
const HURTS: readonly unknown[] = ['phyHurt', 'magHurt'];

/** Somebody of the skirmish. His life is counted in blows. */
export class FakeUnit extends Acting {
  /**
   * These four vectors belong to the unit and are written in place; positions handed in are
   * copied, so the caller may go on using his own.
   */
  readonly vPos = new vec2();
  readonly vDir = new vec2(1, 1);
  readonly vTarPos = new vec2();
  readonly vTarDir = new vec2(1, 1);
  hpVal = 1;
  /** what each of his blows is said to take */
  attackVal = 0;
  /**
   * Holds only while he approaches a target; `setMove` does not look at it.
   */
  limitY: readonly [top: number, bottom: number] = [Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY];
  loot: readonly ItemCount[] = [];
  target?: FakeUnit;
  readonly hero: FakeActor;
  dead = false;
  private readonly buffs = new Buffs();

  constructor(
    private readonly scene: FakeBattle,
    readonly cdata: UnitRow,
    readonly star: number,
    readonly isFriend: boolean,
  ) {
    super();
    const model = getUnitModel(star, cdata.id, getHeroQuality(cdata.id));
    this.hero = new FakeActor(this as unknown as BattleUnit, model, getConst('ADV_MODEL_SCALE', 0.38));
  }

  protected override onCreate(): void {
    this.manager?.addEntity(this.hero);
  }

  protected override onDestroy(): void {
    this.target = undefined;
  }

  protected override onUpdate(): void {
    // Called through `this`, which is why `begin` can store methods such as `approach` without
    // binding them.
    this.updateFunc?.(director.tickSec);
  }

  setPos(pos: vec2, dir: vec2): void {
    pos.copyOut(this.vPos);
    dir.copyOut(this.vDir);
    this.hero.setPos(pos, dir);
  }

  /**
   * Every act replaces the update of the one before. An act begun without one, such as idle or a
   * skill, does nothing by itself until a timeout or another call moves him on.
   */
  private begin(act: number, update?: () => unknown, callback?: ActCallback): void {
    this.updateFunc = update;
    this.beginAct(act, callback);
  }

  setIdle(): void {
    this.begin(ACT.idle);
    this.hero.setIdle();
  }

  /** Walks to a place, and looks there into that direction. */
  setMove(pos: vec2, dir: vec2, callback?: ActCallback): void {
    this.begin(ACT.move, this.updateMove, callback);
    pos.copyOut(this.vTarPos);
    dir.copyOut(this.vTarDir);
    this.hero.setFollow();
  }

  private updateMove(): void {
    if (!walk(this.vPos, this.vDir, this.vTarPos, this.cdata.movSpd * director.tickSec)) return;
    this.vTarDir.copyOut(this.vDir);
    // Cleared before the act ends, so that an act begun from there keeps the update it sets.
    this.updateFunc = undefined;
    this.hero.setFollow();
    this.endAct(true);
  }

  /** Enemies only wait. */
  setSearchEnemy(): void {
    this.setIdle();
    if (!this.isFriend) return;
    // Must come after `setIdle`, which clears the update. He asks again on each update until an
    // enemy has stepped onto the field.
    this.updateFunc = () => {
      const enemy = this.scene.searchEnemy(this);
      if (enemy) this.setAttack(enemy);
    };
  }

  /**
   * Also the way back after each skill: approach, skill, end of the skill, and here again, until
   * the target is gone.
   */
  setAttack(target?: FakeUnit): void {
    this.target = target;
    if (!target || target.dead || target.isFinished) {
      this.dropTarget();
      return;
    }
    this.begin(ACT.attack, this.approach);
    vec2.directionOut(target.vPos, this.vPos, this.vDir);
    this.hero.setFollow();
  }

  private dropTarget(): void {
    this.target = undefined;
    this.setSearchEnemy();
  }

  private approach(): void {
    const { target, vPos, vDir, limitY } = this;
    if (!target || target.dead) {
      this.dropTarget();
      return;
    }
    vDir.set(target.vPos.x - vPos.x, target.vPos.y - vPos.y);
    // Distance is measured on the ground, not on the screen: 65 points of height count as 100, so
    // a range of 90 does not reach that far.
    const way = new vec2(vDir.x, vDir.y * ASPECT);
    // An enemy walks on until he is on the field, even with his target already in range.
    const isComing = !this.isFriend && !this.scene.isOnField(this);
    const distance = Math.hypot(way.x, way.y);
    const isCovered = this.isFriend && distance < WIDTH; // a hero makes room for who comes in where he stands
    if (isComing || isCovered || distance > this.cdata.atkRng) {
      // A negative speed walks him backwards along the same line, away from the enemy, until they
      // are `WIDTH` apart.
      const velo = isCovered ? -this.cdata.movSpd : this.cdata.movSpd;
      const step = vec2.scale(vec2.normalizeOut(way), velo * director.tickSec);
      // Only the height is held within limits; sideways he may go as far as he needs.
      vPos.set(vPos.x + step.x, clamp(vPos.y + step.y, ...limitY));
      return;
    }
    way.copyOut(vDir);
    this.hero.setPos(vPos, vDir);
    this.setSkill(this.cdata.skills[0]);
  }

  // Blows

  setSkill(skillId?: number): void {
    const { target, scene } = this;
    this.begin(ACT.skill);
    if (!target || target.dead) {
      this.dropTarget();
      return;
    }
    if (!skillId) return;
    const {
      anim = 'Attack1',
      loop = 1,
      animStop,
      effect,
      effectDelay = [],
      duration = 0,
    } = table.get('skill', skillId);
    this.hero.setAnim(anim, loop, animStop !== 1);
    effect.forEach((id, i) => {
      // The target goes along as an argument, so the blow strikes the one it was aimed at. An
      // effect without a delay of its own strikes on the next update.
      scene.setTimeOut(this.applyEffect, this, TICK * (effectDelay[i] ?? 0), target, table.get('effect', id));
    });
    scene.setTimeOut(this.onSkillEnd, this, TICK * duration);
  }

  private applyEffect(target: FakeUnit, { func, args = [], vfx }: EffectRow): void {
    // A blow still waiting is lost when he has dropped his target or has fallen himself.
    if (!this.target || this.dead) return;
    const { scene, hero } = this;
    if (func === 'projectile') {
      const missile = fetchProjectile(Number(args[0]));
      const seconds = missile.setPath(hero, target.hero, scene.layerVFX);
      hero.manager?.addEntity(missile);
      // The hit waits for the flight time, given in seconds. `flat` lets the table name one effect
      // or a list: 7 becomes [7], and [7, 8] stays as it is.
      scene.setTimeOut(this.onImpact, this, 1000 * seconds, target, [args[1]].flat().map(Number));
    } else if (HURTS.includes(func)) this.hit(target);
    for (const id of vfx ?? []) target.hero.addVFX(id, hero);
  }

  private onImpact(target: FakeUnit, effects: number[]): void {
    // Unlike `applyEffect` this does not ask for a current target: a missile in the air arrives
    // even if the thrower has turned away.
    if (this.dead) return;
    this.hit(target);
    for (const effect of effects)
      for (const id of table.get('effect', effect, null)?.vfx ?? []) target.hero.addVFX(id, this.hero);
  }

  private hit(target: FakeUnit): void {
    target.damage(this.attackVal, 1, this);
  }

  private onSkillEnd(): void {
    if (this.dead) return;
    if (!this.target || this.target.dead) this.dropTarget();
    else this.setAttack(this.target);
  }

  // States, whose pictures he wears for as long as somebody keeps him in them

  addBuffVFX(effectId: number): void {
    this.buffs.add(effectId, this.hero, 1);
  }

  removeBuffVFX(effectId: number): void {
    this.buffs.remove(effectId);
  }

  // Death

  damage(val: number, kind: number, source: FakeUnit): void {
    if (!this.isStart) return;
    const { vPos, hero, scene } = this;
    // A blow of 0 shows its number but costs no life. Enemies keep the default `attackVal` of 0,
    // so they never wear down the heroes.
    if (val && !this.dead) {
      this.hpVal--;
      // Each blow takes exactly one life, whatever its value, so zero is met once and each death
      // calls one successor.
      if (this.hpVal === 0) scene.createEnemey();
      if (this.hpVal <= 0) this.setDead();
    }
    floatHurt(vPos, vec2.direction(source.vPos, vPos), hero.height / 2, scene.layerGUI, val, kind);
  }

  setDead(): void {
    // Set first, because timeouts still waiting and whoever aims at him check this flag. `finish`
    // ends the unit but not its figure, which is still seen falling while `FakeActor` refuses it
    // new effects.
    this.dead = true;
    this.begin(ACT.dead);
    this.hero.setDead(DieStyle.DIE_HERO, this.loot);
    this.buffs.undress();
    this.leaveBattle();
    this.finish();
  }

  /** The others look for somebody else. */
  leaveBattle(): void {
    this.target = undefined;
    if (!this.isFriend) this.scene.onEnemyDead(this);
  }
}
