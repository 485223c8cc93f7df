/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { recordOf, rowsOf, stateAtSum, waitingIn } from '#activity/offers/offerActivity';
import type { Offer, OfferRecord } from '#activity/offers/offers';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { PanelDailyAccumulativeGift } from './panelDailyAccumulativeGift.ts';

/** The tiers of the day. Its button goes when all of them are done, and is back the next day. */
export class DailyAccumulativeGift extends NoopActivity {
  /** 1 until the panel is opened in this login */
  readonly dsRead = new DataSource(1);

  constructor(id: number) {
    super(id);
    const sources = { open: this.timeOpen, record: recordOf(this), isNew: this.dsRead };
    const follow = <T>(tell: (record: OfferRecord, isNew: number) => T) =>
      lasting(
        new Compose<T | false, typeof sources>(
          sources,
          ({ open, record, isNew }) => !!open && !!this.data.record && tell(record, isNew),
        ),
      ) as AnySource;
    kuser.open[this.key] = follow((record) => this.todaysTiers.some((tier) => stateAtSum(tier, record) !== 'done'));
    this.setUp(follow(({ claim }, isNew) => !!isNew || Number(waitingIn(claim) > 0)));
    this.setUserTimer();
  }

  get todaysTiers(): Offer[] {
    const { day: today = 1 } = recordOf(this).value;
    return rowsOf(this).filter(({ day }) => day === today);
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelDailyAccumulativeGift(this));
  }

  /** Once a day, as long as any tier is left. */
  override invokeDisplay(): boolean {
    if (!this.open.value || !this.checkTodayNoOpen()) return false;
    const isLeft = rowsOf(this).some((tier) => stateAtSum(tier, recordOf(this).value) !== 'done');
    if (isLeft) this.onOpenPanel();
    return isLeft;
  }
}
