/** What client and server tell each other of the camp war, and the rows of its tables. */

import type { HealthLeft } from '#battle/prelude/widgetEmBattleHero';
import type { ItemCount } from '#ui/rows/items';

/** Blue and red; a tile of nobody has none, and in the chat none means both. */
export const CAMP = { BLUE: 1, RED: 2 } as const;

export const WarState = { WAITING: 1, RUNNING: 2, ENDED: 3 } as const;

/** Why it has ended. */
export const EndReason = { BASE_FELL: 1, SCORE: 2 } as const;

export const TileType = { FIELD: 1, OUTPOST: 2, BASE: 3, INERT: 5 } as const;

/** How a tile is drawn, where that differs from its type. */
export const Drawn = { CAMP: 4, BASE_CENTRE: 32 } as const;

export interface Place {
  row: number;
  col: number;
}

export interface TileState {
  camp?: number;
  /** players are stationed on it */
  isDefend?: boolean;
  /** the camps that are attacking it */
  attackBelongs?: readonly number[];
}

export interface CampState {
  /** in last stand */
  revenge?: boolean;
  inspireNum?: number;
  /** when the inspiration ends */
  inspireTime?: number;
  /** shown as its members */
  topUids: readonly string[];
  menberNum: number;
}

export type MapDict = Record<number, Record<number, TileState>>;
export type CampDict = Record<number, CampState>;

export interface WarMap {
  /** every tile, by row and column */
  mapDict: MapDict;
  campDict: CampDict;
  /** of all garrisons */
  monsterLevel: number;
  /** when health was last regained */
  recoverTime: number;
}

/** Without a row and a column he is at his base. */
export interface OwnState {
  camp: number;
  row?: number;
  col?: number;
  /** in percent, by hero; who is missing has all */
  heroDict?: Record<string, number>;
}

export interface Defender {
  uid: string;
  heroDict?: HealthLeft;
  /** when his present fight began */
  attackTime?: number;
}

export interface TileDetail {
  defenders?: readonly Defender[];
  /** what is left of the garrison, in percent */
  monsterDict?: HealthLeft;
  /** who has wounded it */
  damageDict?: Readonly<Record<string, { damage: number; camp: number }>>;
}

export interface LogEntry extends Place {
  atkUid: string;
  /** nobody: a garrison was beaten */
  defUid?: string;
}

export interface WarEnd {
  /** nobody's for a draw */
  winCamp?: number;
  reason?: number;
}

export interface MapReply extends WarEnd {
  season: number;
  grade: number;
  state: number;
  map: WarMap;
  mine?: OwnState;
}

/** What the server pushes, by the field that brings it. */
export interface WarPushes {
  warBfMap: Place & { md?: TileState; log?: LogEntry };
  warBfMine: OwnState;
  warBFEnd: WarEnd & { actId: number };
  warBfCamp: { campDict: CampDict };
  /** the message is one of the chat, whose rows know it */
  warBfChat: { chat: { camp: number; msg: object } };
}

export interface WarTileRow extends Place {
  type: number;
  clientType?: number;
  /** who holds it at the beginning */
  occupy?: number;
  name: string;
  /** what it brings the camp that holds it */
  score: number;
  /** health regained in each period, as a fraction */
  recovery?: number;
  attUp?: number;
  defUp?: number;
  /** how many players can be stationed there */
  defendNum?: number;
  /** nobody may attack it on the first day */
  protect?: boolean;
  army?: number;
  worldPropId?: number;
  /** for who beats the garrison, and for each fight there */
  reward?: readonly ItemCount[];
  joinReward?: readonly ItemCount[];
}

export interface WarRankRewardRow {
  id: number;
  reward: readonly ItemCount[];
  /** from the first number on, up to the second one */
  score: readonly [from: number, to?: number];
}

declare module '#framework/tables' {
  interface Tables {
    /** by row, then by column */
    warTile: WarTileRow;
    /** by season */
    warRankReward: WarRankRewardRow;
  }
}

declare module '#framework/protocol' {
  interface TodayRecords {
    /** fights, and purchases of more of them and of potions */
    war?: { battleTimes?: number; buyTimes?: number; recoverBuyTimes?: number };
  }
}
