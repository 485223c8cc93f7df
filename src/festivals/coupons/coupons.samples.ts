import { runOffer } from '#activity/offers/offerSample';
import { giftShopIds } from '#content/tables/ids';
import { PanelCoupons } from './panelCoupons.ts';

export const coupons = () =>
  new PanelCoupons(runOffer(giftShopIds.coupons, { coupons: { 1: 2, 2: 1, 3: 1 }, claim: { 4: 1 } }));

Object.assign(coupons, { seenAfter: 1500 });
