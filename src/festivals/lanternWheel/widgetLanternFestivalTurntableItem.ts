/** @namespace campaign */
import { widget } from '#engine/skins/skinned';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getIcon } from '#ui/icons';
import { tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import type { Lantern } from './records.ts';

/** A lantern, and what hangs in it. */
export class WidgetLanternFestivalTurntableItem extends widget('WidgetLanternFestivalTurntableItem') {
  /**
   * Takes the first pair of the first reward alone, so a lantern must hold at least one; an empty
   * list would throw here.
   */
  setData({ rewards: [[id, count]] }: Lantern): void {
    const { imIcon, lbCnt } = this.widgetItem;
    imIcon.source = getIcon(table.get('item', id).icon);
    // A single piece goes without a number: a count of 1 gives an empty label, 2 or more its short
    // form.
    lbCnt.text = count > 1 ? num2str(count) : '';
    tap(this, () => hoverItem(this, id));
  }

  onSelect(): void {
    this.imSelect.visible = true;
  }

  unSelect(): void {
    this.imSelect.visible = false;
  }
}
