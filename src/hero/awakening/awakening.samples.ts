/*
 * Builds the awakening page and its result toast in set states, for the first hero whose
 * dsIsEmbattle is on. Three samples write a level into his record before they make the page, which
 * reads it from there. The fourth takes index 1 of the levels, so its toast tells of level 2.
 */
import { HeroTab } from '../screen/heroHost.ts';
import { PanelHero } from '../screen/panelHero.ts';
import './tabHeroAwaken.ts';
import { kuser } from '#framework/kuser';
import type { MyHero } from '../own/myHero.ts';
import { awakenLevels, awakenText } from './levels.ts';
import { WgtHeroAwakenToast } from './wgtHeroAwakenToast.ts';

const leader = () =>
  (Object.values(kuser.heroManage.heroes) as MyHero[]).find(({ dsIsEmbattle }) => dsIsEmbattle.value);

function awakened(awakenLv: number): PanelHero {
  kuser.remote.apply({ [`inventory.${leader()?.sid}.awakenLv`]: awakenLv });
  return new PanelHero(null, HeroTab.AWAKEN);
}

export const awakenFirst = () => awakened(0);
export const awakenMiddle = () => awakened(3);
export const awakenLast = () => awakened(5);
export const awakenResult = () =>
  new WgtHeroAwakenToast(
    awakenText(awakenLevels(leader()?.cid ?? 0, 1)[1]),
    leader()?.createUIDisplayStandard(null, 1.7, 520),
  );

for (const sample of [awakenFirst, awakenMiddle, awakenLast]) Object.assign(sample, { seenAfter: 8000 });
awakenResult.seenAfter = 2500;
