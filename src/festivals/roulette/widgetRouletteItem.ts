/** @namespace campaign */
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { drawMarks } from '#items/cells/thing';
import { setHeroStarRankAnim, setRareEffect } from '#ui/animation/heroEffects';
import { getIcon } from '#ui/icons';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import type { ItemCount } from '#ui/rows/items';
import { tapAloud } from '#ui/tap';
import { HoverItem, openHeroDetail } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';

const HELD = 60;
const FADES = 380;

/** A chest's place at the drum, which the light passes. */
export class WidgetRouletteItem extends widget('WidgetRouletteItem') {
  /**
   * Everything is drawn once from the item's row. The widget has no way to take another item
   * later, so a new reward needs a new widget.
   */
  constructor([id, count]: ItemCount) {
    super();
    const row = table.get('item', id);
    this.imIcon.source = getIcon(row.icon);
    this.imFrame.source = getItemQualityFrame(row.quality);
    this.imRare.source = getItemRareFrame(row.rare);
    setHeroStarRankAnim(this.gpRank, row.quality, row.star);
    setRareEffect(this.gpRareMc, row);
    drawMarks(this, row);
    // A single piece shows no number.
    this.lbCount.visible = count > 1;
    this.lbCount.text = num2str(count);
    // The tooltip appears only if openHeroDetail returns nothing truthy for this item.
    tapAloud(this, () => openHeroDetail(id) || setHover(this, new HoverItem(id)));
  }

  lightUp(): void {
    // A fade left over from bling would go on pulling the alpha down and put out a light that
    // should rest.
    removeTweens(this.imLight);
    this.imLight.alpha = 1;
  }

  lightOut(): void {
    removeTweens(this.imLight);
    this.imLight.alpha = 0;
  }

  /**
   * Starts again at full light even if the last fade is still running. By default the cell is dark
   * 440 after the call: 60 held, 380 fading.
   */
  bling(delay = HELD): void {
    this.lightUp();
    tween(this.imLight).wait(delay).to({ alpha: 0 }, FADES);
  }
}
