/*
 * Sample pages of banners, built without any activity in the player's document. One helper makes
 * up the little that the panel reads of its group, and the samples differ in title and in the
 * number of pictures.
 */
import { OneDay } from '#framework/time/serverTime';
import { PanelHolidayGroup } from './holidayGroup.ts';

function page(title: string, ...banners: string[]): PanelHolidayGroup {
  // Ids from 1 on, one for each banner, since the panel makes a row for each id and not for each
  // picture.
  const relateActs = banners.map((_, i) => i + 1);
  const cdata = { id: 0, clientType: 'holidayGroup', clientRes: [title], relateActs, customCfg: { banners } };
  // The end is in milliseconds here, three days from now.
  return new PanelHolidayGroup({ cdata, endTime: Date.now() + 3 * OneDay });
}

/**
 * `rice` becomes `deal_rice_sign_png`.
 */
const deals = (...names: string[]) => page('title_deals_png', ...names.map((name) => `deal_${name}_sign_png`));

export const dealsOfTheFirstWeek = () => deals('recruits', 'market', 'granary', 'lampTree');
export const dealsToChoose = () => deals('conjurer', 'rice', 'coupons');
export const dealsOfTheThirdWeek = () => deals('cloths', 'threads', 'gong', 'visits');
export const dealsOfTwo = () => deals('woodenOx', 'jewels');

const feasts = ['newYear', 'lanterns', 'dragonBoat', 'midAutumn'].map((name) => `festival_${name}_sign_png`);
export const signsOfTheFeasts = () => page('title_feasts_png', ...feasts);
