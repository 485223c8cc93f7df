/*
 * Sets up sample views of the VIP offers: the pages of level gifts and of heroes for a player of
 * level 7, and the cabinet at two amounts of recharge. Each sample writes its records before it
 * builds the panel, so that the panel opens on the finished state.
 */
import { PanelActivity } from '#activity/hubs/namedHubs';
import { PanelVip2 } from '#activity/hubs/panelVip2';
import { runOffer } from '#activity/offers/offerSample';
import { packageIds } from '#content/tables/ids';
import { kuser } from '#framework/kuser';

const PAGES = { gifts: 4, heroes: 5 };

/** He has bought some, can buy others, and is locked out of the rest. */
function rise(): void {
  kuser.vip.oldVip = 7; // or his rise would be celebrated
  kuser.remote.apply({
    vip: 7,
    stat: { rexp: 1600 },
    vipPackage: { superGift: { 1: 0, 2: 0, 3: 0, 4: 1, 5: 0, 6: 1, 7: 1 } },
  });
}

export const giftsOfLevels = () => {
  rise();
  return new PanelVip2(PAGES.gifts);
};
export const heroesOfLevels = () => {
  rise();
  return new PanelVip2(PAGES.heroes);
};
export const cabinet = () => {
  runOffer(packageIds.cabinet, { count: 128 });
  return new PanelActivity(packageIds.cabinet);
};
export const cabinetOpen = () => {
  // Differs from the sample above only in count, which the cabinet compares with its threshold.
  runOffer(packageIds.cabinet, { count: 648 });
  return new PanelActivity(packageIds.cabinet);
};

for (const sample of [giftsOfLevels, heroesOfLevels, cabinet, cabinetOpen]) Object.assign(sample, { seenAfter: 1500 });
