/** @namespace global */
import { row } from '#engine/skins/skinned';
import { table } from '#framework/table';
import { getIcon } from '#ui/icons';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';

/** One of several new heroes. */
export class WidgetHeroSelect extends row<{ cid: number }>()('HeroIconSelect') {
  /**
   * The `cid` is enough, as the item table tells the rest. All three pictures are set on each
   * call, so a row given another hero keeps none of the last one's.
   */
  override dataChanged(): void {
    const { icon, quality, rare } = table.get('item', this.data.cid);
    this.imIcon.source = getIcon(icon);
    this.imRare.source = getItemRareFrame(rare);
    this.imQuality.source = getItemQualityFrame(quality);
  }
}
