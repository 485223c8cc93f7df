/**
 * The sum of each day of a festival reaches rewards, which wait until midnight. All three kinds of hubs have this page.
 *
 * @namespace campaign
 */
import { HolidayAct } from '#activity/model/groups';
import { claims, type Offer, type OfferRecord, offersOn } from '#activity/offers/offers';
import type { Image } from '#engine/display/image';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { exact } from '#framework/helpers/numbers';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { getIcon } from '#ui/icons';
import { Redot } from '#ui/plugins/redot';
import { PanelRule } from '#ui/rules/panelRule';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { festivalPage, layInMiddle } from '../hubs/festivalPage.ts';
import { giftRow, giftsOf } from '../hubs/giftRow.ts';

/**
 * Ties the festival's red dot to its record and names one page class per kind of hub. The three
 * pages share their logic through TabHolidayDailyRecharge and differ in the name handed to the
 * base constructor and in how they dress the scene.
 */
export class HolidayDailyRecharge extends HolidayAct {
  constructor(id: number) {
    super(id);
    const sources = { open: this.open, record: this.source<OfferRecord>('record', {}) };
    // Gives 1 or 0, not a number of gifts. With day 1 and claim {2: 1} it is 1 if offer 2 belongs
    // to day 1; a count left on an offer of another day does not matter. While the activity is not
    // open it is 0, whatever the record says.
    const waits = new Compose<number, typeof sources>(sources, ({ open, record: { day = 1, claim = {} } }) =>
      Number(!!open && offersOn(id, day).some((offer) => (claim[offer.id] ?? 0) > 0)),
    );
    this.setUp(waits.forever() as AnySource);
  }

  override getTabClass(): TabClass {
    return TabHolidayDailyRecharge;
  }
  override getTabClass2(): TabClass {
    return TabHolidayDailyRecharge2;
  }
  override getTabClass3(): TabClass {
    return TabHolidayDailyAccNew;
  }
}

/**
 * Icon for the title when the activity's clientRes has no second entry.
 */
const TITLE = '51_mrlcz';

export class TabHolidayDailyRecharge extends festivalPage('TabHolidayDailyRecharge') {
  /** Not every layout has one. */
  declare readonly imgTitle?: Image;

  /**
   * showScene() is called through `this`, so a subclass can dress its own scene without repeating
   * the rest.
   */
  override onCreate(): void {
    this.showScene(this.activity.cdata.clientRes ?? []);
    this.lsItem.itemRenderer = WidgetHolidayDailyRecharge;
    tap(this.bnInfo, () => director.scene.push(new PanelRule('lbHolidayDailyRechagreRule')));
    super.onCreate();
  }

  /**
   * The first entry of clientRes is skipped. The default steps in for a missing title, not for an
   * empty one.
   */
  protected showScene([, title = TITLE]: readonly string[]): void {
    if (this.imgTitle) this.imgTitle.source = getIcon(title);
  }

  override updateView(day: number): void {
    const { id } = this.activity;
    this.lsItem.data = giftsOf(id, offersOn(id, day));
  }
}

export class TabHolidayDailyRecharge2 extends TabHolidayDailyRecharge {
  constructor(activity: HolidayDailyRecharge) {
    super(activity, 'TabHolidayDailyRecharge2');
  }
}

/** Under a tree that money falls from. */
export class TabHolidayDailyAccNew extends TabHolidayDailyRecharge {
  /**
   * Narrowed from optional to present, so showScene() can write to it unchecked. With `declare` no
   * field is emitted that could reset what the base constructor has set.
   */
  declare readonly imgTitle: Image;
  declare readonly imBanner: Image;

  constructor(activity: HolidayDailyRecharge) {
    super(activity, 'TabHolidayDailyAccNew');
  }

  override onCreate(): void {
    layInMiddle(this);
    super.onCreate();
  }

  /**
   * Takes the entries at index 1 and 2, and replaces the inherited version with its default title.
   */
  protected override showScene([, title, banner]: readonly string[]): void {
    this.imgTitle.source = getIcon(title);
    this.imBanner.source = getIcon(banner);
  }
}

export class WidgetHolidayDailyRecharge extends giftRow<Offer>()('WidgetHolidayDailyRecharge') {
  /**
   * The dot is switched on once and left alone: it hangs on the claim button, so follow() has no
   * dot to update.
   */
  constructor() {
    super();
    tap(this.btnGoto, () => dispatchEvent(def.OPEN_RECHARGE));
    const dot = new Redot(3, 3);
    dot.install(this.btnClaim);
    dot.show = true;
  }

  protected override get rewards() {
    return this.gift.rewards ?? [];
  }

  /**
   * A record without fields counts as nothing paid and nothing waiting. For count 30.1 and charge
   * 30 the progress reads "(30.1/30)", so the sum may run past the goal.
   */
  protected override follow({ count = 0, claim = {} }: OfferRecord): void {
    const { id, desc = '', charge = 0 } = this.gift;
    this.lbDesc.text = desc;
    this.lbProgress.text = `(${exact(count)}/${charge})`;
    this.currentState = claims.waiting(claim[id]);
  }
}
