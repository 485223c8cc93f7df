import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import type { Activity } from '#activity/model/activity';
import { runOffer } from '#activity/offers/offerSample';
import { themeIds } from '#content/tables/ids';
import { PanelStore } from '#shop/store/panelStore';
import { NEWACERSHOP } from '#shop/store/shops';
import { TypeTab } from '#shop/store/storeTabs';
import { PanelThemeGift, PanelThemeGiftAlone } from './panelThemeGift.ts';
import { PanelThemeGiftEntry } from './themeGiftManager.ts';

/** Of its first day. */
const run = (id: number, claim: Record<string, number>): Activity => runOffer(id, { day: 1, claim });

export const themeGift = () => {
  const page = new PanelThemeGift();
  page.once('enterStage', () => page.setAct(run(themeIds.hub, { 1: 1, 2: 1, 3: 0 })));
  return new PanelCampainEmpty(page);
};
export const growthGifts = () => new PanelThemeGiftAlone(run(themeIds.growth, { 1: 1, 2: 0, 3: 1 }));
export const themeEntry = () => {
  for (const id of [themeIds.hub, themeIds.market]) run(id, {});
  return new PanelThemeGiftEntry();
};
export const marketGifts = () => {
  run(themeIds.market, { 1: 1, 2: 0, 3: 1 });
  return new PanelStore(NEWACERSHOP, TypeTab.theme);
};
for (const sample of [themeGift, growthGifts, themeEntry, marketGifts]) Object.assign(sample, { seenAfter: 1200 });
