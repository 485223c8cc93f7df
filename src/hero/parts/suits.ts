/**
 * Pieces that belong together, and what they bring.
 *
 * @namespace hero2
 */
import { row } from '#engine/skins/skinned';
import { toPercent } from '#framework/helpers/numbers';
import { str } from '#framework/strings';
import type { Props } from '#items/propertyKeys';
import { getPropName } from '#ui/texts/propertyTexts';

/** A place of the suit, lit when its piece is worn. */
export class WidgetArmorSuitDetail extends row<{ slot: number; isActive: boolean }>()('h2WidgetArmorSuitDetail') {
  override dataChanged(): void {
    const { slot, isActive } = this.data;
    this.imgBg1.source = `ZBXQ-TZTB0${slot}_png`;
    this.imgBg0.source = `ZBXQ-TZTB0${slot}_grey_png`;
    this.imgBg1.visible = isActive;
    this.imgBg0.visible = !isActive;
  }
}

export interface SuitStep {
  /** pieces that it takes */
  count: number;
  isState: boolean;
  heroProp: Props;
}

const SAME_AS_ATTACK = 'magAtk';

/** One step of a suit: with so many pieces, this much more. */
export class WidgetArmorSuit extends row<SuitStep>()('h2WidgetArmorSuit') {
  override dataChanged(): void {
    const { count, isState, heroProp } = this.data;
    const gains = Object.entries(heroProp)
      .filter(([key]) => key !== SAME_AS_ATTACK)
      .map(([key, value]) => `${key === 'phyAtk' ? str('lbPropAtk') : getPropName(key)}+${toPercent(value ?? 0)}`);
    this.lbAdd1.text = gains[0] ?? '';
    this.lbAdd2.text = gains[1] ?? '';
    this.lbAdd2.showing = gains.length > 1;
    this.imState.source = isState ? 'ZBXQ-JHD01_png' : 'ZBXQ-JHD02_png';
    this.imBg1.visible = isState;
    this.imBg2.visible = !isState;
    this.lbName.text = str('armorSuitText1', count);
  }
}
