/** What is sold cheaply, each good once: rows of "exchangeDiscount", which the carnival's packs share. */
import type { Activity } from '#activity/model/activity';
import { table } from '#framework/table';
import type { SignRow } from '../carnival/records.ts';

declare module '../carnival/records.ts' {
  interface SignRow {
    /** only for whoever has bought the good before it */
    order?: number;
    /** the part of the former price that is paid */
    discount?: number;
    /** the good lies there itself, with its price, and not how cheap it is */
    showItem?: number;
  }
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** a row of the race's page has a ground of two halves */
    bg2?: number;
  }
}

/** By row: what is bought. */
export type Bought = Readonly<Record<string, unknown>>;

export interface Bargain {
  cdata: SignRow;
  actId: number;
}

export const bargainsOf = (group: number): SignRow[] => Object.values(table.getGroup('exchangeDiscount', group) ?? {});

export const boughtOf = (activity: Activity | undefined): Bought => activity?.fetch<Bought>('record.claim', {}) ?? {};

export const isBehind = ({ id, order }: SignRow, bought: Bought): boolean => !!order && id > 1 && !bought[id - 1];
