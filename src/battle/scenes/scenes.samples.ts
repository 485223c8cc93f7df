import { director } from '#framework/director';
import { duel } from '../fakeDuel.ts';
import { simulated } from '../fakeSimulation.ts';
import { SceneBattle10V10pve } from './multiplayer.ts';
import { SceneBattleCommon } from './sceneBattleCommon.ts';

class Duel extends SceneBattleCommon {
  override updateDefenderDetail(): void {
    this.setEnemyInfoByArmyId(1);
  }
}

export const commonFight = () => director.changeScene(new Duel('SceneAdvBattle', 1, duel()), true);
commonFight.seenAfter = 5000;

export const tenAgainstTen = () =>
  director.changeScene(new SceneBattle10V10pve(102, simulated([1, 2], [2, 1]), { armys: [2, 1] }), true);
tenAgainstTen.seenAfter = 5000;
