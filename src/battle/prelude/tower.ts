/** The tower of generals, as whoever fights there needs to know it. */
import type { Answer, ReplyTo } from '#net/reply';
import type { route } from '#net/route';
import type { ItemCount } from '#ui/rows/items';
import type { WireRecord } from '../record/wire.ts';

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

declare module '#framework/tables' {
  interface Tables {
    /** line, floor */
    killGeneral: FloorRow;
    KillGeneralType: TowerLineRow;
  }
}

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.killGeneralBattle': {
      ask: { id: TowerLine; layer: number };
      reply: { battle: WireRecord; reward?: ItemCount[] };
    };
  }
}

declare module '#framework/kuser' {
  interface Above {
    KillGeneralManager: {
      doKillGeneralBattle(
        line: TowerLine,
        floor: number,
        done: Answer<ReplyTo<typeof route.killGeneralBattle>>,
      ): boolean;
    };
  }
}
