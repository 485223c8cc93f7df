/** @namespace campaign */
import type { Offer, OfferRecord } from '#activity/offers/offers';
import type { ActivityRecord } from '#activity/records';
import { kuser } from '#framework/kuser';
import { getPayCdataByIds } from '#ui/costs/prices';

/** One price for which each purchase brings a gift, so many times a day. */
export class OneRechargeData {
  /** gifts that wait, purchases that counted, and those that still would */
  claim = 0;
  recharged = 0;
  left = 0;

  constructor(
    readonly cdata: Offer,
    readonly actId: number,
  ) {
    this.left = this.getTimes();
    this.update();
  }

  getSdata(): ActivityRecord {
    return kuser.remote.fetch('activity', {})[this.actId] ?? {};
  }

  /** In the player's channel. */
  getCharge(): number {
    return getPayCdataByIds(this.cdata.chargeId?.slice(0, 1) ?? [])?.pay ?? 0;
  }

  getTimes(): number {
    return this.cdata.times ?? 0;
  }

  private get record(): OfferRecord {
    return this.getSdata().record ?? {};
  }

  /** Other days stay as they were. */
  update(): void {
    const { day = 1 } = this.record;
    if (day !== this.cdata.day) return;
    this.claim = this.getEnableCount();
    this.recharged = this.getRechargedCount();
    this.left = this.getTimes() - (this.recharged - this.claim);
  }

  getRechargedCount(): number {
    const { recharge = {} } = this.record;
    const count = (this.cdata.chargeId ?? []).reduce((sum, id) => sum + (recharge[id] ?? 0), 0);
    return Math.min(count, this.getTimes());
  }

  getEnableCount(): number {
    return this.record.claim?.[this.cdata.id] ?? 0;
  }

  isEmpty(): boolean {
    return this.recharged >= this.getTimes() && !this.claim;
  }
}
