import { HeroTab } from '../screen/heroHost.ts';
import { PanelHero } from '../screen/panelHero.ts';
import { PanelGemCompound } from './panelGemCompound.ts';

export const gems = () => new PanelHero(null, HeroTab.GEM);
export const gemCompound = () => new PanelGemCompound();

for (const sample of [gems, gemCompound]) Object.assign(sample, { seenAfter: 8000 });
