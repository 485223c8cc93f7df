/*
 * Makes the purchase panels in chosen states, from fresh to claimed, for display as samples. Each
 * helper takes a record and returns a function, so the activity and its panel are built only when
 * the sample is called. The records use the same shape the panels read: recharge for what was
 * bought, claim for what waits or was taken.
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { runOffer } from '#activity/offers/offerSample';
import type { OfferRecord } from '#activity/offers/offers';
import { purchaseIds } from '#content/tables/ids';
import { type ContinuouslyRechargeActivity, PanelContinuouslyRecharge } from './continuouslyRecharge.ts';
import { type DailyOneRecharge, PanelDailyOneRecharge } from './dailyOneRecharge.ts';
import { type OpenGiftManager, PanelDailyGift } from './openGift.ts';
import { PanelTimeCard } from './timeCard.ts';

const caravan = (record: OfferRecord) => () =>
  new PanelContinuouslyRecharge(runOffer<ContinuouslyRechargeActivity>(purchaseIds.caravan, record));
export const caravanFresh = caravan({});
export const caravanClaim = caravan({ recharge: { 6: 2, 30: 1 }, claim: { 1: 0, 2: 1, 4: 1 } });
/**
 * The keys run from 0 + 1 to 8 + 1, so steps 1 to 9 all stand at 0, with nothing left to fetch.
 */
export const caravanDone = caravan({
  recharge: { 6: 3, 30: 3, 98: 3 },
  claim: Object.fromEntries(Array.from({ length: 9 }, (_, i) => [i + 1, 0])),
});

const lamps = (record: OfferRecord) => () =>
  new PanelCampainEmpty(new PanelDailyOneRecharge(runOffer<DailyOneRecharge>(purchaseIds.lamps, record)));
export const lampsFresh = lamps({});
export const lampsClaim = lamps({ day: 4, claimed: { 1: 1, 3: 1 }, claim: { 1: 0, 3: 1 } });
export const lampsLast = lamps({ day: 7, claimed: { 1: 1, 3: 1, 7: 1 }, claim: { 1: 0, 3: 0, 7: 1 } });

const timeCard = (record: OfferRecord) => () => new PanelTimeCard(runOffer(purchaseIds.lampTree, record));
export const lampTree = timeCard({});
export const lampTreeBought = timeCard({ recharge: { 13: 1 } });
export const lampTreeDone = timeCard({ recharge: { 13: 1 }, claim: { 13: 1 } });

const market = (record: OfferRecord) => () =>
  new PanelDailyGift(runOffer<OpenGiftManager>(purchaseIds.parcels, record));
export const marketFresh = market({});
/**
 * Pack 1 is paid for and waits to be fetched; pack 2 is paid for and fetched.
 */
export const marketClaim = market({ recharge: { 1: 1, 2: 1 }, claim: { 1: 1, 2: 0 } });

// The property is set on the functions themselves, so this has to run after they are defined.
for (const sample of [lampsFresh, lampsClaim, lampsLast]) Object.assign(sample, { seenAfter: 1500 });
