/** @namespace ktest */
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { error } from '#framework/log';
import { ScaleMode } from '../../layers.ts';
import { panel } from '../../panel.ts';
import { itemTap, tap } from '../../tap.ts';
import { showSample } from './showSample.ts';

/**
 * One row of the list. Its data is the bare name of a sample, folder included, and is shown
 * unchanged.
 */
export class IrSample extends row<string>()('IrSample') {
  override dataChanged(): void {
    this.lbName.text = this.data;
  }
}

/** All samples by name; a tap opens one. */
export class PanelGallery extends panel('PanelGallery', { scaleMode: ScaleMode.FULL_SCREEN, sound: 0, mask: false }) {
  constructor(private readonly names: readonly string[]) {
    super();
  }

  override onCreate(): void {
    tap(this.btnBack, this.close, this);
    this.lsSample.itemRenderer = IrSample;
    this.lsSample.data = this.names;
    // The tap does not wait for the sample to open. An unknown name or a failed load rejects the
    // promise, and the `catch` sends that to the log instead of leaving it unhandled.
    itemTap(this.lsSample, ({ item }: ItemTap<string>) => {
      showSample(item).catch(error);
    });
  }
}
