import { kuser } from '#framework/kuser';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { SHOWN } from './offers.ts';
import { PanelSecretMerchant } from './panelSecretMerchant.ts';

function merchant(more: object): PanelSecretMerchant {
  const lifeTs = getServerTime() + OneHour;
  kuser.remote.receive({ hideShop: { lifeTs, st: 58, bidx: 1, discount: 1, bsucc: 0, cuts: 0, buyHis: {}, ...more } });
  kuser.localData.set(SHOWN, lifeTs);
  return new PanelSecretMerchant();
}

export const merchantOpen = () => merchant({});
export const merchantCross = () => merchant({ cuts: 3, buyHis: { 1: { 13: 1 } } });
export const merchantBeaten = () => merchant({ cuts: 3, bsucc: 1, discount: 0.7 });
for (const sample of [merchantOpen, merchantCross, merchantBeaten]) Object.assign(sample, { seenAfter: 2500 });
