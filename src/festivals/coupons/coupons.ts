/**
 * Slips that are won elsewhere: some are worth something by themselves, others together with a recharge.
 *
 * @namespace campaign
 */
import { NoopActivity } from '#activity/model/activity';
import { recordOf } from '#activity/offers/offerActivity';
import { type Offer, type OfferRecord, offersOf } from '#activity/offers/offers';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { time2date } from '#framework/time/dates';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { isFree } from '../packages/records.ts';
import { PanelCoupons } from './panelCoupons.ts';
import './records.ts';

export class CouponsActivity extends NoopActivity {
  /** when the player last looked */
  readonly dsReadDate: DataSource<string>;

  constructor(id: number) {
    super(id);
    this.dsReadDate = new DataSource(kuser.localData.get(this.readKey, ''));
    const waits = ({ id: row, ...offer }: Offer, { coupons = {}, claim = {} }: OfferRecord) =>
      !!claim[row] || ((coupons[row] ?? 0) > 0 && isFree({ id: row, ...offer }));
    const sources = { open: this.open, record: recordOf(this), read: this.dsReadDate };
    this.setUp(
      lasting(
        new Compose<number, typeof sources>(sources, ({ open, record, read }) =>
          Number(!!open && (read !== time2date() || offersOf(id).some((offer) => waits(offer, record)))),
        ),
      ) as AnySource,
    );
  }

  private get readKey(): string {
    return `act${this.id}date`;
  }

  override onOpenPanel(): void {
    this.dsReadDate.value = time2date();
    kuser.localData.set(this.readKey, this.dsReadDate.value);
    director.scene.push(new PanelCoupons(this));
  }
}
