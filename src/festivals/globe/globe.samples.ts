/*
 * Prepares views of the globe for showing: the page in its hub, the page with its odds open, a
 * filmed turn, and the box of a chest that is far or open. The record is set through run() first,
 * because the page takes the activity it returns.
 */
import { answerDraws, drawing } from '#activity/draws/drawSample';
import { PanelActivity } from '#activity/hubs/namedHubs';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { runOffer } from '#activity/offers/offerSample';
import { drawIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { PanelGemTurntableBox } from './chests.ts';
import { PanelGemTurntable } from './panelGemTurntable.ts';
import type { GlobeRecord } from './records.ts';
import type { Roulette2Manage } from './roulette2.ts';

const { globe: id } = drawIds;
const { ITEM_DIAMOND } = itemIds;

const run = (record: GlobeRecord) => runOffer<Roulette2Manage>(id, record as object);

export const globeInHub = () => {
  run({ freeTimes: 1, score: 34, box: { 10: 1, 20: 1 } });
  return new PanelActivity(id);
};
export const globeOdds = () => {
  const page = new PanelGemTurntable(run({ score: 3 }));
  // The constructor hides the odds, so they are opened afterwards.
  page.gpProb.visible = true;
  return new PanelCampainEmpty(page);
};

/** From the tap to the pop-up. */
export const filmGlobe = () => {
  const page = new PanelGemTurntable(
    answerDraws(run({ freeTimes: 1 }), { turn: () => ({ index: [8], reward: [[ITEM_DIAMOND, 50]] }) }),
  );
  return drawing(page, page.bn1time);
};

export const globeChestFar = () => new PanelGemTurntableBox(false, [ITEM_DIAMOND, 25], 10);
export const globeChestOpen = () => new PanelGemTurntableBox(true, [ITEM_DIAMOND, 25], 10);

for (const sample of [globeInHub, globeOdds]) Object.assign(sample, { seenAfter: 1500 });
