/*
 * Builds the gourd's page in its hub and the gong's panel with fixed goods and vip 2, ready to be
 * shown. The record is put in place before the view is made, so the view finds it at once.
 */
import { bundlesOf } from '#activity/bundles';
import { PanelActivity } from '#activity/hubs/namedHubs';
import { runOffer } from '#activity/offers/offerSample';
import type { OfferRecord } from '#activity/offers/offers';
import { giftShopIds } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import type { ShopRecord } from './goods.ts';
import { PanelTimeSale } from './timeSale.ts';

const { gourd, gong } = giftShopIds;

/** What is left of the goods, in their order. */
function stock(activity: number, ...left: number[]): OfferRecord & ShopRecord {
  kuser.vip.oldVip = 2; // or his rise would be celebrated
  kuser.remote.apply({ vip: 2 });
  // A 0 in left is kept as sold out; goods beyond the given numbers have 1 left.
  return { shops: Object.fromEntries(bundlesOf(activity, 1).map(({ id }, i) => [id, { count: left[i] ?? 1 }])) };
}

export const gourdMarket = () => {
  runOffer(gourd, stock(gourd, 3, 0));
  return new PanelActivity(gourd);
};
export const gongSale = () => new PanelTimeSale(runOffer(gong, stock(gong, 1, 0)));

for (const sample of [gourdMarket, gongSale]) Object.assign(sample, { seenAfter: 1500 });
