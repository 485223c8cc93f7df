/*
 * Puts made-up records into the player's data and returns panels that show them. The half month
 * samples share one function and differ in the tab they tap; the gallery sets a record of its own.
 * The records are applied before a panel is built, because the panels read them while they are
 * being set up.
 */
import { bundlesOf } from '#activity/bundles';
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import type { Activity } from '#activity/model/activity';
import { galleryId } from '#content/tables/ids';
import { clock } from '#engine/clock';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneSecond } from '#framework/time/serverTime';
import { FIRST_DAY, HALF_MONTH } from './halfMonth.ts';
import { PanelHalfMonth } from './panelHalfMonth.ts';
import { PanelHalfMonth2 } from './panelHalfMonth2.ts';

/** On its third day, with some of it done. */
function halfMonth(tab: number): PanelHalfMonth {
  // Records hold their times in seconds while the server clock gives milliseconds, hence the
  // divisions.
  const now = getServerTime() / OneSecond;
  const times = { b: now - 10, e: now + (4 * OneDay) / OneSecond, state: 1 };
  // The first bundle gets 0 left, the next 1 and so on, so both a sold out row and rows for sale
  // are seen.
  const shops = Object.fromEntries(bundlesOf(FIRST_DAY + 2, 1).map(({ id }, i) => [id, { count: i }]));
  const days = [0, 1, 2, 3, 4, 5, 6].map((i) => [
    FIRST_DAY + i,
    i < 3 ? { ...times, record: { shops } } : { ...times, b: times.e - 10, state: 0 },
  ]);
  // Quest ids are a hundred times the activity plus a number: day three is 63, so its quests start
  // at 6301.
  const quest = 100 * (FIRST_DAY + 2);
  kuser.remote.apply({
    activity: { ...kuser.remote.fetch('activity', {}), [HALF_MONTH]: times, ...Object.fromEntries(days) },
    questActivity: { [quest + 1]: [1], [quest + 2]: [15], [quest + 3]: [-1], [quest + 4]: [2] },
  });
  const panel = new PanelHalfMonth();
  // The tap waits for the stage and then for one more deferred call, since onCreate sets the panel
  // back to tab 0 and would undo an earlier choice.
  panel.once('enterStage', () => clock.callLater(() => panel.lsType.tapItem(tab)));
  return panel;
}

export const halfMonthSign = () => halfMonth(0);
export const halfMonthQuests = () => halfMonth(1);
export const halfMonthStore = () => halfMonth(3);

export const gallery = () => {
  kuser.remote.apply({ [`activity.${galleryId}`]: { b: 1, e: -1, record: { day: 3, claim: { 1: 1 } } } });
  return new PanelCampainEmpty(new PanelHalfMonth2(kuser.activityMan.getActivity(galleryId) as Activity));
};
