/*
 * Builds ready-made views of the race panel on the third day of a realm. onThirdDay writes the
 * records, sets the day and replaces the board request before it makes the panel, since the panel
 * reads all of these as it opens. The exports differ in the places they pass in or in the tab they
 * select.
 */
import { ActivityState } from '#activity/records';
import { kuser } from '#framework/kuser';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import type { Ladder } from '#player/boards/leaderBoard';
import { PanelOpenServerRank3 } from './panelOpenServerRank3.ts';

const HOURS = 3600;
const names = ['青梅煮酒', '云中客', '卧龙岗散人', '听雨楼', '观沧海'];

/** The third day of a realm, and its places. */
function onThirdDay(top: readonly Ladder[], mine: readonly Ladder[] = []): PanelOpenServerRank3 {
  const now = Math.floor(getServerTime() / OneSecond);
  // The ranking began 15 hours ago and ends in 9, so the panel counts down to its end.
  const today = { b: now - 15 * HOURS, s: now + 9 * HOURS, e: now + 99 * HOURS, state: ActivityState.OPEN };
  kuser.remote.apply({
    ...Object.fromEntries([29, 2903, 2913, 2923, 2933, 2973].map((id) => [`activity.${id}`, today])),
    ...{ 'questActivity.292301': [5], 'questActivity.292302': [0], 'questActivity.292303': [-1] },
  });
  kuser.openDay = 3;
  // The board answers at once with the given places instead of asking the server. The replacement
  // stays on the shared manager until the next call puts in its own.
  kuser.openServerRankManage.requestBoard = (board, done) => {
    const requester = kuser.openServerRankManage.getOpenRankData(board)?.requester;
    if (requester) done(Object.assign(requester, { topLadders: top, myLadders: mine }));
  };
  return new PanelOpenServerRank3();
}

export const raceVacant = () => onThirdDay([]);

export const raceRunning = () => {
  // Places start at 2, so the first one stays vacant. The five values fall from 16300 to 13900 in
  // steps of 600.
  const top = names.map(
    (nickName, i): Ladder => ({
      uid: nickName,
      pos: i + 2,
      val: 16_300 - 600 * i,
      user: { nickName } as Ladder['user'],
    }),
  );
  return onThirdDay(top, [{ uid: kuser.remote.data.userId, pos: 12, val: 10_240 }]);
};

const onTab = (tab: number) => () => {
  const panel = onThirdDay([]);
  // The tab is selected through byCreate, as the tabs are filled only in the panel's onCreate.
  panel.byCreate(() => panel.tabs.onSelectTab(tab));
  return panel;
};
export const raceAims = onTab(1);
export const raceStall = onTab(2);
export const raceGifts = onTab(3);
