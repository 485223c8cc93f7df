/** @namespace global */
import { str } from '#framework/strings';
import { Z } from '../layers.ts';
import { panel } from '../panel.ts';
import { HoverPanel } from './hoverPanel.ts';

/** A tooltip of one text. */
export class HoverNotice extends panel('HoverNotice', { zOrder: Z.POP, mask: false }, HoverPanel) {
  constructor(strId: string, args: readonly unknown[]) {
    super();
    // The text is set once, while the panel is made; `args` reach `str` one by one, not as an
    // array.
    this.lb.text = str(strId, ...args);
  }
}
