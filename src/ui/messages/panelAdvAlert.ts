/** @namespace kstd */
import type { Parts } from '#engine/skins/parts';
import { str_t } from '#framework/strings';
import { Z } from '../layers.ts';
import { tap } from '../tap.ts';
import { tryWatchAdvVideo } from '../util/adverts.ts';
import { ADV_TYPE } from '../util/advertTypes.ts';
import { View } from '../view.ts';

export interface PanelAdvAlert extends Parts<'PanelAdvAlert'> {}

/** Offers a reward for watching an advert. */
export class PanelAdvAlert extends View {
  constructor(
    private readonly textKey: string,
    private watched: (() => unknown) | undefined,
  ) {
    super({ skin: 'PanelAdvAlert', zOrder: Z.FLOAT, mask: true });
  }

  override onCreate(): void {
    tap(this.bnClose, this.close, this);
    tap(this.btnAdv, this.onTapAdv, this);
    str_t(this.lbTips, this.textKey);
  }

  onTapAdv(): void {
    tryWatchAdvVideo(ADV_TYPE.wintreasure, ({ code }) => {
      if (code !== 0) return;
      this.watched?.();
      this.close();
    });
  }

  override onDestroy(): void {
    this.watched = undefined;
  }
}
