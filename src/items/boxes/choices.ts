/** Boxes of which one thing may be chosen: what lies in them is told by the `args` of their items. */
import { table } from '#framework/table';
import type { ItemCount, ItemRow } from '#ui/rows/items';

/** `func` of a box to choose from. */
export const CHOICE = 'Reward';

export interface Choice {
  /** what lies in the box under this choice, the first thing of which is shown */
  award: readonly ItemCount[];
  /** lowest level of the player */
  level: number;
}

export function choicesOf({ args = [] }: ItemRow): Choice[] {
  return args.map((entry) => {
    const { cid, level = 0 } = typeof entry === 'number' ? { cid: entry } : entry;
    return { award: table.get('reward', cid).award as readonly ItemCount[], level };
  });
}
