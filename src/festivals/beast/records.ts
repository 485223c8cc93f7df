/** The beasts of a festival stand one behind the other, and a whole realm fights them. */
import type { Activity } from '#activity/model/activity';
import { table } from '#framework/table';

export interface BossRow {
  id: number;
  /** group of "army" */
  armyId: number;
  /** its skeleton */
  display: string;
  /** rows of "reward" for everybody once it has fallen */
  killReward: readonly number[];
}

/** A step of one's own damage; the server says how much it takes. */
export interface DamageTier {
  id: number;
  reward: readonly number[];
}

type Claims = Record<string, number | undefined>;

/** What the server keeps of a player. */
export interface BossRecord {
  /** fights that he has used today */
  fightTimes?: number;
  damage?: number;
  damageClaims?: Claims;
  killClaims?: Claims;
}

export interface BossState {
  /** none is left of one that has fallen */
  hp: number;
  hpMax: number;
  level: number;
}

export interface BossData {
  bosses: Record<string, BossState | undefined>;
  /** by tier */
  damageLimits: Record<string, number | undefined>;
}

/** Somebody has struck one: what he has left of it. */
export interface Blow {
  id: number;
  hp: number;
  userId: string;
  nickName: string;
}

declare module '#framework/tables' {
  interface Tables {
    boss2: BossRow;
    boss2Damage: DamageTier;
  }
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** how often a player may fight each day */
    fightTimes?: number;
    /** the festival in whose hub it has a tab */
    parent?: number;
  }
}

/** In the order in which they are fought. */
export const bossesOf = ({ cdata }: Pick<Activity, 'cdata'>): BossRow[] =>
  Object.values(table.getGroup('boss2', cdata.data ?? cdata.id) ?? {});

export const tiersOf = ({ cdata }: Pick<Activity, 'cdata'>): DamageTier[] =>
  Object.values(table.getGroup('boss2Damage', cdata.data ?? cdata.id) ?? {});
