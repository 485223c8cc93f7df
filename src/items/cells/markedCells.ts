/**
 * Things with a mark: claimed, in store, locked, still to be chosen.
 *
 * @namespace inventory
 */
import { row } from '#engine/skins/skinned';
import type { ItemCount } from '#ui/rows/items';
import './widgetItem.ts'; // their skins have one

export class WidgetItemHdun extends row<{ cdata: ItemCount; isGet?: boolean }>()('WidgetItemHdun') {
  override dataChanged(): void {
    this.widgetItem.setData(...this.data.cdata);
    this.imGet.visible = !!this.data.isGet;
  }
}

/**
 * The marks are independent of each other, and one that is left out counts as not set.
 */
export interface FundItem {
  item: ItemCount;
  claimed?: boolean;
  stored?: boolean;
  lock?: boolean;
}

export class WidgetItemFund extends row<FundItem>()('WidgetItemFund') {
  override dataChanged(): void {
    // Each mark is written whether it is set or not, so a cell given new data keeps none of the
    // old ones.
    const { item, claimed, stored, lock } = this.data;
    this.widgetItem.setData(...item);
    this.imClaimed.visible = !!claimed;
    this.imStored.visible = !!stored;
    this.imLock.visible = !!lock;
  }
}

export class WidgetItemEmpty extends row<ItemCount | null | undefined>()('WidgetItemEmpty') {
  override dataChanged(): void {
    this.widgetItem.visible = !!this.data;
    // With no item the cell is just hidden; `null` could not be spread into arguments.
    if (this.data) this.widgetItem.setData(...this.data);
  }
}
