/*
 * The exported functions return panels filled from made-up server data. Most of them go through
 * `run`, which first writes entries for the guest events into `kuser.remote` and then lets
 * `runOffer` make the event with its own record. That remote state is shared, so a sample writes
 * what it needs before it builds its panel.
 */
import { PanelActivity } from '#activity/hubs/namedHubs';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { runOffer } from '#activity/offers/offerSample';
import { guestIds } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { PanelRecruitActivity } from './panelRecruitActivity.ts';
import { PanelRecruitActivityReward } from './panelRecruitActivityReward.ts';
import { PanelRecruitActivityShop } from './panelRecruitActivityShop.ts';
import type { GuestRecord } from './records.ts';
import type { RecruitActivity } from './recruitActivity.ts';
import { goodsOf } from './rows.ts';

/** It alone. */
function run(id: number, { count = 36, claim = { 1: 1 } }: GuestRecord = {}): RecruitActivity {
  const others = Object.values(guestIds).map((other) => [`activity.${other}`, { b: 1, e: 2 }]);
  kuser.remote.apply(Object.fromEntries(others));
  // The third good in order of id gets 0 left, so that the inn also has a sold-out row to show;
  // the others keep the full `times` of their table row.
  const shops = Object.fromEntries(goodsOf(id).map(({ id, times }, i) => [id, { count: i === 2 ? 0 : times }]));
  const record = { count, claim, shops };
  return runOffer<RecruitActivity>(id, record as object);
}

const alone = (id: number) => () => new PanelCampainEmpty(new PanelRecruitActivity(run(id)));
export const guestHeroes = alone(guestIds.first);
export const guestArms = alone(guestIds.arms);
export const guestRunes = alone(guestIds.runes);
export const guestGems = alone(guestIds.gems);

/** As the group shows it, among other events. */
export const guestsInHub = () => {
  run(guestIds.heroes);
  runOffer(guestIds.all, {});
  return new PanelActivity(guestIds.all);
};

export const guestsGone = () => {
  const activity = run(guestIds.heroes);
  kuser.remote.apply({ [`activity.${guestIds.heroes}`]: { b: 1, e: 2, record: {} } });
  return new PanelCampainEmpty(new PanelRecruitActivity(activity));
};

export const guestGifts = () => {
  // With 56 pulls and gift 1 claimed, the list can hold claimed, waiting and unreached rows at
  // once, as far as the table has marks on both sides of 56.
  const activity = run(guestIds.heroes, { count: 56, claim: { 1: 1 } });
  return new PanelRecruitActivityReward(activity, activity.poolId);
};
export const guestInn = () => new PanelRecruitActivityShop(run(guestIds.heroes));

for (const sample of [guestHeroes, guestArms, guestRunes, guestGems, guestsInHub, guestsGone, guestGifts, guestInn]) {
  Object.assign(sample, { seenAfter: 2500 });
}

export const filmGuests = () => alone(guestIds.first)();
export const filmArms = () => alone(guestIds.arms)();
