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
    this.lbLanguage.text = tx;
    this.imgBg.visible = this.imgTick.visible = to === pub.language;
  }
}
