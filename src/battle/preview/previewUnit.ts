/** @namespace preview */
import type { Ease } from '#engine/ease';
import { vec2 } from '#framework/geometry/vec2';
import { clamp } from '#framework/helpers/numbers';
import { table } from '#framework/table';
import { unitOf } from '#ui/rows/items';
import { BtEvent, type UnitRecord } from '../record/record.ts';
import { getNormalizedDir, RY_ASPECT } from '../unit/geometry.ts';
import type { PendingEffect } from './pendingEffect.ts';
import type { PreviewArmy } from './previewArmy.ts';
import type { PreviewBattle } from './previewBattle.ts';
import { PreviewBuff } from './previewBuff.ts';
import { PreviewSkill } from './previewSkill.ts';
import { BuffState, ONE_TICK, PreviewAction } from './terms.ts';

/** Numbers that let everybody live for a while. */
const ATTACK = 10;
const DEFENCE = 5;

const NORMAL = 1;
const RAGE = 3;

/** Shoots from where he is, even when he is held. */
const ARCHER = 5;

export interface PreviewRecord extends UnitRecord {
  /**
   * Without them the fighter only stands there, though effects and buffs still reach him.
   */
  skills?: readonly number[];
}

interface Move {
  /** ticks until it begins, and how long it takes */
  delay: number;
  duration: number;
  /**
   * Ticks already spent moving; the delay is not counted in.
   */
  progress: number;
  /** where he is after a share of it */
  place(share: number): vec2;
  onArrival?(): void;
}

/** One fighter: whom he is after, what he does about it, and what is done to him. */
export class PreviewUnit {
  readonly sid: number;
  readonly hid: number;
  readonly pos: number;
  hp: number;
  readonly hpMax: number;
  sp: number;
  readonly spMax: number;
  readonly phyAtk: number;
  readonly phyDef: number;
  readonly isMelee: boolean;
  readonly range: number;
  readonly rangeSq: number;
  readonly velo: number;
  readonly vPos = new vec2();
  readonly vDir = new vec2(1, 0);
  readonly atkSkill?: PreviewSkill;
  readonly spSkill?: PreviewSkill;
  /** the others, in the order in which they are tried */
  readonly skills: readonly PreviewSkill[];
  /**
   * Keeps `onUpdate` from doing anything, while `updateBuff` still runs.
   */
  readonly noSkill: boolean;
  /** rage costs him nothing, since he has nothing else */
  readonly isNoCostSp: boolean;
  /**
   * Oldest first. Removing the newest and settling ties both rely on new ones being appended.
   */
  buffs: PreviewBuff[] = [];
  target?: PreviewUnit;
  curSkill?: PreviewSkill;
  /**
   * Also holds whether he is alive: DEAD is the only mark of it, so whatever sets this on a dead
   * unit would bring him back.
   */
  curAct = PreviewAction.IDLE;
  private move?: Move;

  constructor(
    private readonly battle: PreviewBattle,
    readonly army: PreviewArmy,
    record: PreviewRecord,
  ) {
    const { sid, hid, pos, hp, hpMax, sp = 0, spMax = 0, skills = [], property = {} } = record;
    const { atkRng, movSpd } = unitOf(hid);
    this.sid = sid;
    this.hid = hid;
    this.pos = pos;
    this.hp = hp;
    this.hpMax = hpMax;
    this.sp = sp;
    this.spMax = spMax;
    // A value of 0 is replaced as well, not only a missing one.
    this.phyAtk = property.phyAtk || ATTACK;
    this.phyDef = property.phyDef || DEFENCE;
    // Places 0 and 1 are the front row. This decides how he walks and which row searches find him,
    // whatever his reach.
    this.isMelee = pos < 2;
    this.range = atkRng;
    this.rangeSq = atkRng ** 2;
    this.velo = movSpd;

    const all = skills.map((id) => this.skillOf(id));
    this.noSkill = !all.length;
    // If there are several of the type, the last in the list is taken and the others are never
    // tried.
    this.atkSkill = all.findLast(({ cdata }) => cdata.type === NORMAL);
    this.spSkill = all.findLast(({ cdata }) => cdata.type === RAGE);
    // Highest priority first, and the lower id among equals. Skills that only lift properties are
    // left out, or they would use up a cast for nothing.
    this.skills = all
      .filter(({ cdata, doesSomething }) => cdata.type !== NORMAL && cdata.type !== RAGE && doesSomething)
      .sort((a, b) => b.priority - a.priority || a.id - b.id);
    this.isNoCostSp = all.every(({ cdata }) => cdata.type === RAGE);
  }

