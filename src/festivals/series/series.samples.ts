/*
 * Shows the page of the daily recharge rewards, once with an empty record and once in the middle
 * of the series.
 */
import { PanelActivity } from '#activity/hubs/namedHubs';
import { runOffer } from '#activity/offers/offerSample';
import type { OfferRecord } from '#activity/offers/offers';
import { giftShopIds } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import type { Posts } from './records.ts';

/**
 * Returns a function, so the posts are written only when that sample is opened and the two do not
 * overwrite each other beforehand.
 */
const series = (posts: Posts) => () => {
  runOffer(giftShopIds.series, {});
  kuser.remote.apply({ [`activity.${giftShopIds.series}.record`]: posts as OfferRecord });
  return new PanelActivity(giftShopIds.series);
};
export const seriesFresh = series({});
/**
 * The taken first day sinks to the end of the list; days 2 to 4 come first, ahead of those without
 * an entry.
 */
export const seriesRidden = series({
  1: { count: 30, isClaim: 1 },
  2: { count: 6, isClaim: 0 },
  3: { count: 6, isClaim: 0 },
  4: { count: 6, isClaim: 0 },
});

for (const sample of [seriesFresh, seriesRidden]) Object.assign(sample, { seenAfter: 1500 });
