/**
 * What something takes: what is held, and how much is needed.
 *
 * @namespace inventory
 */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { ItemRow } from '#ui/rows/items';
import { drawFace } from './thing.ts';
import './widgetItem.ts'; // their skins have one

/** A piece of equipment that has yet to be chosen has no `cdata`. */
export interface Material {
  cid?: number;
  cdata?: ItemRow | null;
  cnt?: number;
  /** held and needed */
  cntLast?: string;
  /** there is enough */
  isBuy?: boolean;
  /** of the count, where it stands on paper */
  color?: number;
  quality?: number;
  /** of a piece that is missing: its place */
  slot?: number;
}

const COUNT_ALONE = 134;
const COUNT_BELOW_NAME = 168;

const ENOUGH = 0xffffff;
const TOO_LITTLE = 0xae0a22;
const CONTOUR = 3;
/** on paper */
const ENOUGH_2 = 0x2f8317;
const TOO_LITTLE_2 = 0x871d16;

export class WidgetItemBar extends row<Material>()('WidgetItemBar') {
  /** The count moves up to where the name was. */
  set hideName(hidden: boolean) {
    this.lbName.visible = !hidden;
    this.imCntBg.visible = !hidden;
    this.gpCnt.top = hidden ? COUNT_ALONE : COUNT_BELOW_NAME;
  }

  override dataChanged(): void {
    const { cid, cdata, cnt, cntLast = '', isBuy, color, quality, slot } = this.data;
    this.imGroove.visible = color === undefined;
    this.gpItem.visible = !!cdata;
    this.gpNull.visible = !cdata;
    this.hideName = true;
    if (cdata) {
      this.showCount(cntLast, color ?? (isBuy ? ENOUGH : TOO_LITTLE));
      this.widgetItem.setData(cid, cnt);
      return;
    }
    this.imSlot.source = slot ? table.get('armorSlot', slot).bgIcon : undefined;
    this.lbNeed.text = quality ? str('armorSelectRefineNeed', quality) : str('armorSelectRefine1');
    this.showCount('0/1', TOO_LITTLE);
  }

  /** Dark red has a contour of light, or nobody could read it. */
  private showCount(text: string, textColor: number): void {
    Object.assign(this.lbCnt, { text, textColor, stroke: textColor === TOO_LITTLE ? CONTOUR : 0 });
  }
}

const LONG = 8;

/** A long count says only what is needed. */
const shortened = (count: string) =>
  count.length >= LONG && count.indexOf('/') > 0 ? count.replace(/^.*?\//, '') : count;

export class WidgetItemBar2 extends row<Material>()('WidgetItemBar2') {
  override dataChanged(): void {
    const { cdata, cntLast = '', isBuy, color } = this.data;
    if (cdata) drawFace(this, cdata);
    this.lbCnt.text = shortened(cntLast);
    this.lbCnt.textColor = color ?? (isBuy ? ENOUGH_2 : TOO_LITTLE_2);
  }
}
