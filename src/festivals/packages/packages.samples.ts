/*
 * Samples of the two package pages inside their hub and of the pop-up for one package. Each starts
 * the offer with a record of claims first, so that the view finds it when it is built.
 */
import { PanelCoceral } from '#activity/hubs/panelCoceral';
import { runOffer } from '#activity/offers/offerSample';
import { packageIds } from '#content/tables/ids';
import { PanelSpecailPackage } from './panelSpecailPackage.ts';
import { packagesOf } from './records.ts';

const HUB = 1;

export const packagesOfDay = () => {
  runOffer(packageIds.day, { claim: { 2: 1, 3: 1 } });
  return new PanelCoceral(HUB, 3);
};
export const packagesOfWeek = () => {
  runOffer(packageIds.week, { claim: { 1: 1, 2: 1, 7: 1 } });
  return new PanelCoceral(HUB, 4);
};
export const packageToBuy = () => {
  runOffer(packageIds.day, {});
  // The fourth package of the day, taken by its place in the table.
  const [, , , cdata] = packagesOf({ id: packageIds.day });
  return new PanelSpecailPackage({ actId: packageIds.day, cdata }, 'sample');
};

for (const sample of [packagesOfDay, packagesOfWeek]) Object.assign(sample, { seenAfter: 1500 });
