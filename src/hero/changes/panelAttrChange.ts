/** @namespace global */
import type { Group } from '#engine/display/group';
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { str } from '#framework/strings';
import type { BasicProps } from '#items/propertyKeys';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { itoa } from '#ui/texts/numberTexts';

const [NARROW, WIDE] = [10, 270];

/** One after the other, the properties of a hero that have risen. */
export class PanelAttrChange extends panel('PanelAttrChange', {
  zOrder: Z.POP,
  scaleMode: ScaleMode.FULL_SCREEN,
  permanent: true,
  mask: false,
}) {
  constructor(private readonly gains: BasicProps) {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  private get rows(): Group[] {
    return this.gpAttr.children as Group[];
  }

  override onCreate(): void {
    const { hpMax = 0, phyAtk = 0, magAtk = 0, phyDef = 0, magDef = 0 } = this.gains;
    // The physical value goes first and the magical one counts only when the physical is not above
    // zero: phyAtk 960 with magAtk 500 shows 960.
    const risen = [
      ['lbPropHp', hpMax] as const,
      ['lbPropAtk', phyAtk > 0 ? phyAtk : magAtk] as const,
      ['lbPropDef', phyDef > 0 ? phyDef : magDef] as const,
    ].filter(([, value]) => value > 0);
    // Rows are filled from the first without gaps, so a rise in defence alone stands in row 0 and
    // the others are hidden.
    this.rows.forEach((row, i) => {
      row.showing = i < risen.length;
      if (i >= risen.length) return;
      const [name, value] = risen[i];
      this.show(row, `${str(name)}+${itoa(value, true)}`, 100 * i, i === risen.length - 1);
    });
    // Without a risen property no tween is started that could close the panel, so it closes here.
    if (!risen.length) this.close();
  }

  private show(row: Group, text: string, delay: number, isLast: boolean): void {
    const [image, label] = row.children as [Image, Label];
    label.text = text;
    Object.assign(row, { alpha: 0, width: NARROW });
    label.alpha = 0;
    tween(row)
      .wait(delay)
      .to({ alpha: 1, width: WIDE }, 200, 'cubicInOut')
      .call(() => {
        // Image and label fade side by side: the image is gone after 700 ms, the label after 1600.
        // With three rows the last begins 200 ms late and closes the panel at about 2000 ms.
        tween(image).wait(500).to({ alpha: 0 }, 200);
        tween(label)
          .to({ alpha: 1 }, 300)
          .wait(1000)
          .to({ alpha: 0 }, 300)
          .call(() => isLast && this.close());
      });
  }

  override onDestroy(): void {
    // A newer notice can close this one halfway; the tweens of the rows and their parts must not
    // run on after that.
    for (const row of this.rows) for (const part of [row, ...row.children]) removeTweens(part);
  }
}
