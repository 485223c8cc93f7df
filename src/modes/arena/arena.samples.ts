/*
 * Builds the arena panels in fixed states, one per exported function, each of which returns a
 * panel for its caller to show. Where a state needs data, it is written into `kuser` first, and
 * request methods of `kuser.gladiator` are replaced by ones that answer at once. These changes are
 * made on the shared object and are not undone here, so a sample run later in the same session
 * still meets them.
 */
import { kuser } from '#framework/kuser';
import type { ArenaType, FightEntry, Standing } from './arenas.ts';
import { PanelGladiator2 } from './panelGladiator2.ts';
import { PanelGladiatorAdv } from './panelGladiatorAdv.ts';
import { PanelGladiatorCount } from './panelGladiatorCount.ts';
import { PanelgladiatorSub } from './panelgladiatorSub.ts';

const SEEN = { seenAfter: 2500 };

/** People of the realm. */
const [LEVELS, FIRST] = [[118, 95, 62, 55, 50, 46, 43, 41], 1_100_050];
/**
 * Level 118 gives the id 1111850.
 */
const people = LEVELS.map((level) => `${FIRST + 100 * level}`);
/**
 * There are eight people, so a ninth rank gets the first one's id again.
 */
const at = (...ranks: number[]): Standing[] => ranks.map((rank, i) => ({ rank: `${rank}`, uid: people[i % 8] }));

function standAt(myRank: number, ...ranks: number[]): PanelGladiator2 {
  const { gladiator } = kuser;
  gladiator.gladiatorData1 = { myRank, showList: at(1, 2, 3), opponentList: at(...ranks) };
  // Calls back at once, so the panel draws the standings set above instead of asking for others.
  gladiator.queryGladiatorData = (_type, done) => done?.();
  return new PanelGladiator2();
}

export const arenaTop = () => new PanelGladiator2();
export const arenaMiddle = () => standAt(190, 114, 136, 155, 171, 180, 186, 191, 194, 199);
export const arenaFirst = () => standAt(1, 2, 5, 10);
/**
 * The opponent of rank 0 is listed at 10, behind the player.
 */
export const arenaNoRank = () => standAt(0, 0, 298, 299, 300);
export const arenaOfTwo = () => new PanelGladiator2(false, 2);

export const arenaRewards = () => {
  // Called only for the standings it leaves behind; the panel it returns is dropped.
  standAt(190);
  return new PanelgladiatorSub(0, 1);
};

function log(entries: FightEntry[], type: ArenaType = 1): PanelgladiatorSub {
  kuser.gladiator.doGladiatorLog = (_type, done) => done({ code: 0, gladiatorQueryLog: entries });
  return new PanelgladiatorSub(1, type);
}
const fight = (uid: string, diffRank: number, isAttaker: 0 | 1, isWin: boolean): FightEntry => ({
  ...{ uid, diffRank, isAttaker, isWin },
});
export const arenaLog = () =>
  log([
    fight(people[5], 12, 1, true),
    fight(people[6], 0, 0, true),
    fight(people[4], -4, 0, false),
    fight(people[2], 0, 1, false),
  ]);
export const arenaNoLog = () => log([]);

export const arenaMoreFights = () => new PanelGladiatorCount(1);
export const arenaAdvert = () => {
  kuser.remote.apply({ 'adv.gladiator.ts': Date.now() + 400_000 });
  return new PanelGladiatorAdv(1);
};

// The setting is put on the functions themselves, as properties.
for (const sample of [arenaTop, arenaMiddle, arenaFirst, arenaNoRank, arenaOfTwo, arenaRewards, arenaLog]) {
  Object.assign(sample, SEEN);
}
