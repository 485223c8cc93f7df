/*
 * Opens the bag on each of its four pages, and once without items. The empty bag changes the
 * user's own list, so it calls inventory.onChange when it is destroyed.
 */
import { kuser } from '#framework/kuser';
import type { Listed } from '#items/records';
import { InventoryPage } from './pages.ts';
import { PanelInventory } from './panelInventory.ts';

export const items = () => new PanelInventory();
export const heroes = () => new PanelInventory(InventoryPage.hero);
export const armour = () => new PanelInventory(InventoryPage.armor);
export const runes = () => new PanelInventory(InventoryPage.runic);

export const emptyBag = () => {
  const { inventory } = kuser;
  // Emptied in place before the panel is made, since the page is read when it opens.
  (inventory.itemGeneralList.value as Listed[]).length = 0;
  const bag = new PanelInventory();
  bag.byDestroy(() => inventory.onChange());
  return bag;
};
