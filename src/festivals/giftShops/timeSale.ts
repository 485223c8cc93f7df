/**
 * Goods at a lower price until the gong has died away, each of them once.
 *
 * @namespace campaign
 */
import { bundlesOf } from '#activity/bundles';
import { type Activity, NoopActivity } from '#activity/model/activity';
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss2 } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { WidgetItemExHot } from '#items/cells/namedCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { panel } from '#ui/panel';
import { getItemRendererBg } from '#ui/pictures/listImages';
import { tap } from '#ui/tap';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { type Good, inOrder, leftOf, recordOf, type ShopRecord } from './goods.ts';

/** All of them are of this day. */
const GROUP = 1;
const NAME_WIDTH = 180;

/**
 * The gong has a panel of its own, which is pushed when the activity is opened.
 */
export class TimeSaleManager extends NoopActivity {
  override onOpenPanel(): void {
    director.scene.push(new PanelTimeSale(this));
  }
}

export class PanelTimeSale extends panel('PanelTimeSale') {
  constructor(private readonly activity: Activity) {
    super();
  }

  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    this.lsItem.itemRenderer = WidgetTimeSale;
    this.bindWithFunc(recordOf(this.activity), (record) => this.list(record));
    // The interval first fires after a second, so countDown() is also called directly to fill the
    // label. If the time is already over, that call closes the panel.
    this.setInterval(this.countDown, this, OneSecond);
    this.countDown();
  }

  private list(record: ShopRecord): void {
    const { id: actId } = this.activity;
    // Walks all groups the table has for this activity, and an activity without any gives an empty
    // list. dataChanged() looks rows up in GROUP alone, so goods must be in that group to be
    // filled in. The count serves as sort uncut, which works as a flag as long as each thing is
    // sold once.
    this.lsItem.data = Object.values(table.getGroup('activityShop', actId) ?? {})
      .flatMap((rows) => Object.values(rows))
      .map(({ id: rid, vipLimit: vip = 0 }): Good => ({ rid, actId, sort: leftOf(record, rid), vip }))
      .sort(inOrder);
  }

  private countDown(): void {
    const rest = this.activity.endTime - getServerTime();
    // With less than one unit of time left the panel closes instead of showing zero or a negative
    // time.
    if (rest < 1) this.close();
    else this.lbTime.text = duration2hhmmss2(rest);
  }
}

export class WidgetTimeSale extends row<Good>()('WidgetTimeSale') {
  constructor() {
    super();
    this.lsItem.itemRenderer = WidgetItemExHot;
    nameItems(this.lsItem);
    tap(this.btnBuy, this.buy, this);
  }

  override dataChanged(): void {
    const { actId, rid, sort, vip } = this.data;
    const bundle = bundlesOf(actId, GROUP).find(({ id }) => id === rid);
    if (!bundle) return;
    const { basePrice = [], price, reward, showDiscount } = bundle;
    const isLocked = kuser.remote.fetch('vip', 0) < vip;
    const isLeft = sort > 0;
    this.imBg.source = getItemRendererBg(this.itemIndex);
    this.lsItem.data = reward.map(([id, count]) => [id, count, showDiscount, false, NAME_WIDTH]);
    // The ribbon stays on goods with a vip level even after the player has reached it; then just
    // its colour changes.
    this.lbVip.visible = this.imVipBg.visible = vip > 0; // whoever plays may buy the others
    this.lbVip.text = str('vipBuy', vip);
    this.imVipBg.source = isLocked ? 'ribbon_grey_png' : 'ribbon_red_png';
    // The amount is the second number of the first price entry; without an entry 0 is shown.
    this.lbCost.text = str('vipPrice', basePrice[0]?.[1] ?? 0);
    this.lbNowCost.text = String(price[0]?.[1] ?? 0);
    // Three cases: locked goods show a disabled button, whether or not any are left; unlocked
    // goods with some left show a working one; unlocked goods with none left show the bought mark
    // instead. Button and mark are never visible together.
    this.btnBuy.visible = isLocked || isLeft;
    this.btnBuy.enabled = this.btnBuy.touchEnabled = !isLocked;
    this.imBuy.visible = !isLocked && !isLeft;
  }

  private buy(): void {
    const { actId, rid: shopId } = this.data;
    // No count is sent here, unlike for the gourd, as each thing is sold once.
    requestEachOnce(route.claimActivity, { actId, args: { shopId } });
  }
}
