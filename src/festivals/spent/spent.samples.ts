/*
 * Builds the spending panel on an offer with 3168 spent and the row of id 1 already taken.
 */
import { runOffer } from '#activity/offers/offerSample';
import { giftShopIds } from '#content/tables/ids';
import { PanelTotalConsume } from './panelTotalConsume.ts';

export const spentDiamonds = () =>
  new PanelTotalConsume(runOffer(giftShopIds.granary, { count: 3168, claim: { 1: 1 } }));

Object.assign(spentDiamonds, { seenAfter: 1500 });
