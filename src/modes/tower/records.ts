/** What the tower is made of, and how far the player is. */
import type { WireRecord } from '#battle/record/wire';
import { kuser } from '#framework/kuser';
import type { ItemCount } from '#ui/rows/items';

/** The first line is fought with one team, the second with two. */
export type TowerLine = 1 | 2;

export interface TowerLineRow {
  id: TowerLine;
  /** the player's, from which on he may enter */
  level: number;
  banner: string;
  /** where its fights take place */
  mapId: number;
}

export interface FloorRow {
  layer: number;
  /** two of them fight as two teams */
  bossArmy: readonly number[];
  /** only for the first victory */
  firstRewardShow?: readonly ItemCount[];
  rewardShow: readonly ItemCount[];
}

export interface Climb {
  /** the floor to be fought now */
  layers: number;
  /** one more than the highest floor that was ever cleared */
  layersMax: number;
  count: number;
}

declare module '#framework/tables' {
  interface Tables {
    /** line, floor */
    killGeneral: FloorRow;
    KillGeneralType: TowerLineRow;
  }
}

interface OfLine {
  id: TowerLine;
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** by line of the tower */
    killGeneral?: Partial<Record<TowerLine, Climb>>;
  }
  interface Requests {
    'game.handler.killGeneralBattle': {
      ask: OfLine & { layer: number };
      reply: { battle: WireRecord; reward?: ItemCount[] };
    };
    'game.handler.killGeneralSweep': { ask: OfLine; reply: { reward?: ItemCount[] } };
  }
}

/** Floors of a line that the player has cleared. */
export const clearedFloors = (line: TowerLine): number => kuser.remote.fetch(`killGeneral.${line}.layersMax`, 1) - 1;
