import { director } from '#framework/director';
import type { ItemCount } from '#ui/util/items';
import { duel } from '../fakeDuel.ts';
import { simulated } from '../fakeSimulation.ts';
import { getBattleResult, PanelBattleResult } from '../results/panelBattleResult.ts';
import { SceneBattle10V10pve } from './multiplayer.ts';
import { SceneBattleCommon } from './sceneBattleCommon.ts';

class Duel extends SceneBattleCommon {
  override updateDefenderDetail(): void {
    this.setEnemyInfoByArmyId(1);
  }
}

export const commonFight = () => director.changeScene(new Duel('SceneAdvBattle', 1, duel()), true);
commonFight.seenAfter = 5000;

/** Goes on to its very end: `npm run film lastBlow 12000 30 200`. */
class WonFight extends Duel {
  override onBattleEnd(): void {
    super.onBattleEnd();
    const loot: ItemCount[] = [
      [1, 12_000],
      [5, 3000],
    ];
    director.scene.push(new PanelBattleResult(getBattleResult(this.battleData, true, false), loot));
  }
}

const heroes = ['guanyu zhangfei zhaoyun huangzhong zhugeliang', 'lvbu caocao xiahoudun zhenji simayi'];
export const lastBlow = () =>
  director.changeScene(new WonFight('SceneAdvBattle', 1, simulated([heroes[0]], [heroes[1]])), true);
lastBlow.seenAfter = 13_000;

export const tenAgainstTen = () =>
  director.changeScene(new SceneBattle10V10pve(102, simulated([1, 2], [2, 1]), { armys: [2, 1] }), true);
tenAgainstTen.seenAfter = 5000;
