/** @namespace global */
import { row } from '#engine/skins/skinned';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { getIcon } from '#ui/icons';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { setItemQualityColor } from '#ui/texts/textStyles';

/** A hero who was taken prisoner. */
export class WidgetAdvEventHero extends row<number>()('WidgetAdvEventHero') {
  /**
   * The row's data is an item id: one look-up in the item table supplies icon, frames and name.
   * The quality counts twice, for the frame and for the colour of the name, which is chosen for a
   * paper ground.
   */
  override dataChanged(): void {
    const { icon, quality, rare, name } = table.get('item', this.data);
    this.imIcon.source = getIcon(icon);
    this.imFrame.source = getItemQualityFrame(quality);
    this.imRare.source = getItemRareFrame(rare);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality, Ground.paper);
  }
}
