/*
 * Prepares the recharge gift panel at three stages: untouched, partly bought, and with the first
 * tier done.
 */
import { runOffer } from '#activity/offers/offerSample';
import { choiceIds } from '#content/tables/ids';
import { PanelRechargeGift } from './panelRechargeGift.ts';
import type { RechargeGiftAct } from './rechargeGift.ts';

/**
 * Gives back a function, so the activities are set up when a sample is called, not when it is
 * loaded.
 */
const cloths =
  (claim: Record<string, number>, chargeNum: number, claims = {}) =>
  () => {
    runOffer(choiceIds.clothSums, { chargeNum, claims });
    return new PanelRechargeGift(runOffer<RechargeGiftAct>(choiceIds.cloths, { claim }));
  };
export const clothsFresh = cloths({}, 0);
export const clothsBought = cloths({ 1: 1 }, 136, { 1: 1 });
export const clothsSecondTier = cloths({ 1: 1, 2: 1, 3: 1 }, 36);

for (const sample of [clothsFresh, clothsBought, clothsSecondTier]) Object.assign(sample, { seenAfter: 1000 });
