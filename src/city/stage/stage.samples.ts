/*
 * Builds scenes and panels of the stages with fixed contents, one function for each picture to be
 * looked at. Everything is made at the call, since the panels read the player's current state.
 * Where a picture needs time to be complete, the function carries a `seenAfter` number.
 */
import type { BattleRecord } from '#battle/record/record';
import { TOUCH, type Touch } from '#engine/touch';
import { kuser } from '#framework/kuser';
import type { ItemCount } from '#ui/rows/items';
import { PanelAdvBattleResult } from './fight/panelAdvBattleResult.ts';
import { PanelAdventureQuickChallenge } from './fight/panelAdventureQuickChallenge.ts';
import { PanelAdvFast } from './loot/panelAdvFast.ts';
import { PanelAdvLootUp } from './loot/panelAdvLootUp.ts';
import { PanelAdvReward } from './loot/panelAdvReward.ts';
import { PanelAdvAward } from './panelAdvAward.ts';
import { PanelAdvWorld } from './panelAdvWorld.ts';
import { PanelStageDiamond } from './panelStageDiamond.ts';
import { toStages } from './toStages.ts';
import './sceneAdventure.ts';

/**
 * Ids of the item table, named once so that the lists below can be read.
 */
const [GOLD, DIAMOND, HERO_EXP, LORD_EXP, GUANYU, TICKET] = [1, 2, 5, 10, 630_012, 128];
const won: ItemCount[] = [
  [LORD_EXP, 900],
  [GOLD, 12_000],
  [HERO_EXP, 5000],
  [DIAMOND, 50],
  [TICKET, 1],
  [GUANYU, 1],
];

export const stageScene = () => toStages(1);
stageScene.seenAfter = 6000;
export const secondLine = () => toStages(2);
secondLine.seenAfter = 4000;
export const worldMap = () => new PanelAdvWorld(1);
export const stageAwards = () => new PanelAdvAward(1);
export const diamondPot = () => new PanelStageDiamond();
export const fastLoot = () => new PanelAdvFast();
export const sweep = () => new PanelAdventureQuickChallenge(1);

/** Nowhere are the numbers longer. */
export const lootUp = () => new PanelAdvLootUp(1, 401);
lootUp.seenAfter = 400;

/** The whole way from the chest to the road: `npm run film collecting 1500 36 150`. */
export const collecting = () =>
  toStages(1, (stages) => stages.setTimeout(() => stages.gpChest.emit(TOUCH.tap, {} as Touch), null, 2000));
collecting.seenAfter = 6000;

/**
 * The level handed over lies two below the player's own, whichever account is loaded.
 */
export const idleReward = () => {
  const { level } = kuser.remote.data;
  return new PanelAdvReward(5_400_000, won, level - 2, 100);
};
idleReward.seenAfter = 4000;

/**
 * Holds nothing but the outcome and an empty start; the cast hides from the compiler that the rest
 * of the record is absent.
 */
const end = (win: boolean) => ({ win, init: {} }) as BattleRecord;
export const bossWon = () => new PanelAdvBattleResult(end(true), won, null, false, undefined, 97, 50);
export const bossLost = () => new PanelAdvBattleResult(end(false));
/** Nine things take two lines. */
export const bossWonMuch = () => {
  // With the six from `won` these make eleven entries, but gold and lord experience get no cell,
  // which leaves nine.
  const more: ItemCount[] = [630_013, 630_014, 630_015, 1001, 1005].map((id) => [id, 2]);
  return new PanelAdvBattleResult(end(true), won, more, false, undefined, 97, 50);
};
bossWon.seenAfter = 7000;
bossWonMuch.seenAfter = 7000;
bossLost.seenAfter = 3000;
