/*
 * Puts the tower's panels and fights into fixed states so that they can be looked at. Samples that
 * need progress write it to kuser.remote first and then build the panel; the two fights change the
 * scene instead. At the end, seenAfter is attached to the functions themselves, with a larger
 * value for the fights than for the panels.
 */
import { simulated } from '#battle/fakeSimulation';
import type { TowerLine } from '#battle/prelude/tower';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { PanelKillGeneral } from './panelKillGeneral.ts';
import { PanelKillGeneralInfo } from './panelKillGeneralInfo.ts';
import { PanelKillGeneralRank } from './panelKillGeneralRank.ts';
import { PanelKillGeneralReward } from './panelKillGeneralReward.ts';
import { SceneKillGeneral2, SceneKillGeneral10v10 } from './towerScenes.ts';

const SEEN = { seenAfter: 2500 };

function standAt(line: TowerLine, floor: number): void {
  kuser.remote.apply({ [`killGeneral.${line}`]: { layers: floor, layersMax: floor, count: 0 } });
}

/**
 * The record is applied before the panel is built, so that the panel opens on that floor.
 */
const towerAt = (floor: number, line: TowerLine = 1, slides = false) => {
  standAt(line, floor);
  return new PanelKillGeneralInfo(line, slides);
};

export const towerFirst = () => towerAt(1);
export const towerHigh = () => towerAt(62);
/**
 * The first line ends at floor 200, so no storey is the one to fight: storeysInView gives 199, 200
 * and an empty place.
 */
export const towerFinished = () => towerAt(201);
export const towerOfTwo = () => towerAt(32, 2);
/** All free sweeps are used, and one is bought. */
export const towerPaid = () => {
  // With one sweep bought, paidSweeps takes the price at index 1, or the last one if the list is
  // shorter.
  kuser.remote.apply({ 'counter.today.killGeneralSweepFree': 9, 'counter.today.killGeneralSweepPay': 1 });
  return towerAt(12);
};
/** `npm run film towerSlides 0 16 60` */
export const towerSlides = () => towerAt(13, 1, true);

export const towerLines = () => new PanelKillGeneral();

const rewards = (tab: 0 | 1) => {
  standAt(1, 18);
  return new PanelKillGeneralReward(1, tab);
};
export const towerFirstRewards = () => rewards(0);
export const towerRewards = () => rewards(1);
export const towerBoard = () => new PanelKillGeneralRank(1);

/**
 * A record made on the spot against the guards of that very floor. The first line is fought with
 * team 1 alone, the second with teams 1 and 2.
 */
const fought = (line: TowerLine, floor: number) => {
  const { bossArmy } = table.getFromGroup('killGeneral', line, floor);
  return simulated(line === 1 ? [1] : [1, 2], [...bossArmy]);
};
const [ONE, TWO] = [141, 142];
export const towerFight = () => director.changeScene(new SceneKillGeneral2(ONE, fought(1, 40), 1, 40, undefined), true);
export const towerFightOfTwo = () => {
  const { bossArmy: armys } = table.getFromGroup('killGeneral', 2, 10);
  // The scene for two teams is handed its enemy, and shows the same one in the head and in the
  // statistics.
  const enemy = { name: '守将', lv: 45, armys };
  director.changeScene(new SceneKillGeneral10v10(TWO, fought(2, 10), 2, 10, undefined, enemy), true);
};

Object.assign(towerFight, { seenAfter: 5000 });
Object.assign(towerFightOfTwo, { seenAfter: 5000 });
// towerSlides is left out on purpose of this list and so carries no seenAfter.
for (const sample of [
  ...[towerFirst, towerHigh, towerFinished, towerOfTwo, towerPaid, towerLines],
  ...[towerFirstRewards, towerRewards, towerBoard],
]) {
  Object.assign(sample, SEEN);
}
