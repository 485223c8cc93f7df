import { Army10V10Pos, ArmyPos } from '#battle/army/positions';
import { BtEvent, Outcome } from '#battle/record/record';
import { groundDistance } from '#battle/unit/geometry';
import { LeadType } from '#battle/unit/lead';
import type { Point } from '#framework/geometry/vec2';
import { clamp } from '#framework/helpers/numbers';
import { table } from '#framework/table';
import { Account } from './account.ts';
import { chooseEnemy, crowdAt } from './aims.ts';
import { type Chance, chanceOf } from './chance.ts';
import type { Combatant, Skill } from './combatant.ts';
import { applyEffect, passStates } from './effects.ts';
import { gainRage } from './harm.ts';
import { isLeap, leapOf, skillAfter } from './leaps.ts';
import { makeRoom } from './room.ts';
import { targetsOf } from './targets.ts';
import { isWithinReach, walkForATick } from './walking.ts';

/** A skill that is being used. */
export interface Cast {
  source: Combatant;
  /** whom it is meant for */
  victim: Combatant;
  level: number;
  isGreat: boolean;
  /** by `target`: all effects of a blow mean the same */
  found: Map<number, readonly Combatant[]>;
}

/** So many ticks pass between two great blows, or nobody could follow. */
const GREAT_BLOWS_APART = 17;

/** Everybody draws breath between two blows: so many ticks at least, and not quite twice as many at most. */
const BREATH = 3;

/** of the battlefield */
const [WIDTH, LARGE_WIDTH, MARGIN] = [800, 1142, 50];
/** ticks */
const GLANCE = 3;
/** Who strikes from afar lets the others come. */
const strikesFromAfar = ({ unit }: Combatant): boolean => unit.leadType === LeadType.RANGED;

/** From so much farther away a blow still seems to land. */
const A_STEP = 30;
/** Somebody stands there already. */
const CROWDED = 0.3;

/** Two armies who fight by themselves, in ticks of a tenth of a second. */
export class Fight {
  readonly account = new Account();
  readonly chance: Chance;
  private readonly plans = new Map<number, (() => void)[]>();
  private readonly width: number;
  private nextGreatBlow = 0;

  constructor(
    readonly all: readonly Combatant[],
    seed: number,
    isLarge: boolean,
  ) {
    this.chance = chanceOf(seed);
    this.width = isLarge ? LARGE_WIDTH : WIDTH;
    const places = isLarge ? Army10V10Pos : ArmyPos;
    for (const { pos, dir, side, place } of all) {
      places[side][place].copyOut(pos);
      dir.set(side ? -1 : 1, 0);
    }
  }

  get tick(): number {
    return this.account.tick;
  }

  get living(): Combatant[] {
    return this.all.filter(({ isAlive }) => isAlive);
  }

  enemiesOf({ side }: Combatant): Combatant[] {
    return this.all.filter((one) => one.side !== side && one.canBeChosen);
  }

  /** The defenders have held out when time is over. */
  run(ticks: number): number {
    let outcome: number | undefined;
    while (outcome === undefined) {
      this.pass();
      outcome = this.tick >= ticks ? (this.outcome ?? Outcome.timeOut) : this.outcome;
    }
    this.account.add({ evt: BtEvent.end_battle, win: outcome === Outcome.won, type: outcome });
    return outcome;
  }

  get outcome(): number | undefined {
    const [attackers, defenders] = [0, 1].map((side) => this.living.some((one) => one.side === side));
    if (attackers && defenders) return undefined;
    return attackers ? Outcome.won : Outcome.lost;
  }

  /** A tick. */
  pass(): void {
    this.account.tick++;
    const due = this.plans.get(this.tick) ?? [];
    this.plans.delete(this.tick);
    for (const land of due) land();
    // nobody is always the first
    const order = this.living.map((one) => ({ one, turn: this.chance() })).sort((a, b) => a.turn - b.turn);
    for (const { one } of order) passStates(this, one);
    for (const { one } of order) if (one.isAlive && this.canStep(one)) makeRoom(this, one);
    for (const { one } of order) if (one.isAlive && this.outcome === undefined) this.decide(one);
    const walkers = order.map(({ one }) => one).filter((one) => one.isAlive && this.isFree(one));
    walkForATick(walkers.filter((one) => !one.isHelpless && !one.is('twine')));
  }

  later(ticks: number, land: () => void): void {
    const due = this.tick + ticks;
    this.plans.set(due, [...(this.plans.get(due) ?? []), land]);
  }

  private isFree(one: Combatant): boolean {
    return this.tick >= one.freeAt;
  }

  // What somebody does

  private decide(one: Combatant): void {
    if (this.looksAround(one)) {
      one.target = chooseEnemy(this, one);
      one.looksAt = this.tick + GLANCE;
    }
    const { target } = one;
    if (!target) {
      if (this.isFree(one)) this.tell(one, null);
      return;
    }
    const reaches = isWithinReach(one, target);
    const lets = this.tick < one.awaitsUntil || (strikesFromAfar(one) && !this.stands(target));
    const waits = one.isHelpless || (this.isFree(one) && !reaches && lets);
    this.tell(one, waits ? null : target); // who is casting goes for him afterwards
    if (waits || !this.isFree(one) || !this.stands(target)) return;
    this.useSkill(one, target);
  }

