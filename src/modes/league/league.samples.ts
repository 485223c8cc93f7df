/*
 * Builds league panels over invented player data, so that each can be looked at in a known state.
 * Apart from the team and invite samples, every sample first calls stand, which writes a whole
 * league state into the shared kuser, and then returns a new panel that reads it. Since that state
 * is shared, a sample overwrites what the one before it left. Samples that show a gain or a loss
 * apply a second score after stand, so that the panel finds an old and a new one.
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { BattleResultState } from '#battle/results/panelBattleResult';
import { kuser } from '#framework/kuser';
import { getServerTime, OneDay, OneMinute } from '#framework/time/serverTime';
import { PanelBuyHegemonyPrivilege } from './panelBuyHegemonyPrivilege.ts';
import { PanelHegemonyArea } from './panelHegemonyArea.ts';
import { PanelHegemonyBattleResult } from './panelHegemonyBattleResult.ts';
import { PanelHegemonyBox } from './panelHegemonyBox.ts';
import { PanelHegemonyInviteFriend } from './panelHegemonyInviteFriend.ts';
import { PanelHegemonyLeague } from './panelHegemonyLeague.ts';
import { PanelHegemonyMatch } from './panelHegemonyMatch.ts';
import { PanelHegemonyReward } from './panelHegemonyReward.ts';
import { PanelHegemonyTeam } from './panelHegemonyTeam.ts';
import { type BoxSlot, PRIVILEGE_CARD_ID } from './records.ts';

/**
 * Hangs the number on the sample function itself and returns that same function, so it is still
 * called without arguments.
 */
const seen = <T>(sample: () => T, seenAfter = 3000) => Object.assign(sample, { seenAfter });

/** The player stands there, with a card or without. */
function stand(area: number, score: number, hasCard = false, boxes?: Record<number, BoxSlot>): void {
  const now = getServerTime();
  // Boxes come from area 7 at the highest, even when the player stands in area 8.
  const from = { area: Math.min(area, 7), season: 0 };
  // One box for each state: ready for a minute, 100 minutes to go, not yet started, and an empty
  // place.
  const all = {
    1: { ...from, box: 3, time: now - OneMinute },
    2: { ...from, box: 4, time: now + 100 * OneMinute },
    3: { ...from, box: 2 },
    4: {},
  };
  kuser.remote.apply({
    [`card.${PRIVILEGE_CARD_ID}`]: { endTime: hasCard ? now + 20 * OneDay : 0 },
    hegemony: {
      ...{ area, score, topScore: score, season: 1, endTime: now + 9 * OneDay, boxDict: boxes ?? all },
      ...{ scoreClaimedFree: { '0_1_1': 1, '0_1_2': 1, '0_1_3': 1, '0_2_1': 1 }, scoreClaimedPay: {}, buyDict: {} },
    },
  });
  // Comes after the apply, so that the score just written counts as already seen. Otherwise a
  // panel could take it for fresh winnings, or open the reward by itself.
  kuser.hegemonyAreaManager.catchUp();
  kuser.hegemonyAreaManager.clearOpenReward();
}

/**
 * The state is written when the sample is called, not on import, so its times count from that
 * moment.
 */
const land = (area: number, score: number, hasCard = false) =>
  seen(() => {
    stand(area, score, hasCard);
    return new PanelHegemonyArea();
  });

export const leagueFirst = land(1, 100);
export const leagueFourth = land(4, 1300);
export const leagueOfSeason = land(8, 6200, true);
/** With the card, all places are taken: one unlocks, two wait for it. */
export const leagueFull = seen(() => {
  const now = getServerTime();
  const from = { area: 5, season: 0 };
  // Given boxes replace the default four altogether, and all six places are named here.
  stand(5, 2500, true, {
    1: { ...from, box: 5, time: now + 30 * OneMinute },
    2: { ...from, box: 4, time: now + 390 * OneMinute },
    3: { ...from, box: 1, time: now + 395 * OneMinute },
    4: { ...from, box: 2 },
    5: {},
    6: {},
  });
  return new PanelHegemonyArea();
});

/** `npm run film leagueWinnings 0 40 100` */
export const leagueWinnings = seen(() => {
  // 470 is caught up with inside stand and 500 comes after it, so the panel finds a gain of 30 as
  // well as the box in place 3.
  stand(2, 470);
  kuser.remote.apply({ 'hegemony.score': 500, 'hegemony.topScore': 500 });
  return new PanelHegemonyArea(3);
}, 5000);

export const leagueBox = seen(() => {
  stand(4, 1300);
  return new PanelHegemonyBox(3);
});
export const leagueBoxUnlocks = seen(() => {
  stand(4, 1300, true);
  return new PanelHegemonyBox(2);
});

export const leagueSearch = seen(() => {
  stand(4, 1300);
  return new PanelHegemonyMatch();
});
export const leagueSearchInPairs = seen(() => {
  stand(8, 6200);
  return new PanelHegemonyMatch(0);
});

/**
 * Neither this sample nor the next calls stand, so whatever they read from kuser is what was left
 * there.
 */
export const leagueTeam = seen(() => new PanelHegemonyTeam());
export const leagueInvite = seen(
  () => new PanelHegemonyInviteFriend(['100001', ...Array.from({ length: 6 }, (_, i) => String(1_100_002 + i))]),
);

const result = (won: BattleResultState, box: number | undefined, from: number, to: number) =>
  seen(() => {
    stand(4, from);
    // Only the score moves: 1300 to 1330 shows +30, 1300 to 1280 shows -20.
    kuser.remote.apply({ 'hegemony.score': to });
    return new PanelHegemonyBattleResult(won, won === BattleResultState.Win ? [[161, 1]] : [], box);
  }, 5000);
/** `npm run film leagueWon 0 40 100` */
export const leagueWon = result(BattleResultState.Win, 3, 1300, 1330);
export const leagueWonNoBox = result(BattleResultState.Win, undefined, 1300, 1330);
export const leagueLost = result(BattleResultState.Fail, undefined, 1300, 1280);

const way = (area: number, score: number, hasCard = false) =>
  seen(() => {
    stand(area, score, hasCard);
    return new PanelHegemonyReward();
  });
export const leagueWay = way(3, 864);
export const leagueWayWithCard = way(2, 420, true);
export const leagueWayBegins = way(1, 0);

const card = (hasCard: boolean) =>
  seen(() => {
    stand(4, 1300, hasCard);
    return new PanelCampainEmpty(new PanelBuyHegemonyPrivilege());
  });
export const leagueCard = card(false);
export const leagueCardRuns = card(true);

export const leagueShop = seen(() => {
  stand(4, 1300);
  return new PanelHegemonyLeague();
});
