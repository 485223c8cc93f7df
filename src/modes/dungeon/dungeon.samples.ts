/*
 * Builds the views of the daily dungeons in chosen states, to be looked at one by one. Most
 * samples first write a record with play and then return a panel for it, while the fights change
 * the director's scene themselves and return nothing. Loot is taken from the reward tables and
 * spread over the enemies, so fights and result panels show real goods. A sample may carry
 * seenAfter, a delay that gives its animation time.
 */
import { simulated } from '#battle/fakeSimulation';
import { Group } from '#engine/display/group';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { DungeonPass } from './dungeonPass.ts';
import { allocateReward, newMergeReward } from './loot.ts';
import { PanelDifficulty } from './panelDifficulty.ts';
import { PanelDungeon } from './panelDungeon.ts';
import { PanelDungeonBox } from './panelDungeonBox.ts';
import { PanelDungeonCount } from './panelDungeonCount.ts';
import { PanelDungeonResult2 } from './panelDungeonResult2.ts';
import { PanelSweep } from './panelSweep.ts';
import type { GradeRecord } from './rows.ts';
import { SceneDungeon } from './sceneDungeon.ts';

const [GOLD, FORGE, JADE, RUNE] = [1, 3, 4, 5];
/**
 * Won, and its chest already taken, so it adds nothing to the chests that wait.
 */
const WON: GradeRecord = { progress: 1, isFirstClaim: true };

/** Somebody in the middle of his day. */
function play(level: number, count = 0): void {
  const record = (more: object = {}) => ({ count, buyCount: 0, countPlus: 0, recordData: {}, ...more });
  // The fourth grade is won but its chest is not claimed, so one chest waits; the fifth is still
  // to be won.
  const won = { 1: WON, 2: WON, 3: WON, 4: { progress: 1 }, 5: { progress: 0 } };
  Object.assign(kuser.remote.data, { level, vip: 3 }); // nobody celebrates it
  kuser.remote.receive({
    dailyDungeon: { 1: record({ recordData: won }), 2: record({ count: 2 }), 3: record(), 4: record(), 5: record() },
  });
}

/** The fourth is open, the realm too young for the last one. */
export const lanterns = () => {
  play(42);
  kuser.dsOpenDay.value = 4;
  return new PanelDungeon();
};
export const lanternsOfNewcomers = () => {
  play(16);
  return new PanelDungeon();
};
export const lanternGrades = () => {
  play(42);
  return new PanelDifficulty(GOLD);
};
export const lanternGradesOfNewcomers = () => {
  play(36);
  return new PanelDifficulty(RUNE);
};
export const lanternChest = () => new PanelDungeonBox(JADE, 2);
export const lanternPurchase = () => {
  // A count of 2 uses up the free challenges, which is when purchases are offered.
  play(42, 2);
  return new PanelDungeonCount(FORGE);
};

const rewardOf = (kind: number, grade: number) => table.getFromGroup('dailyDungeon', kind, grade).showReward;

export const sweepFree = () => {
  play(42);
  return new PanelSweep(GOLD, 4, rewardOf(GOLD, 4));
};
export const sweepPaid = () => {
  play(42, 2);
  return new PanelSweep(JADE, 2, [...rewardOf(JADE, 2), ...rewardOf(FORGE, 2), ...rewardOf(GOLD, 2)]);
};

function fight(kind: number, grade: number): SceneDungeon {
  const army = table.getFromGroup('dailyDungeon', kind, grade).enemyConfig[0];
  // One boss and four soldiers share the reward. The first pile goes to the boss and the rest to
  // the soldiers, which relies on allocateReward listing the boss first.
  const piles = allocateReward(rewardOf(kind, grade), [{ deadBoss: 1, deadSoldier: 4 }]);
  const [bossReward, soldierReward] = [piles.slice(0, 1), piles.slice(1)];
  const rewardDict = newMergeReward({ boss: bossReward, soldier: soldierReward });
  const loot = { rewardDict, bossReward, soldierReward };
  // The map comes from the first grade of the kind, whichever grade is fought.
  const { map } = table.getFromGroup('dailyDungeon', kind, 1);
  const scene = new SceneDungeon(map, simulated([1], [army]), loot, kind, grade);
  director.changeScene(scene, true);
  return scene;
}
export const dungeonFight = () => {
  fight(GOLD, 4);
};
export const dungeonFightForRunes = () => {
  fight(RUNE, 1);
};
/** All fall at once. */
export const dungeonLoot = () => {
  const scene = fight(GOLD, 1);
  // Repeated, because a single call right after the change of scene could come before there is a
  // battle to skip.
  scene.setInterval(() => scene.onSkip(), null, 200);
};
dungeonLoot.seenAfter = 6000;

export const dungeonPasses = () => {
  const row = Object.assign(new Group(), { flow: 'row', gap: 24 });
  row.addChild(new DungeonPass(3, false), new DungeonPass(12, true));
  return row;
};

export const dungeonLost = () => new PanelDungeonResult2(rewardOf(FORGE, 4));
export const dungeonLostAtOnce = () => new PanelDungeonResult2([]);

for (const sample of [lanterns, lanternsOfNewcomers, dungeonLost, dungeonLostAtOnce]) {
  Object.assign(sample, { seenAfter: 5000 });
}
// Fights are given more time than the panels, as the battle has to get going first.
for (const sample of [dungeonFight, dungeonFightForRunes]) Object.assign(sample, { seenAfter: 14_000 });
