/*
 * Shows the page with three gifts and the confirmation of a single choice, each on records
 * prepared beforehand.
 */
import { PanelActivity } from '#activity/hubs/namedHubs';
import { runOffer } from '#activity/offers/offerSample';
import { heroNamed } from '#content/tables/cast';
import { choiceIds, orderIds } from '#content/tables/ids';
import { PanelSelectHeroGiftConfirm } from './widgetSelectHeroGift.ts';

export const orders = () => {
  const [first, second, third] = orderIds;
  // Only the first gift has something left to claim: an empty claim, as the other two have, counts
  // as nothing waiting.
  runOffer(first, { count: 328, claim: { 1: 1 } });
  for (const id of [second, third]) runOffer(id, { count: 328, claim: {} });
  // The group comes after its gifts, so they are running when its page lists them.
  runOffer(choiceIds.orders, {});
  return new PanelActivity(choiceIds.orders);
};
export const ordersConfirm = () => {
  const activity = runOffer(orderIds[0], { count: 328, claim: { 1: 1 } });
  return new PanelSelectHeroGiftConfirm({ hid: heroNamed('machao'), src: 'page-machao' }, activity, 0);
};

Object.assign(orders, { seenAfter: 1500 });
