/*
 * Makes panels of new heroes and new shapes to look at, with heroes picked from the tables by
 * quality, so no id is written down here. `heroOf` needs enough heroes of that quality, or it
 * throws.
 */
import { table } from '#framework/table';
import { getHeroQuality } from '#ui/rows/items';
import { AllHeroItems } from '../lists/heroManager.ts';
import { PanelGetNewHero } from './panelGetNewHero.ts';
import { PanelNewHero } from './panelNewHero.ts';

/** The first hero of a quality, or one further down the list. */
const heroOf = (quality: number, place = 0) =>
  AllHeroItems.filter(({ id }) => getHeroQuality(id) === quality && !table.get('item', id).orginID)[place].id;

const shown = (...cids: number[]) => new PanelNewHero(cids.map((cid) => ({ cid, star: 1 })));

export const newHero = () => shown(heroOf(7));
export const plainHero = () => shown(heroOf(5));
/**
 * Place 2 is the third hero of quality 7; `newHero` shows the first.
 */
export const newHeroes = () => shown(heroOf(5), heroOf(7, 2), heroOf(6));
export const newShape = () => new PanelGetNewHero({ id: heroOf(7, 1), star: 11, showMask: true });
export const surrender = () => new PanelGetNewHero({ id: heroOf(7, 1), type: 4, showMask: true });

// Set on the functions themselves, not on the panels they make.
for (const sample of [newHero, plainHero, newHeroes, newShape, surrender]) Object.assign(sample, { seenAfter: 7000 });
