/** @namespace sevenCarnival */
import { NoopActivity } from '#activity/model/activity';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import type { Claims, SignRow } from './records.ts';

/**
 * The key is kept beside the row because the page finds its part by it, as `wgt1` for key 1. An
 * activity without a group gives an empty list.
 */
export const signRows = (activity: number): [key: string, row: SignRow][] =>
  Object.entries(table.getGroup('exchangeDiscount', activity) ?? {});

/** The gift of a day, and what is sold to the honoured. */
export class SevenCarnivalSign extends NoopActivity {
  constructor(id: number) {
    super(id);
    // Rows with an empty `cost` are the free ones. They are picked once here, and rows that cost
    // something never add to the count below.
    const free = signRows(id).filter(([, { cost }]) => !cost.length);
    const sources = { open: this.open, claim: this.claims };
    // Counts the free gifts not yet claimed: two free rows with one claimed give 1. A closed
    // activity gives 0 whatever is left.
    const waiting = new Compose<number, typeof sources>(sources, ({ open, claim }) =>
      open ? free.filter(([key]) => !claim[key]).length : 0,
    );
    this.setUp(lasting(waiting) as AnySource);
  }

  get claims(): DataSource<Claims> {
    return this.source<Claims>('record.claim', {});
  }
}
