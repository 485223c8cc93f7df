/**
 * A view on which a mode stages several fights one after another: it brings the armies, and runs a record when it likes.
 *
 * @namespace battle
 */
import { ActionFunc } from '#framework/actions/actionFunc';
import { ActionSequence } from '#framework/actions/actionSequence';
import { code } from '#framework/code';
import type { OtherEmbattle } from '#hero/records';
import { Army } from '../army/army.ts';
import { batttlePosConst } from '../army/positions.ts';
import { ARMYTYPE, type BattleArmy, VELO_WALK } from '../contracts/army.ts';
import { armiesOf, type BattleRecord } from '../record/record.ts';
import { DoBattle } from '../view/doBattle.ts';
import { type EnemySide, type OwnSide, StagedScene, showOwnSide } from './stagedScene.ts';

export enum ArmyUpdateMethod {
  /** replaces it where it stands */
  onlyUpdate,
  /** walks to its place first; who has nobody left comes anew */
  runUpdate,
  /** comes anew, and walks in */
  updateRun,
}

/** How far behind its place an army begins. */
const BEHIND = 400;
const NO_ARMY = -1;

type Done = (code?: number) => unknown;

export interface SceneBattleShow extends OwnSide, EnemySide {}

export class SceneBattleShow extends StagedScene {
  override onCreate(): void {
    super.onCreate();
    this.setUp();
    this.pushBar('main.WidgetMainHead');
    this.lbTimes.text = '';
  }

  override updateAttacterDetail(): void {
    showOwnSide(this);
  }

  private armyOf(side: number): BattleArmy | null {
    return side === ARMYTYPE.attack ? this.attackArmy : this.defendArmy;
  }

  private placeOf(side: number) {
    const { attackPos, attackDir, defendPos, defendDir } = batttlePosConst();
    return side === ARMYTYPE.attack ? { pos: attackPos, dir: attackDir } : { pos: defendPos, dir: defendDir };
  }

  createArmyByEmabttle(team: OtherEmbattle, side: number, method: ArmyUpdateMethod, done?: Done): void {
    const comeIn = () => this.createNewArmyByEmabttle(team, side, true, () => this.moveArmy2Pos(side, done));
    const replace = () => this.createNewArmyByEmabttle(team, side, false, done);
    if (method === ArmyUpdateMethod.onlyUpdate) replace();
    else if (method === ArmyUpdateMethod.runUpdate && this.armyOf(side)?.liveCount) this.moveArmy2Pos(side, replace);
    else comeIn();
  }

  createNewArmyByEmabttle(team: OtherEmbattle, side: number, behind: boolean, done?: Done): void {
    this.armyOf(side)?.finish();
    const army = Army.fromUserEmbattle(team);
    const { pos, dir } = this.placeOf(side);
    const isAttack = side === ARMYTYPE.attack;
    const way = isAttack ? -BEHIND : BEHIND;
    army.vPos.set(pos.x + (behind ? way : 0), pos.y);
    dir.copyOut(army.vDir);
    army.armyType = side;
    army.isFriend = isAttack;
    army.byCreate(() => done?.());
    this[isAttack ? 'attackArmy' : 'defendArmy'] = army;
    this.container.addEntity(army);
  }

  moveArmy2Pos(side: number, done?: Done): void {
    const army = this.armyOf(side);
    if (!army) {
      done?.(NO_ARMY);
      return;
    }
    const { pos, dir } = this.placeOf(side);
    army.setVelo(VELO_WALK);
    army.setFollow(pos, dir, (isDone) => {
      if (!isDone) return; // another army has taken its place
      army.setVelo(VELO_WALK);
      army.setIdle();
      done?.(code.OK);
    });
  }

  /** The armies fight where they stand. */
  invokeBattle(data: BattleRecord): void {
    this.isBattleEnd = false;
    if (!armiesOf(data).flat().length) {
      this.onBattleEnd();
      return;
    }
    const { attackArmy, defendArmy } = this;
    const fight = new ActionSequence();
    fight.push(new DoBattle(this, { attackArmy, defendArmy, battlePos: batttlePosConst(), data }));
    fight.push(new ActionFunc(() => this.onBattleEnd()));
    this.setAction(fight);
    this.clearTotalTime();
    this.widgetTimeScale.refresh(); // the fight before has set the clock back
    this.startCountup(data.timeLimit ?? 0);
  }
}
