/** The abyss: its stages, who is kept on them, and what the server knows of the way down. */
import type { WireRecord } from '#battle/record/wire';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

export interface AbyssStageRow {
  type: number;
  stage: number;
  army: number;
  stageReward: readonly ItemCount[];
  /** a captive is kept there … */
  prisonerReward?: readonly ItemCount[];
  /** … until this is paid */
  prisonerCost?: readonly ItemCount[];
}

interface Descent {
  /** the deepest one that was won, and whose guards have not come back */
  stage: number;
  /** where he has been before they did */
  deepest?: number;
  /** by stage: its captive is free */
  claims?: Record<string, boolean>;
}

declare module '#framework/tables' {
  interface Tables {
    /** by abyss */
    abyssStage: AbyssStageRow;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** by abyss */
    abyssDungeon?: Record<string, Descent>;
  }
  interface TodayRecords {
    abyssDungeon?: { challengeTimes?: number };
  }
  interface Requests {
    'game.handler.abyssDungeonChallenge': { ask: { type: number }; reply: { data: WireRecord; reward?: ItemCount[] } };
    'game.handler.abyssDungeonClaim': { ask: { type: number; stage: number }; reply: { reward?: ItemCount[] } };
  }
}

/** A message, and what the server answers then. */
export const NO_FIGHT_LEFT = 4204;

export const ABYSSES = [1, 2, 3];

export const stagesOf = (type: number): AbyssStageRow[] => Object.values(table.getGroup('abyssStage', type) ?? {});

/** Fights a day, in all of them together. */
export const dailyFights = (): number => getConst('ABYSS_DAILY_TIMES', 10);

/** The day of the realm on which it opens. */
export const opensOn = (type: number): number => getConst(`ABYSS_DIFFICULTY_OEPN_${type}`, 0);

/** On that day of the realm. One that is not open yet closes those behind it. */
export function openAbysses(day = kuser.openDay): number[] {
  const closed = ABYSSES.findIndex((type) => day < opensOn(type));
  return closed < 0 ? ABYSSES : ABYSSES.slice(0, closed);
}

export const clearedIn = (type: number): number => kuser.remote.fetch(`abyssDungeon.${type}.stage`, 0);
