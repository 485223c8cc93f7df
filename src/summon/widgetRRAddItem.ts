/** @namespace recruit */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { getItemIcon, type ItemCount } from '#ui/rows/items';

/** What a call has given besides. */
export class WidgetRRAddItem extends row<ItemCount>()('WidgetRRAddItem') {
  /**
   * The pair holds item id and amount; both parts are written each time, so a reused row keeps
   * nothing of its former item.
   */
  override dataChanged(): void {
    const [id, count] = this.data;
    this.imIcon.source = getItemIcon(id, true);
    this.lbCount.text = str('recruitItemAdd', count);
  }
}
