/**
 * Diamonds are offered, and more of them come back: each sum that is recharged brings further turns.
 *
 * @namespace campaign
 */
import { NoopActivity } from '#activity/model/activity';
import { type Offer, type OfferRecord, offersOf } from '#activity/offers/offers';
import { def } from '#framework/def';
import { above } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import './records.ts';

/**
 * Turns are taken in table order: the number of prayers made is the index of the next row, and the
 * sum recharged decides how many rows are open. Cost and maximum come from that next row, and the
 * value handed to setUp is the number of turns left while he can pay.
 */
export class MoneyPrayManage extends NoopActivity {
  /** a row for each turn */
  readonly rewardCdata: Offer[] = offersOf(this.cdata.data ?? this.id);
  /** the turns that a sum brings, by that sum */
  readonly rewardGroup: Record<number, Offer[] | undefined> = {};
  /**
   * Takes the last row for the highest sum, so the rows have to stand in rising order of charge.
   */
  readonly maxCharge = this.rewardCdata.at(-1)?.charge ?? 0;

  constructor(id: number) {
    super(id);
    for (const turn of this.rewardCdata) {
      const { charge = 0 } = turn;
      this.rewardGroup[charge] = [...(this.rewardGroup[charge] ?? []), turn];
    }
    // The record is a source although the callback leaves it out: cost and turns are read from it,
    // so its changes must recompute the value.
    const sources = { open: this.open, record: this.source('record', {}), diamonds: this.diamonds };
    this.setUp(
      lasting(
        new Compose<number, typeof sources>(sources, ({ open, diamonds }) =>
          open && diamonds > this.getCost() ? this.getPrayCount() : 0,
        ),
      ) as AnySource,
    );
    this.setUserTimer();
  }

  get diamonds(): DataSource<number> {
    return above.inventory.getItemClass(def.ITEM_DIAMOND).cntSrc;
  }

  private get record(): OfferRecord {
    return this.fetch<OfferRecord>('record', {});
  }

  getFullMax(): number {
    return this.maxCharge;
  }

  getRemoteCharge(): number {
    return this.record.count ?? 0;
  }

  /** How often he has prayed. */
  getRemoteClaim(): number {
    return Object.keys(this.record.claim ?? {}).length;
  }

  getCurrentRewardCdata(): Offer | undefined {
    // After the last turn the last row stays current, so cost and maximum remain those of the
    // final turn.
    return this.rewardCdata[this.getRemoteClaim()] ?? this.rewardCdata.at(-1);
  }

  getCost(): number {
    return this.getCurrentRewardCdata()?.consume ?? 0;
  }

  getMax(): number {
    return this.getCurrentRewardCdata()?.maxRewardCount ?? 0;
  }

  /**
   * With one turn at 0 and two at 98, a sum of 98 opens three, and 97 opens one.
   */
  getCurrentMaxPrayCount(): number {
    const charged = this.getRemoteCharge();
    const open = Object.entries(this.rewardGroup).filter(([charge]) => Number(charge) <= charged);
    return open.reduce((sum, [, turns]) => sum + (turns?.length ?? 0), 0);
  }

  getPrayCount(): number {
    return this.getCurrentMaxPrayCount() - this.getRemoteClaim();
  }
}
