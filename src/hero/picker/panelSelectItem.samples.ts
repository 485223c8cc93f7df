/*
 * Opens `PanelSelectItem` for each of its four kinds, all filled from the player's own things.
 * Heroes come twice, the second time only three, so that padding fills the rest. The other kinds
 * are chosen for the first hero.
 */
import { kuser } from '#framework/kuser';
import type { MyHero } from '../own/myHero.ts';
import { PanelSelectItem } from './panelSelectItem.ts';

const own = () => Object.values(kuser.heroManage.heroes) as MyHero[];

export const heroes = () => new PanelSelectItem(1, own());
export const fewHeroes = () => new PanelSelectItem(1, own().slice(0, 3));
export const equipment = () => new PanelSelectItem(2, kuser.inventory.itemArmorList.value, own()[0].sid);
export const runes = () => new PanelSelectItem(3, kuser.inventory.itemRunicList.value, own()[0].sid);
export const gems = () => new PanelSelectItem(4, kuser.inventory.itemGemList.value, own()[0].sid);

for (const sample of [heroes, fewHeroes, equipment, runes, gems]) Object.assign(sample, { seenAfter: 6000 });
