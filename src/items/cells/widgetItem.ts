/**
 * The icon of a thing with its count. Lists use `WidgetItem`; where a panel has a single one, it fills a
 * `WidgetItemBase` by `setData`.
 *
 * @namespace inventory
 */
import { row, widget } from '#engine/skins/skinned';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import type { ItemRow } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { drawThing } from './thing.ts';

export interface IconEntry {
  cid: number;
  cnt?: number;
  cdata?: ItemRow | null;
}

const EMPTY = 'WidgetItemNull';

export class WidgetItem extends row<IconEntry | null | undefined>()('WidgetItem') {
  /** what it wears while it shows something */
  private worn = this.getSkin();

  getSkin(): string {
    return 'WidgetItem';
  }

  override dataChanged(): void {
    const { data } = this;
    const item = data && (data.cdata ?? table.get('item', data.cid, null));
    if (!item) {
      if (this.skin !== EMPTY && typeof this.skin === 'string') this.worn = this.skin;
      this.skin = EMPTY;
      return;
    }
    if (this.skin === EMPTY) this.skin = this.worn;
    drawThing(this, item, data.cnt ?? 1);
  }

  /** Between how many it may be; without a range no count is shown. */
  setItemNum(range?: readonly [least: number, most?: number] | null): void {
    this.lbCnt.visible = !!range;
    if (!range) return;
    const [least, most = least] = range;
    this.lbCnt.text = [...new Set([least, most])].map((count) => num2str(count)).join('~');
  }
}

/** A tap tells more of the thing. */
export class WidgetItemTips extends WidgetItem {
  constructor() {
    super();
    tap(this, () => this.data && hoverItem(this, this.data.cid));
  }
}

export class WidgetItemBase extends widget('WidgetItem') {
  /** what it wears while it shows something */
  worn = 'WidgetItem';

  setData(id?: number | null, count = 1): void {
    if (!id) return;
    const item = table.get('item', id, null);
    this.skin = item ? this.worn : EMPTY;
    if (item) drawThing(this, item, count);
  }
}

/** A picture alone. */
export class WidgetItemIm extends row<number>()('WidgetItemIm') {
  override dataChanged(): void {
    this.imIcon.source = table.get('item', this.data, null)?.icon;
  }
}

/** One of a thing, or an empty cell. */
export class WidgetItemSp extends row<{ cdata: ItemRow } | null>()('WidgetItem') {
  override dataChanged(): void {
    this.skin = this.data ? 'WidgetItem' : EMPTY;
    if (this.data) drawThing(this, this.data.cdata, 1);
  }
}
