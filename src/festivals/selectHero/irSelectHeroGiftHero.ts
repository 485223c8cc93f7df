/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { fixedDigit } from '#framework/helpers/texts';
import { table } from '#framework/table';
import { getIcon } from '#ui/icons';
import { CountryFlagType, getCountryFlagByHid } from '#ui/pictures/factionImages';
import '#ui/widgets/widgetHeroStar'; // the skin has one

export interface Candidate {
  /** the item */
  hid: number;
  /** its picture */
  src: string;
  /**
   * WidgetSelectHeroGift changes this in place and then calls dataChanged on the rows.
   */
  selected: boolean;
}

const FRAME = 1;
const FRAME_WORD = '头像框';

export class IrSelectHeroGiftHero extends row<Candidate>()('IrSelectHeroGiftHero') {
  override dataChanged(): void {
    const { hid, src, selected } = this.data;
    const { name, quality, rare, class: kind } = table.get('item', hid);
    const isFrame = kind === FRAME;
    // A frame keeps its own state even when it is selected.
    this.currentState = isFrame ? 'icon' : selected ? 'selected' : 'normal';
    this.imHero.source = getIcon(src);
    this.imQuality.source = `JXYXLB-Kuan${fixedDigit(quality, 2)}_png`;
    if (isFrame) {
      // Keeps what stands before the word for an avatar frame; a name without that word stays
      // whole.
      [this.lbIconName.text] = name.split(FRAME_WORD);
      // Star, rarity and flag are set for heroes only.
      return;
    }
    this.wgtStar.setStar(quality);
    // Undefined takes away the picture that an earlier candidate may have left in this row.
    this.imRare.source = rare ? `JXYXLB-PZ0${rare}_png` : undefined;
    this.imCountry.source = getCountryFlagByHid(hid, CountryFlagType.HEXAGO);
  }
}
