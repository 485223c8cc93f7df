/** @namespace hero2 */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { BitmapLabel } from '#engine/text/bitmapLabel';
import type { AnySource } from '#framework/values/dataSource';
import { Redot } from '#ui/plugins/redot';
import { ViewAgent } from '#ui/viewAgent';

/**
 * A plain string is a tab without a dot.
 */
type Tab = string | { name: string; redotSrc?: AnySource };

/** A tab with a name in letters of its own; the list says what it looks like. */
export class BitmapLabelTabBtn extends ItemRenderer<Tab> {
  declare readonly labelDisplay: BitmapLabel;
  private readonly agent = new ViewAgent(this);
  private dot?: Redot;

  override dataChanged(): void {
    const { name, redotSrc } = typeof this.data === 'string' ? { name: this.data } : this.data;
    this.labelDisplay.text = name;
    // The same tab can be given other data, so the old source is let go and the dot set to zero
    // first; otherwise a tab without a source would keep the dot of its predecessor.
    this.agent.clearBind();
    if (this.dot) this.dot.value = 0;
    if (!redotSrc) return;
    // The dot is made when a source first needs it and is used again afterwards.
    if (!this.dot) {
      this.dot = new Redot();
      this.dot.install(this);
    }
    const { dot } = this;
    this.agent.present(() => this.agent.bind(redotSrc, dot, 'value'));
  }
}