  private skillOf(id: number): PreviewSkill {
    return new PreviewSkill(this.battle, this, id, table.get('skill', id));
  }

  // What he can do

  get canChoose(): boolean {
    return this.isAlive() && !this.isInvincible;
  }
  get isSpelling(): boolean {
    return !!this.curSkill && !this.curSkill.isEnd;
  }
  get isStun(): boolean {
    return this.hasTypeBuff('stun');
  }
  get isFreeze(): boolean {
    return this.hasTypeBuff('freeze');
  }
  get isSilient(): boolean {
    return this.hasTypeBuff('silent');
  }
  get isTwine(): boolean {
    return this.hasTypeBuff('twine');
  }
  get isInvincible(): boolean {
    return this.hasTypeBuff('invincible');
  }

  isAlive(): boolean {
    return this.curAct !== PreviewAction.DEAD;
  }

  /** What lasts on him, by its kind. */
  get typeBuffs(): ReadonlyMap<string, readonly PreviewBuff[]> {
    // A buff that has ended may still be in the list until the end of `updateBuff`, so the state
    // has to be asked.
    const living = this.buffs.filter(({ state }) => state === BuffState.active);
    return new Map(living.map(({ func }) => [func, living.filter((other) => other.func === func)]));
  }

  /** Of each kind what ends last. */
  get typeLastBuffs(): ReadonlyMap<string, PreviewBuff> {
    const last = ([kind, buffs]: readonly [string, readonly PreviewBuff[]]) =>
      [kind, buffs.reduce((best, buff) => (buff.endTick >= best.endTick ? buff : best))] as const;
    return new Map([...this.typeBuffs].map(last));
  }

  hasTypeBuff(kind: string): boolean {
    return this.typeLastBuffs.has(kind);
  }

  // His tick

  updateBuff(): void {
    // A dead unit's buffs stay as they are: they neither act nor write that they have ended.
    if (!this.isAlive()) return;
    // Works on a copy, since an effect may add or remove buffs on the way. What is added meanwhile
    // waits for the next tick, and the filter below reads the current list, so it is not lost.
    for (const buff of this.buffs.slice()) buff.onUpdate();
    this.buffs = this.buffs.filter(({ state }) => state === BuffState.active);
  }

  /**
   * The checks go from the strongest claim to the weakest: a running cast, waiting for a missile,
   * being stunned or frozen, a leap, and only then a new decision. A cast goes on even when a leap
   * is already set, which is why the leap begins after it.
   */
  onUpdate(): void {
    if (!this.isAlive() || this.noSkill) return;
    if (this.isSpelling) {
      this.curSkill?.onUpdate();
      return;
    }
    // Only a finished cast becomes idle here. `SpellingSkill` stays until `onSkillEnd`, and `Move`
    // until he has arrived.
    if (this.curAct === PreviewAction.SpellSkill) this.curAct = PreviewAction.IDLE;
    if (this.curAct === PreviewAction.SpellingSkill || this.isStun || this.isFreeze) return;
    if (this.curAct === PreviewAction.Move) this.moveOn();
    else {
      // Also drops a target that has become invincible; if there is no other, he is left without
      // one.
      if (!this.target?.canChoose) this.setTarget(this.battle.findNewTarget(this));
      if (this.isSilient) this.strike();
      else this.tryUseSkill();
    }
  }

