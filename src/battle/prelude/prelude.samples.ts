/*
 * Sets up the panels before a fight with made-up enemies, each for one team and, except for the
 * robot, also for two. Most samples return a panel for the caller to show. Those of a stage push
 * it themselves and return nothing, because its content must be set right after the push. The loop
 * at the end hangs the same `seenAfter` on every sample, so a new one has to be added to its list
 * as well.
 */
import { itemIds } from '#framework/def/items';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { dbUserEmbattle } from '#player/records/playerRecords';
import type { ItemCount } from '#ui/rows/items';
import { PanelEmbattleHistoryDungeon } from './panelEmbattleHistoryDungeon.ts';
import { PanelEmbattleKillGeneral } from './panelEmbattleKillGeneral.ts';
import { PanelEmbattlePvP } from './panelEmbattlePvP.ts';
import { PanelEmbattleStage } from './panelEmbattleStage.ts';

const SPOILS: ItemCount[] = [
  [itemIds.ITEM_DIAMOND, 300],
  [itemIds.ITEM_GOLD, 120_000],
  [itemIds.ITEM_HERO_EXP, 8600],
  [itemIds.ITEM_HERO_RECRUIT, 3],
];

/**
 * The number of armies decides between one and two teams.
 */
function stage(armies: number[]): void {
  const panel = new PanelEmbattleStage(() => {});
  director.scene.push(panel);
  panel.setStageContent(table.getFromGroup('stage', 1, 7).name, SPOILS, armies);
}

export const beforeStage = () => stage([1]);
export const beforeStageOfTwo = () => stage([1, 2]);

/**
 * Takes the first row with as many armies as teams are wanted, so the table must hold one. Keys of
 * an object are strings, hence the Number.
 */
function historyDungeon(teams: number) {
  const stages = Object.entries(table.getAll('hdStage') ?? {});
  const [id] = stages.find(([, { Army: armies }]) => armies.length === teams) ?? [];
  return new PanelEmbattleHistoryDungeon(2, { stageId: 7, stages: [Number(id)] }, () => {});
}
export const beforeHistoryDungeon = () => historyDungeon(1);
export const beforeHistoryDungeonOfTwo = () => historyDungeon(2);

/**
 * The first argument is the line of the tower: 1 is fought with one team, 2 with two.
 */
export const beforeKillGeneral = () => new PanelEmbattleKillGeneral(1, 5);
export const beforeKillGeneralOfTwo = () => new PanelEmbattleKillGeneral(2, 5);

const ENEMY = 'before-a-fight';

/**
 * The enemy fights with copies of the player's own teams, so his record shares no hero with them.
 * It is stored under the id that the panel is given, before the panel is made.
 */
function player(twoTeams: boolean) {
  const { otherEmbattles } = kuser.embattle;
  const teams = otherEmbattles.map((team) => structuredClone(team));
  const formation = {
    level: 58,
    title: 1,
    embattle: { main_1: { ...teams } },
    embattleLastSelect: { main: ['main_1', 1] },
  };
  const card = { nickName: '听雨楼', avatarId: 630_001, vip: 3, mainPower: 2_150_000, power10: 5_150_000 };
  dbUserEmbattle.setData(ENEMY, { ...card, ...formation } as never);
  return new PanelEmbattlePvP(ENEMY, () => {}, null, true, twoTeams);
}
export const beforePlayer = () => player(false);
export const beforePlayerOfTwo = () => player(true);

/**
 * The hero at position 3 gives the robot name and level, here 630_031 with level 32.
 */
export const beforeRobot = () => {
  const embattle = { 1: { cid: 630_002, level: 30, star: 0 }, 3: { cid: 630_031, level: 32, star: 3 } };
  return new PanelEmbattlePvP(null, () => {}, { embattle, power: 3_000_000 });
};

for (const sample of [
  beforeStage,
  beforeStageOfTwo,
  beforeHistoryDungeon,
  beforeHistoryDungeonOfTwo,
  beforeKillGeneral,
  beforeKillGeneralOfTwo,
  beforePlayer,
  beforePlayerOfTwo,
  beforeRobot,
]) {
  Object.assign(sample, { seenAfter: 2500 });
}
