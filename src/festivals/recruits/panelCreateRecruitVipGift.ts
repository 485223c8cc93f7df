/** @namespace campaign */
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';

/** Promises a new lord what the orders bring. */
export class PanelCreateRecruitVipGift extends panel('PanelCreateRecruitVipGift', { scaleMode: ScaleMode.AUTO }) {
  override onCreate(): void {
    tap(this.bnOk, () => this.close());
  }
}
