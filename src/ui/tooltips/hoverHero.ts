/**
 * Tooltips of heroes and factions.
 *
 * @namespace hover
 */
import { str } from '#framework/strings';
import { getIcon } from '../icons.ts';
import { ScaleMode, Z } from '../layers.ts';
import { panel } from '../panel.ts';
import { getItemQualityFrame } from '../pictures/itemImages.ts';
import { getUnitConfig } from '../rows/items.ts';
import { setItemQualityColor } from '../texts/textStyles.ts';
import { HoverPanel } from './hoverPanel.ts';

/** What the factions are. */
export class HoverCountry extends HoverPanel {
  /**
   * addPointer reads both fields when it builds the arrow. It hangs the arrow pointerDis beyond
   * the panel's edge, so the distance has to suit the picture.
   */
  override pointerRes: string | null = 'black_mask_arrow_png';
  override pointerDis = 5;

  constructor() {
    super({ skin: 'skins.HoverCountry', zOrder: Z.POP, scaleMode: ScaleMode.AUTO });
  }
}

/** A hero or a monster, with its level when it is known. */
export class HoverItemHero extends panel(
  'HoverItemHero',
  { zOrder: Z.POP, mask: false, scaleMode: 0, permanent: true },
  HoverPanel,
) {
  /**
   * The quality of the given hero wins over the one in the unit's row, even when it is 0; with
   * neither, 0 is used. Frame and name colour both come from this one value, so they agree.
   */
  constructor(unitId: number, hero: { quality: number } | null = null, isBoss = false, level: number | null = null) {
    super();
    const quality = hero?.quality ?? getUnitConfig(unitId, 'quality') ?? 0;
    this.imQuality.source = getItemQualityFrame(quality);
    this.imIcon.source = getIcon(getUnitConfig(unitId, 'icon'));
    this.lbItemName.text = getUnitConfig(unitId, 'name');
    setItemQualityColor(this.lbItemName, quality);
    this.lbItemDesc.text = getUnitConfig(unitId, 'desc') ?? '';
    // Only null hides the level; a level of 0 is still written.
    this.lbItemCount.text = level === null ? '' : str('lbLevel2', level);
    this.lbBoss.visible = isBoss;
  }
}
