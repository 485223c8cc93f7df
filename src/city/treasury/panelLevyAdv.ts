/** @namespace levy */
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { tryWatchAdvVideo } from '#ui/device/adverts';
import { ADV_TYPE } from '#ui/device/advertTypes';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';

export const offerEnd = (): number => kuser.remote.fetch('adv.levy.ts', 0);

/** For a while after some collections: more taxes for an advert. */
export class PanelLevyAdv extends panel('PanelLevyAdv') {
  override onCreate(): void {
    this.setInterval(this.countDown, this, OneSecond);
    tap(this.bnClose, () => this.close());
    tap(this.btnAdv, () => tryWatchAdvVideo(ADV_TYPE.exchange, ({ code }) => code || this.claim()));
    this.countDown();
  }

  private claim(): void {
    requestOnce(route.watchAdv, { type: 'levy', args: {} }, () => this.close());
  }

  private countDown(): void {
    const left = offerEnd() - getServerTime();
    if (left > 0) this.lbTimes.text = str('lbActivityShowTime', duration2hhmmss(left));
    else this.close();
  }
}
