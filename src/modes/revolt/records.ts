/**
 * The world boss: a whole realm fights one after the other of a season.
 *
 * @namespace revolt
 */
import type { WireRecord } from '#battle/record/wire';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

export const REVOLT_ACTIVITY_ID = 702;
/** the thing that an attempt takes */
export const BATTLE_COUNT = 1006;
/** row of "const": more attempts do not come back by themselves */
export const FREE_COUNT = 'REVOLT_COUNT';

/** One of them, by season and number. */
export interface BossRow {
  name: string;
  /** group of "army" */
  Army: number;
  /** the unit that is shown when the army names none */
  showHero?: number;
  map: number;
  /** for each attempt; the first count is that of one */
  reward1: readonly ItemCount[];
  /** for the last blow, besides */
  reward2: readonly ItemCount[];
}

export interface RewardRow {
  id: number;
  /** his damage, in parts of what is expected at his level; or how many have fallen */
  condition: number;
  reward: readonly ItemCount[];
}

export interface DeedRow {
  id: number;
  count: number;
  desc: string;
  fixedReward: readonly ItemCount[];
}

export interface PlacesRow {
  id: number;
  top: number;
  bottom: number;
  fixReward: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    revolt: BossRow;
    revoltReward: RewardRow;
    revoltReward2: RewardRow;
    questRevolt: DeedRow;
    revoltRank: PlacesRow;
  }
}

type Claims = Readonly<Record<string, unknown>>;

/** As the player last heard of him, and how the player stands in this season. */
export interface BossRecord {
  /** within the season, from 1: so many before him have fallen */
  id: number;
  /** the season */
  gid: number;
  hp: number;
  maxHp: number;
  worldLevel?: number;
  cdata: BossRow;
  join: Claims;
  claimed: Claims;
  damage: number;
}

export type Answered = Omit<BossRecord, 'gid' | 'cdata' | 'join' | 'claimed' | 'damage'>;

/** What others do while he looks: who has struck, and what is left. */
export type Blow = readonly [userId: string, nickName: string, hp: number];

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** by deed: how far he is, -1 once it is paid */
    questRevolt?: Record<string, number[]>;
  }
  interface TodayRecords {
    revolt?: { buyCount?: number };
  }
  interface Requests {
    'game.handler.queryBoss': {
      ask: { type: 'boss' };
      reply: { boss: Answered; season: number; rate?: number; join?: Claims; claimed?: Claims; damage?: number };
    };
    'game.handler.fightBoss': {
      ask: { revoltTimes: number };
      reply: { battle: WireRecord; damage: number; isTaken: boolean; reward?: ItemCount[] };
    };
    'game.handler.claimRevoltReward': { ask: { id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.claimRevoltRewardAll': { ask: object; reply: { reward?: ItemCount[] } };
    'game.handler.claimQuestRevolt': { ask: { id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.claimJoinReward': { ask: { id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.buyRevoltCount': { ask: { count: number }; reply: object };
  }
}

export const rowsOf = (name: 'revoltReward' | 'revoltReward2', season: number): RewardRow[] =>
  Object.values(table.getGroup(name, season) ?? {}).sort((a, b) => a.id - b.id);

/** What so many attempts in one fight bring. */
export function spoilsOf({ reward1, reward2 }: BossRow, attempts: number, isTaken: boolean): ItemCount[] {
  const each = reward1.map(([id, count], i): ItemCount => [id, i ? count : count * attempts]);
  return isTaken ? [...reward2, ...each] : each;
}

/** The next kills that are paid: behind the highest that is done, or that one when it is the last. */
export function nextKills(season: number, done: readonly number[]): RewardRow | undefined {
  const rows = rowsOf('revoltReward2', season);
  const last = done.at(-1);
  if (last === undefined) return rows[0];
  return rows.find(({ id }) => id > last) ?? rows.find(({ id }) => id === last);
}
