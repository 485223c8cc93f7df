/*
 * Builds ready-made scenes and panels of the tournament for pictures, without a server. enter
 * writes an activity into the player's data, fills in the opponents and replaces requestOnce, so
 * that each question is answered on the spot. Panel samples return their panel, while those of the
 * ring change the scene themselves and return nothing. All are wrapped by seen, which notes how
 * long to wait before the picture shows what it should. Samples are functions, so times are
 * counted from the moment when one is opened.
 */
import { simulated } from '#battle/fakeSimulation';
import { tournamentIds } from '#content/tables/ids';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { time2date } from '#framework/time/dates';
import { getServerTime, OneDay, OneMinute, OneSecond } from '#framework/time/serverTime';
import type { UserEmbattleRecord } from '#hero/records';
import { dbUserBasic, dbUserEmbattle } from '#player/records/playerRecords';
import { gradeAt, Outcome, type TournamentRecord } from './grades.ts';
import { PanelTournament } from './panelTournament.ts';
import { PanelTournamentDefensLog } from './panelTournamentDefensLog.ts';
import { PanelTournamentDefensReport } from './panelTournamentDefensReport.ts';
import { PanelTournamentGradeUp } from './panelTournamentGradeUp.ts';
import { PanelTournamentNotice } from './panelTournamentNotice.ts';
import { PanelTournamentRankReward } from './panelTournamentRankReward.ts';
import { PanelTournamentResult } from './panelTournamentResult.ts';
import { SceneTournamentBattle } from './sceneTournamentBattle.ts';
import type { TournamentAct } from './tournamentAct.ts';

const { gems } = tournamentIds;
/**
 * The wait in milliseconds is attached to the sample function itself; samples with long entrances
 * or animations give more than the default.
 */
const seen = <T>(sample: () => T, seenAfter = 2500) => Object.assign(sample, { seenAfter });

const names = ['人中赤兔', '江东碧眼', '洛水神', '云中客', 'LongbowLancelot', '听雨楼', '铁壁', '小乔流水'];
/**
 * Level and power fall from one to the next: the first has level 44 and 400,000, the second 43 and
 * 391,000.
 */
const rivals = names.map((nickName, i) => ({
  userId: `rival${i}`,
  nickName,
  level: 44 - i,
  mainPower: 400_000 - 9000 * i,
}));

/** His own second team fights for the other side. */
function meetRivals(): UserEmbattleRecord {
  for (const [i, card] of rivals.entries()) {
    dbUserBasic.setData(card.userId, { ...card, zoneId: 1, avatarId: 630_001 + i });
  }
  // The teams are cloned, so the opponent's side does not share objects with the player's own
  // formation.
  const teams = Object.fromEntries(structuredClone(kuser.embattle.otherEmbattles).entries());
  // Index 1 in main picks the second team of main_1.
  const formation = { embattle: { main_1: teams }, embattleLastSelect: { main: ['main_1', 1] } };
  const record = { ...dbUserBasic.get(rivals[1].userId), ...formation } as unknown as UserEmbattleRecord;
  dbUserEmbattle.setData(rivals[1].userId, record);
  return record;
}

/**
 * Eight places with scores from 210 down by 12 each, the last at 126. The ranking fills up to ten,
 * so two empty rows can be seen as well.
 */
const places = rivals.map(({ userId: uid }, i) => ({ uid, pos: i + 1, val: 210 - 12 * i }));
const wins = () => ({ ...simulated(['guanyu zhangfei zhaoyun'], ['archer']), decode: true });

/** What a server would answer, as far as pictures need it. */
function enter(record: TournamentRecord, begins = -1): TournamentAct {
  // begins is in days from now, and a tournament lasts three. The default of -1 gives one that
  // began yesterday and ends in two days; 0.2 gives one that starts in less than five hours.
  const [b, e] = [begins, begins + 3].map((day) => (getServerTime() + day * OneDay) / OneSecond);
  const enemy = rivals[1].userId;
  // Other activities of the player are kept; just this one is replaced.
  kuser.remote.apply({
    activity: { ...kuser.remote.fetch('activity', {}), [gems]: { b, e, record: { enemy, ...record } } },
  });
  kuser.setData('TOURNAMENT_FIRST_OPEN', 1);
  meetRivals();
  const act = kuser.activityMan.getActivity(gems) as TournamentAct;
  // Replaced on the act itself, so it lasts as long as this object does. The answer comes before
  // the call returns, unlike with a real server.
  act.requestOnce = (args, answer) => {
    const isFight = args === 'battle';
    if (isFight) {
      const { bts = 0, win = 0 } = act.record;
      // The record is changed before the answer, as the panels read it when the answer arrives.
      // Each fight counts as won: from bts 3 and win 2 it goes to 4 and 3.
      kuser.remote.apply({ [`activity.${gems}.record`]: { ...act.record, bts: bts + 1, win: win + 1, fresh: 0 } });
    }
    // Whatever is not a fight gets a ranking, with the player in place 12.
    answer?.({ code: 0, ...(isFight ? { data: wins() } : { mine: [{ pos: 12 }], top: places }) });
    return true;
  };
  return act;
}

/**
 * A function, so that the 18 minutes left count from the moment when the sample is opened.
 */
