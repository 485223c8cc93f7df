import { heroNamed } from '#content/tables/cast';
import { kuser } from '#framework/kuser';
import { PanelMail } from '#social/mail/panelMail';
import type { View } from '#ui/view';
import { wholeCity } from './city.samples.ts';

/** Several, since the city takes its time to come. */
const announced = () => {
  const names = ['云长千里', '江东周郎', '小乔初嫁', '燕人翼德'];
  kuser.broadCast.onBroadCast(names.map((name) => ['BroadHeroStarUp', name, 12, heroNamed('zhaoyun')]));
};

export async function bannerOverCity(): Promise<View> {
  const city = await wholeCity();
  announced();
  return city;
}
bannerOverCity.seenAfter = 5000;

export const bannerOverPanel = () => {
  announced();
  return new PanelMail();
};
bannerOverPanel.seenAfter = 5000;
