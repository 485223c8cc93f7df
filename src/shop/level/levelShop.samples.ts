/*
 * Fills the player's document with goods of groups 1 and 2 and opens the shop's panel over them,
 * once for each of three player levels: 25, 5 and 15.
 */
import { createByName } from '#engine/registry';
import { kuser } from '#framework/kuser';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import type { View } from '#ui/view';

const DAILY = 1;
const LEVEL_SHOP = 2;

/** The tier of level 20 is open, that of 10 is over, that of 30 is not reached. */
const hub = (level: number) => {
  // Group 1 ends at this very moment, which isOver already counts as over; group 2 runs five hours
  // longer. Id 2 has a count of 0, so it shows as bought.
  const goods = [1, 2].flatMap((group) =>
    [1, 2, 3, 4].map((id) => ({
      ...{ group, id, count: Number(id !== 2), time: getServerTime() + (group - 1) * 5 * OneHour },
    })),
  );
  kuser.remote.apply({ level, 'shop.levelShop': { goods } });
  return createByName<View>('campaign.PanelCoceral', DAILY, LEVEL_SHOP);
};
export const levelShop = () => hub(25);
export const levelShopTooHigh = () => hub(5);
export const levelShopOver = () => hub(15);

for (const sample of [levelShop, levelShopTooHigh, levelShopOver]) Object.assign(sample, { seenAfter: 9000 });