  private get isHeld(): boolean {
    return this.isTwine && unitOf(this.hid).job !== ARCHER;
  }

  /**
   * Tries the rage skill, then the others by priority, then the plain blow. The rage skill is
   * asked only for its pause and full rage, not for range or trigger.
   */
  tryUseSkill(): void {
    if (this.isHeld) return;
    const { spSkill } = this;
    if (spSkill?.isCd && this.sp >= this.spMax) {
      this.onUseSkill(spSkill);
      if (this.isNoCostSp) return;
      // Comes after the cast, so rage gained through effects applied at once is lost too.
      this.sp = 0;
      this.battle.addBtEvent({ evt: BtEvent.update_rage, tar: this.sid, val: 0, skill: false });
      return;
    }
    // Distance does not matter for these; only the plain blow makes him walk.
    const ready = this.skills.find((skill) => skill.checkSkillCanUse(this, false));
    if (ready) this.onUseSkill(ready);
    else this.strike();
  }

  /** The plain blow, or the way there. */
  private strike(): void {
    const { atkSkill } = this;
    if (!this.target?.isAlive()) this.setTarget(this.battle.findNewTarget(this));
    if (!this.target || !atkSkill || this.isHeld) return;
    // He also gets to `followTarget` when the blow is merely on pause; being near enough, he then
    // stays where he is.
    if (atkSkill.checkSkillCanUse(this, true)) this.onUseSkill(atkSkill);
    else this.followTarget();
  }

  onUseSkill(skill: PreviewSkill): void {
    this.curSkill = skill;
    // Set before the skill is used, because an effect without delay may already start a leap. Set
    // afterwards, it would overwrite `Move` and the leap would never run.
    this.curAct = PreviewAction.SpellSkill;
    skill.useSkill();
  }

  /** A skill that another one brings. */
  castSpell(id: number): void {
    // Makes a new skill each time, so no pause carries over from an earlier one. The dead cast
    // nothing, and an id without a row is ignored.
    if (this.isAlive() && table.get('skill', id, null)) this.onUseSkill(this.skillOf(id));
  }

  /** A missile of his is done. */
  onSkillEnd(): void {
    // Leaves every other action alone: the missile may land when he has died or is in the middle
    // of a leap.
    if (this.curAct === PreviewAction.SpellingSkill) this.curAct = PreviewAction.IDLE;
  }

  followTarget(): void {
    this.curAct = PreviewAction.IDLE;
    const { target, vPos, vDir } = this;
    if (!target || vec2.distanceSq(vPos, target.vPos) <= this.rangeSq) return;
    const way = vec2.sub(target.vPos, vPos);
    // Weights the vertical part before the direction is taken, so the step follows the adjusted
    // way and not the straight line between the two points.
    way.y *= RY_ASPECT;
    if (this.isMelee) vec2.normalizeOut(way, vDir);
    else getNormalizedDir(way).copyOut(vDir);
    // Writes into the same point, as `vPos` is never replaced. The step is `velo * ONE_TICK` long
    // and is not shortened near the target.
    vec2.addOut(vPos, vec2.scale(vDir, this.velo * ONE_TICK), vPos);
  }

  setTarget(target?: PreviewUnit): void {
    // Without this a record would carry the same target again and again.
    if (target === this.target) return;
    this.target = target;
    this.battle.addBtEvent({ evt: BtEvent.set_target, src: this.sid, tar: target?.sid });
  }

  getTarget(): PreviewUnit | undefined {
    return this.target;
  }

  // Leaps: they begin when his cast is over, and he does nothing else until he has arrived

  setBlink(delay: number, end: vec2, onArrival: () => void): void {
    // A duration of 0 puts him at the end in a single step.
    this.leap({ delay, duration: 0, place: () => end, onArrival });
  }

  setCharge(delay: number, duration: number, end: vec2, ease: Ease = (t) => t, onArrival?: () => void): void {
    // A copy is needed: `vPos` changes during the leap, and the share has to be counted from a
    // fixed start.
    const start = this.vPos.copy();
    this.leap({ delay, duration, place: (share) => vec2.lerp(start, end, ease(share)), onArrival });
  }

