/*
 * Sets up the views of the theme gifts with records made up for them: the hub, the panel for
 * growth, the two doors and the market. Each function starts its activities before it makes the
 * view, since the views read them while they are built.
 */
import type { Activity } from '#activity/model/activity';
import { runOffer } from '#activity/offers/offerSample';
import { themeIds } from '#content/tables/ids';
import { createByName } from '#engine/registry';
import { PanelStore } from '#shop/store/panelStore';
import { NEWACERSHOP } from '#shop/store/shops';
import { TypeTab } from '#shop/store/storeTabs';
import type { View } from '#ui/view';
import { PanelThemeGiftAlone } from './panelThemeGift.ts';
import { PanelThemeGiftEntry } from './themeGiftManager.ts';

/** Of its first day. */
const run = (id: number, claim: Record<string, number>): Activity => runOffer(id, { day: 1, claim });

export const themeGift = () => {
  run(themeIds.hub, { 1: 1, 2: 1, 3: 0 });
  return createByName<View>('campaign.PanelCoceral', 1, 6);
};
/**
 * Row 2 has none left, so a bought gift is seen beside those on sale.
 */
export const growthGifts = () => new PanelThemeGiftAlone(run(themeIds.growth, { 1: 1, 2: 0, 3: 1 }));
export const themeEntry = () => {
  for (const id of [themeIds.hub, themeIds.market]) run(id, {});
  return new PanelThemeGiftEntry();
};
export const marketGifts = () => {
  run(themeIds.market, { 1: 1, 2: 0, 3: 1 });
  return new PanelStore(NEWACERSHOP, TypeTab.theme);
};
// The mark is put on the functions themselves, so a new sample has to be added to this list to get
// it.
for (const sample of [themeGift, growthGifts, themeEntry, marketGifts]) Object.assign(sample, { seenAfter: 1200 });
