/**
 * A light runs past fourteen gifts round a celestial globe, once or ten times at a go. Each turn gives a point.
 *
 * @namespace campaign
 */
import type { DrawLog } from '#activity/logs/logItems';
import { NoopActivity } from '#activity/model/activity';
import { above } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { chestsOf, costOf, type GlobeRecord } from './records.ts';

export class Roulette2Manage extends NoopActivity {
  constructor(id: number) {
    super(id);
    const sources = { open: this.open, record: this.record, held: this.pearls };
    this.setUp(
      lasting(
        new Compose<number, typeof sources>(sources, ({ open, record, held }) => {
          const { freeTimes = 0, score = 0, box = {} } = record;
          const waits = chestsOf(id).some(([threshold]) => threshold <= score && !box[threshold]);
          return Number(!!open && (freeTimes > 0 || waits || held > 0));
        }),
      ) as AnySource,
    );
  }

  get record(): DataSource<GlobeRecord> {
    return this.source<GlobeRecord>('record', {});
  }

  /** What he can pay turns with. */
  get pearls(): DataSource<number> {
    return above.inventory.getItemClass(costOf(this.id)).cntSrc;
  }

  doGetLog(_id: unknown, done: (entries: readonly DrawLog[]) => unknown = () => undefined): void {
    this.requestOnce({ action: 'history' }, ({ code, history }) => code || done(history as readonly DrawLog[]));
  }
}
