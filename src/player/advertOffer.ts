/** Something more for an advert, which the server offers for a while: `adv.levy.ts` is its end. */
import type { Parts } from '#engine/skins/parts';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { OneSecond } from '#framework/time/serverTime';
import type { DataSource } from '#framework/values/dataSource';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { tryWatchAdvVideo } from '#ui/device/adverts';
import type { ADV_TYPE } from '#ui/device/advertTypes';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';

/** Until when it stands, 0 without one. */
export const offerEnd = (type: string): DataSource<number> =>
  kuser.remote.source<string>(`adv.${type}.ts`, 0) as DataSource<number>;

type OfferPanel = View & Pick<Parts<'PanelLevyAdv'>, 'bnClose' | 'btnAdv' | 'lbTimes'>;

/** What a panel does that makes such an offer. It closes with it. */
export function offerAdvert(panel: OfferPanel, type: string, placement: ADV_TYPE): void {
  const claim = () => requestOnce(route.watchAdv, { type, args: {} }, () => panel.close());
  tap(panel.bnClose, () => panel.close());
  tap(panel.btnAdv, () => tryWatchAdvVideo(placement, ({ code }) => code || claim()));
  panel.bindTimerCountDown(offerEnd(type), (seconds) => {
    if (seconds > 0) panel.lbTimes.text = str('lbActivityShowTime', duration2hhmmss(seconds * OneSecond));
    else panel.close();
  });
}
