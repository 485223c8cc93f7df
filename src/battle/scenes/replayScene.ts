/** A ready scene for one record: both armies walk in, fight it out, and the mode says what follows. */
import { ActionFunc } from '#framework/actions/actionFunc';
import { ActionParallel } from '#framework/actions/actionParallel';
import { ActionSequence } from '#framework/actions/actionSequence';
import { addEventListener, removeEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { pub } from '#framework/pub';
import { sound } from '#framework/sound';
import { Army } from '../army/army.ts';
import { ARMY_FORM_TYPE, ARMYTYPE } from '../contracts/army.ts';
import type { BattlePos } from '../contracts/battle.ts';
import { armiesOf, type BattleRecord, type UnitRecord } from '../record/record.ts';
import { fetchResult } from '../results/resultPanel.ts';
import { DoBattle } from '../view/doBattle.ts';
import { GoBattle } from '../view/goBattle.ts';
import { fetchFigures } from '../view/whenFiguresLoaded.ts';
import { BossHp2 } from '../vis/bossHp2.ts';
import { StagedScene } from './stagedScene.ts';

/** How far behind its place an army begins. */
const BEHIND = 300;
/** The horns that call both armies to the field. */
const CALL = 200204;

export abstract class ReplayScene extends StagedScene {
  /** The server has settled most fights before they are shown. Who claims after the fight sets it to false until then. */
  override reportResult = true;

  constructor(
    skin: string,
    mapId: number,
    readonly battleData: BattleRecord,
    soundId?: number,
    isBoss = false,
  ) {
    super(skin, mapId, soundId, isBoss);
  }

  protected abstract getBattlePos(): BattlePos;
  protected readonly formType: number = ARMY_FORM_TYPE.Normal;

  override onCreate(): void {
    super.onCreate();
    sound.play(CALL);
    this.setUp();
    this.pushBar('main.WidgetMainBottom', 'bottomBattle');
    this.pushBar('main.WidgetMainHead');
    this.isBattleEnd = false;
    this.startCountup(this.battleData.timeLimit ?? 0);
    this.invokeBattle(this.battleData);
    addEventListener(evtd.RECONN_SUCCESS, this.onReconnect, this);
  }

  override onDestroy(): void {
    removeEventListener(evtd.RECONN_SUCCESS, this.onReconnect, this);
    super.onDestroy();
  }

  /** A record without armies was broken: there is an outcome, and nothing to see. */
  invokeBattle(data: BattleRecord, defenderBehind = false): void {
    const [attackers, defenders] = armiesOf(data);
    if (!attackers.length && !defenders.length) {
      this.onBattleEnd();
      return;
    }
    fetchFigures(data);
    const battlePos = this.getBattlePos();
    const coming = new ActionParallel(() => this.fight(data, battlePos));
    coming.push(
      new ActionFunc((done) => {
        this.attackArmy = this.bringArmy(attackers, ARMYTYPE.attack, battlePos, true, done);
      }),
    );
    coming.push(
      new ActionFunc((done) => {
        this.defendArmy = this.bringArmy(defenders, ARMYTYPE.defend, battlePos, defenderBehind, done);
      }),
    );
    this.setAction(coming);
  }

  private bringArmy(units: UnitRecord[], armyType: number, pos: BattlePos, behind: boolean, done: () => void): Army {
    const army = new Army(units, this.formType);
    const isAttack = armyType === ARMYTYPE.attack;
    const place = isAttack ? pos.attackPos : pos.defendPos;
    const way = isAttack ? -BEHIND : BEHIND;
    army.vPos.set(place.x + (behind ? way : 0), place.y);
    (isAttack ? pos.attackDir : pos.defendDir).copyOut(army.vDir);
    army.armyType = armyType;
    army.isFriend = isAttack;
    army.byCreate(() => done());
    this.container.addEntity(army);
    return army;
  }

  private fight(data: BattleRecord, battlePos: BattlePos): void {
    this.createArmyEnd();
    fetchResult(data.win);
    const { attackArmy, defendArmy } = this;
    const config = { attackArmy, defendArmy, battlePos, data };
    const fight = new ActionSequence();
    fight.push(new GoBattle(config));
    fight.push(new DoBattle(this, config));
    fight.push(new ActionFunc(() => this.onBattleEnd())); // stays open: nothing follows by itself
    this.setAction(fight);
  }

  /** Both armies are there. */
  protected createArmyEnd(): void {
    const { widgetBossHp, defendArmy } = this;
    if (!this.isBoss || !widgetBossHp || !defendArmy) return;
    widgetBossHp.visible = true;
    this.container.addEntity(new BossHp2(defendArmy, pub.BOSS_HP_STACK, widgetBossHp));
    this.bindWithFunc(this.totalDamage, () => this.updateDamage());
  }

  protected updateDamage(): void {
    this.widgetBossHp?.setHurt(this.totalDamage.value);
  }

  /** Its report may have been lost with the line. */
  onReconnect(): void {
    if (this.isBattleEnd && !this.reportResult) this.onBattleEnd();
  }
}
