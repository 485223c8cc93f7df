/** @namespace ktest */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { ItemTap } from '#engine/lists/list';
import type { Parts } from '#engine/skins/parts';
import { error } from '#framework/log';
import { ScaleMode, Z } from '../../layers.ts';
import { itemTap, tap } from '../../tap.ts';
import { View } from '../../view.ts';
import { showSample } from './showSample.ts';

export interface IrSample extends Parts<'IrSample'> {}

export class IrSample extends ItemRenderer<string> {
  constructor() {
    super('IrSample');
  }

  override dataChanged(): void {
    this.lbName.text = this.data;
  }
}

export interface PanelGallery extends Parts<'PanelGallery'> {}

/** All samples by name; a tap opens one. */
export class PanelGallery extends View {
  constructor(private readonly names: readonly string[]) {
    super({ skin: 'PanelGallery', zOrder: Z.PANEL, scaleMode: ScaleMode.FULL_SCREEN, sound: 0 });
  }

  override onCreate(): void {
    tap(this.btnBack, this.close, this);
    this.lsSample.itemRenderer = IrSample;
    this.lsSample.data = this.names;
    itemTap(this.lsSample, ({ item }: ItemTap<string>) => {
      showSample(item).catch(error);
    });
  }
}
