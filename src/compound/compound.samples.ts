/*
 * Builds the compound, recycling and picker panels in typical states, empty or already filled,
 * from whatever player is logged in. Each exported function returns a new panel and leaves it to
 * the caller to show it. Anything that touches a panel's content is handed to byCreate, because
 * the content is not there right after construction. hub does this for the tabs of the large
 * panel, and the others register their own callbacks.
 */
import type { Box } from '#engine/display/box';
import { kuser } from '#framework/kuser';
import { Purpose } from '#hero/picker/grown';
import { PanelReborn } from '#hero/picker/panelReborn';
import { SelectType } from '#hero/picker/panelSelectMutil';
import { STONES } from './batches.ts';
import { TabType } from './kinds.ts';
import { PanelBatchCompound } from './panelBatchCompound.ts';
import { PanelCompound } from './panelCompound.ts';
import { CompoundTab, PanelCompound2 } from './panelCompound2.ts';
import { PanelNewRecycle, PanelNewRecycle2 } from './panelNewRecycle.ts';
import type { TabHeroCompound } from './tabHeroCompound.ts';
import type { TabHeroReborn } from './tabHeroReborn.ts';

/**
 * Up to seven; a player with fewer heroes simply gives a shorter list.
 */
const grownSids = () => Object.keys(kuser.heroManage.heroes).slice(0, 7);

/** `act` once the page is there. */
function hub<Page extends Box>(tab: number, act: (page: Page) => unknown = () => {}) {
  const panel = new PanelCompound2(tab);
  // The cast is unchecked, so the page type a caller names must match the tab it opens.
  panel.byCreate(() => act(panel.view.contentOf(panel.view.selectedIndex) as Page));
  return panel;
}
const fill = ({ bench }: TabHeroCompound) => bench.addAll();

export const heroes = () => hub(CompoundTab.compoundHero);
export const heroesFull = () => hub(CompoundTab.compoundHero, fill);
export const eggs = () => hub(CompoundTab.compoundEgg, fill);
export const reborn = () => hub(CompoundTab.reborn);
export const rebornFull = () =>
  hub<TabHeroReborn>(CompoundTab.reborn, ({ choice }) => choice.chooseReborn(grownSids()));
/**
 * This tab is given by its number; it takes the same kind of choice as the reborn page, here with
 * two heroes.
 */
export const decompose = () => hub<TabHeroReborn>(4, ({ choice }) => choice.chooseReborn(grownSids().slice(0, 2)));

export const smithy = () => new PanelCompound();
export const smithyFull = () => {
  const panel = new PanelCompound();
  panel.byCreate(() => panel.bench.addAll());
  return panel;
};
export const smithyReborn = () => {
  const panel = new PanelCompound();
  panel.byCreate(() => panel.tbType.tapItem(1));
  // Must come after the tap on the tab above, so it relies on the callbacks running in the order
  // in which they were registered.
  panel.byCreate(() => panel.choice.chooseReborn(Object.keys(kuser.armorManager.armorData).slice(0, 3)));
  return panel;
};

export const batch = () => new PanelBatchCompound(TabType.Hero);
export const batchEquipment = () => new PanelBatchCompound(TabType.Armor);
export const batchStones = () => new PanelBatchCompound(STONES);

export const picker = () => new PanelReborn(grownSids().slice(0, 3));
/**
 * No units are chosen beforehand, so the select type alone tells the picker what to list.
 */
export const pickerEquipment = () => new PanelReborn([], SelectType.armor);
export const pickerAltar = () => new PanelReborn([], SelectType.hero, Purpose.altar);

export const recycle = () => {
  const panel = new PanelNewRecycle();
  // Filled through the panel's own addAll, since it has no bench to go through here.
  panel.byCreate(() => panel.addAll());
  return panel;
};
export const recycleRunes = () => {
  const panel = new PanelNewRecycle2(2);
  panel.byCreate(() => panel.addAll());
  return panel;
};
