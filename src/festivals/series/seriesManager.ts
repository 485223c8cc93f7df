/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { offersOf } from '#activity/offers/offers';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { isReached, type Posts } from './records.ts';

export class SeriesManager extends NoopActivity {
  constructor(id: number) {
    super(id);
    // Row and entry meet by the same number. The mark must be exactly 0: a day without an entry is
    // not waiting, however small its charge.
    const waits = (posts: Posts) =>
      offersOf(id).some((row) => isReached(posts[row.id], row.charge) && posts[row.id]?.isClaim === 0);
    const sources = { open: this.open, posts: this.source<Posts>('record', {}) };
    // One waiting day or several give the same 1; a closed activity gives 0.
    this.setUp(
      lasting(
        new Compose<number, typeof sources>(sources, ({ open, posts }) => Number(!!open && waits(posts as Posts))),
      ) as AnySource,
    );
  }
}
