/*
 * Builds each regress panel on demand from what the current player has: a hero who stands in the
 * formation, or a piece that can break through. The lookups run at each call, so the player's data
 * must be loaded by then.
 */
import { kuser } from '#framework/kuser';
import { canBreach } from '../equipment/breach.ts';
import type { MyHero } from '../own/myHero.ts';
import { PanelRegressBreach, PanelRegressEquip } from './panelRegressEquip.ts';
import { PanelRegressAwaken, PanelRegressHeroRank } from './panelRegressHero.ts';

const leader = () =>
  (Object.values(kuser.heroManage.heroes) as MyHero[]).find(({ dsIsEmbattle }) => dsIsEmbattle.value) as MyHero;
const piece = () => Object.values(kuser.armorManager.armorData).find(canBreach) as { sid: string };

function broken(): PanelRegressBreach {
  // Sets the level first, since the panel closes at 0; from 2 it can show 1 as the level after.
  kuser.remote.apply({ [`inventory.${piece().sid}.breachLv`]: 2 });
  return new PanelRegressBreach(piece().sid);
}

export const star = () => new PanelRegressHeroRank(leader().sid);
export const awakening = () => new PanelRegressAwaken(leader().sid);
export const refining = () => new PanelRegressEquip(piece().sid);
export const breach = broken;

for (const sample of [star, awakening]) Object.assign(sample, { seenAfter: 8000 });
