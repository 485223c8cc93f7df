/** @namespace setting */
import { row } from '#engine/skins/skinned';
import { type LanguageCode, pub } from '#framework/pub';

/** A language by its own name. */
export interface LanguageRow {
  tx: string;
  to: LanguageCode;
}

declare module '#framework/tables' {
  interface Tables {
    languageChange: LanguageRow;
  }
}

export class IrLanguage extends row<LanguageRow>()('IrLanguage') {
  override dataChanged(): void {
    const { to, tx } = this.data;
    this.lbTx.text = tx;
    // Background and tick go together. They are compared with the language in use when the row
    // gets its data, so a later change of language does not by itself move them.
    this.imBg.visible = this.imChoosed.visible = to === pub.language;
  }
}
