/*
 * Puts a queue of announcements over two views, the whole city and the mail panel. Both pass
 * through one helper, which feeds the shared broadcast and clears it when the view is destroyed.
 */
import { heroNamed } from '#content/tables/cast';
import { kuser } from '#framework/kuser';
import { PanelMail } from '#social/mail/panelMail';
import { removeSelf } from '#ui/placing';
import type { View } from '#ui/view';
import { wholeCity } from './city.samples.ts';

/** Several, since the city takes its time to come. They go with the view. */
function announceOver<V extends View>(view: V): V {
  const names = ['云长千里', '江东周郎', '小乔初嫁', '燕人翼德'];
  const { broadCast } = kuser;
  broadCast.onBroadCast(names.map((name) => ['BroadHeroStarUp', name, 12, heroNamed('zhaoyun')]));
  view.byDestroy(() => {
    // The broadcast belongs to `kuser` and outlives the view, so waiting entries must go too.
    broadCast.broadCastList = [];
    if (broadCast.notice) removeSelf(broadCast.notice);
  });
  return view;
}

export async function bannerOverCity(): Promise<View> {
  return announceOver(await wholeCity());
}
bannerOverCity.seenAfter = 5000;

export const bannerOverPanel = () => announceOver(new PanelMail());
bannerOverPanel.seenAfter = 5000;
