/** @namespace global */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { getIcon } from '#ui/icons';
import type { FunctionOpenRow } from '#ui/util/findRow';
import { getUnlockTx } from '../unlock/rules.ts';

export interface IrLevelAnimFunOpen extends Parts<'IrLevelAnimFunOpen'> {}

/** A feature that opens soon. */
export class IrLevelAnimFunOpen extends ItemRenderer<FunctionOpenRow> {
  constructor() {
    super('IrLevelAnimFunOpen');
  }

  override dataChanged(): void {
    const { key, icon, title, desc } = this.data;
    this.imIcon.source = getIcon(icon);
    this.lbTitle.text = title;
    this.lbDesc.text = desc;
    this.lbUnlockLv.text = getUnlockTx(key);
  }
}
