import { kuser } from '#framework/kuser';
import { getOrginCid } from '../model/origin.ts';
import { PanelHeroFetter } from './panelHeroFetter.ts';

const team = () => kuser.embattle.embattleHeroSids.map((sid) => kuser.heroManage.heroes[sid].data);

export const bonds = () => new PanelHeroFetter(0, team());

/** One of them is not switched on yet. */
export const ready = () => {
  const liubei = team()[3];
  kuser.remote.apply({ [`fettEn.${getOrginCid(liubei.cid)}.1`]: false });
  return new PanelHeroFetter(3, team());
};

for (const sample of [bonds, ready]) Object.assign(sample, { seenAfter: 5000 });
