/*
 * Builds pages of the pot with different contents to look at: the offer runs with sample data,
 * draws get a prepared answer, and a post is handed over once the frame is created. An optional
 * step then acts on the page, such as showing the odds or drawing.
 */
import { answerDraws } from '#activity/draws/drawSample';
import { PanelActivity } from '#activity/hubs/namedHubs';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { runOffer } from '#activity/offers/offerSample';
import { potId } from '#content/tables/ids';
import type { Announcement } from '#social/banners/records';
import type { LuckyRotaryDrawAct } from './luckyRotaryDrawAct.ts';
import { PanelLuckyRotaryDraw } from './panelLuckyRotaryDraw.ts';

const winner = (name: string, count: number, grade: number): Announcement => [
  ...(['rotaryDrawLuckyLog', name, [[2, count]], grade] as const),
];
const logs = [winner('青梅煮酒', 12, 1), winner('云中客', 48, 2), winner('听雨楼', 7, 1), winner('观沧海', 230, 3)];

/** So many coins are in it. */
const pot = (num: number, act?: (page: PanelLuckyRotaryDraw) => unknown) => () => {
  const activity = runOffer<LuckyRotaryDrawAct>(potId, {});
  answerDraws(activity, { draw: () => ({ drawId: 9, round: 1, reward: [[2, num]] }) });
  const page = new PanelLuckyRotaryDraw(activity);
  const panel = new PanelCampainEmpty(page);
  panel.byCreate(() => {
    // An empty pot has no winners: 0 && 4 is 0, so the slice is empty, and a pot with coins takes
    // all four.
    page.onPost({ round: 1, num, logs: logs.slice(0, num && 4) });
    if (act) panel.setTimeout(() => act(page), null, 1200);
  });
  return panel;
};

export const potEmpty = pot(0);
export const potHalf = pot(50);
export const potFull = pot(120);
export const potOdds = pot(120, (page) => page.showOdds(true));
export const filmPot = pot(120, (page) => page.doDraw());
export const potInHub = () => {
  runOffer(potId, {});
  return new PanelActivity(potId);
};

for (const sample of [potEmpty, potHalf, potFull, potOdds, potInHub]) Object.assign(sample, { seenAfter: 2500 });
// Later than the others, as the draw starts 1200 after creation and the light still has to turn.
Object.assign(filmPot, { seenAfter: 5000 });
