/*
 * Sets up sign-in panels for viewing, each in a chosen state. Every sample first writes its
 * activity into the local data through `run`, then builds the panel that reads it.
 */
import { PanelWelfare } from '#activity/hubs/namedHubs';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { lanternShopId, lanternSignId, weekSignId } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import type { HolidaySign2Manager, HolidaySignManager } from './holidaySign.ts';
import { PanelSevenDaySign } from './panelSevenDaySign.ts';
import { PanelSevenDaySign2, SignMode } from './panelSevenDaySign2.ts';

const act = <A>(id: number) => kuser.activityMan.getActivity(id) as A;

/** It is the third day. */
function run(id: number, claim: object): void {
  const now = getServerTime() / OneSecond;
  // In seconds: begun ten seconds ago, and ending in four and a half days, which is 388800.
  const times = { b: now - 10, e: now + (4.5 * OneDay) / OneSecond };
  const activity = kuser.remote.fetch('activity', {});
  // Keeps the activities already there. lanternFair needs this, as it runs the shop first and then
  // the sign-in through `lanterns`.
  kuser.remote.apply({ activity: { ...activity, [id]: { ...times, record: { day: 3, claim } } } });
}

export const weekSign = () => {
  run(weekSignId, { 1: 1, 2: 1 });
  return new PanelWelfare(weekSignId);
};
export const weekSignAlone = () => {
  run(weekSignId, { 1: 1, 3: 1 });
  const page = new PanelSevenDaySign();
  page.initActivity(act<HolidaySignManager>(weekSignId));
  return new PanelCampainEmpty(page);
};

export const lanterns = () => {
  run(lanternSignId, { 1: 1 });
  return new PanelSevenDaySign2(act<HolidaySign2Manager>(lanternSignId));
};
export const lanternFair = () => {
  run(lanternShopId, { 1: 0, 3: 1 });
  const panel = lanterns();
  // Waits until the panel is on the stage, since its own onCreate sets the sign mode and would
  // undo an earlier choice.
  panel.once('enterStage', () => panel.setTimeout(() => panel.setType(SignMode.shop), null, 1));
  return panel;
};

for (const sample of [weekSign, weekSignAlone, lanterns, lanternFair]) Object.assign(sample, { seenAfter: 1500 });
