/** @namespace interior */
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { eventOf } from './encounters.ts';
import { showFinds } from './showFinds.ts';

/** A story, and what it has brought. */
export class PanelChapelLookEvent3 extends panel('PanelChapelLookEvent3', {
  tapOutsideClose: true,
  scaleMode: ScaleMode.FIT_DESIGN,
}) {
  constructor(private readonly eventId: number) {
    super();
  }

  override onCreate(): void {
    // An id that eventOf has no row for leaves both texts empty and the reward list without
    // entries; the panel still opens and can be closed with its back button.
    const { title = '', desc = '', item = [] } = eventOf(this.eventId) ?? {};
    tap(this.btnBack, this.close, this);
    this.lbTitle.text = title;
    this.lbDesc.text = desc;
    showFinds(this.lsReward, item);
  }
}
