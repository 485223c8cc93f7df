/**
 * Goods under seal: whoever has done enough breaks it, and may buy them.
 *
 * @namespace campaign
 */
import { bundlesOf } from '#activity/bundles';
import { HolidayAct } from '#activity/model/groups';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import type { DataSource } from '#framework/values/dataSource';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { withNote } from '#ui/texts/withNote';
import { festivalPage } from '../hubs/festivalPage.ts';
import { byId, goodRow, showPrice } from './goods.ts';

declare module '#activity/bundles' {
  interface Bundle {
    /** what unseals it */
    desc?: string;
    /** the score that counts it, and how much of that it takes */
    sType?: number;
    score?: number;
    /** the part of its worth that is paid */
    showDiscount?: number;
  }
}

declare module '#framework/protocol' {
  interface Counters {
    /** by type: what the player has done */
    sysScore?: Record<string, number>;
  }
}

export class HolidayTaskShop extends HolidayAct {
  override getTabClass2(): TabClass {
    return TabHolidayTaskShop;
  }
}

export class TabHolidayTaskShop extends festivalPage('TabHolidayTaskShop') {
  override onCreate(): void {
    this.lsItem.itemRenderer = WidgetHolidayTaskShop;
    super.onCreate();
  }

  override updateView(day: number): void {
    this.lsItem.data = bundlesOf(this.activity.id, day).sort(byId);
  }
}

/** These scores are hundredths of a per cent. */
const SHARES = [5, 7];

/** @namespace global */
export class WidgetHolidayTaskShop extends goodRow('WidgetHolidayTaskShop') {
  constructor() {
    super();
    tap(this.bnBuy, () => this.buy());
  }

  private get reached(): DataSource<number> {
    return kuser.remote.source<string>(`counter.sysScore.${this.data.sType}`, 0) as DataSource<number>;
  }

  override dataChanged(): void {
    const { price, showDiscount = 1 } = this.data;
    this.imDiscount.source = `label_discount_${exact(10 * showDiscount)}_0_png`;
    showPrice(this.imCostIcon, this.lbPrice, price);
    super.dataChanged();
  }

  protected override follow(): void {
    this.agent.bindWithFunc(this.reached, () => this.updateView(), false);
  }

  override updateView(): void {
    const { desc = '', sType = 0, score: needed = 0 } = this.data;
    const [score, left] = [this.reached.value, this.stock.value];
    const isSealed = score < needed;
    const shown = (value: number) => (SHARES.includes(sType) ? `${exact(value / 100)}%` : value);
    this.lbDesc.text = withNote(desc, `(${shown(score)}/${shown(needed)})`);
    this.imInactive.visible = isSealed;
    this.bnBuy.visible = !isSealed && left > 0;
    this.imSellOut.visible = !isSealed && left < 1;
  }
}