  /** He stands, and nothing keeps him there. */
  private canStep(one: Combatant): boolean {
    return this.isFree(one) && this.stands(one) && !one.isHelpless && !one.is('twine') && this.tick >= one.awaitsUntil;
  }

  /** On his way he sees where the others go. */
  private looksAround(one: Combatant): boolean {
    const { target } = one;
    if (target && !target.canBeChosen) return true;
    return this.tick >= one.looksAt && this.isFree(one) && !(target && isWithinReach(one, target));
  }

  private tell(one: Combatant, target: Combatant | null): void {
    if (one.told === target) return;
    one.told = target;
    this.account.add({ evt: BtEvent.set_target, src: one.sid, tar: target?.sid ?? null });
  }

  /** Whoever is on his way would be gone when the blow lands. */
  stands(one: Combatant): boolean {
    if (one.aside) return false;
    if (!this.isFree(one) || one.isHelpless || one.is('twine')) return true;
    if (this.tick < one.awaitsUntil && one.told === null) return false; // he wants to go
    return !one.told || isWithinReach(one, one.told);
  }

  /** What he does now, if anything. */
  private useSkill(one: Combatant, target: Combatant): void {
    const { strike, greatBlow, sp, spMax } = one;
    const isReady = (skill: Skill) => this.tick >= skill.readyAt;
    const reaches = isWithinReach(one, target);
    const isHisTurn = this.tick >= this.nextGreatBlow; // until then he goes on striking
    if (greatBlow && isHisTurn && spMax > 0 && sp >= spMax && isReady(greatBlow) && !one.is('silence')) {
      const begin = this.beginOf(greatBlow, one, target, reaches);
      if (begin) {
        this.cast(one, greatBlow, target, begin);
        return;
      }
    }
    if (strike && isReady(strike) && reaches) this.cast(one, strike, target, strike.id);
  }

  /** A great blow begins with its leap, unless there is no place to leap to. Nobody leaps away from a blow either. */
  private beginOf({ id, row }: Skill, one: Combatant, target: Combatant, reaches: boolean): number | undefined {
    const first = table.get('effect', row.effect[0]);
    if (!isLeap(first)) return reaches || row.isRange ? id : undefined;
    if (this.tick < one.awaitsUntil) return undefined;
    const { place, follow } = leapOf(first, one, target);
    const others = this.living.flatMap((other) => (other === one ? [] : other.pos));
    const isNear = groundDistance(place, target.pos) < one.unit.atkRng + A_STEP;
    if (isNear && this.isInField(place) && crowdAt(place, others) < CROWDED) return id;
    return reaches ? skillAfter(follow) : undefined;
  }

  isInField({ x }: Point): boolean {
    return x > MARGIN && x < this.width - MARGIN;
  }

  private cast(source: Combatant, skill: Skill, victim: Combatant, begin: number): void {
    const isGreat = skill === source.greatBlow;
    skill.readyAt = this.tick + (skill.row.cd ?? 0) + BREATH + Math.floor(this.chance() * BREATH);
    this.perform({ source, victim, level: skill.level, isGreat, found: new Map() }, begin);
    if (isGreat) this.setRage(source, 0);
    else gainRage(this, source);
  }

  /** The second half of a skill. */
  castNext(cast: Cast, skillId: number): void {
    this.perform({ ...cast, found: new Map() }, skillId);
  }

  private perform(cast: Cast, skillId: number): void {
    const { source, victim, isGreat } = cast;
    const { preAnim = 0, duration = 0, effect, effectDelay = [] } = table.get('skill', skillId);
    const number = ++source.casts;
    source.freeAt = this.tick + duration - preAnim;
    if (isGreat) this.nextGreatBlow = this.tick + GREAT_BLOWS_APART;
    this.account.add({ evt: BtEvent.cast_spell, src: source.sid, id: skillId });
    for (const [i, effectId] of effect.entries()) {
      // the client plays a tick in one go: what comes in it lands before the darkness has begun
      const delay = Math.max(preAnim ? 1 : 0, (effectDelay[i] ?? 0) - preAnim);
      this.expectBlow(victim, delay);
      const land = () => {
        if (source.isAlive && source.casts === number) this.land(cast, effectId);
      };
      if (delay) this.later(delay, land);
      else land();
    }
  }

  /** Nobody walks away from a blow that is on its way to him. */
  expectBlow(victim: Combatant, ticks: number): void {
    victim.awaitsUntil = Math.max(victim.awaitsUntil, this.tick + ticks + 1);
  }

  /** Those without a `func` are pictures, which the client shows by itself. */
  private land(cast: Cast, id: number): void {
    const row = table.get('effect', id);
    if (!row.func) return;
    const { target = 0 } = row;
    const targets = cast.found.get(target) ?? targetsOf(this, cast, row);
    cast.found.set(target, targets);
    applyEffect(this, cast, id, targets);
  }

  /** Whatever he was about to do, he does not. */
  breakOff(one: Combatant, ticks = 0): void {
    one.casts++;
    if (one.strike) one.strike.readyAt = Math.max(one.strike.readyAt, this.tick + ticks);
  }

  setRage(one: Combatant, rage: number, isSeen = false): void {
    const val = Math.round(clamp(rage, 0, one.spMax));
    if (val === one.sp) return;
    one.sp = val;
    this.account.add({ evt: BtEvent.update_rage, tar: one.sid, val, skill: isSeen });
  }
}
