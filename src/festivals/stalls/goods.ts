/**
 * What the shops of a festival sell, anew each day: rows of "activityShop". How many are left of each stands in the record,
 * and goods come with the reply.
 *
 *     export class WidgetHolidayTaskShop extends goodRow('WidgetHolidayTaskShop') {
 *       override updateView(): void { … }                      when something is bought
 *     }
 */
import type { Bundle } from '#activity/bundles';
import type { HolidayAct } from '#activity/model/groups';
import type { Image } from '#engine/display/image';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { List } from '#engine/lists/list';
import type { Skins } from '#engine/skins/parts';
import { skinned } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { kuser } from '#framework/kuser';
import type { DataSource } from '#framework/values/dataSource';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { ViewAgent } from '#ui/viewAgent';

declare module '#activity/bundles' {
  interface Bundle {
    /** the activity */
    data?: number;
  }
}

export const byId = (a: Bundle, b: Bundle): number => a.id - b.id;

export class GoodRow extends ItemRenderer<Bundle> {
  protected readonly agent = new ViewAgent(this);

  declare readonly lsReward: List;

  constructor(skin: string) {
    super(skin);
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
  }

  protected get activity(): HolidayAct {
    return kuser.activityMan.getActivity(this.data.data ?? 0) as HolidayAct;
  }

  protected get stock(): DataSource<number> {
    return this.activity.source(`record.shops.${this.data.id}.count`, 0);
  }

  /** Whatever else changes the row. */
  protected follow(): void {}

  updateView(): void {}

  override dataChanged(): void {
    const { agent, data } = this;
    this.lsReward.data = data.reward;
    agent.clearBind();
    agent.present(() => {
      this.follow();
      agent.bindWithFunc(this.stock, () => this.updateView());
    });
  }

  protected buy(): void {
    this.activity.requestOnce({ shopId: this.data.id, count: 1 });
  }
}

export const goodRow = <Name extends keyof Skins>(skin: Name) => skinned(GoodRow, skin);

/** An amount, and the small icon of what it is paid in. */
export function showPrice(icon: Image, label: Label, [price]: readonly ItemCount[] = []): void {
  if (!price) return;
  icon.source = getItemIcon(price[0], true);
  label.text = `${price[1]}`;
}
