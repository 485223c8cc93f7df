/** The daily dungeon in tables, in the player's document and in what is asked of the server. */
import type { ItemCount } from '#ui/rows/items';
import type { LootRecord } from './loot.ts';

/** A kind of loot, with a dungeon of its own. */
export interface DungeonKind {
  /** its place in the list */
  order: number;
  /** of the player */
  level: number;
  /** free challenges of a day */
  count: number;
  /** from this day of the realm on */
  zoneOpenTime?: number;
  /** ends in "png", as its grey form ends in "grey_png" */
  icon: string;
  /** stands above its grades */
  iconMin: string;
  /** what can be won there; "_png" or "_grey_png" follows */
  itemIcon: string;
  /** it hangs on the left */
  lbLeft?: boolean;
}

/** How hard a dungeon is. */
export interface DungeonGrade {
  grade: number;
  /** of the player */
  gradeLevel: number;
  gradeIcon: string;
  /** its first twelve characters and "2_png" name the picture in the list */
  chestIcon: string;
  /** in the chest of the first victory */
  firstReward: readonly ItemCount[];
  showReward: readonly ItemCount[];
  /** where it is fought: row of "map" */
  map: number;
  /** who fights there: rows of "armyDungeon" */
  enemyConfig: readonly number[];
  /** seconds */
  passTime: number;
}

export interface GradeRecord {
  /** 1: it has been won */
  progress: number;
  isFirstClaim?: boolean;
}

export interface KindRecord {
  /** challenges of today */
  count: number;
  /** bought today: it sets the next price, and what is left to buy */
  buyCount: number;
  /** granted today beside the free ones */
  countPlus: number;
  /** by grade; who has never fought there has none */
  recordData: Record<number, GradeRecord>;
}

/** Every kind is there, by its id, and what the enemies of the last fight have left. */
export interface DungeonRecord {
  [kind: number]: KindRecord;
  recordData?: { reward: LootRecord };
}

declare module '#framework/tables' {
  interface Tables {
    dailyType: DungeonKind;
    /** groups by the id of the kind */
    dailyDungeon: DungeonGrade;
    armyDungeon: { Army: number };
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    dailyDungeon: DungeonRecord;
    /** kinds that the realm is old enough for */
    dailyDungeonOpen: Record<string, boolean>;
  }

  interface Requests {
    /** `isClean`: a sweep */
    'game.handler.challengeDailyDungeon': {
      ask: { id: number; degree: number; isClean: boolean };
      reply: { reward?: ItemCount[]; battleReport?: { reps: unknown[] } };
    };
    'game.handler.claimDailyDungeon': { ask: { id: number; degree: number }; reply: { reward?: ItemCount[] } };
    'game.handler.claimDailyDungeonFirstReward': {
      ask: { id: number; degree: number };
      reply: { reward?: ItemCount[] };
    };
    'game.handler.dailyDungeonBuyCount': { ask: { id: number; count: number }; reply: object };
  }
}
