/**
 * A cabinet of boxes: whoever has recharged enough takes one of them. Only guests of some VIP level see it.
 *
 * @namespace campaign
 */
import { NoopActivity } from '#activity/model/activity';
import type { OfferRecord } from '#activity/offers/offers';
import type { ActivityRecord } from '#activity/records';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { lasting, lastingWatch } from '#player/lasting';
import { packagesOf } from '../packages/records.ts';

const SHOWN_FROM = 6;

/** What has to be recharged: it is the same for all boxes. */
export const thresholdOf = (activity: number): number => packagesOf({ id: activity }).at(-1)?.charge ?? 0;

/** The box that he has: its entry is 0 then. */
export const takenOf = ({ claim = {} }: OfferRecord): string | undefined => Object.keys(claim).find((id) => !claim[id]);

export const recordOf = ({ record }: ActivityRecord): OfferRecord => record ?? {};

export class VipRecharge extends NoopActivity {
  /** a box can be taken */
  readonly rewardUp = new DataSource(0);
  readonly openDs: DataSource<number>;
  readonly mainUp: DataSource<number>;

  constructor(id: number) {
    super(id);
    const seen = { open: this.timeOpen, vip: kuser.remote.source('vip', 0) };
    this.openDs = lasting(
      new Compose<number, typeof seen>(seen, ({ open, vip }) =>
        open && vip >= getConst('VIP_RECHARGE_SHOW_LEVEL', SHOWN_FROM) ? 1 : 0,
      ),
    );
    const sources = { open: this.openDs, up: this.rewardUp };
    this.mainUp = lasting(new Compose<number, typeof sources>(sources, ({ open, up }) => (open ? up : 0)));
    kuser.open[`vipRecharge-${id}`] = this.openDs as AnySource;
    this.setUp(this.mainUp as AnySource);
    lastingWatch(this.dataSource, (data) => {
      const record = recordOf(data ?? {});
      this.rewardUp.value = (record.count ?? 0) >= thresholdOf(id) && takenOf(record) === undefined ? 1 : 0;
    });
  }
}
