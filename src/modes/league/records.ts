/**
 * The league: lands that are won one after the other by score, steps on the way through each, and boxes from won fights.
 * The last lands belong to a season; all others stay.
 */
import type { WireRecord } from '#battle/record/wire';
import { table } from '#framework/table';
import { OneMinute } from '#framework/time/serverTime';
import type { ItemCount } from '#ui/rows/items';

export interface LandRow {
  id: number;
  name: string;
  /** from this day of the realm on it is fought for */
  openCondition?: { openDay: number };
  bg: string;
  building: string;
  /** behind its steps */
  gradeItemBg: string;
  showReward: readonly ItemCount[];
  /** who reaches it goes on to the next land */
  upgradeScore: number;
  boxes: readonly number[];
  /** of one against one, and of pairs */
  battleScene1?: number;
  battleScene2?: number;
}

export interface StepRow {
  season: number;
  /** the land */
  id: number;
  /** its number there */
  flag: number;
  score: number;
  /** rows of "reward" */
  rewardFree: readonly number[];
  rewardPay: readonly number[];
}

export interface LeagueBoxRow {
  id: number;
  lv: number;
  icon: string;
  /** minutes */
  unlockTime: number;
  /** diamonds for each of them */
  unlockCost: number;
  /** rows of "reward" */
  reward: readonly number[];
}

export interface LeagueGoodRow {
  id: number;
  /** of the shop's cycle: the first and the last on which it is sold */
  days: readonly [first: number, last: number];
  /** 1: one of the three boxes */
  group: number;
  /** of a box */
  im?: string;
  /** rows of "reward" */
  reward: readonly number[];
  cost: ItemCount;
  limit?: number;
}

declare module '#framework/tables' {
  interface Tables {
    /** by season, 0 for the lands that stay, and land */
    hegemonyArea: LandRow;
    /** by season, land and step */
    hegemonyScore: Record<number, StepRow>;
    hegemonyBox: LeagueBoxRow;
    hegemonyStore: LeagueGoodRow;
  }
}

/** Without a box it is empty, without a time nobody has begun to unlock it. */
export interface BoxSlot {
  box?: number;
  /** when it is unlocked */
  time?: number;
  /** where it was won */
  season?: number;
  area?: number;
}

type Claims = Record<string, number>;

export interface LeagueRecord {
  area: number;
  season: number;
  score: number;
  topScore: number;
  /** of the season */
  endTime: number;
  /** by place; one that is not there is locked */
  boxDict: Record<string, BoxSlot>;
  scoreClaimedFree: Claims;
  scoreClaimedPay: Claims;
  /** goods of the shop's cycle */
  buyDict: Record<string, { num: number }>;
  /** waits for who has ended a season in its lands */
  endFixedReward?: readonly ItemCount[];
}

type Fought = {
  data: WireRecord;
  hegemonyEnemyUids: string[];
  hegemonyFixedReward?: ItemCount[];
  /** where the box lies that was won */
  hegemonyNewBoxIdx?: number;
  reward?: ItemCount[];
};

export type FoughtInPairs = Fought & { hegemonyTeam?: { uids: string[] } };

/** A friend calls for help. */
export interface Invitation {
  id: string;
  time: number;
  uids: string[];
}

type Answered = Pick<Invitation, 'time'> & { teamId: string };
type Given = { reward?: ItemCount[] };

declare module '#framework/protocol' {
  interface PlayerDocument {
    hegemony?: LeagueRecord;
  }
  interface TodayRecords {
    hegemonyTeamChallenge?: number;
  }
  interface Requests {
    'game.handler.hegemonyChallenge': { ask: object; reply: Fought };
    'game.handler.hegemonyTeamAuto': { ask: object; reply: FoughtInPairs };
    'game.handler.hegemonyTeamInvite': { ask: { tarUserId: string }; reply: object };
    'game.handler.hegemonyTeamAccept': { ask: Answered; reply: FoughtInPairs };
    'game.handler.hegemonyTeamRefuse': { ask: Answered; reply: object };
    'game.handler.hegemonyTeamCancel': { ask: object; reply: object };
    'game.handler.hegemonyBattle': { ask: object; reply: FoughtInPairs };
    'game.handler.hegemonyBoxUnlock': { ask: { idx: number }; reply: object };
    'game.handler.hegemonyBoxQuickUnlock': { ask: { idx: number }; reply: Given };
    'game.handler.hegemonyBoxClaim': { ask: { idx: number }; reply: Given };
    'game.handler.hegemonyScoreClaim': { ask: { id: number; score: number; isPay?: 1 }; reply: Given };
    'game.handler.hegemonyEndRewardClaim': { ask: object; reply: Given };
    'game.handler.hegemonyStore': { ask: { id: number; num?: number }; reply: Given };
  }
}

/** @namespace hegemonyArea */
export const PRIVILEGE_CARD_ID = 15;

// Lands

export const FIRST_OF_SEASON = 8;

/** Whose rows hold for a land: 0 for those that stay. */
export const seasonOf = (area: number, season: number): number => (area < FIRST_OF_SEASON ? 0 : season);

export const landOf = (area: number, season: number): LandRow | null =>
  table.getFromGroup('hegemonyArea', seasonOf(area, season), area, null);

export const landsOf = (season: number): LandRow[] =>
  [0, season].flatMap((group) => Object.values(table.getGroup('hegemonyArea', group) ?? {}));

/** From the lowest score up. */
export const stepsOf = (area: number, season: number): StepRow[] =>
  Object.values(table.getFromGroup('hegemonyScore', seasonOf(area, season), area, null) ?? {});

/** With which score one enters a land. */
export const baseOf = (area: number, season: number): number => landOf(area - 1, season)?.upgradeScore ?? 0;

export const keyOf = ({ season, id, flag }: Pick<StepRow, 'season' | 'id' | 'flag'>): string =>
  `${season}_${id}_${flag}`;

// Boxes

export const boxOf = (slot: BoxSlot | undefined): LeagueBoxRow | null =>
  slot?.box ? table.get('hegemonyBox', slot.box, null) : null;

/** In diamonds: of all its time before it unlocks, then of the minutes that are left. */
export function unlockPrice(box: LeagueBoxRow, time: number | undefined, now: number): number {
  const minutes = time === undefined ? box.unlockTime : Math.max(0, Math.ceil((time - now) / OneMinute));
  return Math.ceil(minutes * box.unlockCost);
}

/** Others are unlocked before it. */
export const isQueuing = (box: LeagueBoxRow, time: number, now: number): boolean =>
  time - box.unlockTime * OneMinute > now;

// The shop

/** The day of the realm on which it opens. */
export const SHOP_OPENS = 8;

/** From 1; day by day new goods. */
export const cycleDayAt = (openDay: number, length: number): number => ((openDay - SHOP_OPENS) % length) + 1;

export const goodsAt = (day: number): LeagueGoodRow[] =>
  Object.values(table.getAll('hegemonyStore') ?? {})
    .filter(({ days: [first, last] }) => first <= day && day <= last)
    .sort((a, b) => a.id - b.id);
