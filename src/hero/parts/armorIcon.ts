/** @namespace hero2 */
import { row, widget } from '#engine/skins/skinned';
import { table } from '#framework/table';
import { getItemQualityFrame } from '#ui/pictures/itemImages';
import type { ItemRow } from '#ui/rows/items';

/** A piece without any words, or the place where one could be. */
export class WidgetArmorIcon extends row<{ cdata?: ItemRow; slot?: number } | null>()('h2ArmorIcon') {
  override dataChanged(): void {
    if (!this.data) return;
    const { cdata, slot } = this.data;
    this.currentState = cdata ? 'normal' : 'empty';
    this.imFrame.source = cdata ? getItemQualityFrame(cdata.quality) : table.get('armorSlot', slot ?? 1).bgIcon;
    if (cdata) this.imIcon.source = cdata.icon;
  }
}

/** The words over a piece whose enhancement struck more than once. */
export class WidgetArmorCostViolent extends widget('h2WidgetArmorCostViolent') {
  constructor(text: string) {
    super();
    this.lbName.text = text;
  }
}
