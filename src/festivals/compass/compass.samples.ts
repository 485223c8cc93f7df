import { answerDraws, drawing, tapOn } from '#activity/draws/drawSample';
import { PanelActivity } from '#activity/hubs/namedHubs';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { runOffer } from '#activity/offers/offerSample';
import { drawIds } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import type { GemTurn, GemTurnNew } from './gemTurn.ts';
import { PanelGemTurn } from './panelGemTurn.ts';
import { TabHolidayGemTurnNew } from './tabHolidayGemTurnNew.ts';

const { wheel, compass } = drawIds;

const runWheel = () => runOffer<GemTurn>(wheel, {});
function runCompass(): GemTurnNew {
  const activity = runOffer<GemTurnNew>(compass, { freeTimes: 2 } as object);
  kuser.remote.receive({ [`activity.${compass}.lootInfo`]: { 2: 1, 5: 1 } });
  return activity;
}

export const compassInHub = () => {
  runWheel();
  return new PanelActivity(wheel);
};
export const compassAlone = () => runCompass().onOpenPanel();
export const compassOdds = () => {
  const page = new TabHolidayGemTurnNew(runCompass());
  tapOn(page.btnChance);
  return new PanelCampainEmpty(page);
};

/** From the tap to the pop-up. */
export const filmCompass = () => {
  const page = new PanelGemTurn(
    answerDraws(runWheel(), { turn: () => ({ index: 3, reward: [[itemIds.ITEM_DIAMOND, 20]] }) }),
  );
  return drawing(page, page.btnDraw);
};

for (const sample of [compassInHub, compassAlone, compassOdds]) Object.assign(sample, { seenAfter: 1500 });
