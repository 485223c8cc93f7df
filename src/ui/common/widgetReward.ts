/** @namespace inventory */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { exact } from '#framework/helpers/numbers';
import { str_s } from '#framework/strings';
import { table } from '#framework/table';
import { getIcon } from '../icons.ts';
import type { ItemCount } from '../rows/items.ts';

export interface WidgetReward extends Parts<'WidgetReward2'>, Partial<Pick<Parts<'WidgetReward1'>, 'imIcon'>> {}

/** A reward in a line: the small icon of the item, or else its name, and how many there are. */
export class WidgetReward extends ItemRenderer<ItemCount> {
  override dataChanged(): void {
    const [id, count] = this.data;
    const { mIcon, name } = table.get('item', id);
    this.skin = mIcon ? 'WidgetReward1' : 'WidgetReward2';
    if (mIcon && this.imIcon) this.imIcon.source = getIcon(mIcon);
    this.lbCount.text = mIcon ? `${exact(count)}` : str_s(`${name}${exact(count)}`);
  }
}
