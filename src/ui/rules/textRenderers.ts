/**
 * Rows of lists that show a price, a text, or always the same.
 *
 * @namespace misc
 */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { str_t } from '#framework/strings';

export interface WidgetPrice extends Parts<'WidgetPrice'> {}

/** Two amounts. */
export class WidgetPrice extends ItemRenderer<readonly [unknown, unknown] | null> {
  constructor() {
    super('WidgetPrice');
  }

  override dataChanged(): void {
    if (!this.data) return;
    this.lbCost1.text = `${this.data[0]}`;
    this.lbCost2.text = `${this.data[1]}`;
  }
}

export interface WidgetText extends Parts<'WidgetText'> {}

/** A text of table "str", which gets `args` as its one argument. */
export class WidgetText extends ItemRenderer<{ id: string; args?: unknown }> {
  constructor() {
    super('WidgetText');
  }

  override dataChanged(): void {
    str_t(this.lbTx, this.data.id, this.data.args);
  }
}

export interface WidgetText1 extends Parts<'WidgetText1'> {}

export class WidgetText1 extends ItemRenderer<string> {
  constructor() {
    super('WidgetText1');
  }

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
