/**
 * The kinds of gems, and the gems of a kind that can be made.
 *
 * @namespace gem
 */
import { row } from '#engine/skins/skinned';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { Ground } from '#framework/text/quality';
import { getIcon } from '#ui/icons';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import type { ItemRow } from '#ui/rows/items';
import { getPropName, getPropStr } from '#ui/texts/propertyTexts';
import { setItemQualityColor } from '#ui/texts/textStyles';

/** A kind shows the gem at this place, or its last one. */
const ICON_PLACE = 7;
/**
 * The font size for names when `pub.isLongLauage` is set.
 */
const LONG_WORDS = 16;

export interface GemKind {
  type: string;
  redot?: number;
}

/**
 * Reads the gems of its kind from `kuser.gemManager`, so the manager has to exist before a tab
 * gets data. The dot comes with the data and is not worked out here.
 */
export class WidgetGemCompoundTab extends row<GemKind>()('WidgetGemCompoundTab') {
  override dataChanged(): void {
    const { type, redot } = this.data;
    const gems = kuser.gemManager.gemTabJson[type] ?? [];
    // The list runs from the lowest level up, so index 7 is the eighth gem. A kind with five gems
    // shows its fifth, and an unknown kind leaves the icon without a source.
    this.imIcon.source = (gems[ICON_PLACE] ?? gems.at(-1))?.icon;
    this.lbName.text = this.lbName2.text = str(`lbGemType${type}`);
    this.imDot.visible = !!redot;
  }
}

export interface GemToMake {
  cdata: ItemRow;
  redot?: number;
}

export class WidgetGemSelect extends row<GemToMake>()('WidgetGemSelect') {
  override dataChanged(): void {
    const { cdata, redot } = this.data;
    const { name, level, quality, rare, icon, prop = {}, allProp } = cdata;
    // Hidden when `allProp` is missing or 0; the text is still written, with 0 as its value.
    this.lbAllProp.visible = !!allProp;
    this.lbAllProp.text = `${str('armorAllAddText')}+${toPercent(allProp ?? 0)}`;
    this.lbLevel.text = str('fromLevelUnlock', level);
    this.imIcon.source = icon && getIcon(icon);
    this.imFrame.source = getItemQualityFrame(quality, 1);
    this.imRare.source = getItemRareFrame(rare);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality, Ground.paper);
    if (pub.isLongLauage) this.lbName.size = LONG_WORDS;
    // Of several properties the last one is shown. An empty `prop` gives no key, and the label is
    // then cleared, so nothing stays from earlier data.
    const [key, value = 0] = Object.entries(prop).at(-1) ?? [];
    this.lbProp.text = key ? `${getPropName(key)}+${getPropStr(key, value)}` : '';
    this.imDot.visible = !!redot;
  }
}
