import { kuser } from '#framework/kuser';
import type { HeroRecord } from '#items/records';
import { HeroTab } from '../screen/heroHost.ts';
import { PanelHero } from '../screen/panelHero.ts';
import { PanelRunicDetail } from './panelRunicDetail.ts';
import { openRunicDetail } from './panelRunicDetails.ts';
import { PanelRunicSuit } from './panelRunicSuit.ts';

const wearer = () => kuser.heroManage.heroes[kuser.embattle.embattleHeroSids[0]].data as HeroRecord;

export const runes = () => new PanelHero(null, HeroTab.RUNIC);
export const wornRune = () => {
  const { sid, treasure } = wearer();
  return new PanelRunicDetail(treasure[1].sid, 1, sid ?? '', () => {});
};
export const runeDetails = () => {
  openRunicDetail(wearer().treasure[1].sid);
};
export const newSet = () =>
  new PanelRunicSuit([
    { setId: 1, count: 2, quality: 5 },
    { setId: 1, count: 4, quality: 4 },
  ]);

runes.seenAfter = 12000;