  setJump(delay: number, duration: number, end: vec2): void {
    const start = this.vPos.copy();
    const control = vec2.middle(start, end);
    this.leap({ delay, duration, place: (share) => vec2.beizerOut(start, control, end, share, new vec2()) });
  }

  private leap(move: Omit<Move, 'progress'>): void {
    // Setting `Move` on a dead unit would make him count as alive.
    if (!this.isAlive()) return;
    // He has room for one leap only; a new one replaces the one before.
    this.move = { ...move, progress: 0 };
    this.curAct = PreviewAction.Move;
  }

  private moveOn(): void {
    const { move } = this;
    // Counts down once a tick: with a delay of 2 he waits two ticks and moves on the third.
    if (!move || move.delay-- > 0) return;
    // With a duration of 4 the shares are 0.25, 0.5, 0.75 and 1. A duration of 0 goes straight to
    // 1 and avoids the division.
    const share = move.duration > 0 ? Math.min(++move.progress / move.duration, 1) : 1;
    move.place(share).copyOut(this.vPos);
    if (share < 1) return;
    // Cleared before `onArrival`, which may start another leap or cast; clearing afterwards would
    // wipe that out.
    this.move = undefined;
    this.curAct = PreviewAction.IDLE;
    move.onArrival?.();
  }

  // What is done to him

  /** What it has cost him. */
  doDamage(amount: number): number {
    // Never more than he has: 5 against 2 health costs 2 and leaves 0.
    const dealt = Math.min(amount, this.hp);
    this.hp -= dealt;
    // The army's lists are not refreshed here; that needs `onUnitDead`.
    if (this.hp <= 0) this.setDead();
    return dealt;
  }

  doHeal(amount: number): number {
    // Healing stops at the maximum, and the result is what was really gained: 50 at 980 of 1000
    // gives 20.
    const healed = Math.min(amount, this.hpMax - this.hp);
    this.hp += healed;
    return healed;
  }

  doAddSp(amount: number): number {
    // Unlike damage and healing, the result is the new total and not the change.
    this.sp = clamp(this.sp + amount, 0, this.spMax);
    return this.sp;
  }

  setDead(): void {
    this.curAct = PreviewAction.DEAD;
  }

  doAddBuff(src: PreviewUnit, { id, cdata, skill }: PendingEffect): void {
    const { battle } = this;
    const buff = new PreviewBuff(battle, id, cdata, battle.tick, src, this, skill);
    battle.addBtEvent({ evt: BtEvent.add_buff, tar: this.sid, id });
    this.buffs.push(buff);
    // Has to follow the push, because the army looks through `buffs` to see who can be chosen.
    if (buff.func === 'invincible') this.army.onUnitInvincible();
    if (buff.func !== 'stun' && buff.func !== 'freeze') return;
    // Being stunned or frozen breaks off the cast: effects still pending are dropped, and so is a
    // leap or the waiting for a missile. Other kinds leave him to finish.
    this.curSkill?.setSkillStop();
    this.curSkill = undefined;
    this.curAct = PreviewAction.IDLE;
  }

  removeBuff(buff: PreviewBuff): void {
    buff.onRemoveBufferEvent();
    this.buffs = this.buffs.filter((other) => other !== buff);
  }

  /** The newest of a kind. */
  doRemoveBuffByEffect(_src: PreviewUnit, { cdata }: PendingEffect): void {
    // Without a count the number is high enough to take all of the kind in practice.
    const [kind, count = 10000] = cdata.args ?? [];
    const found = this.typeBuffs.get(String(kind)) ?? [];
    // The list found is a snapshot, so `removeBuff` can replace `buffs` during the loop without a
    // buff being skipped.
    for (const buff of found.toReversed().slice(0, Number(count))) this.removeBuff(buff);
  }
}
