/** What the server keeps of a walk through the maze, and what is asked of it there. */
import type { WireRecord } from '#battle/record/wire';
import type { ItemCount } from '#ui/rows/items';

export interface CellState {
  /** he was there, or has beaten who stood there */
  isEnter?: boolean;
  /** quarter turns clockwise */
  revolve?: number;
  army?: number;
  resources?: Record<string, number>;
  /** a secret box that costs money has been paid */
  isRecharge?: boolean;
}

export interface EventState {
  /** row of "mazeEvent" */
  id: number;
  endTime?: number;
  questId?: number;
  shopId?: number;
  /** goods that were bought, by their place */
  buy?: Record<string, number>;
  resources?: Record<string, number>;
}

export interface MazeRun {
  type: number;
  stage: number;
  layer: number;
  /** the board of each layer */
  ids: number[];
  row: number;
  col: number;
  /** of this layer, by row and column */
  map: Record<string, Record<string, CellState>>;
  /** by the moment at which they were met */
  events: Record<string, EventState>;
  /** done, by kind of cell */
  progress: Record<string, number>;
  /** when it began */
  time: number;
}

export interface SecretMaze extends MazeRun {
  secretEndTime: number;
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    maze?: MazeRun;
    mazeSecret?: SecretMaze;
    /** by maze and stage */
    mazePassStage?: Record<string, Record<string, number>>;
    questMaze?: Record<string, number[]>;
  }
  interface Counters {
    maze?: { storeTimes: number };
  }
  interface TodayRecords {
    maze?: { freeTimes?: number; buyTimes?: number; secrets?: number };
  }
  interface Requests {
    'game.handler.mazeOpen': { ask: { type: number; stage: number }; reply: object };
    'game.handler.mazeClose': { ask: object; reply: object };
    'game.handler.mazeMove': {
      ask: { mid: number; row: number; col: number };
      reply: { reward?: ItemCount[]; mazeEventKey?: string; data?: WireRecord };
    };
    'game.handler.mazeRevolve': { ask: { row: number; col: number }; reply: object };
    'game.handler.mazeBuy': { ask: { id: number; idx: number }; reply: { reward?: ItemCount[] } };
    'game.handler.mazeClaimQuest': { ask: { id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.mazeBuyTimes': { ask: { count: number }; reply: object };
    'game.handler.mazeSaodang': { ask: { type: number; stage: number }; reply: { reward?: ItemCount[] } };
  }
}

/** The run that goes on. One that is over may leave a record without a type; what has not happened yet may be missing. */
export function runOf(record: Partial<MazeRun> | undefined): MazeRun | undefined {
  const begun = { layer: 1, ids: [], map: {}, events: {}, progress: {} };
  return record?.type ? ({ ...begun, ...record } as MazeRun) : undefined;
}

/** The only board of the secret maze. */
export const SECRET_BOARD = 1;

/** What a cell holds, as all lists take it. */
export const pairsOf = (resources: Readonly<Record<string, number>> = {}): ItemCount[] =>
  Object.entries(resources).map(([id, count]) => [Number(id), count]);
