/** How far the player is in the tower. */
import type { TowerLine } from '#battle/prelude/tower';
import { kuser } from '#framework/kuser';
import type { ItemCount } from '#ui/rows/items';

export interface Climb {
  /** the floor to be fought now */
  layers: number;
  /** one more than the highest floor that was ever cleared */
  layersMax: number;
  /** resets of today */
  count: number;
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** by line of the tower */
    killGeneral?: Partial<Record<TowerLine, Climb>>;
  }
  interface Requests {
    'game.handler.killGeneralSweep': { ask: { id: TowerLine }; reply: { reward?: ItemCount[] } };
    'game.handler.killGeneralReset': { ask: { id: TowerLine }; reply: object };
  }
}

/** Floors of a line that the player has cleared. */
export const clearedFloors = (line: TowerLine): number => kuser.remote.fetch(`killGeneral.${line}.layersMax`, 1) - 1;
