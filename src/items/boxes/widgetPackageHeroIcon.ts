/** @namespace inventory */
import type { Image } from '#engine/display/image';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { skinned } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { setItemQualityColor } from '#ui/texts/textStyles';
import type { WidgetItemBase } from '../cells/widgetItem.ts';
import type { Choice } from './choices.ts';

/**
 * The selection is part of the data, not of the cell, so it is drawn from whatever list the panel
 * hands over.
 */
export interface Option extends Choice {
  isSelected: boolean;
}

/**
 * The level asked for is enough: at level 30 a choice of level 30 is open and one of 31 is locked.
 */
export const isLocked = ({ level }: Choice): boolean => level > kuser.remote.fetch('level', 1);

class OptionIcon extends ItemRenderer<Option> {
  declare widgetItem: WidgetItemBase;
  declare imLock: Image;
  declare imSelect: Image;

  override dataChanged(): void {
    // Just the first thing of the award is drawn, so an award must hold at least one.
    const [[cid, count]] = this.data.award;
    this.widgetItem.setData(cid, count);
    this.imLock.visible = isLocked(this.data);
    this.imSelect.visible = this.data.isSelected;
  }
}

/** One of the things in a box. */
export class WidgetPackageHeroIcon extends skinned(OptionIcon, 'WidgetPackageHeroIcon') {
  /**
   * The icon, lock and selection mark come from the parent; this skin adds the name in the colour
   * of its quality.
   */
  override dataChanged(): void {
    super.dataChanged();
    const { name, quality } = table.get('item', this.data.award[0][0]);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality, Ground.paper);
  }
}

export class WidgetPackageHeroIcon1 extends skinned(OptionIcon, 'WidgetPackageHeroIcon1') {}
