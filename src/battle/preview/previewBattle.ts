/**
 * A fight of the client's own, to look at skills without a server: who acts when, whom it finds, how far it flies. Its
 * numbers are no rules of the game. It writes a record, which can be replayed while it grows.
 *
 * @namespace preview
 */
import { clock } from '#engine/clock';
import type { Point } from '#framework/geometry/vec2';
import { table } from '#framework/table';
import type { EffectRow } from '#hero/rows';
import { type BattleEvent, type BattleRecord, BtEvent, Outcome, type Round } from '../record/record.ts';
import { PreviewArmy } from './previewArmy.ts';
import type { PreviewProjectile } from './previewProjectile.ts';
import type { PreviewSkill } from './previewSkill.ts';
import type { PreviewRecord, PreviewUnit } from './previewUnit.ts';
import { calSkillEffect } from './skillEffects.ts';
import { Camp, EffectState, MAX_TICK, ProjectileState } from './terms.ts';

const TICKS_A_FRAME = 5;

/** Codes from here on look for somebody on the own side. */
const OWN = 200;

export class PreviewBattle {
  tick = 1;
  readonly battleData: BattleRecord & { rounds: Round[] };
  currentRound: Round = { id: 0, evts: [] };
  readonly attacker: PreviewArmy;
  readonly defender: PreviewArmy;
  /** in the order in which they act */
  readonly unitsBySpeed: readonly PreviewUnit[];
  projectiles: PreviewProjectile[] = [];
  isEnd = false;

  constructor(attack: PreviewRecord[], defend: PreviewRecord[]) {
    this.attacker = new PreviewArmy(this, Camp.Attack, attack);
    this.defender = new PreviewArmy(this, Camp.Defend, defend);
    this.unitsBySpeed = [...this.attacker.units, ...this.defender.units];
    const outcome = { win: false, isAllDead: false, isTimeOut: false, timeLimit: MAX_TICK };
    this.battleData = { init: { armies: [attack, defend] }, rounds: [], ...outcome };
  }

  get unitsBySid(): Readonly<Record<number, PreviewUnit>> {
    return { ...this.attacker.unitsBySid, ...this.defender.unitsBySid };
  }

  /** It runs well ahead of a replay. */
  onStart(): void {
    clock.startTick(this.onFrame, this);
  }

  private onFrame(): void {
    for (let i = 0; i < TICKS_A_FRAME; i++) this.onUpdate();
  }

  onUpdate(): void {
    if (this.isEnd) return;
    this.currentRound = { id: this.tick, evts: [] };
    for (const unit of this.unitsBySpeed) unit.updateBuff();
    for (const unit of this.unitsBySpeed) unit.onUpdate();
    for (const missile of this.projectiles) missile.onUpdate(); // also those that have come meanwhile
    this.projectiles = this.projectiles.filter(({ state }) => state !== ProjectileState.noactive);
    this.checkEnd();
    if (this.currentRound.evts.length) this.battleData.rounds.push(this.currentRound);
    this.tick++;
  }

  private checkEnd(): void {
    const { attacker, defender, tick } = this;
    if (!attacker.livesUnits.length) this.end(Outcome.lost);
    else if (!defender.livesUnits.length) this.end(Outcome.won);
    else if (tick >= MAX_TICK) this.end(Outcome.timeOut);
  }

  private end(type: number): void {
    this.addBtEvent({ evt: BtEvent.end_battle, type });
    this.destroy();
  }

  destroy(): void {
    this.isEnd = true;
    clock.stopTick(this.onFrame, this);
  }

  addBtEvent(event: BattleEvent): void {
    this.currentRound.evts.push(event);
  }

  private armyOf({ army }: PreviewUnit, isOwn: boolean): PreviewArmy {
    return (army === this.attacker) === isOwn ? this.attacker : this.defender;
  }

  /** An effect that finds nobody takes the one whom its caster is after. */
  findTargets(unit: PreviewUnit, row: EffectRow): PreviewUnit[] {
    const code = row.target ?? 0;
    const isOwn = code >= OWN;
    const found = this.armyOf(unit, isOwn).getEffectTargets(unit, code, row);
    return found.length || isOwn || !unit.target ? found : [unit.target];
  }

  findTargetsByRoad(unit: PreviewUnit, toward: Point, halfWidth: number, length = 0): PreviewUnit[] {
    return this.armyOf(unit, false).findAllEnemyInRect(unit.vPos, toward, halfWidth, length);
  }

  findNewTarget(unit: PreviewUnit): PreviewUnit | undefined {
    return this.armyOf(unit, false).findNearestTarget(unit);
  }

  /** What follows a blow, a flight or a leap. */
  applyEffects(ids: readonly number[], skill: PreviewSkill, src: PreviewUnit, tar: PreviewUnit): void {
    for (const id of ids) {
      const cdata = table.get('effect', id, null);
      const effect = { id, skill, src, tar, state: EffectState.active, endTime: this.tick, delay: 0 };
      if (cdata) calSkillEffect(this, { ...effect, cdata });
    }
  }

  onUnitDead(dead: PreviewUnit, killer: PreviewUnit): void {
    dead.army.onUnitDead();
    this.addBtEvent({ evt: BtEvent.dead, src: killer.sid, tar: dead.sid, flag: 1 });
  }
}
