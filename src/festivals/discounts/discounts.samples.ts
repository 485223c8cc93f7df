/*
 * Makes the coupon views for looking at, without a server. `run` writes a running activity into
 * the local record and returns it; each sample calls it first, because the views read that record
 * when they are created.
 */
import { recruitDiscountActivityId } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import { PanelRecruitMain } from '#summon/panelRecruitMain';
import type { DiscountRecord } from '#summon/pools';
import { PanelRecruitDiscount, PanelRecruitDiscountAdd } from './panelRecruitDiscount.ts';
import type { RecruitDiscount } from './recruitDiscount.ts';

function run(record: DiscountRecord = {}): RecruitDiscount {
  const now = getServerTime() / OneSecond;
  // In seconds: begun ten seconds ago, and 0.9 of a day, which is 77760 seconds, still to go.
  const running = { b: now - 10, e: now + (0.9 * OneDay) / OneSecond };
  // The given record is spread last, so its fields win over the usual ones.
  const kept = { discount: 0.8, freeTimes: 2, extraTimes: 1, recharge: 128, times: 1, ...record };
  kuser.remote.apply({ [`activity.${recruitDiscountActivityId}`]: { ...running, record: kept } });
  return kuser.activityMan.getActivity(recruitDiscountActivityId) as RecruitDiscount;
}

export const coupons = () => {
  run();
  return new PanelRecruitDiscount();
};

export const noCoupons = () => {
  // The record stays as it is and only the opening is taken back, which leads to the panel's empty
  // state.
  run().timeOpen.value = 0;
  return new PanelRecruitDiscount();
};

export const moreCoupons = () => new PanelRecruitDiscountAdd(run(), 128);

/** Beside the buttons whose price it lowers. */
export const couponAtTheObservatory = () => {
  run();
  return new PanelRecruitMain();
};

for (const sample of [coupons, noCoupons, moreCoupons, couponAtTheObservatory]) {
  Object.assign(sample, { seenAfter: 2500 });
}
