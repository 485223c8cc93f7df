import { clock } from '#engine/clock';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { Acting } from '../acting.ts';
import { ActorAct, type BattleActor } from '../contracts/actor.ts';
import type { BattleArmy } from '../contracts/army.ts';
import { type ActCallback, type BattleUnit, UnitAct } from '../contracts/unit.ts';
import { approach, getNdir, getUnitForm, groundDistance, UnitForm, walk } from './geometry.ts';
import { type LeadInfo, LeadType } from './lead.ts';

/** The state that holds a unit where it stands. */
const TWINE = 'twine';

export const canFight = (unit: BattleUnit | null): unit is BattleUnit =>
  !!unit && unit.currAct !== UnitAct.ACT_DEAD && !unit.isFinished;

/** Where a unit stands, the figures around its point, and how it gets to a place or to its target. */
export abstract class Walker extends Acting {
  readonly vPos = new vec2();
  readonly vDir = new vec2(1, 1);
  /** pixels a second */
  velo: number;
  readonly vTarPos = new vec2();
  readonly vTarDir = new vec2(1, 1);
  unitMoveEnd = false;
  /** from the army's point */
  readonly off = new vec2();
  target: BattleUnit | null = null;
  hero!: BattleActor;
  actorList: BattleActor[] = [];
  /** where each figure stands, and how the layout was made */
  private form: Readonly<vec2>[] = [];
  private formType = UnitForm.NONE;
  private formDir = -1;

  constructor(
    readonly army: BattleArmy | null,
    readonly lead: LeadInfo,
    /** its speed in a fight */
    readonly veloBattle: number,
    /** how far it strikes, on the ground */
    readonly range: number,
  ) {
    super();
    this.velo = veloBattle;
  }

  abstract readonly isSpelling: boolean;
  abstract hasBuff(key: string): number;

  protected get isHeld(): boolean {
    return this.hasBuff(TWINE) > 0;
  }

  /** Begins another act. The dead begin none, whatever the record or a late skill still asks of them. */
  protected enter(act: number, update?: (dt: number) => unknown, callback?: ActCallback): boolean {
    if (this.currAct === UnitAct.ACT_DEAD) {
      if (callback) clock.callLater(callback, null, false);
      return false;
    }
    this.updateFunc = update;
    this.beginAct(act, callback);
    return true;
  }

  // The figures

  /** Lays them out for a heading. True when their places have changed. */
  private arrange(dir: Point, form: UnitForm): boolean {
    const ndir = getNdir(dir);
    const count = this.actorList.length;
    if (ndir === this.formDir && form === this.formType && count === this.form.length) return false;
    this.formDir = ndir;
    this.formType = form;
    this.form = this.actorList.map((_, i) => getUnitForm(form, ndir, i));
    return true;
  }

  private followAll(): void {
    for (const [i, figure] of this.actorList.entries()) figure.setFollow(this.form[i]);
  }

  /** The unit has moved: a figure that something else has stopped goes on with it. */
  private keepUp(): void {
    for (const [i, figure] of this.actorList.entries()) {
      if (figure.currAct !== ActorAct.ACT_FOLLOW) figure.setFollow(this.form[i]);
    }
  }

  /** Puts them around a point at once. */
  protected placeFigures(pos: Point, dir: vec2): void {
    for (const [i, figure] of this.actorList.entries()) figure.setPos(vec2.add(pos, this.form[i]), dir);
  }

  // Standing and walking

  setPos(pos: vec2, dir: vec2): void {
    pos.copyOut(this.vPos);
    dir.copyOut(this.vDir);
    this.arrange(dir, this.lead.idleForm);
    this.placeFigures(pos, dir);
  }

  /** Below 0: as in a fight. */
  setVelo(velo: number): void {
    const wanted = velo < 0 ? this.veloBattle : velo;
    if (wanted === this.velo) return;
    this.velo = wanted;
    for (const figure of this.actorList) figure.setVelo(wanted);
  }

