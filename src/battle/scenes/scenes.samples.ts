/*
 * Opens ready-made fights to look at, one for each exported function: a plain duel, a won one with
 * loot, two teams a side, fights against another player, and a row of challengers. Each function
 * builds a record, changes to a scene that plays it, and carries a seenAfter number. Where the
 * enemy is a player, meetRival must run first, so that the scene finds him in the store.
 */
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import type { OtherEmbattle } from '#hero/records';
import { dbUserBasic } from '#player/records/playerRecords';
import type { ItemCount } from '#ui/rows/items';
import { ARMYTYPE } from '../contracts/army.ts';
import { duel } from '../fakeDuel.ts';
import { simulated } from '../fakeSimulation.ts';
import { armiesOf, type UnitRecord } from '../record/record.ts';
import { getBattleResult, PanelBattleResult } from '../results/panelBattleResult.ts';
import { SceneBattle10V10pve, SceneBattle10V10pvp } from './multiplayer.ts';
import { SceneBattleCommon } from './sceneBattleCommon.ts';
import { ArmyUpdateMethod, SceneBattleShow } from './sceneBattleShow.ts';
import { ScenePVPBattle } from './scenePVPBattle.ts';
import { showEnemyPlayer } from './stagedScene.ts';

class Duel extends SceneBattleCommon {
  override updateDefenderDetail(): void {
    // Head and power come from army 1 of the tables, whoever fights in the record.
    this.setEnemyInfoByArmyId(1);
  }
}

export const commonFight = () => director.changeScene(new Duel('SceneAdvBattle', 1, duel()), true);
commonFight.seenAfter = 5000;

/** Goes on to its very end: `npm run film lastBlow 18000 12 200`. */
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

/**
 * Each string is one team, the names parted by blanks; lastBlow puts the first on the player's
 * side.
 */
const heroes = ['guanyu zhangfei zhaoyun huangzhong zhugeliang', 'lvbu caocao xiahoudun zhenji simayi'];
export const lastBlow = () =>
  director.changeScene(new WonFight('SceneAdvBattle', 1, simulated([heroes[0]], [heroes[1]])), true);
lastBlow.seenAfter = 5000;

export const tenAgainstTen = () =>
  director.changeScene(new SceneBattle10V10pve(102, simulated([1, 2], [2, 1]), { armys: [2, 1] }), true);
tenAgainstTen.seenAfter = 5000;

const RIVAL = 'rival';

function meetRival(): void {
  // A copy of the player's own data; the later keys win, so only id, name and level differ.
  dbUserBasic.setData(RIVAL, { ...kuser.remote.data, userId: RIVAL, nickName: '常山子龙', level: 44 });
}

export function againstPlayer(): void {
  meetRival();
  director.changeScene(new ScenePVPBattle(1, simulated([1], [2]), RIVAL), true);
}
againstPlayer.seenAfter = 7000;

export function bothAgainstPlayer(): void {
  meetRival();
  director.changeScene(new SceneBattle10V10pvp(102, simulated([1, 2], [2, 1]), RIVAL), true);
}
bothAgainstPlayer.seenAfter = 7000;

/**
 * Keyed by place, with hid turned into cid: hid 7 at place 2 without level or star becomes 2: {
 * cid: 7, pos: 2, level: 1, star: 0 }.
 */
const teamOf = (units: readonly UnitRecord[]): OtherEmbattle =>
  Object.fromEntries(units.map(({ hid: cid, pos, level = 1, star = 0 }) => [pos, { cid, pos, level, star }]));

/** One enemy after the other comes to meet the player's team, which stays. */
class Challengers extends SceneBattleShow {
  private readonly records = [simulated([1], ['xuchu archer'], 1), simulated([1], ['lvbu diaochan'], 2)];

  override onCreate(): void {
    super.onCreate();
    // Read before meetNext, which takes the first record out of the list.
    const [own] = armiesOf(this.records[0]);
    this.createArmyByEmabttle(teamOf(own), ARMYTYPE.attack, ArmyUpdateMethod.updateRun);
    this.meetNext();
  }

  private meetNext(): void {
    const record = this.records.shift();
    if (!record) return;
    const [, enemies] = armiesOf(record);
    showEnemyPlayer(this, RIVAL, enemies);
    // The enemy starts behind his place, and the fight begins only when he has arrived.
    this.createArmyByEmabttle(teamOf(enemies), ARMYTYPE.defend, ArmyUpdateMethod.updateRun, () =>
      this.invokeBattle(record),
    );
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    // Closes the circle: each end calls the next enemy, until the list is empty and meetNext
    // returns.
    this.meetNext();
  }
}

export function oneAfterTheOther(): void {
  meetRival();
  director.changeScene(new Challengers('SceneAdvBattle', 1), true);
}
oneAfterTheOther.seenAfter = 6000;
