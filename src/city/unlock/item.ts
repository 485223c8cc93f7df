/** @namespace guide */
import type { FunctionOpenRow } from '#ui/rows/findRow';

export enum UnLockState {
  lock = 0,
  /** usable, but not announced yet */
  unlocking = 1,
  unlocked = 2,
}

/** One feature and how far it is. */
export class UnlockItem {
  constructor(
    readonly cdata: FunctionOpenRow,
    public state: UnLockState,
  ) {}
}

const orderOf = ({ cdata }: UnlockItem): number => cdata.order || Number.POSITIVE_INFINITY;

/** The order of the announcements. */
export function compareItems(a: UnlockItem, b: UnlockItem): number {
  return orderOf(a) === orderOf(b) ? a.cdata.id - b.cdata.id : orderOf(a) - orderOf(b);
}
