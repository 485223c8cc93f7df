/** @namespace kui */
import { Button } from '#engine/display/button';
import { tap } from '../tap.ts';
import { View } from '../view.ts';

/** Closes the view around it. Skins have it as `<Close />`. */
export class CloseButton extends Button {
  constructor() {
    super('BtnClose');
    tap(this, this.closeView, this);
  }

  private closeView(): void {
    let around = this.parent;
    while (around && !(around instanceof View)) around = around.parent;
    around?.close();
  }
}
