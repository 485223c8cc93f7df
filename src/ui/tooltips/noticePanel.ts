/** @namespace global */
import type { Parts } from '#engine/skins/parts';
import { str } from '#framework/strings';
import { ScaleMode, Z } from '../layers.ts';
import { HoverPanel } from './hoverPanel.ts';

export interface HoverNotice extends Parts<'HoverNotice'> {}

/** A tooltip of one text. */
export class HoverNotice extends HoverPanel {
  constructor(strId: string, args: readonly unknown[]) {
    super({ skin: 'HoverNotice', zOrder: Z.POP, scaleMode: ScaleMode.AUTO });
    this.lb.text = str(strId, ...args);
  }
}
