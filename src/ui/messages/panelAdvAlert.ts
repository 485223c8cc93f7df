/** @namespace kstd */
import { str_t } from '#framework/strings';
import { tryWatchAdvVideo } from '../device/adverts.ts';
import { ADV_TYPE } from '../device/advertTypes.ts';
import { Z } from '../layers.ts';
import { panel } from '../panel.ts';
import { tap } from '../tap.ts';

/** Offers a reward for watching an advert. */
export class PanelAdvAlert extends panel('PanelAdvAlert', { zOrder: Z.FLOAT, scaleMode: 0 }) {
  constructor(
    private readonly textKey: string,
    private watched: (() => unknown) | undefined,
  ) {
    super();
  }

  override onCreate(): void {
    tap(this.btnAdv, this.onTapAdv, this);
    str_t(this.lbTips, this.textKey);
  }

  /**
   * Only code 0 pays out and closes; after any other result the panel stays open for another try.
   * `watched` runs before the close, since destroying the panel drops it.
   */
  onTapAdv(): void {
    tryWatchAdvVideo(ADV_TYPE.wintreasure, ({ code }) => {
      if (code !== 0) return;
      this.watched?.();
      this.close();
    });
  }

  /**
   * An advert that ends after the panel is gone finds no callback to call.
   */
  override onDestroy(): void {
    this.watched = undefined;
  }
}
