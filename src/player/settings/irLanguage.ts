/** @namespace setting */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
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

export interface IrLanguage extends Parts<'IrLanguage'> {}

export class IrLanguage extends ItemRenderer<LanguageRow> {
  constructor() {
    super('IrLanguage');
  }

  override dataChanged(): void {
    const { to, tx } = this.data;
    this.lbLanguage.text = tx;
    this.imgBg.visible = this.imgTick.visible = to === pub.language;
  }
}
