/**
 * Buttons with a red dot or a price. Their skins come from where they stand.
 *
 * @namespace misc
 */
import type { Box } from '#engine/display/box';
import { Button } from '#engine/display/button';
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import { getItemIcon } from '../rows/items.ts';

export class BtnCost extends Button {
  declare imIcon: Image;
  declare imDot: Box;
  declare lbTx: Label;

  set tx(text: string) {
    this.lbTx.text = text;
  }

  /** The item in which the price is paid; 0 shows none. */
  set showIcon(itemId: number) {
    this.imIcon.visible = !!itemId;
    if (itemId) this.imIcon.source = getItemIcon(itemId, true);
  }

  set showDot(on: boolean) {
    this.imDot.visible = on;
  }
}

export class BtnRedDot extends Button {
  declare imDot?: Box;
  sd = false;

  showDot(on: boolean): void {
    this.sd = on;
    if (this.imDot) this.imDot.visible = on;
  }

  protected override skinned(): void {
    super.skinned();
    this.showDot(this.sd);
  }
}
