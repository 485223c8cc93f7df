/*
 * Builds the gem screens and a row of gem places as samples to look at. Each function makes new
 * objects when called and takes its data from the current player.
 */
import { Group } from '#engine/display/group';
import { kuser } from '#framework/kuser';
import { HeroTab } from '../screen/heroHost.ts';
import { PanelHero } from '../screen/panelHero.ts';
import { PanelGemCompound } from './panelGemCompound.ts';
import { type GemSlot, GemSlotState, WidgetGemItem } from './widgetGemItem.ts';

export const gems = () => new PanelHero(null, HeroTab.GEM);
export const gemCompound = () => new PanelGemCompound();

/** Locked, free, with something better in the bag, and filled. */
export const gemSlots = () => {
  const row = Object.assign(new Group(), { flow: 'row', gap: 24 });
  const { LOCKED, EMPTY, OCCUPIED } = GemSlotState;
  // Needs at least one gem in the list; with none, this line throws.
  const [{ cid }] = kuser.inventory.itemGemList.value;
  const slots: GemSlot[] = [
    { lv: 46, state: LOCKED },
    { lv: 30, state: EMPTY },
    { lv: 30, state: EMPTY, redot: true },
    { lv: 30, state: OCCUPIED, cid },
  ];
  row.addChild(...slots.map((data) => Object.assign(new WidgetGemItem(), { data })));
  return row;
};

// Hangs `seenAfter` on the functions themselves; `gemSlots` goes without it.
for (const sample of [gems, gemCompound]) Object.assign(sample, { seenAfter: 8000 });
