/**
 * Properties with their values: one alone, and one before and after.
 *
 * @namespace hero2
 */
import { row, widget } from '#engine/skins/skinned';
import { getPropertyIcon } from './propertyIcon.ts';

/**
 * Puts a plus before gains: 5 gives "+5", -5 gives "-5". The `|| 0` turns NaN into "+0".
 */
const signed = (value: number) => (value < 0 ? `${value}` : `+${value || 0}`);

/**
 * Short numbers for the usual colours. A tint not listed here is taken as the colour itself.
 */
const TINTS: Readonly<Record<number, number | undefined>> = { 1: 0x3e2300, 2: 0x0f7b00 };

/** `tint`: 1 as usual, 2 for a gain, or a colour. A `picture` comes before the one of the property. */
export type Attribute = readonly [
  picture: string | null | undefined,
  value: number | string,
  tint?: number | null,
  key?: string | null,
  ground?: string | null,
];

export class WidgetAttribute extends row<Attribute>()('h2WidgetAttribute') {
  override dataChanged(): void {
    const [picture, value, tint, key, ground] = this.data;
    // The picture wins over the key. With neither, the image stays as it was, which matters when a
    // row is given new data.
    if (picture) this.lbName.source = picture;
    else if (key) this.lbName.source = getPropertyIcon(key);
    // Text is shown as it comes; numbers get their sign.
    this.lbAdd.text = typeof value === 'string' ? value : signed(value);
    // Compared with null and undefined explicitly, because 0 is a valid colour, black.
    if (tint !== null && tint !== undefined) this.lbAdd.textColor = TINTS[tint] ?? tint;
    if (ground) this.bk.source = ground;
  }
}

export class WidgetH2Pro extends widget('WidgetH2Pro') {
  /**
   * The value appears without a plus sign, unlike in WidgetAttribute.
   */
  setData(key: string, value: number | string): void {
    this.imgFlag.source = getPropertyIcon(key);
    this.lbValue.text = `${value}`;
  }
}

interface Named {
  name: string;
  val: number | string;
}

export class WidgetEnhance extends row<{ thisObj: Named; nextObj: Named }>()('h2WidgetEnhance') {
  override dataChanged(): void {
    const { thisObj, nextObj } = this.data;
    // Shades every second row: index 0 is plain, 1 is shaded.
    this.imBg.visible = this.itemIndex % 2 === 1;
    this.lbName1.text = `${thisObj.name}:`;
    this.lbName2.text = `${nextObj.name}:`;
    this.lbVal1.text = `${thisObj.val}`;
    this.lbVal2.text = `${nextObj.val}`;
  }
}

interface Levelled {
  lv: number | string;
  val: Readonly<Record<string, number | undefined>>;
}

/** Of several properties the last one is shown. */
export class WidgetEnhance2 extends row<{ thisObj: Levelled; nextObj: Levelled }>()('h2WidgetEnhance2') {
  override dataChanged(): void {
    const { thisObj, nextObj } = this.data;
    const sides = [
      { side: thisObj, level: this.lv1, icon: this.proImg1, value: this.val1 },
      { side: nextObj, level: this.lv2, icon: this.proImg2, value: this.val2 },
    ];
    // Fills the side before and the side after by the same steps.
    for (const { side, level, icon, value } of sides) {
      level.text = `${side.lv}`;
      for (const [key, amount] of Object.entries(side.val)) {
        // Amounts of 0 are skipped and do not replace an earlier property. If nothing remains,
        // icon and value keep what they showed.
        if (!amount) continue;
        icon.source = getPropertyIcon(key);
        // Cuts the fraction off without rounding: 12.9 is shown as 12.
        value.text = `${Math.trunc(amount)}`;
      }
    }
  }
}
