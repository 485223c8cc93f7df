/** @namespace gladiator */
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
import { type ArenaType, keyOf } from './arenas.ts';

/** For a while after some fights: one more for an advert. */
export class PanelGladiatorAdv extends panel('PanelGladiatorAdv') {
  constructor(private readonly type: ArenaType) {
    super();
  }

  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    tap(this.btnAdv, () => tryWatchAdvVideo(ADV_TYPE.gladior, ({ code }) => code || this.claim()));
    this.setInterval(this.countDown, this, OneSecond);
    this.countDown();
  }

  private claim(): void {
    requestOnce(route.watchAdv, { type: keyOf(this.type), args: {} }, () => this.close());
  }

  private countDown(): void {
    const left = kuser.gladiator.offerEnd(this.type) - getServerTime();
    if (left > 0) this.lbTimes.text = str('lbActivityShowTime', duration2hhmmss(left));
    else this.close();
  }
}
