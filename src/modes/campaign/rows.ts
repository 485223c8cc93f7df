/** The campaign through history: its battles in two lines, the stars that they bring, and what stars open. */
import type { WireRecord } from '#battle/record/wire';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

/** One team fights on the first line, two fight on the second. */
export type Line = 1 | 2;
export const LINES: readonly Line[] = [1, 2];
export const MOST_STARS = 3;

export interface HistoryBattleRow {
  id: number;
  type: Line;
  /** 1 to 3 */
  difficulty: number;
  /** of the player: from there on its stars count for the most that he could have */
  level: number;
  /** rows of "hdStage": the first one is fought */
  stages: readonly number[];
  /** the number that is shown */
  stageId: number;
  mapId: number;
  name: string;
}

declare module '#battle/prelude/panelEmbattleHistoryDungeon' {
  interface HdStageRow {
    /** so many of the player's own may fall for three stars, for two, for one */
    stars: readonly number[];
    /** of the first star, the second, the third */
    fixedReward: readonly (readonly ItemCount[])[];
  }
}

/** Goods that wait for a sum of stars. */
export interface StarGoodsRow {
  id: number;
  stars: number;
  cost: ItemCount;
  /** before the discount */
  oldCost: ItemCount;
  fixReward: readonly ItemCount[];
  /** how often they can be bought */
  stock: number;
}

export type StarShop = 'hdShop' | 'hd2Shop';

declare module '#framework/tables' {
  interface Tables {
    /** by line */
    historyDungeon: HistoryBattleRow;
    /** by group */
    hdShop: StarGoodsRow;
    hd2Shop: StarGoodsRow;
  }
}

/** By battle: the stars of each of its stages. */
export type StarRecord = Record<string, number[]>;

declare module '#framework/protocol' {
  interface PlayerDocument {
    historyDungeon?: StarRecord;
    historyDungeon2?: StarRecord;
  }
  interface Requests {
    'game.handler.challengeHistoryDungeon': {
      ask: { type: Line; id: number; stage: number };
      reply: { battle: WireRecord };
    };
    'game.handler.historyDungeonClaimStarReward': { ask: { type: Line }; reply: { reward?: ItemCount[] } };
  }
}

/** Where a line keeps its stars, and what they open. */
export const recordKeys = { 1: 'historyDungeon', 2: 'historyDungeon2' } as const;
export const starShops = { 1: 'hdShop', 2: 'hd2Shop' } as const satisfies Record<Line, StarShop>;

export const isStarShop = (shop: string): shop is StarShop => Object.values<string>(starShops).includes(shop);

export const battlesOf = (type: Line): HistoryBattleRow[] =>
  Object.values(table.getGroup('historyDungeon', type) ?? {});
export const stageOf = ({ stages }: HistoryBattleRow) => table.get('hdStage', stages[0]);

/** What the server tells stage by stage is no list. */
export const starsIn = (record: StarRecord = {}): number => sum(Object.values(record).flatMap(Object.values<number>));

/** How a victory is rated after which so many of the player's own lie on the field. */
export const ratingOf = (thresholds: readonly number[], fallen: number): number =>
  thresholds.filter((most) => most >= fallen).length;

export const starRecord = (type: Line): StarRecord => kuser.remote.fetch(recordKeys[type], {});
export const starsOf = ({ type, id }: HistoryBattleRow): number => starRecord(type)[id]?.[0] ?? 0;
