/*
 * Builds each of these panels and pages in a few telling states, such as fresh, with a gift to
 * claim and all done. Each helper takes a sum and the claim entries and returns a function; only
 * when that function is called does runOffer start the activity with this record and the view get
 * built on it. The exports are these functions, so loading them opens nothing.
 */
import { PanelActivity } from '#activity/hubs/namedHubs';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { runOffer } from '#activity/offers/offerSample';
import type { OfferRecord } from '#activity/offers/offers';
import { sumIds } from '#content/tables/ids';
import { TabTotalRechargeSingle1 } from './accumulativeGift2.ts';
import type { DailyAccumulativeGift } from './dailyAccumulativeGift.ts';
import { PanelAccumulativeGift } from './panelAccumulativeGift.ts';
import { PanelDailyAccumulativeGift } from './panelDailyAccumulativeGift.ts';
import { type TotalRecharge2, WidgetTotalRecharge2 } from './totalRecharge2.ts';

/**
 * The entries of claimed tiers: all(1, 2) gives { 1: 0, 2: 0 }.
 */
const all = (...rows: number[]) => Object.fromEntries(rows.map((row) => [row, 0]));

const altar = (count: number, claim: OfferRecord['claim']) => () =>
  new PanelAccumulativeGift(runOffer(sumIds.altar, { count, claim }));
export const altarFresh = altar(0, {});
export const altarClaim = altar(128, { 1: 0, 2: 0, 3: 1 });
/**
 * The first four are claimed and the fifth waits, so the panel opens on the fifth.
 */
export const altarHero = altar(412.5, { ...all(1, 2, 3, 4), 5: 1 });
export const altarDone = altar(648, all(1, 2, 3, 4, 5, 6));

const visits = (count: number, claim: OfferRecord['claim']) => () =>
  new PanelDailyAccumulativeGift(runOffer<DailyAccumulativeGift>(sumIds.visits, { count, claim }));
export const visitsFresh = visits(0, {});
export const visitsClaim = visits(36, { 1: 0, 2: 1 });
/**
 * A tenth short of the 98 in visitsDone, which puts an amount with a fraction on the panel.
 */
export const visitsMissing = visits(97.9, all(1, 2));
export const visitsDone = visits(98, all(1, 2, 3));

/**
 * The hub is given only the id, so the offer has to be running before the hub is made.
 */
const tab = (id: number, count: number, claim: OfferRecord['claim']) => () => {
  runOffer(id, { count, claim });
  return new PanelActivity(id);
};
export const shipFresh = tab(sumIds.ship, 0, {});
export const shipClaim = tab(sumIds.ship, 128, { 1: 0, 2: 1, 3: 1 });
export const moonlightGoing = tab(sumIds.moonlight, 128, {});
export const moonlightClaim = tab(sumIds.moonlight, 648, { 1: 1 });
export const moonlightDone = tab(sumIds.moonlight, 648, { 1: 0 });

const ox = (count: number, claim: OfferRecord['claim']) => () =>
  new PanelCampainEmpty(new WidgetTotalRecharge2(runOffer<TotalRecharge2>(sumIds.woodenOx, { count, claim })));
export const oxFresh = ox(0, {});
export const oxClaim = ox(148, { 1: 0, 2: 1 });
export const oxDone = ox(648, all(1, 2, 3, 4, 5));

const jewels = (count: number, claim: OfferRecord['claim']) => () =>
  new TabTotalRechargeSingle1(runOffer(sumIds.jewels, { count, claim }));
export const jewelsFirst = jewels(30, {});
export const jewelsSecond = jewels(328, { 1: 0, 2: 1 });
export const jewelsDone = jewels(328, all(1, 2));

// The mark is set on the function itself, so it can be read without building the view.
for (const sample of [altarFresh, altarClaim, altarHero, altarDone, shipFresh, shipClaim, moonlightGoing]) {
  Object.assign(sample, { seenAfter: 1500 });
}
