/**
 * What lies in the gourd today, for things that the player has.
 *
 * @namespace campaign
 */
import { bundlesOf } from '#activity/bundles';
import type { Activity } from '#activity/model/activity';
import { row, widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str, str_t } from '#framework/strings';
import { time2minute5 } from '#framework/time/dateTexts';
import { WidgetItemEx, WidgetItemExHot } from '#items/cells/namedCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { awardToItem } from '#ui/costs/awards';
import { shrinkPage } from '#ui/placing';
import { tap } from '#ui/tap';
import { nameItems, tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { type Good, inOrder, leftOf, recordOf, type ShopRecord } from './goods.ts';

export class MagicStore extends widget('MagicStore') {
  private readonly agent = new ViewAgent(this);

  constructor(private readonly activity: Activity) {
    super();
  }

  onCreate(): void {
    const { activity, agent } = this;
    shrinkPage(this.gpUI);
    this.lbEndTime.text = time2minute5(activity.showTime);
    this.lsClaim.itemRenderer = WidgetMagicStore;
    // Each new record builds the list afresh, so a purchase or a change of day reaches the rows
    // through here.
    agent.bindWithFunc(recordOf(activity), (record) => this.list(record));
  }

  private list(record: ShopRecord): void {
    const { id: actId } = this.activity;
    const level = kuser.remote.fetch('level', 1);
    // The lower bound is exclusive and the upper one inclusive: at level 29, goods with minLv 29
    // are hidden and goods with maxLv 29 are shown. Without maxLv the player's own level stands
    // in, which always passes. The count is cut to 1, so 3 left and 1 left rank the same and the
    // row id decides.
    this.lsClaim.data = bundlesOf(actId, record.day ?? 1)
      .filter(({ minLv = 0, maxLv = level }) => level > minLv && level <= maxLv)
      .map(({ id: rid, vipLimit: vip = 0 }): Good => ({ rid, actId, sort: Math.min(1, leftOf(record, rid)), vip }))
      .sort(inOrder);
  }
}

const GROUNDS = ['list_bd_2_png', 'list_bd_1_png'];

export class WidgetMagicStore extends row<Good>()('WidgetMagicStore') {
  constructor() {
    super();
    this.lsCost.itemRenderer = WidgetItemEx;
    this.lsReward.itemRenderer = WidgetItemExHot;
    nameItems(this.lsCost);
    tellOfItems(this.lsReward);
    tap(this.btnChange, this.buy, this);
  }

  override dataChanged(): void {
    const { actId, rid, sort, vip } = this.data;
    // The row's data says merely whether something is left, so the exact count and the day are
    // read from the record again. The day must fall back to 1 just as in list(), or the bundle
    // would be sought in another group.
    const record = kuser.remote.fetch<string>(`activity.${actId}.record`, {}) as ShopRecord;
    const bundle = bundlesOf(actId, record.day ?? 1).find(({ id }) => id === rid);
    if (!bundle) return;
    const { price, reward, times = 1, showDiscount, hot } = bundle;
    const isLocked = kuser.remote.fetch('vip', 0) < vip;
    // Chosen by id and not by position, so goods keep their ground when sorting moves them.
    this.imBg.source = GROUNDS[rid % 2];
    this.lsCost.data = awardToItem(price);
    this.lsReward.data = reward.map(([id, count]) => [id, count, showDiscount, hot]);
    this.lbVipBuyText.visible = isLocked;
    // Below the needed vip level a text takes the place of both button and count.
    this.btnChange.visible = this.lbCount.visible = !isLocked;
    if (isLocked) this.lbVipBuyText.text = str('vipBuy', vip);
    str_t(this.lbCount, sort ? 'lbComTimes' : 'lbMgcStore', `${leftOf(record, rid)}/${times}`);
    this.btnChange.skin = sort ? 'BtnGreen' : 'BtnGray';
    // A sold out row keeps its grey button in view, but the button takes no touch.
    this.btnChange.touchEnabled = !!sort;
  }

  private buy(): void {
    const { actId, rid: shopId } = this.data;
    // One piece is asked for at a time, however many are left. Further taps are dropped while the
    // answer is awaited.
    requestEachOnce(route.claimActivity, { actId, args: { shopId, count: 1 } });
  }
}
