/** @namespace battle */
import { clock } from '#engine/clock';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { getAttr } from '#framework/helpers/records';
import { error, log } from '#framework/log';
import { DataSource } from '#framework/values/dataSource';
import type { ItemCount } from '#ui/rows/items';
import type { Actor } from '../actor/actor.ts';
import { Army } from '../army/army.ts';
import { ARMYTYPE, type BattleArmy, VELO_BATTLE, VELO_WALK } from '../contracts/army.ts';
import { type BattlePos, type RunningBattle, TICK_SEC } from '../contracts/battle.ts';
import { type BattleUnit, UnitAct } from '../contracts/unit.ts';
import type { BattleView } from '../contracts/view.ts';
import { armiesOf, type BattleRecord, BtEvent, Outcome, type UnitRecord } from '../record/record.ts';
import { logProperties } from './battleLog.ts';
import { BattlePlayer } from './battlePlayer.ts';
import { type BattleBrief, makeBrief } from './brief.ts';
import './handlers.ts';
import { followWinners, leaveRecruit } from './recruits.ts';

export enum BattleMode {
  MODE_PREPARE,
  MODE_FIGHT,
  MODE_ENDING,
  MODE_FINISH,
}

/** From the end event to the end of the battle, for the last man to fall. */
const ENDING_MS = 1000;

const { MODE_PREPARE, MODE_FIGHT, MODE_ENDING } = BattleMode;

const outcomes: readonly number[] = Object.values(Outcome);

/** A record that is being replayed on a battle view. */
export class Battle extends Entity implements RunningBattle {
  mode = MODE_PREPARE;
  readonly armies: readonly [BattleArmy, BattleArmy];
  player!: BattlePlayer;
  readonly totalDamage = new DataSource(0);
  readonly brief: BattleBrief;
  /** defeated enemies go over to the winner */
  withRecruit = false;
  recruits: Actor[] | undefined;
  lastRecruitUnit: BattleUnit | undefined;
  /** engine time at which the armies were ready */
  battleBeginTime: number | undefined;
  /** whatever the one who asked for the fight wants to find here */
  otherArg: unknown;
  private isLoop = false;
  private isSkipping = false;
  private reward: readonly ItemCount[] = [];
  private finishTimer: number | undefined;

  constructor(
    readonly scene: BattleView,
    attackArmy: BattleArmy | null,
    defendArmy: BattleArmy | null,
    readonly battlePos: BattlePos,
    readonly data: BattleRecord,
  ) {
    super();
    const [attack, defend] = armiesOf(data);
    const { attackPos, attackDir, defendPos, defendDir } = battlePos;
    this.armies = [
      attackArmy ?? this.makeArmy(attack, attackPos, attackDir, ARMYTYPE.attack),
      defendArmy ?? this.makeArmy(defend, defendPos, defendDir, ARMYTYPE.defend),
    ];
    scene.attackArmy = this.armies[0];
    logProperties('=== 进攻方 ===', attack);
    logProperties('=== 防守方 ===', defend);
    this.brief = makeBrief(data);
  }

  private makeArmy(
    units: UnitRecord[],
    pos: BattlePos['attackPos'],
    dir: BattlePos['attackDir'],
    armyType: number,
  ): BattleArmy {
    const army = new Army(units);
    pos.copyOut(army.vPos);
    dir.copyOut(army.vDir);
    army.armyType = armyType;
    this.scene.container.addEntity(army);
    return army;
  }

  // The record

  get loop(): boolean {
    return this.isLoop;
  }

  /** It begins again and again, until a skip. */
  setLoop(): void {
    this.loops(true);
  }

  private loops(on: boolean): void {
    this.isLoop = on;
    if (this.player) this.player.loop = on;
  }

  get isSkip(): boolean {
    return this.isSkipping;
  }

  get timer(): number {
    return this.player?.timer ?? 0;
  }

  /** Another kind of battle may bring its own. */
  getBattlePlayer(record: BattleRecord): BattlePlayer {
    return new BattlePlayer(this, record);
  }

  protected override onCreate(): void {
    log('battle onCreate');
    this.player = this.getBattlePlayer(this.data);
    this.player.loop = this.isLoop;
    this.scene.battle = this;
  }

  begin(): void {
    this.mode = MODE_FIGHT;
    for (const army of this.armies) army.setVelo(VELO_BATTLE);
  }

  protected override onUpdate(): void {
    if (this.mode === MODE_FIGHT && !this.player.EOF) this.play(director.tickSec);
  }

  private play(dt: number): void {
    this.player.play(dt);
    // a record of the server's may have lost its end; one that is still being written has none yet
    if (this.player.EOF && this.data.decode) this.end(this.outcome());
  }

