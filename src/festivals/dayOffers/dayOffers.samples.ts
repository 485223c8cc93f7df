/*
 * Makes panels in chosen states for display. Each exported sample is a function, and nothing runs
 * until it is called: it then starts the offer with the given record and returns the panel or page
 * that shows it.
 */
import { PanelActivity } from '#activity/hubs/namedHubs';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { runOffer } from '#activity/offers/offerSample';
import type { OfferRecord } from '#activity/offers/offers';
import { dayOfferIds } from '#content/tables/ids';
import { type DailyRechargeManager, PanelDailyRecharge } from './dailyRecharge.ts';
import { type DailyTotalRecharge, PanelDailyTotalRecharge } from './dailyTotalRecharge.ts';
import { PanelNewServer7days } from './panelNewServer7days.ts';

const granary = (record: OfferRecord) => () =>
  new PanelDailyRecharge(runOffer<DailyRechargeManager>(dayOfferIds.granary, record));
export const barnFresh = granary({});
export const barnHalfWay = granary({ count: 17.5 });
export const barnClaim = granary({ count: 36, claim: { 1: 1 } });
/**
 * Same payment as barnClaim; the claim of 0 alone makes it done.
 */
export const barnDone = granary({ count: 36, claim: { 1: 0 } });

const road = (record: OfferRecord) => () =>
  new PanelCampainEmpty(new PanelDailyTotalRecharge(runOffer<DailyTotalRecharge>(dayOfferIds.road, record)));
export const roadFresh = road({});
export const roadClaim = road({ count: 45.5, claim: { 1: 0, 2: 1 } });

const archery = (record: OfferRecord) => () => {
  runOffer(dayOfferIds.archery, record);
  return new PanelActivity(dayOfferIds.archery);
};
export const archeryFresh = archery({});
export const archeryClaim = archery({ recharge: { 1: 2, 8: 1 }, claim: { 1: 1, 6: 0 } });

/**
 * The panel takes an id and reads the record from the player's remote data, so the offer must run
 * before it is built.
 */
const recruits = (record: OfferRecord) => () => {
  runOffer(dayOfferIds.recruits, record);
  return new PanelNewServer7days(dayOfferIds.recruits);
};
export const recruitsFresh = recruits({});
/**
 * Opens at day 2 with its claim enabled, and a dot on the left button for day 1.
 */
export const recruitsClaim = recruits({ day: 2, recharge: { 1: 1, 2: 1 } });
/**
 * Day 7 is claimed, while day 6 still waits and keeps the left dot lit.
 */
export const recruitsDone = recruits({ day: 7, recharge: { 6: 1, 7: 1 }, claim: { 7: 1 } });

// Set on the functions themselves; the barn and recruits samples go without it.
for (const sample of [roadFresh, roadClaim, archeryFresh, archeryClaim]) Object.assign(sample, { seenAfter: 1200 });