const goingOn = (): TournamentRecord => ({ seg: 3, score: 148, win: 2, bts: 3, ts: getServerTime() + 18 * OneMinute });

const hall = (record: () => TournamentRecord, begins?: number) =>
  seen(() => new PanelTournament(enter(record(), begins)));
export const tournamentFirst = hall(() => ({}));
/**
 * In claim, 0 marks a chest that was opened and 1 one that waits. Here grades 1 and 2 are done,
 * and the chest of grade 3 can be claimed.
 */
export const tournamentMiddle = hall(() => ({ seg: 4, score: 228, claim: { 1: 0, 2: 0, 3: 1 } }));
export const tournamentLast = hall(() => ({ seg: 6, score: 552, claim: { 1: 0, 2: 0, 3: 0, 4: 0, 5: 0, 6: 1 } }));
export const tournamentMatchRuns = hall(goingOn);
/**
 * Not yet begun, so the hall is shown waiting.
 */
export const tournamentSoon = hall(() => ({}), 0.2);

/** Its rules were read today. */
function ring(record = goingOn()): SceneTournamentBattle {
  const act = enter(record);
  // Today's date followed by the grades whose notice was read, here 1 to 6, so that no notice
  // covers the ring.
  kuser.localData.set('LS_TOURNAMENT', `${time2date()},1,2,3,4,5,6`);
  const scene = new SceneTournamentBattle(meetRivals(), act);
  director.changeScene(scene, true);
  return scene;
}
export const matchBefore = seen(() => void ring(), 5000);
/** `npm run film matchFight 0 40 500`: the fight, the medal, and the next opponent's entrance. */
export const matchFight = seen(() => {
  const scene = ring();
  // The fight is started four seconds after the scene was made, when the armies have had time to
  // walk in.
  scene.byCreate(() => scene.setTimeout(() => scene.panel.fight(), null, 4000));
}, 9000);
/**
 * Shows the end of a fight without fighting it: the controls are hidden as during a fight, justWin
 * is set by hand, and the panel's onBattleEnd runs. justWin has to be set first, as the panel
 * reads the outcome from it.
 */
const after = (isWon: boolean) =>
  seen(() => {
    const scene = ring();
    const { panel } = scene;
    const end = () => {
      for (const group of [panel.gpRound, panel.gpStart, panel.gpBottomBns]) group.visible = false;
      Object.assign(panel, { justWin: isWon }).onBattleEnd();
    };
    scene.byCreate(() => scene.setTimeout(end, null, 4000));
  }, 5200);
export const matchWon = after(true);
export const matchLost = after(false);

/**
 * grade is where the player stands afterwards. For outcomes whose number leaves 1 when divided by
 * 3, the match is taken to have been fought one grade lower; for the others in the same grade. 24
 * is the worth beyond the score, shown as +24 in a rise by victories.
 */
const result = (type: Outcome, grade: number, timeout = false, record: TournamentRecord = {}) =>
  seen(() => {
    const act = enter({ seg: grade, score: 216, win: 5, bts: 6, ...record });
    return new PanelTournamentResult(act, type, timeout, gradeAt(gems, grade - Number(type % 3 === 1)) as never, 24);
  });
export const endUp = result(Outcome.upByScore, 4);
export const endUpByWins = result(Outcome.upByWins, 4);
export const endSame = result(Outcome.same, 3, true);
export const endDown = result(Outcome.down, 2, true);
/**
 * Fought in grade 6 and still there: the Final text is used, and the extra score stays hidden.
 */
export const endOnTop = seen(() => {
  const act = enter({ seg: 6, score: 552, win: 5, bts: 6 });
  return new PanelTournamentResult(act, Outcome.upByWins, false, gradeAt(gems, 6) as never, 0);
});
/**
 * He stands in grade 4, and the chest of grade 3 waits. The four seconds cover the spring of one
 * second and the ribbons that fall after it.
 */
export const gradeUp = seen(() => new PanelTournamentGradeUp(enter({ seg: 4, claim: { 1: 0, 2: 0, 3: 1 } }), 3), 4000);

/**
 * Keyed by time in milliseconds, three, two and one seconds ago. One attack succeeded and two were
 * held, each of these with a reward, so the report shows both of its halves.
 */
const logs = (): TournamentRecord['logs'] => ({
  [getServerTime() - 3000]: { uid: rivals[2].userId, win: 1 },
  [getServerTime() - 2000]: { uid: rivals[4].userId, win: 0, reward: { 0: [1101, 3] } },
  [getServerTime() - 1000]: { uid: rivals[1].userId, win: 0, reward: { 0: [1101, 3] } },
});
/**
 * A report time of 0 lies before all the entries, so they count as unread.
 */
const attacked = () => Object.assign(enter({ logs: logs() }), { reportTime: 0 });
export const tournamentLog = seen(() => new PanelTournamentDefensLog(attacked()));
export const tournamentNoLog = seen(() => new PanelTournamentDefensLog(enter({})));
export const nightReport = seen(() => new PanelTournamentDefensReport(attacked()));
export const matchRules = seen(() => new PanelTournamentNotice(enter({ seg: 3 })));
export const tournamentPrizes = seen(() => new PanelTournamentRankReward(enter({ seg: 3, score: 148 })));
