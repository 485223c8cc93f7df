/*
 * Shows the recharge ranking page with made-up ladders, once with two places held and once with
 * none. It puts three activities and a quest state into the player's data, replaces the board's
 * request with one that answers at once, and then builds the page inside its campaign frame.
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import type { RankAct } from '#activity/model/rankAct';
import { kuser } from '#framework/kuser';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import type { LadderEntry } from '#player/boards/records';
import { PanelRechargeRank } from './panelRechargeRank.ts';

const DAY = 86_400;

function open(topLadders: LadderEntry[], myLadders: LadderEntry[]): PanelCampainEmpty {
  // The start and end times are given in seconds, so the server time is divided first.
  const now = Math.floor(getServerTime() / OneSecond);
  const times = { b: now - DAY, e: now + 2 * DAY };
  kuser.remote.apply({
    ...Object.fromEntries([2951, 2952, 2953].map((id) => [`activity.${id}`, times])),
    'questActivity.295301': [1],
  });
  const { board } = kuser.activityMan.getActivity(2952) as RankAct;
  if (board) {
    // The ladders are set before done is called, because the page reads them from the board in
    // that callback.
    board.requestRank = (_age, done) => {
      Object.assign(board, { topLadders, myLadders });
      done();
    };
  }
  return new PanelCampainEmpty(new PanelRechargeRank(kuser.activityMan.getActivity(2951) as never));
}

export const rechargeRanking = () => {
  const own = { uid: kuser.remote.data.userId, pos: 4, val: 328 };
  // The player stands at 4 and a copy of him at 2, so places 1 and 3 appear vacant between them.
  return open([{ ...own, pos: 2, val: 660 }, own], [own]);
};
export const rechargeRankingVacant = () => open([], []);
