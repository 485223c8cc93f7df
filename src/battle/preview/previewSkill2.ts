/** @namespace preview */
import { vec2 } from '#framework/geometry/vec2';
import { table } from '#framework/table';
import type { SkillRow } from '#hero/rows';
import { ArmyPos } from '../army/positions.ts';
import { type BattleEvent, type BattleRecord, BtEvent, Outcome, type UnitRecord } from '../record/record.ts';
import { complain } from './widgetPreviewSkill.ts';

/**
 * These two serve as `sid` in the units and as `src` and `tar` in the events, so a replay can
 * match them.
 */
const CASTER = 0;
const TARGET = 1;
const HEALTH = 10000;

/** Codes from here on mean the caster's own side. */
const OWN = 200;

/**
 * Events are collected in the order of the skills; `gen` sorts them into rounds by their tick.
 */
type Timed = [tick: number, event: BattleEvent];

/** It only lifts properties. */
const isPassive = ({ effect }: SkillRow): boolean =>
  effect.length > 0 &&
  effect.every((id) => {
    // An effect without a row yields neither field and so does not count as passive.
    const { func, property } = table.get('effect', id, null) ?? {};
    return !func && property;
  });

/** A record of one cast after another, straight from the times of the skills: nobody fights. */
export class PreviewSkill2 {
  private sourceId = 0;
  private targetId = 0;
  private srcPos = 0;
  private tarPos = 0;
  private skillIds: readonly number[] = [];

  setSourceId(id: number): void {
    this.sourceId = id;
  }
  setTargetId(id: number): void {
    this.targetId = id;
  }
  setSrcPos(pos: number): void {
    this.srcPos = pos;
  }
  setTarPos(pos: number): void {
    this.tarPos = pos;
  }
  setSkillIds(ids: readonly number[]): void {
    this.skillIds = ids;
  }

  /**
   * Built anew on each reading from what the setters have left, so `gen` takes in their latest
   * values.
   */
  get units(): [caster: UnitRecord, target: UnitRecord] {
    const unit = (sid: number, hid: number, pos: number) => ({ sid, hid, pos, hp: HEALTH, hpMax: HEALTH });
    return [unit(CASTER, this.sourceId, this.srcPos), unit(TARGET, this.targetId, this.tarPos)];
  }

  /** Nothing when a skill does not exist, or is never cast. */
  gen(): BattleRecord | undefined {
    // Only the first skill is announced, on tick 0. The others add their effects, counted from the
    // same start.
    const events: Timed[] = [[0, { evt: BtEvent.cast_spell, src: CASTER, id: this.skillIds[0] }]];
    for (const id of this.skillIds) {
      // The first id that cannot be used ends the work, and what has been collected is thrown
      // away.
      const skill = table.get('skill', id, null);
      if (!skill) {
        complain(`找不到技能ID=${id}`);
        return undefined;
      }
      if (isPassive(skill)) {
        complain(`被动技能不能施放ID=${id}`);
        return undefined;
      }
      const { effect, effectDelay = [], preAnim = 0 } = skill;
      for (const [i, effectId] of effect.entries())
        events.push(...this.effectEvents(effectId, (effectDelay[i] ?? 0) - preAnim));
    }
    // The comparison is needed, as a plain `sort` would order numbers as text and put 10 before 2.
    const ticks = [...new Set(events.map(([tick]) => tick))].sort((a, b) => a - b);
    // Within a round the events keep the order in which they were collected, so an effect is
    // announced before its damage or healing.
    const rounds = ticks.map((id) => ({ id, evts: events.flatMap(([tick, event]) => (tick === id ? [event] : [])) }));
    // The closing round gets a tick of its own after the last event: events on 0 and 2 end on 3.
    const last = rounds[rounds.length - 1].id + 1;
    rounds.push({ id: last, evts: [{ evt: BtEvent.end_battle, type: Outcome.won }] });
    const [caster, target] = this.units;
    return { init: { armies: [[caster], [target]] }, rounds, win: true };
  }

  private effectEvents(id: number, tick: number): Timed[] {
    const { func, target = 0, args = [] } = table.get('effect', id, null) ?? {};
    if (!func) return [];
    // Goes by the code alone: 201 gives the caster, while 110 or a missing target gives the other.
    const tar = target > OWN ? CASTER : TARGET;
    const begins: Timed = [tick, { evt: BtEvent.effect, id, src: CASTER, tar }];
    switch (func) {
      case 'phyHurt':
      case 'magHurt':
        return [begins, [tick, { evt: BtEvent.damage, effect: id, src: CASTER, tar, val: 1, typ: 1 }]];
      case 'heal':
        return [begins, [tick, { evt: BtEvent.heal, tar, val: 1, typ: 1 }]];
      case 'projectile':
        return [
          begins,
          ...[args[1] ?? []]
            .flat()
            .flatMap((next) => this.effectEvents(Number(next), tick + this.flight(Number(args[0])))),
        ];
      default:
        return [begins];
    }
  }

  /** Ticks from one's place to the other's. */
  private flight(missile: number): number {
    const { velo = 0 } = table.get('projectile', missile, null) ?? {};
    // Measured between the fixed places of the two sides, as nobody walks in this record.
    const distance = vec2.distance(ArmyPos[0][this.srcPos], ArmyPos[1][this.tarPos]);
    // Begun ticks count in full: 310 at a speed of 600 gives 3100 / 600, so 6 ticks. Without a
    // speed, or without a row, the missile arrives at once.
    return velo > 0 ? Math.ceil((10 * distance) / velo) : 0;
  }
}
