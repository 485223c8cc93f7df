/*
 * Sets up player data and returns the roulette or its mall in one state each, to be looked at
 * without a server. The views are built on the manager that run returns, so the data is in place
 * before a view reads it. What differs between the samples is mostly the record: free beats used,
 * the time of the next one, or points exchanged.
 */
import { runOffer } from '#activity/offers/offerSample';
import { rouletteDoubleId, rouletteId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { LUCKY1SHOP } from '#shop/store/shops';
import { awardToItem } from '#ui/costs/awards';
import { PanelRouletteMall } from './mall/panelRouletteMall.ts';
import { WidgetItemTopLabel } from './mall/widgetItemTopLabel.ts';
import { PanelRoulette } from './panelRoulette.ts';
import { ROULETTE_COIN, ROULETTE_MALL, ROULETTE_SCORE, ROULETTE_TYPE, type RouletteRecord } from './records.ts';
import type { RouletteManage } from './rouletteManage.ts';

/**
 * Adds 420 points and 360 coins to whatever the bag holds already; only the entries 991 and 992
 * are replaced.
 */
function run(record: RouletteRecord = {}): RouletteManage {
  kuser.remote.apply({
    inventory: {
      ...kuser.remote.fetch('inventory', {}),
      991: { cid: ROULETTE_SCORE, cnt: 420 },
      992: { cid: ROULETTE_COIN, cnt: 360 },
    },
  });
  return runOffer(rouletteId, record as object);
}

export const rouletteSmall = () => new PanelRoulette(run());
export const rouletteGreat = () => {
  const panel = new PanelRoulette(run());
  // The change to the great drum waits until the panel has been created.
  panel.byCreate(() => panel.setViewState(ROULETTE_TYPE.SENIOR));
  return panel;
};
/**
 * With the next free beat five hours ahead, getFreeCount gives 0 and the panel has a time to count
 * down to.
 */
export const rouletteWaits = () => new PanelRoulette(run({ idx: 1, ts: getServerTime() + 5 * OneHour }));
/** On the last day each beat brings twice the points. */
export const rouletteDouble = () => {
  runOffer(rouletteDoubleId, {});
  return new PanelRoulette(run());
};

export const mallPoints = () => new PanelRouletteMall(ROULETTE_MALL.SCORE, run({ 50: 1 }));
export const mallCoins = () => {
  const shop = kuser.remote.fetch('shop', {});
  // The goods come out of order, and every second one is already bought once: 3 and 1 have a count
  // of 0, 4 and 2 a count of 1.
  const goods = [3, 4, 1, 2].map((id, i) => ({ group: 1, id, count: i % 2 }));
  kuser.remote.apply({ shop: { ...shop, [LUCKY1SHOP]: { goods } } });
  return new PanelRouletteMall(ROULETTE_MALL.NORMAL, run());
};

/** The light runs, slows down, and rests. */
export const filmRoulette = () => {
  const panel = new PanelRoulette(run());
  // The light is started by hand towards cell 8 with no rewards, so no request is needed.
  panel.byCreate(() => panel.setTimeout(() => panel.run(8, []), null, 600));
  return panel;
};

export const nameAbove = () => {
  const [thing] = awardToItem([[itemIds.ITEM_HERO_RECRUIT, 5]]);
  return Object.assign(new WidgetItemTopLabel(), { data: thing });
};

for (const sample of [rouletteSmall, rouletteGreat, rouletteWaits, rouletteDouble, mallPoints, mallCoins])
  Object.assign(sample, { seenAfter: 1500 });
