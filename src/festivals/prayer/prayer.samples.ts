/*
 * Builds two samples to look at: the prayer page in its hub, with one turn used, and a lone window
 * that rolls to 7.
 */
import { PanelActivity } from '#activity/hubs/namedHubs';
import { runOffer } from '#activity/offers/offerSample';
import { giftShopIds } from '#content/tables/ids';
import { MoneyPrayNum } from './moneyPrayNum.ts';

export const toad = () => {
  runOffer(giftShopIds.toad, { count: 98, claim: { 1: 1 } });
  return new PanelActivity(giftShopIds.toad);
};
export const rollingDigit = () => {
  const roller = new MoneyPrayNum();
  roller.rollTo(7, () => {});
  return roller;
};

Object.assign(toad, { seenAfter: 1500 });
