/**
 * All that is paid during a festival reaches rewards.
 *
 * @namespace campaign
 */
import { HolidayAct } from '#activity/model/groups';
import { byState, claims, type Offer, type OfferRecord, offersOf } from '#activity/offers/offers';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { exact } from '#framework/helpers/numbers';
import type { AnySource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { withNote } from '#ui/texts/withNote';
import { festivalPage } from '../hubs/festivalPage.ts';
import { giftRow, giftsOf } from '../hubs/giftRow.ts';

/**
 * Merges into the interface for the type checker and leaves nothing at run time. rows.ts declares
 * the same field, which TypeScript accepts as long as both give it the same type.
 */
declare module '#activity/offers/offers' {
  interface Offer {
    /** the whole sum that reaches it, where the offer has one */
    m?: number;
  }
}

export class HolidayTotalRecharge extends HolidayAct {
  constructor(id: number) {
    super(id);
    // Counts the rewards that wait, where the daily and single recharges tell just 1 or 0: {1: 0,
    // 2: 1, 3: 1} gives 2. Only the value 1 counts, and an empty record gives 0.
    const waiting = new Translate(
      this.source<Record<string, number>>('record.claim', {}),
      (claim) => Object.values(claim).filter((waits) => waits === 1).length,
    );
    this.setUp(waiting.forever() as AnySource);
  }

  override getTabClass2(): TabClass {
    return TabHoliday2TotalRecharge;
  }
}

export class TabHoliday2TotalRecharge extends festivalPage('TabHoliday2TotalRecharge') {
  /**
   * This page has no days, so its list is filled once, here. The order comes from the claims at
   * that moment; a reward reached later changes its row in place and does not move up.
   */
  override onCreate(): void {
    const { id } = this.activity;
    const claim = this.activity.fetch<Record<string, number>>('record.claim', {});
    this.lsItem.itemRenderer = WidgetHoliday2TotalRecharge;
    this.lsItem.data = giftsOf(id, offersOf(id).sort(byState((offer) => claims.waiting(claim[offer.id]))));
    super.onCreate();
  }
}

/** @namespace global */
export class WidgetHoliday2TotalRecharge extends giftRow<Offer>()('WidgetHoliday2TotalRecharge') {
  constructor() {
    super();
    tap(this.btnGoto, () => dispatchEvent(def.OPEN_RECHARGE));
  }

  protected override get rewards() {
    return this.gift.rewards ?? [];
  }

  /**
   * An offer without `m` shows 0 as its goal. The sum goes through exact() so that added fractions
   * read as 30.1 and not as a long binary remainder.
   */
  protected override follow({ count = 0, claim = {} }: OfferRecord): void {
    const { id, desc = '', m = 0 } = this.gift;
    this.lbDesc.text = withNote(desc, `(${exact(count)}/${m})`);
    this.currentState = claims.waiting(claim[id]);
    // Reads the state set on the line above, so the two must stay in this order.
    this.imDot.visible = this.currentState === 'claim';
  }
}
