/**
 * Rows of lists that show a price, a text, or always the same.
 *
 * @namespace misc
 */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { row } from '#engine/skins/skinned';
import { str_t } from '#framework/strings';

/** Two amounts. */
export class WidgetPrice extends row<readonly [unknown, unknown] | null>()('WidgetPrice') {
  override dataChanged(): void {
    if (!this.data) return;
    this.lbCost1.text = `${this.data[0]}`;
    this.lbCost2.text = `${this.data[1]}`;
  }
}

/** A text of table "str", which gets `args` as its one argument. */
export class WidgetText extends row<{ id: string; args?: unknown }>()('WidgetText') {
  override dataChanged(): void {
    str_t(this.lbTx, this.data.id, this.data.args);
  }
}

export class WidgetText1 extends row<string>()('WidgetText1') {
  override dataChanged(): void {
    this.lbText.text = this.data;
  }
}

export class WidgetResDiamond extends ItemRenderer {
  constructor() {
    super('WidgetRes1');
  }
}

export class WidgetResGold extends ItemRenderer {
  constructor() {
    super('WidgetRes2');
  }
}

export class WidgetResRewrit extends ItemRenderer {
  constructor() {
    super('WidgetRes3');
  }
}

/** The list says which skin. */
export class WidgetCostDiamond extends ItemRenderer {}
