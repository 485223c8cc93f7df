/** @namespace sevenCarnival */
import { NoopActivity } from '#activity/model/activity';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import type { Answer } from '#net/reply';
import { lasting } from '#player/lasting';
import type { ProgressRow, ScoreRecord } from './records.ts';

/** What the quests of all days add up to, and the chests that it opens. */
export class SevenCarnivalChest extends NoopActivity {
  constructor(id: number) {
    super(id);
    // `open` and `score` belong to the activity, so they can be read only after `super(id)`. Both
    // are sources, so the mark follows the opening as well as new points and claims.
    const sources = { open: this.open, score: this.score };
    // Gives 1 when at least one chest waits, however many there are, and 0 while the activity is
    // closed.
    const waits = new Compose<number, typeof sources>(sources, ({ open, score }) =>
      Number(!!open && this.getChectList().some((chest) => isWaiting(chest, score))),
    );
    this.setUp(lasting(waits) as AnySource);
  }

  get score(): DataSource<ScoreRecord> {
    return this.source<ScoreRecord>('record', {});
  }

  getChectList(): ProgressRow[] {
    return Object.values(table.getGroup('process', this.id) ?? {});
  }

  claim({ id }: ProgressRow, done: Answer): void {
    this.requestOnce({ act: 'claim', id }, done);
  }
}

/**
 * Reaching the mark exactly is enough: with `progress` 50, a `cnt` of 49 gives false and 50 gives
 * true, until `claim` holds the chest's id. An empty record counts as no points and no claims.
 */
export const isWaiting = ({ id, progress }: ProgressRow, { cnt = 0, claim = {} }: ScoreRecord): boolean =>
  progress <= cnt && !claim[id];
