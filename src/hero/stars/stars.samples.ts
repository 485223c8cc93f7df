/*
 * Makes ready views around a step in stars: the rank page at several stars, the two result panels
 * and the announcement of bonds. Some samples first write a star into `kuser` and build the view
 * from what it then holds, so they need a loaded player with at least one hero in the team. The
 * loops at the end put a `seenAfter` number on the functions themselves.
 */
import { kuser } from '#framework/kuser';
import type { HeroRecord } from '#items/records';
import type { MyHero } from '../own/myHero.ts';
import { HeroTab } from '../screen/heroHost.ts';
import { PanelHero } from '../screen/panelHero.ts';
import './tabHeroRank.ts';
import { PanelHeroUpStar, PanelHeroUpStarAssist } from './panelHeroUpStar.ts';
import { WidgetUnlock } from './widgetUnlock.ts';

const heroes = () => Object.values(kuser.heroManage.heroes) as MyHero[];
const leader = () => heroes().find(({ dsIsEmbattle }) => dsIsEmbattle.value) as MyHero;

/** The first of the team, with so many steps behind him. */
function risenTo(star: number): PanelHero {
  kuser.remote.apply({ [`inventory.${leader().sid}.star`]: star });
  return new PanelHero(null, HeroTab.RANK);
}

export const step = () => risenTo(12);
export const lastOfTier = () => risenTo(19);
export const top = () => risenTo(25);

/** Five stars open a skill. */
function learnt(Result: typeof PanelHeroUpStar | typeof PanelHeroUpStarAssist) {
  const { sid } = leader();
  kuser.remote.apply({ [`inventory.${sid}.star`]: 5 });
  // Looked up again by sid after the change, so the panel gets the record as it is with five
  // stars.
  return new Result(kuser.heroManage.heroes[sid].data as HeroRecord);
}

export const gains = () => new PanelHeroUpStar(leader().data as HeroRecord);
export const newSkill = () => learnt(PanelHeroUpStar);
export const assistGains = () => learnt(PanelHeroUpStarAssist);
export const newBonds = () => new WidgetUnlock([[leader().cid, 1]]);

for (const sample of [step, lastOfTier, top]) Object.assign(sample, { seenAfter: 8000 });
for (const sample of [gains, newSkill, assistGains, newBonds]) Object.assign(sample, { seenAfter: 2500 });
