/** Talents grow on each other: which are open, how far they may rise and what that costs. The server rules by it too. */
import { table } from '#framework/table';
import type { Talents } from '#hero/records';
import type { ItemCount } from '#ui/rows/items';

declare module '#framework/tables' {
  interface Tables {
    /** talent, level: the price of reaching it */
    talentCost: { cost: readonly ItemCount[] };
  }
}

declare module '#hero/rows' {
  interface TalentRow {
    id: number;
    name: string;
    icon: string;
    /** key of a text, which takes what the talent lifts */
    desc: string;
    /** levels of others that open it; it never outgrows these */
    lockList?: readonly (readonly [talent: number, level: number])[];
  }
}

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.talentUpgrade': { ask: { cid: number }; reply: object };
    /** How many units of each record are given to the altar */
    'game.handler.talentAltar': { ask: { sid2Num: Record<string, number> }; reply: { reward?: ItemCount[] } };
  }
}

/** Of the step from this level to the next; none on the last one. */
export const priceOf = (id: number, level: number): readonly ItemCount[] | undefined =>
  table.getFromGroup('talentCost', id, level + 1, null)?.cost;

/** The talent that has to grow before this one can. */
export function heldBackBy(id: number, talents: Talents): number | undefined {
  const levelOf = (talent: number) => talents[talent] ?? 1;
  return table.get('talent', id).lockList?.find(([other]) => levelOf(other) <= levelOf(id))?.[0];
}
