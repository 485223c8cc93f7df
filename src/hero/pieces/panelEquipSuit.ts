/** @namespace hero2 */
import { Label } from '#engine/text/label';
import { toPercent } from '#framework/helpers/numbers';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { ALL_PROPS } from '#items/propertyKeys';
import { closeSoon } from '#ui/closeSoon';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { getPropName } from '#ui/texts/propertyTexts';
import { addProp, type Vector } from '../properties/vectors.ts';

/** Three of them stand side by side. */
const WIDEST = 180;

/** A suit has come alive: what the steps that are new bring together. */
export class PanelEquipSuit extends panel('PanelEquipSuit', { zOrder: Z.FLOAT, tapOutsideClose: true }) {
  /**
   * The count before and the count now decide what is new, so a caller must take `before` ahead of
   * the change that brought `pieces`.
   */
  constructor(
    private readonly suitId: number,
    private readonly pieces: number,
    private readonly before: number,
  ) {
    super();
  }

  override onCreate(): void {
    const { name, props } = table.get('armorSuit', this.suitId);
    // A step reached earlier is left out, even one that needs just as many as `before`. From 1 to
    // 4 pieces, steps that need 2 and 4 pass and one that needs 6 does not.
    const steps = props.filter(([needed]) => this.before < needed && needed <= this.pieces);
    const sum: Vector = {};
    for (const [, lifts] of steps) addProp(sum, lifts, ALL_PROPS, sum);
    // The last new step gives the number, which is the highest only while the row lists its steps
    // in rising order; without a new step it is 0.
    this.lbTitle.text = str('lbSuitActive', name, steps.at(-1)?.[0] ?? 0);
    this.gpRunicAttr.showing = false;
    this.showLines(
      ALL_PROPS.flatMap((key) => {
        const value = sum[key] ?? 0;
        return value > 0 ? `${getPropName(key)}+${toPercent(value)}` : [];
      }),
    );
    sound.play(sounds.suit);
    closeSoon(this, this.lbCd);
  }

  /** In the letters of the skin's first line. */
  private showLines(lines: readonly string[]): void {
    const { gpAttr } = this;
    // The skin must hold at least one label, since its look is read from the children just
    // removed.
    const [{ textColor, size, bold }] = gpAttr.removeChildren() as Label[];
    // A single line in a skin of three columns leaves one column.
    gpAttr.columns = Math.min(lines.length, gpAttr.columns);
    const look = { textColor, size, bold, maxWidth: WIDEST, wrap: false, shrink: true };
    for (const text of lines) gpAttr.addChild(Object.assign(new Label(), { ...look, text }));
  }
}
