/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { remindDaily } from '#activity/offers/dailyReminder';
import { recordOf, waitingDot, waitingIn } from '#activity/offers/offerActivity';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';

/** That of a realm's first week, which reminds once a day. */
export const FIRST_WEEK = 3001;

/** A hub's tab with a row for each sum. */
export class TotalRechargeManager extends NoopActivity {
  readonly dsCount = this.source('record.count', 0);

  constructor(id: number) {
    super(id);
    this.setUp(id === FIRST_WEEK ? this.reminding() : waitingDot(this));
  }

  private reminding(): AnySource {
    const sources = { open: this.open, record: recordOf(this), reminder: remindDaily('sevenRechargeDay') };
    const dot = new Compose<number, typeof sources>(sources, ({ open, record, reminder }) =>
      open ? reminder || Number(waitingIn(record.claim) > 0) : 0,
    );
    return lasting(dot) as AnySource;
  }
}
