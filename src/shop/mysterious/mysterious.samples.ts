/*
 * Shows the panel of a single offer in four forms: two gifts that ask for different power, a sale
 * for an hour, and one that takes an advert.
 */
import { kuser } from '#framework/kuser';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import type { Offer } from './offers.ts';
import { PanelMysterious } from './panelMysterious.ts';

const offered = (offer: Offer) => {
  // Applied first, because the panel reads the key of its offer from the document while it is
  // being built.
  kuser.remote.apply({ mysterious: { 1: offer } });
  return new PanelMysterious(offer);
};

export const gift = () => offered({ id: 2, power: 1000 });
export const giftForStronger = () => offered({ id: 3, power: 99_000_000 });
export const sale = () => offered({ id: 7, endTime: getServerTime() + OneHour });
export const advertSale = () => offered({ id: 5, endTime: getServerTime() + OneHour, adv: true });

for (const sample of [gift, giftForStronger, sale, advertSale]) Object.assign(sample, { seenAfter: 2000 });
