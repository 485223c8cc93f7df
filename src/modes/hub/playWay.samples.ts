/*
 * Builds the hub's panels with made-up data, so that they can be looked at without a server.
 * Except for the first, each sample fills locks, dots, ports and the player's rank before it makes
 * its panel, since the panel reads them from then on.
 */
import { kuser } from '#framework/kuser';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { type BattlefieldAct, getBattlefield, getTournament } from './acts.ts';
import { PanelAbattoir } from './panelAbattoir.ts';
import { PanelPlayWay } from './panelPlayWay.ts';

/**
 * One act serves both cases, as the time shown is taken from one end: a running act has an hour
 * left, another begins in five.
 */
const act = (isOpen: boolean): BattlefieldAct => ({
  open: new DataSource<unknown>(isOpen),
  beginTime: getServerTime() + 5 * OneHour,
  endTime: getServerTime() + OneHour,
  isCrossServer: false,
  openPanel: () => {},
  getGrade: (callback) => callback(2),
});

/** Every mode is there, and some have news. */
function openAll(): void {
  for (const key of ['gladiator', 'rob', 'tournamentGem', 'tournamentRune', 'battlefield', 'dungeon', 'worldboss']) {
    kuser.open[key] = new DataSource<unknown>(true);
  }
  // Chosen to show each look of a dot: a number, one above 99, none for 0, and a plain dot for -1.
  const dots = {
    gladiator: 3,
    gladiator2: 0,
    rob1: 120,
    tournamentGem: 1,
    tournamentRune: 0,
    battlefield: 1,
    dungeon: -1,
  };
  for (const [key, count] of Object.entries(dots)) kuser.redot[key] = new DataSource<unknown>(count);
  kuser.gladiator.gladiatorData1 = { myRank: 128, showList: [], opponentList: [] };
  // The gem contest runs while the rune contest is still to begin, so both kinds of countdown
  // stand side by side.
  getTournament.fill((type) => act(type === 'tournamentGem'));
  getBattlefield.fill(() => act(true));
}

export const modesOfEachDay = () => new PanelPlayWay(1);
export const modesOfArena = () => {
  openAll();
  return new PanelPlayWay(3);
};
export const modesAcrossRealms = () => {
  openAll();
  return new PanelPlayWay(4);
};
export const hallOfContests = () => {
  openAll();
  return new PanelAbattoir();
};
for (const sample of [modesOfEachDay, modesOfArena, modesAcrossRealms, hallOfContests]) {
  // The setting is hung on the function itself, the same for all four.
  Object.assign(sample, { seenAfter: 5000 });
}
