/** @namespace global */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import type { EntryRow } from '#ui/entries/entryRow';
import { getIcon } from '#ui/icons';
import { ViewAgent } from '#ui/viewAgent';

/** A tab of the bottom bar. */
export class WidgetMainButton extends row<EntryRow>()('WidgetMainButton') {
  readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { icon, open, redot } = this.data;
    this.imIcon.source = getIcon(icon as string);
    // A row can be given new data, so the dot of the former entry goes before the new sources are
    // bound.
    this.imgDot.visible = false;
    this.agent.present(() => {
      // Otherwise the sources of the former entry would go on switching this dot.
      this.agent.clearBind();
      const dot = redot ? kuser.redot[redot] : undefined;
      const flag = open ? kuser.open[open] : undefined;
      const show = () => {
        this.imgDot.visible = !!dot?.value && (!flag || !!flag.value);
      };
      // The `open` flag only holds a dot back, so without a dot it is not bound either.
      for (const source of [dot, flag]) if (dot && source) this.agent.bindWithFunc(source, show);
    });
  }
}
