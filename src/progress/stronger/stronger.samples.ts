/*
 * Builds the panel in the states that are to be looked at: as it opens, on a chosen tab, and with
 * the blocks of that tab unfolded. Each export is a function that returns a new panel, and
 * whatever needs its parts waits in byCreate.
 */
import type { Group } from '#engine/display/group';
import type { IrStrongQuestion, WgtStrongerQuestion } from './blocks.ts';
import { turn } from './folding.ts';
import { PanelStronger } from './panelStronger.ts';

const page = (itemIndex: number) => () => {
  const panel = new PanelStronger();
  panel.byCreate(() => panel.tabBar.emit('itemTap', { itemIndex }));
  return panel;
};

/** All of its blocks are unfolded. */
const unfolded = (itemIndex: number) => () => {
  const panel = page(itemIndex)();
  panel.byCreate(() => {
    // The cast names the question page, but tabs 1 and 2 come through here as well; only gp and
    // its blocks are used.
    const [{ gp }] = (panel.viewStack.children[itemIndex] as Group).children as WgtStrongerQuestion[];
    for (const block of gp.children as IrStrongQuestion[]) turn(block);
  });
  return panel;
};

export const whatHeroesNeed = () => new PanelStronger();
export const whereThingsComeFrom = unfolded(1);
export const folded = page(1);
export const teams = unfolded(2);
export const answers = unfolded(3);