  setIdle(): void {
    if (this.enter(UnitAct.ACT_IDLE)) for (const figure of this.actorList) figure.setIdle();
  }

  setMove(pos: vec2, dir: vec2, form = this.lead.idleForm, callback?: ActCallback): void {
    const march = (dt: number) => (this.unitMoveEnd ? this.settle() : this.march(dt, form));
    if (!this.enter(UnitAct.ACT_MOVE, march, callback)) return;
    pos.copyOut(this.vTarPos);
    dir.copyOut(this.vTarDir);
    this.unitMoveEnd = false;
    this.followAll();
  }

  private march(dt: number, form: UnitForm): void {
    if (!walk(this.vPos, this.vDir, this.vTarPos, this.velo * dt)) {
      this.keepUp();
      return;
    }
    this.unitMoveEnd = true;
    this.vTarDir.copyOut(this.vDir);
    this.arrange(this.vDir, form);
    this.followAll();
  }

  /** It is there, and waits for its figures. */
  private settle(): void {
    for (const figure of this.actorList) {
      if (figure.currAct !== ActorAct.ACT_IDLE && figure.actDone) figure.setIdle();
    }
    if (this.actorList.some(({ currAct }) => currAct !== ActorAct.ACT_IDLE)) return;
    this.updateFunc = undefined;
    this.endAct(true);
  }

  setFollow(offset: vec2): void {
    if (!this.enter(UnitAct.ACT_FOLLOW, this.followArmy)) return;
    offset.copyOut(this.off);
    this.followAll();
  }

  private followArmy(dt: number): void {
    if (!this.army) return;
    const { vPos, vDir, vTarPos } = this;
    vec2.addOut(this.army.vPos, this.off, vTarPos);
    const isThere = walk(vPos, vDir, vTarPos, this.velo * dt);
    if (isThere) this.army.vDir.copyOut(vDir);
    if (this.arrange(vDir, this.lead.idleForm)) this.followAll();
    else if (!isThere) this.keepUp();
    this.actDone = isThere && this.actorList.every((figure) => figure.actDone);
  }

  // Attacking

  setAttack(target: BattleUnit | null): void {
    this.target = target;
    if (!canFight(target)) {
      this.setIdle();
      return;
    }
    // during a cast the new target waits for its end
    if (this.isSpelling || !this.enter(UnitAct.ACT_ATTACK, this.attack)) return;
    vec2.normalizeOut(vec2.direction(target.vPos, this.vPos), this.vDir);
    this.arrange(this.vDir, this.lead.attackForm);
    for (const [i, figure] of this.actorList.entries()) {
      if (figure.velo > 0) figure.setFollow(this.form[i]);
      else figure.direction = this.vDir;
    }
  }

  /** A cast, a state or a leap has ended: goes on with the target, which may have walked away meanwhile. */
  resetAttack(): void {
    const { target } = this;
    if (!canFight(target)) return;
    const isAtIt = this.currAct === UnitAct.ACT_ATTACK && groundDistance(this.vPos, target.vPos) <= this.range;
    if (!isAtIt) this.setAttack(target);
  }

  private attack(dt: number): void {
    const { target, actorList, hero } = this;
    if (this.isHeld) {
      this.setIdle();
      return;
    }
    const soldiers = actorList.slice(1);
    if (!canFight(target)) {
      for (const soldier of soldiers) if (soldier.currAct !== ActorAct.ACT_IDLE) soldier.setIdle();
      return;
    }
    if (!this.isSpelling && approach(this.vPos, this.vDir, target.vPos, this.range, this.velo * dt)) {
      this.keepUp();
      return;
    }
    if (this.lead.type !== LeadType.MECHANIC) {
      for (const soldier of soldiers)
        if (soldier.currAct !== ActorAct.ACT_ATTACK && soldier.actDone) soldier.setAttack();
    }
    // it may be a step behind, and would strike from there
    if (hero.currAct === ActorAct.ACT_FOLLOW && vec2.fuzzyEqual(hero.vPos, this.vPos, 1)) hero.setIdle();
  }
}
