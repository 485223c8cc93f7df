/** @namespace runic */
import { row } from '#engine/skins/skinned';

/** A line about a rune. */
export class WidgetRunicText extends row<{ name: string; val: string }>()('WidgetRunicText') {
  override dataChanged(): void {
    this.lbName.text = this.data.name;
    this.lbText.text = this.data.val;
  }
}
