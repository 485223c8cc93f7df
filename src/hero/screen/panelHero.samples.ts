import { HeroTab } from './heroHost.ts';
import { PanelHero } from './panelHero.ts';

export const general = () => new PanelHero();
export const level = () => new PanelHero(null, HeroTab.LEVEL);

for (const sample of [general, level]) Object.assign(sample, { seenAfter: 8000 });
