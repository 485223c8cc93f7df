/** @namespace com */
import { Component } from '#engine/display/component';
import type { Parts } from '#engine/skins/parts';
import { getFont } from '../texts/textStyles.ts';

export interface WidgetEntryHover extends Parts<'WidgetEntryHover'> {}

/** A bubble that says in a few words why a button is worth a tap. */
export class WidgetEntryHover extends Component {
  /** The other one points to the right. */
  constructor(other = false) {
    super(other ? 'WidgetEntryHover2' : 'WidgetEntryHover');
  }

  setText(text: string, fontId?: number | null): void {
    this.lbText.text = text;
    const { textColor } = getFont(fontId ?? 0);
    if (textColor !== undefined) this.lbText.textColor = textColor;
  }
}
