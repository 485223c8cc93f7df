/*
 * Sets up the views of the reels in fixed states, to be looked at without a server. Each export
 * makes a new view when it is called; those that need the activity start it first through `run`,
 * and `pulled` also answers the requests and begins a pull by itself. The `seenAfter` values at
 * the end are larger where something has to play out first.
 */
import { answerDraws } from '#activity/draws/drawSample';
import { runOffer } from '#activity/offers/offerSample';
import { reelsId } from '#content/tables/ids';
import type { LineRewardActivity } from './lineReward.ts';
import { PanelLineReward } from './panelLineReward.ts';
import { PanelLineRewardDoubleReward } from './panelLineRewardDoubleReward.ts';
import { PanelLineRewardDoubleShow } from './panelLineRewardDoubleShow.ts';
import { PanelLineRewardShop } from './panelLineRewardShop.ts';

const TEN = [7, 5, 8, 3, 12, 1, 9, 5, 10, 15];
/**
 * Four items take turns while the counts rise by ten: the first is 10 of item 2, the fifth is 50
 * of item 2 again.
 */
const prizes = TEN.map((_, i) => [[2, 79, 87, 1101][i % 4], 10 * (i + 1)] as const);

/**
 * Good 2 is sold out from the start, so the shop shows both kinds of row.
 */
const run = () => runOffer<LineRewardActivity>(reelsId, { shops: { 2: { count: 0 } } } as object);

/** The pull brings this line. */
const pulled = (line: number) => () => {
  const activity = answerDraws(run(), {
    drop: () => ({ id: [line], reward: [prizes[0]] }),
    history: () => ({ history: [{ time: Date.now(), nickName: '青梅煮酒', idx: 2, cid: 2, cnt: 200 }] }),
  });
  const panel = new PanelLineReward(activity);
  // The pull begins 900 ms after the panel is created, so it is first seen at rest.
  panel.byCreate(() => panel.setTimeout(() => panel.onDo(1), null, 900));
  return panel;
};

export const reelsAtRest = () => new PanelLineReward(run());
export const filmReels = pulled(1);
export const reelsNobodyMet = pulled(9);
export const reelsPrize = () => new PanelLineRewardDoubleReward(reelsId, [1], [[2, 500]]);
export const reelsTenPrizes = () => new PanelLineRewardDoubleReward(reelsId, TEN, prizes);
export const reelsOdds = () => new PanelLineRewardDoubleShow(reelsId);
export const reelsShop = () => {
  run();
  return new PanelLineRewardShop(reelsId);
};

for (const sample of [reelsAtRest, reelsPrize, reelsOdds, reelsShop]) Object.assign(sample, { seenAfter: 2000 });
Object.assign(reelsNobodyMet, { seenAfter: 2500 });
Object.assign(filmReels, { seenAfter: 4200 });
Object.assign(reelsTenPrizes, { seenAfter: 4000 });
