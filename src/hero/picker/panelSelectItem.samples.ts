import { kuser } from '#framework/kuser';
import type { MyHero } from '../own/myHero.ts';
import { PanelSelectItem } from './panelSelectItem.ts';

const own = () => Object.values(kuser.heroManage.heroes) as MyHero[];

export const heroes = () => new PanelSelectItem(1, own());
export const fewHeroes = () => new PanelSelectItem(1, own().slice(0, 3));

for (const sample of [heroes, fewHeroes]) Object.assign(sample, { seenAfter: 3000 });
