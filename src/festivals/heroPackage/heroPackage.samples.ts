/*
 * Two samples run the hero package's offer and then build the same hub page, one without a claim
 * and one with a claim recorded.
 */
import { PanelCoceral } from '#activity/hubs/panelCoceral';
import { runOffer } from '#activity/offers/offerSample';
import { packageIds } from '#content/tables/ids';

const [HUB, PAGE] = [1, 5];

export const heroPackage = () => {
  runOffer(packageIds.hero, {});
  return new PanelCoceral(HUB, PAGE);
};
export const heroPackageBought = () => {
  runOffer(packageIds.hero, { claim: { 1: 1 } });
  return new PanelCoceral(HUB, PAGE);
};

for (const sample of [heroPackage, heroPackageBought]) Object.assign(sample, { seenAfter: 1500 });
