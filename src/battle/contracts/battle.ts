/**
 * What the others ask of the running fight (replay/battle.ts) and of its clock (replay/battlePlayer.ts).
 *
 * @namespace battle
 */
import type { Entity } from '#framework/entities/entity';
import type { vec2 } from '#framework/geometry/vec2';
import type { DataSource } from '#framework/values/dataSource';
import type { ItemCount } from '#ui/rows/items';
import type { BattleRecord } from '../record/record.ts';
import type { BattleArmy } from './army.ts';
import type { BattleUnit } from './unit.ts';

export const TICK_SEC = 0.1;
export const TICK_MS = 100;

/** Where the armies meet: `batttlePosConst` and its like (army/positions.ts) make one. */
export interface BattlePos {
  origin: vec2;
  attackPos: vec2;
  attackDir: vec2;
  defendPos: vec2;
  defendDir: vec2;
}

/** `battle.Battle`. The view makes it, adds it to its container and calls `begin`. */
export interface RunningBattle extends Entity {
  readonly data: BattleRecord;
  /** 0 attacks, 1 defends */
  readonly armies: readonly [BattleArmy, BattleArmy];
  readonly player: BattleClock;
  /** net damage to the defenders; boss bars and the view follow it, during a skip too */
  readonly totalDamage: DataSource<number>;
  /** seconds of the record that have been played */
  readonly timer: number;
  /** the rest is being played at once: nothing that only the eye needs */
  readonly isSkip: boolean;
  /** what the fallen enemies leave */
  readonly lootList: readonly ItemCount[];
  getUnit(sid: number | null | undefined): BattleUnit | null;
}

/** `BattlePlayer`. Its time stands still in a spotlight and flies during a skip. */
export interface BattleClock {
  readonly tick: number;
  /** Calls after so many ticks of the record, fractions allowed: units end their casts with it. */
  setTimeout<A extends unknown[]>(call: (...args: A) => unknown, self: unknown, ticks: number, ...args: A): number;
  clearTimeout(id: number | undefined): void;
}

/** What `GoBattle` and `DoBattle` (view/) are given. */
export interface BattleConfig {
  attackArmy: BattleArmy | null;
  defendArmy: BattleArmy | null;
  battlePos: BattlePos;
  /** one without armies was broken: `DoBattle` has nothing to play and finishes at once */
  data: BattleRecord;
  reward?: readonly ItemCount[];
  withRecruit?: boolean;
}
