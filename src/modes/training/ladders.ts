/**
 * The training ladders. On the first two the player raids the tents of others and turns cards for their spoils, on the third
 * he boards their treasure boats. What a season's victories bring hangs along a road of boxes.
 */
import type { WireRecord } from '#battle/record/wire';
import { clamp } from '#framework/helpers/numbers';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

export type LadderKind = 1 | 2 | 3;
export const LADDERS = [1, 2, 3] as const satisfies LadderKind[];
export const TREASURE = 3;

/** What opens each. */
export const ladderKeys: Readonly<Record<LadderKind, string>> = { 1: 'rob', 2: 'rob2', 3: 'trail' };

/** A ladder in one of its seasons. */
export interface TrainingRow {
  /** the ladder */
  id: LadderKind;
  season: number;
  /** of the title bar: an entry of its own, or a picture */
  title: string | { res: string };
  bg: string;
  /** text of the rules */
  helpStrId: string;
  /** fights of a day */
  freeTimes: number;
  /** the ticket that brings one more */
  useItemId: number;
  /** of more fights, in diamonds, by their number in the day; the last price goes on */
  cost: readonly number[];
  /** where tickets are found: an event, and what goes with it */
  forward: string;
  args?: readonly unknown[];
  /** the card that opens the lower boxes */
  fund?: number;
  /** points for a victory */
  winScore: number;
  robBattleMapId?: number;
  /** of each card that is turned after a victory; an empty price is none */
  selectCost?: readonly (readonly ItemCount[])[];
}

/** A step of the road. */
export interface ProgressRow {
  id: number;
  season: number;
  type: LadderKind;
  /** victories that it takes */
  progress: number;
  rewards?: readonly ItemCount[];
  /** for who has the card */
  fundRewards?: readonly ItemCount[];
}

/** What places bring at a season's end; without `to` those from there on. */
export interface PrizeRow {
  id: number;
  from: number;
  to?: number;
  fixReward: readonly ItemCount[];
}

export interface Rival {
  /** his points */
  score: number;
  /** beaten already */
  dead?: number;
}

export interface LadderRecord {
  season: number;
  /** victories of this season */
  winNum: number;
  /** of the season */
  endTime: number;
  /** by user id */
  enemyDict: Record<string, Rival>;
  /** steps whose boxes are empty; there may be none yet */
  freeCliamsDict?: Record<string, number>;
  privilegeCliamsDict?: Record<string, number>;
}

type Groups<Row> = Record<number, Row>;

declare module '#framework/tables' {
  interface Tables {
    /** by season and ladder, as are the others */
    training: TrainingRow;
    trainingProgress: Groups<ProgressRow>;
    trainingLB: Groups<PrizeRow>;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    training?: Partial<Record<LadderKind, LadderRecord>>;
  }
  interface TodayRecords {
    /** fights that were free, and those that were bought */
    training?: Partial<Record<LadderKind, { battleNum?: number; buyNum?: number }>>;
  }
  interface Requests {
    'game.handler.trainingBattle': {
      ask: { type: LadderKind; userId: string };
      reply: {
        data: WireRecord;
        reward?: ItemCount[];
        /** what the cards hold; in some editions each is a plain list, and what is won has been decided */
        showRewardDict?: Record<string, { fixedReward: ItemCount[] } | ItemCount[]>;
        selectRewardDict?: Record<string, ItemCount[]>;
      };
    };
    'game.handler.trainingBuyTimes': { ask: { type: LadderKind; num: number }; reply: object };
    'game.handler.trainingRefresh': { ask: { type: LadderKind }; reply: object };
    'game.handler.trainingClaimFree': { ask: { type: LadderKind; id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.trainingClaimPrivilege': { ask: { type: LadderKind; id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.trainingSelectReward': { ask: { type: LadderKind }; reply: { reward?: ItemCount[] } };
  }
}

/** How many seasons a ladder has; the last one comes again. */
export function lastSeasonOf(type: LadderKind): number {
  const seasons = Object.entries(table.getAllGroup('training') ?? {});
  return Math.max(1, ...seasons.flatMap(([season, rows]) => (rows[type] ? Number(season) : [])));
}

/** The season whose rows count, whatever the record says. */
export const seasonOf = (record: Partial<LadderRecord> | undefined, type: LadderKind): number =>
  clamp(record?.season || 1, 1, lastSeasonOf(type));

export const rowOf = (season: number, type: LadderKind): TrainingRow => table.getFromGroup('training', season, type);

export const stepsOf = (season: number, type: LadderKind): ProgressRow[] =>
  Object.values(table.getFromGroup('trainingProgress', season, type, null) ?? {});

export const prizesOf = (season: number, type: LadderKind): PrizeRow[] =>
  Object.values(table.getFromGroup('trainingLB', season, type, null) ?? {});

/** Also for whoever has no place: he is behind them all. */
export function prizeAt(prizes: readonly PrizeRow[], place: number): PrizeRow | undefined {
  const exact = prizes.find(({ from, to }) => to !== undefined && from <= place && place <= to);
  return exact ?? prizes.findLast(({ to }) => to === undefined);
}
