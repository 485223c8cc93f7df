import { PanelCoceral } from '#activity/hubs/panelCoceral';
import { packageIds } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import { PanelSpecailPackage } from './panelSpecailPackage.ts';
import { packagesOf } from './records.ts';

const HUB = 1;

/** It runs, and the player has bought so many of each row. */
function run(id: number, claim: object, days = 0.4): void {
  const now = getServerTime() / OneSecond;
  const times = { b: now - 10, e: now + (days * OneDay) / OneSecond };
  const activity = kuser.remote.fetch('activity', {});
  kuser.remote.apply({ activity: { ...activity, [id]: { ...times, record: { claim } } } });
}

export const packagesOfDay = () => {
  run(packageIds.day, { 2: 1, 3: 1 });
  return new PanelCoceral(HUB, 3);
};
export const packagesOfWeek = () => {
  run(packageIds.week, { 1: 1, 2: 1, 7: 1 }, 4.3);
  return new PanelCoceral(HUB, 4);
};
export const packageToBuy = () => {
  run(packageIds.day, {});
  const [, , , cdata] = packagesOf({ id: packageIds.day });
  return new PanelSpecailPackage({ actId: packageIds.day, cdata }, 'sample');
};

for (const sample of [packagesOfDay, packagesOfWeek]) Object.assign(sample, { seenAfter: 1500 });
