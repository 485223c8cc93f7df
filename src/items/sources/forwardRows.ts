/** The ways to a thing: rows of table "forward", which its row names in `from`. */
import { classByName } from '#engine/registry';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { ForwardRow } from '#ui/rows/forward';

declare module '#ui/rows/forward' {
  interface ForwardRow {
    title?: string;
    desc?: string;
    icon?: string;
    /** behind the row */
    bgSrc?: string;
    /** activities: one of them has to run, and the screen is opened with its id */
    actIds?: readonly number[];
    /** whatever led here closes after the jump */
    close?: boolean | number;
    /** key of a feature: until it is open, nobody hears of this way */
    open?: string;
    /** what the player needs, who hears of it before */
    vip?: number;
    level?: number;
    /** row of "functionOpen" */
    functionOpen?: number;
  }
}

export const QUICK_BUY = 'store.PanelShopBuyQuick3';

/** A way that leads to a screen which nobody has is no way. */
const leadsSomewhere = ({ event }: ForwardRow): boolean =>
  !event || (event === def.BUY_QIUCK ? !!classByName(QUICK_BUY) : isAnswered(event));

/** What a row of the panels of sources shows. */
export interface Source {
  from: number;
  cid: number;
  count?: number;
}

export function sourcesOf(cid: number, count?: number): Source[] {
  const ways = (table.get('item', cid, null)?.from ?? []).filter((from) => {
    const row = from ? table.get('forward', from, null) : null;
    return !!row && (!row.open || !!kuser.open[row.open]?.value) && leadsSomewhere(row);
  });
  return ways.map((from) => ({ from, cid, count }));
}
