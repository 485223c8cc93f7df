/** @namespace campaign */
import { type Activity, NoopActivity } from '#activity/model/activity';
import { recordOf } from '#activity/offers/offerActivity';
import { type OfferRecord, offersOf } from '#activity/offers/offers';
import { director } from '#framework/director';
import { getCStr } from '#framework/lookups';
import { duration2hhmmss } from '#framework/time/durations';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { WidgetItemExGet } from '#items/cells/namedCells';
import { lasting } from '#player/lasting';
import { doPay } from '#player/purchase/doPay';
import { awardToItem } from '#ui/costs/awards';
import { getPayCurrencyByRids } from '#ui/costs/prices';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { nameItems } from '#ui/tooltips/tellOfItems';

/** The card in "pay", the row of what comes with it, and how that is claimed. */
const CARD = 13;

/**
 * Only keys count, not values: { 13: 0 } is not empty. A part that the record lacks counts as
 * empty.
 */
const isEmpty = (counts: Record<string, number> = {}): boolean => !Object.keys(counts).length;

/** Who buys the lifetime card finds a gift here, once. */
export class TimeCardManager extends NoopActivity {
  readonly upTimeCard: DataSource<number>;
  /**
   * Is 1 while nothing has been claimed, whether or not the card was bought, and 0 afterwards.
   */
  readonly dsClaim: DataSource<number>;
  /**
   * Field initialisers run right after super, so the constructor can already combine this with the
   * claim below.
   */
  readonly dsTimeOpen = this.timeOpen;
  readonly dsOpen: DataSource<number>;

  constructor(id: number) {
    super(id);
    const record = recordOf(this);
    // Is 1 only between purchase and claim: recharge { 13: 1 } alone gives 1, and claim { 13: 1 }
    // beside it brings it back to 0.
    this.upTimeCard = lasting(
      new Translate(record, ({ recharge, claim }) => Number(!isEmpty(recharge) && isEmpty(claim))),
    );
    this.dsClaim = lasting(new Translate(record, ({ claim }) => Number(isEmpty(claim))));
    const sources = { unclaimed: this.dsClaim, time: this.dsTimeOpen };
    // Both must hold, so claiming the gift takes the offer away even while its time still runs.
    this.dsOpen = lasting(
      new Compose<number, typeof sources>(sources, ({ unclaimed, time }) => Number(unclaimed > 0 && time > 0)),
    );
    this.setUp(this.upTimeCard as AnySource);
    this.setOpen(this.dsOpen as AnySource);
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelTimeCard(this));
  }
}

const IN_LIGHT = 2;

export class PanelTimeCard extends panel('PanelTimeCard') {
  private readonly dot = new Redot(-10, 5);

  /**
   * Any activity will do, since the panel uses only its id, its record, its time and its requests.
   */
  constructor(private readonly activity: Activity) {
    super();
  }

  override onCreate(): void {
    const { activity, lsReward } = this;
    this.dot.install(this.btnBuy);
    // If no row has this id, the reward list is simply empty.
    const gift = offersOf(activity.id).find(({ id }) => id === CARD);
    lsReward.itemRenderer = WidgetItemExGet;
    lsReward.data = awardToItem(gift?.rewards ?? [], IN_LIGHT);
    nameItems(lsReward);
    tap(this.btnClose, () => this.close());
    tap(this.btnBuy, () => this.act());
    this.bindWithFunc(recordOf(activity), (record) => this.show(record));
    this.registerActTimer(activity.showTime, this.lbTime, null, false, (rest) => duration2hhmmss(rest, 'all'));
  }

  private show({ recharge, claim }: OfferRecord): void {
    const isBought = !isEmpty(recharge);
    // A claim counts only together with a purchase; without one the button stays and names the
    // price.
    const isClaimed = isBought && !isEmpty(claim);
    this.btnBuy.visible = !isClaimed;
    this.imClaim.visible = isClaimed;
    this.dot.show = isBought && !isClaimed;
    this.btnBuy.text = isBought ? getCStr('lbClaim', '') : getPayCurrencyByRids(CARD);
  }

  private act(): void {
    // Read at the moment of the tap and not taken from what show last drew. When both parts have
    // entries, neither branch runs and nothing is sent.
    const { recharge, claim } = recordOf(this.activity).value;
    if (isEmpty(recharge)) doPay({ payId: CARD, entry: 'moonCard3' });
    else if (isEmpty(claim)) this.activity.requestOnce(CARD);
  }
}
