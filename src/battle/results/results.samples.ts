/*
 * Builds the panels that end a fight, and the statistics, out of invented rewards and users and a
 * record from `duel`. Each exported sample is a function that makes a new panel whenever it is
 * called, and carries a `seenAfter` number as a property of its own. The result panels all get an
 * `ibsd`, so that their button for the statistics appears.
 */
import { kuser } from '#framework/kuser';
import { duel } from '../fakeDuel.ts';
import { BattleResultState, PanelBattleResult } from './panelBattleResult.ts';
import { PanelBattleStatistics, type StatisticsRecord } from './panelBattleStatistics.ts';
import { PanelRevoltBattleResult2 } from './panelRevoltBattleResult2.ts';

const GUANYU = 630_012;
const SOME = [
  [3, 12_000],
  [1, 60],
  [GUANYU, 1],
] as const;

const oneEnemy = (): StatisticsRecord => ({ battleData: duel(), win: true, def: { name: '吕布', hid: 630_031 } });
/**
 * The id comes after the spread, so it replaces the player's own. It must not be empty, or
 * `showBestPass` would skip the winner.
 */
const user = () => ({ ...kuser.remote.data, userId: 'somebody', mainPower: 52_000 });

function result(state: BattleResultState, ...rest: [reward?: typeof SOME, bestPass?: ReturnType<typeof user>]) {
  // Setting `ibsd` after construction is early enough: the panel first reads it when its
  // animations are over or the button is tapped.
  return Object.assign(new PanelBattleResult(state, ...rest), { ibsd: oneEnemy() });
}

export const victory = () => result(BattleResultState.Win, SOME);
export const defeat = () => result(BattleResultState.Fail);
export const defeatWithBestPass = () => result(BattleResultState.Fail, undefined, user());
export const paidDefeat = () => result(BattleResultState.FailChallenge, SOME);
export const bossWounded = () =>
  Object.assign(new PanelRevoltBattleResult2(SOME, 1_286_000, '12.5%'), { ibsd: oneEnemy() });
for (const sample of [victory, defeat, defeatWithBestPass, paidDefeat, bossWounded])
  Object.assign(sample, { seenAfter: 4000 });

export const statistics = () => new PanelBattleStatistics(oneEnemy());
statistics.seenAfter = 800;

export const statisticsOfFour = () => {
  const battleData = duel();
  const { userId } = kuser.remote.data;
  // Units are picked by `sid`, so both players of a side, having the same list, show the same
  // heroes.
  battleData.teamInfo = { [userId]: [1], partner: [1], first: [2], second: [2] };
  const of = (id: string, nickName: string) => ({ ...user(), userId: id, nickName });
  const [teammate, def1, def2] = [of('partner', '常山子龙'), of('first', '西凉铁骑'), of('second', '温侯')];
  return new PanelBattleStatistics({ battleData, win: true, teammate, def1, def2 });
};
