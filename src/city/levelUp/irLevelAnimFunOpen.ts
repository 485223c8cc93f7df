/** @namespace global */
import { row } from '#engine/skins/skinned';
import { getIcon } from '#ui/icons';
import type { FunctionOpenRow } from '#ui/rows/findRow';
import { getUnlockTx } from '../unlock/rules.ts';

/** A feature that opens soon. */
export class IrLevelAnimFunOpen extends row<FunctionOpenRow>()('IrLevelAnimFunOpen') {
  /**
   * Fills the line from its row whenever the data is set. Only the unlock text is worked out
   * elsewhere, by getUnlockTx from the row's key.
   */
  override dataChanged(): void {
    const { key, icon, title, desc } = this.data;
    this.imIcon.source = getIcon(icon);
    this.lbTitle.text = title;
    this.lbDesc.text = desc;
    this.lbUnlockLv.text = getUnlockTx(key);
  }
}
