/*
 * Prepares views of the discount shop in chosen states. Each exported builder puts its activities
 * in place before it makes the view, because the views read their goods and claims while they are
 * being set up.
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { runOffer } from '#activity/offers/offerSample';
import { boxId, pirateId } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { PanelRewardShow } from '#items/rewards/panelRewardShow';
import type { ItemCount } from '#ui/rows/items';
import {
  type ExchangeDiscountActivity,
  PanelExchangeDiscount,
  WidgetOpenServerExchangeDiscount,
} from './exchangeDiscount.ts';

const open = (vip: number, claim: Record<string, number>) => () => {
  kuser.vip.oldVip = vip; // no rise to celebrate
  kuser.remote.apply({ vip });
  return new PanelExchangeDiscount(runOffer<ExchangeDiscountActivity>(pirateId, { claim }));
};
export const pirate = open(3, { 1: 1, 2: 1 });
export const pirateLocked = open(0, Object.fromEntries([1, 2, 3, 4, 5].map((id) => [id, 1])));
/**
 * Where no good of the group is missing, the counter falls back to the last one and shows it as
 * bought.
 */
export const pirateSoldOut = open(9, Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].map((id) => [id, 1])));

/** The last day of the race has several stalls. */
export const raceStalls = () => {
  // A row looks its activity up by id and stays unfilled when there is none, so the neighbouring
  // stalls start before the view.
  for (const id of [2935, 2936]) runOffer(id, {});
  return new PanelCampainEmpty(new WidgetOpenServerExchangeDiscount(runOffer(2937, { claim: { 1: 1 } })));
};

export const pirateChest = () => new PanelRewardShow(boxId(6), table.get('reward', 1060).award as readonly ItemCount[]);

for (const sample of [pirate, pirateLocked, pirateSoldOut]) Object.assign(sample, { seenAfter: 1200 });
