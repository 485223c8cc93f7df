import { Army10V10Pos, ArmyPos } from '#battle/army/positions';
import { BtEvent, Outcome } from '#battle/record/record';
import { clamp } from '#framework/helpers/numbers';
import { table } from '#framework/table';
import { Account } from './account.ts';
import { chooseEnemy } from './aims.ts';
import { type Chance, chanceOf } from './chance.ts';
import type { Combatant, Skill } from './combatant.ts';
import { applyEffect, passStates } from './effects.ts';
import { gainRage } from './harm.ts';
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
const GREAT_BLOWS_APART = 12;

/** Two armies who fight by themselves, in ticks of a tenth of a second. */
export class Fight {
  readonly account = new Account();
  readonly chance: Chance;
  private readonly plans = new Map<number, (() => void)[]>();
  private nextGreatBlow = 0;

  constructor(
    readonly all: readonly Combatant[],
    seed: number,
    isLarge: boolean,
  ) {
    this.chance = chanceOf(seed);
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
      this.account.tick++;
      this.pass();
      outcome = this.tick >= ticks ? (this.outcome ?? Outcome.timeOut) : this.outcome;
    }
    this.account.add({ evt: BtEvent.end_battle, win: outcome === Outcome.won, type: outcome });
    return outcome;
  }

  private get outcome(): number | undefined {
    const [attackers, defenders] = [0, 1].map((side) => this.living.some((one) => one.side === side));
    if (attackers && defenders) return undefined;
    return attackers ? Outcome.won : Outcome.lost;
  }

  private pass(): void {
    const due = this.plans.get(this.tick) ?? [];
    this.plans.delete(this.tick);
    for (const land of due) land();
    for (const one of this.living) passStates(this, one);
    // nobody is always the first
    const order = this.living.map((one) => ({ one, turn: this.chance() })).sort((a, b) => a.turn - b.turn);
    for (const { one } of order) if (this.outcome === undefined) this.decide(one);
    walkForATick(this.living.filter((one) => this.isFree(one) && !one.isHelpless && !one.is('twine')));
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
    if (!one.target?.canBeChosen) one.target = chooseEnemy(this, one);
    const { target } = one;
    if (!target) return;
    if (!this.isFree(one)) {
      this.tell(one, target); // he goes for him afterwards
      return;
    }
    const reaches = isWithinReach(one, target);
    if (one.isHelpless || (!reaches && this.tick < one.awaitsUntil)) {
      this.tell(one, null);
      return;
    }
    this.tell(one, target);
    const skill = this.skillFor(one);
    if (skill && reaches && this.stands(target)) this.cast(one, skill, target);
  }

  private tell(one: Combatant, target: Combatant | null): void {
    if (one.told === target) return;
    one.told = target;
    this.account.add({ evt: BtEvent.set_target, src: one.sid, tar: target?.sid ?? null });
  }

  /** Whoever is on his way would be gone when the blow lands. */
  private stands(one: Combatant): boolean {
    if (!this.isFree(one) || one.isHelpless) return true;
    if (this.tick < one.awaitsUntil && one.told === null) return false; // he wants to go
    return !one.told || isWithinReach(one, one.told);
  }

  private skillFor(one: Combatant): Skill | undefined {
    const { strike, greatBlow, sp, spMax } = one;
    const isFurious = spMax > 0 && sp >= spMax && !one.is('silence') && this.tick >= this.nextGreatBlow;
    return [isFurious && greatBlow, strike].find((skill) => skill && this.tick >= skill.readyAt) || undefined;
  }

  private cast(source: Combatant, skill: Skill, victim: Combatant): void {
    const { row, id, level } = skill;
    const { preAnim = 0, duration = 0, cd = 0, effect, effectDelay = [] } = row;
    const isGreat = skill === source.greatBlow;
    const cast: Cast = { source, victim, level, isGreat, found: new Map() };
    const number = ++source.casts;
    source.freeAt = this.tick + duration - preAnim;
    skill.readyAt = this.tick + cd;
    this.account.add({ evt: BtEvent.cast_spell, src: source.sid, id });
    if (isGreat) {
      this.nextGreatBlow = this.tick + GREAT_BLOWS_APART;
      this.setRage(source, 0);
    } else gainRage(this, source);
    for (const [i, effectId] of effect.entries()) {
      // the client plays a tick in one go: what comes in it lands before the darkness has begun
      const delay = Math.max(1, (effectDelay[i] ?? 0) - preAnim);
      victim.awaitsUntil = Math.max(victim.awaitsUntil, this.tick + delay + 1);
      this.later(delay, () => {
        if (source.isAlive && source.casts === number) this.land(cast, effectId);
      });
    }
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
  breakOff(one: Combatant): void {
    one.casts++;
    one.freeAt = this.tick;
  }

  setRage(one: Combatant, rage: number, isSeen = false): void {
    const val = Math.round(clamp(rage, 0, one.spMax));
    if (val === one.sp) return;
    one.sp = val;
    this.account.add({ evt: BtEvent.update_rage, tar: one.sid, val, skill: isSeen });
  }
}
