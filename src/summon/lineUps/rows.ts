import type { CombRow } from '#hero/rows';
import type { ItemCount } from '#ui/rows/items';

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** heroes and equipment that have ever been there */
    combHero?: Record<string, unknown>;
    /** by line-up: whose reward has been taken, 0 for the chest */
    comb?: Record<string, Record<string, unknown>>;
  }
  interface Requests {
    /** One member's reward, or the chest. */
    'game.handler.claimCombReward': { ask: { combId: number; heroCid?: number }; reply: { reward?: ItemCount[] } };
    /** 0 heroes, 1 equipment */
    'game.handler.claimCombRewardAll': { ask: { combType: 0 | 1 }; reply: { reward?: ItemCount[] } };
  }
}

export const CHEST = 0;

type Progress = {
  readonly combHero?: Record<string, unknown>;
  readonly comb?: Record<string, Record<string, unknown>>;
};

/** Members whose reward waits, and the chest when everybody is there. */
export function waitingIn({ ID, HEROES }: CombRow, { combHero = {}, comb = {} }: Progress): number[] {
  const met = HEROES.filter((id) => combHero[id]);
  const open = met.length === HEROES.length ? [...met, CHEST] : met;
  return open.filter((id) => !comb[ID]?.[id]);
}