  /** As the record itself says. */
  private outcome(): number {
    if (this.data.isTimeOut) return Outcome.timeOut;
    return this.data.win ? Outcome.won : Outcome.lost;
  }

  /** Plays the rest at once. */
  skip(): void {
    if (this.mode !== MODE_FIGHT) return;
    log('battle skip');
    this.mode = MODE_ENDING;
    this.loops(false);
    this.isSkipping = true;
    // who comes or has fallen does so between two rounds, as in frames; the battle itself may be about to come
    this.scene.container.flushPending();
    while (!this.player.EOF) {
      this.play(TICK_SEC);
      this.scene.container.flushPending();
    }
    this.isSkipping = false;
  }

  // Beginning and end

  onBattleBegin(init: BattleRecord['init']): void {
    this.scene.updateScale();
    let forming = 1;
    const formed = () => --forming || this.doBattlePreBegin();
    for (const [i, units] of armiesOf({ init }).entries()) {
      const army = this.armies[i];
      if (units.every(({ pos }) => army.unitByPos[pos])) {
        army.setData(units);
        continue;
      }
      forming++;
      army.updateEmbattle(units, army.vPos, army.vDir, formed);
    }
    formed();
  }

  doBattlePreBegin(): void {
    if (this.brief.result !== null) return; // skipped while they were still on their way
    for (const army of this.armies) army.enterBattle();
    this.battleBeginTime = clock.now();
    dispatchEvent(evtd.BATTLE_BEGIN);
  }

  /** The first end counts. */
  end(type: number): void {
    const { brief } = this;
    if (brief.result !== null) return;
    const now = clock.now();
    brief.result = outcomes.includes(type) ? type : this.outcome();
    brief.time = (now - (this.battleBeginTime ?? now)) / 1000;
    for (const unit of brief.units) unit.hpAfter = this.getUnit(unit.sid)?.udata.hp ?? 0;
    this.finishTimer = clock.setTimeout(this.finish, this, ENDING_MS);
    for (const army of this.armies) army.setVelo(VELO_WALK);
    dispatchEvent(evtd.BATTLE_END);
  }

  protected override onDestroy(): void {
    log('battle onDestroy');
    clock.clearTimer(this.finishTimer);
    this.scene.battle = null;
    this.scene.updateScale();
    for (const army of this.armies) if (army.isStart) army.leaveBattle();
    this.dismissRecruits();
  }

  // What others ask

  getBrief(): BattleBrief {
    if (!this.player?.EOF) error('getBrief: not EOF');
    return this.brief;
  }

  /** What the enemies leave when they fall. */
  setReward(reward: readonly ItemCount[]): void {
    this.reward = reward;
    this.brief.reward = reward;
  }

  get lootList(): readonly ItemCount[] {
    return this.reward;
  }

  getUnit(sid: number | null | undefined): BattleUnit | null {
    if (sid === null || sid === undefined) return null;
    const [attack, defend] = this.armies;
    return getAttr<BattleUnit>(attack.unitBySid, sid) ?? getAttr<BattleUnit>(defend.unitBySid, sid) ?? null;
  }

  /** The defenders whom the record kills, in that order; it does not matter how far it has been played. */
  getUnitDeadList(): number[] {
    return this.killedOf(1);
  }

  getPartnerDeadList(): number[] {
    return this.killedOf(0);
  }

  private killedOf(side: 0 | 1): number[] {
    const sids = new Set(armiesOf(this.data)[side].map(({ sid }) => sid));
    const events = this.data.rounds?.flatMap(({ evts }) => evts) ?? [];
    const killed = events.flatMap((event) =>
      event.evt === BtEvent.dead && event.flag === 1 && sids.has(event.tar) ? event.tar : [],
    );
    return [...new Set(killed)];
  }

  // Recruits

  onUnitDead(unit: BattleUnit): void {
    if (this.withRecruit && !unit.army?.isFriend) {
      this.recruits ??= [];
      this.recruits.push(leaveRecruit(this.scene, unit));
    }
    this.scene.onBattleUnitDead(unit);
  }

  private dismissRecruits(): void {
    if (!this.recruits) return;
    const winners = Object.values(this.armies[0].unitByPos).filter(({ currAct }) => currAct !== UnitAct.ACT_DEAD);
    if (this.data.win) {
      followWinners(this.scene, this.recruits, winners, (unit) => {
        this.lastRecruitUnit = unit;
        this.scene.onRecruitEnd(unit);
      });
    }
    for (const recruit of this.recruits) recruit.finish();
  }
}
