/**
 * Packages of the day and of the week: two grids in the hub of the offers. What has no price is given away, and calls the
 * player until he has taken it for the first time.
 *
 * @namespace campaign
 */
import { NoopActivity } from '#activity/model/activity';
import type { OfferRecord } from '#activity/offers/offers';
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { isForLevel, isFree, packagesOf } from './records.ts';

const PUBLISHED = 'dailySpecailPackage';

export abstract class SpecialPackages extends NoopActivity {
  get dsClaim(): DataSource<NonNullable<OfferRecord['claim']>> {
    return this.source('record.claim', {});
  }

  /** Something free waits. */
  protected dot(): AnySource {
    const sources = { open: this.open, level: kuser.remote.source('level', 1), claim: this.dsClaim };
    return new Compose<number, typeof sources>(sources, ({ open, level }) => {
      const { value: claim } = this.dsClaim; // a new day has none at first
      const waits = packagesOf(this.cdata).some((row) => isFree(row) && !claim[row.id] && isForLevel(row, level));
      return open && waits ? 1 : 0;
    }).forever() as AnySource;
  }
}

export class DailySpecailPackage extends SpecialPackages {
  constructor(id: number) {
    super(id);
    kuser.open[PUBLISHED] = this.open;
    kuser.redot[PUBLISHED] = this.dot();
  }
}

export class WeeklySpecailPackage extends SpecialPackages {
  constructor(id: number) {
    super(id);
    this.setUp(this.dot());
  }
}
