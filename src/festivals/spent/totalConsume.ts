/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { director } from '#framework/director';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { PanelTotalConsume } from './panelTotalConsume.ts';
import { type SpentRecord, thresholdsOf } from './records.ts';

export class TotalConsumeManager extends NoopActivity {
  readonly countDs = this.source('record.count', 0);

  constructor(id: number) {
    super(id);
    // The rows are grouped under the data of the activity's own table row, or under its id where
    // that has none.
    const rows = thresholdsOf(this.cdata.data ?? id);
    // Tells whether a gift can be fetched: some row is reached and its id is no key of claim. With
    // rows at 100 and 300 and a count of 200, claim {} gives true and { 1: 1 } gives false.
    // Looking at the first row alone gives the same answer as long as it needs the least.
    const waits = (count: number, claim: NonNullable<SpentRecord['claim']>) => {
      // while nothing is taken, the first one speaks for all
      const looked = Object.keys(claim).length ? rows : rows.slice(0, 1);
      return count > 0 && looked.some(({ id, consume }) => consume <= count && !(id in claim));
    };
    const sources = {
      open: this.open,
      count: this.countDs,
      claim: this.source<Record<string, number>>('record.claim', {}),
    };
    // Compose brings the three sources together, and a closed activity gives 0 whatever the record
    // says.
    this.setUp(
      lasting(
        new Compose<number, typeof sources>(sources, ({ open, count, claim }) =>
          Number(!!open && waits(count, claim as Record<string, number>)),
        ),
      ) as AnySource,
    );
  }

  override onOpenPanel(): void {
    if (this.open.value) director.scene.push(new PanelTotalConsume(this));
  }
}
