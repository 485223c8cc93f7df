/*
 * Exports functions that return a view of a card, a fund or the college, many of them after
 * writing the records that the view is to show. hold writes the end and the last claim of a card,
 * held joins that to an opener, and page creates a hub by its name and an id. The records are
 * written only when a sample is called, so several samples can use the same card in different
 * states. Samples such as monthNew write an empty record rather than rely on what is there.
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { createByName } from '#engine/registry';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneHour } from '#framework/time/serverTime';
import type { View } from '#ui/view';
import { WidgetCompExploreCard } from './exploreCard.ts';
import { PanelExploreCardNotice } from './panelExploreCardNotice.ts';
import { PanelRenew } from './panelRenew.ts';
import { WidgetCompCardForever } from './plainCards.ts';
import { PanelBuyFundRebateTips, WidgetFundRebateCombine2 } from './privilegeTrio.ts';
import { WidgetCompCardCombine } from './widgetCompCardCombine.ts';

/** Bought so many days ago, for so many. */
const hold = (card: number, days: number, ago = 0, last?: number) => {
  // The purchase is put an hour further back, so that the current day of the card has clearly
  // begun. Seven days bought two days ago leave five days less an hour, which makes today day 3.
  const endTime = getServerTime() - OneHour + (days - ago) * OneDay;
  kuser.remote.apply({ [`card.${card}`]: { endTime, last } });
};
const page = (hub: string, id: number) => () => createByName<View>(hub, id);
const held =
  (open: () => View, ...card: Parameters<typeof hold>) =>
  () => {
    // The record has to be in place before the view is created, because pages read it while they
    // are built.
    hold(...card);
    return open();
  };

/**
 * Taken once when the module loads, whereas hold reads the clock at each call. It serves as the
 * time of a claim made today.
 */
const now = getServerTime();
const CARDS = 'campaign.PanelCards';
const REBATES = 'campaign.PanelRebate35';
const PRIVILEGES = 'campaign.PanelPrivilege';

export const passes = page('campaign.PanelRebate', 11);

const month = page(CARDS, 1);
export const monthNew = () => {
  kuser.remote.apply({ 'card.14': {} });
  return month();
};
/**
 * Thirty days bought 31 days ago: the card ended a day and an hour ago.
 */
export const monthOver = held(month, 14, 30, 31, now - OneDay);
export const monthToday = held(month, 14, 30, 3);
export const monthClaimed = held(month, 14, 30, 3, now);
export const lifetime = () => {
  kuser.remote.apply({ 'card.3': {} });
  return page(CARDS, 2)();
};
export const lifetimeClaimed = held(page(CARDS, 2), 3, 99_999, 3, now);
export const explore = () => {
  kuser.remote.apply({ 'card.7': {}, questExplore: { 1: [10], 2: [3], 3: [-1] } });
  return page(CARDS, 3)();
};
export const exploring = () => {
  // Two gifts and three quests with progress 10, 3 and -1, the last being one already claimed, so
  // the page shows its rows in different states.
  kuser.remote.apply({ questExplore: { 1: [10], 2: [3], 3: [-1] }, 'counter.cardRwardNum.7': 2 });
  hold(7, 7, 2);
  return page(CARDS, 3)();
};
export const crown = page(REBATES, 11);
export const crownThirdDay = held(crown, 11, 7, 2);
export const jade = held(page(REBATES, 13), 13, 30, 20, now);
export const fund = page(PRIVILEGES, 1);
export const fundHeld = () => {
  // Different claims on days 1 and 2 and none on 3 and 4 give rows in different states.
  kuser.remote.apply({ 'fundPrivilege.1': { day: 4, round: 1, cliam: { 1: 2, 2: 1 } } });
  hold(20, 99_999);
  return page(PRIVILEGES, 1)();
};
export const trio = held(page(PRIVILEGES, 2), 19, 99_999);
export const college = page('campaign.PanelWarCollege', 2);
export const missing = () => new PanelBuyFundRebateTips(17);
export const renewal = held(() => new PanelRenew(14), 14, 30);

// what stands on these pages comes late
const pages = [
  monthNew,
  monthOver,
  monthToday,
  monthClaimed,
  lifetime,
  lifetimeClaimed,
  explore,
  exploring,
  crown,
  crownThirdDay,
];
// The samples are functions, and the property is set on them as the module loads. A sample in
// neither of the two loops, such as renewal, carries none.
for (const sample of [...pages, jade, fund, fundHeld, trio, college, missing])
  Object.assign(sample, { seenAfter: 9000 });

// no hub of the sample world has these
export const both = () => {
  // Only card 14 is set here; card 3 shows whatever its record holds.
  hold(14, 30, 3);
  return new PanelCampainEmpty(new WidgetCompCardCombine());
};
export const explorer = () => new PanelCampainEmpty(new WidgetCompExploreCard());
export const lifetimeAlone = () => {
  kuser.remote.apply({ 'card.3': {} });
  return new PanelCampainEmpty(new WidgetCompCardForever());
};
for (const sample of [both, explorer, lifetimeAlone]) Object.assign(sample, { seenAfter: 9000 });
export const trioOfAnEdition = () => new PanelCampainEmpty(new WidgetFundRebateCombine2());
export const exploreCardNotice = () => new PanelExploreCardNotice();
