/** @namespace battle */
import { tween } from '#engine/tween';
import { startParallel } from '#framework/actions/tasks';
import { type Point, VEC2_ZERO, vec2 } from '#framework/geometry/vec2';
import { getAttr } from '#framework/helpers/records';
import { error } from '#framework/log';
import { table } from '#framework/table';
import { updatePawnShow } from '#player/settings/switches';
import { getHeroQuality } from '#ui/rows/items';
import { Acting } from '../acting.ts';
import { ARMY_FORM_TYPE, ARMYTYPE, type BattleArmy, VELO_ARMY_BATTLE, VELO_WALK } from '../contracts/army.ts';
import { type ActCallback, type BattleUnit, UnitAct } from '../contracts/unit.ts';
import { currentSceneBattle } from '../contracts/view.ts';
import type { UnitRecord } from '../record/record.ts';
import { fullRage } from '../unit/fullRage.ts';
import { getNdir, walk } from '../unit/geometry.ts';
import { Unit } from '../unit/unit.ts';
import { type Leg, legsAlong } from './legs.ts';
import { getArmy10V10Form, getArmyForm2 } from './positions.ts';

/** What it is doing; also static members of `battle.Army`. */
const ArmyAct = { ACT_IDLE: 0, ACT_FOLLOW: 1, ACT_MOVE: 2, ACT_PATH: 3, ACT_BATTLE: 4, ACT_RESPAWN: 5 } as const;

const VANISH_MS = 1000;

const living = (units: Unit[]): Unit[] => units.filter(({ currAct }) => currAct !== UnitAct.ACT_DEAD);

/** What `fromUserEmbattle` needs of a hero. */
interface Card {
  cid: number;
  level: number;
  star: number;
}

/** One side of a fight: where everybody stands, and how they walk together. */
export class Army extends Acting implements BattleArmy {
  static {
    Object.assign(Army, ArmyAct);
  }

  readonly vPos = new vec2();
  readonly vDir = new vec2(1, 1);
  readonly vTarPos = new vec2();
  readonly vTarDir = new vec2(1, 1);
  /** pixels a second, of its own point */
  velo = VELO_WALK;
  armyMoveEnd = false;
  armyType: number = ARMYTYPE.attack;
  isFriend = false;
  unitByPos: Record<number, Unit> = {};
  unitBySid: Record<number, Unit> = {};
  /** in the order in which they fell */
  deadUnit: BattleUnit[] = [];
  /** around the hero figures */
  bound = { x: 0, y: 0, width: 0, height: 0 };
  /** from the army's point to each position, for one of the four headings */
  private form: Record<number, Readonly<vec2>> = {};
  private ndir = -1;
  private lastVelo: number | undefined;
  private path: readonly Leg[] = [];
  /** how many legs of the path have begun */
  private step = 0;

  constructor(
    public data: UnitRecord[],
    readonly formType: number = ARMY_FORM_TYPE.Normal,
  ) {
    super();
  }

  /** The player's formation before a fight: heroes by position. `troops`: how much is left of their soldiers. */
  static fromUserEmbattle(heroes: Readonly<Record<string, Card>>, troops = 1): Army {
    return new Army(Object.entries(heroes).map(([pos, card]) => recordOf(Number(pos), card, troops)));
  }

  get units(): Unit[] {
    return Object.values(this.unitByPos);
  }

  get deadCount(): number {
    return this.deadUnit.length;
  }

  get liveCount(): number {
    return living(this.units).length;
  }

  get hpMax(): number {
    return this.units.reduce((sum, { udata }) => sum + udata.hpMax, 0);
  }

  // The units

  protected override onCreate(): void {
    const { currAct, vPos, vDir } = this;
    this.arrange(vDir, true);
    for (const record of this.data) this.makeUnit(record, vPos, vDir);
    this.updateSid();
    // it was sent off before it was here
    if (currAct === ArmyAct.ACT_FOLLOW || currAct === ArmyAct.ACT_PATH) this.followAll();
    if (currAct === ArmyAct.ACT_RESPAWN) this.comeForth();
  }

  protected override onDestroy(): void {
    for (const unit of this.units) if (unit.manager) unit.finish();
    this.unitByPos = {};
    this.unitBySid = {};
  }

  /** A hero whom the tables do not know is left out, and so is a second one in the same place. */
  private makeUnit(record: UnitRecord, pos: Point, dir: vec2): void {
    if (!table.get('unit', record.hid, null) || this.unitByPos[record.pos]) {
      error(`Army: unit ${record.hid} left out at ${record.pos}`);
      return;
    }
    const unit = new Unit(this, record);
    this.unitByPos[record.pos] = unit;
    if (this.lastVelo !== undefined) unit.setVelo(this.lastVelo);
    unit.setPos(vec2.add(pos, this.form[record.pos]), dir);
    currentSceneBattle()?.container.addEntity(unit);
  }

  updateSid(): void {
    this.unitBySid = Object.fromEntries(this.units.map((unit) => [unit.udata.sid, unit]));
  }

  checkIsInArmy(sid: number): boolean {
    return Object.hasOwn(this.unitBySid, sid);
  }

  setData(records: readonly UnitRecord[]): void {
    for (const record of records) getAttr<Unit>(this.unitByPos, record.pos)?.initData(record);
    this.updateSid();
  }

  updateEmbattle(records: readonly UnitRecord[], pos: vec2, dir: vec2, callback?: () => unknown): void {
    const before = this.units;
    const byHero = new Map(living(before).map((unit) => [unit.udata.hid, unit]));
    this.data = [...records];
    this.unitByPos = {};
    pos.copyOut(this.vPos);
    dir.copyOut(this.vDir);
    this.arrange(dir, true);
    if (!currentSceneBattle()) return;
    let coming = 1;
    const arrived = () => --coming || callback?.();
    for (const record of records) {
      const unit = this.unitByPos[record.pos] ? undefined : byHero.get(record.hid);
      if (!unit) {
        this.makeUnit(record, pos, dir);
        continue;
      }
      byHero.delete(record.hid);
      unit.initData(record);
      this.unitByPos[record.pos] = unit;
      coming++;
      unit.setMove(vec2.add(pos, this.form[record.pos]), dir, unit.lead.idleForm, arrived);
    }
    const kept = new Set(this.units);
    for (const unit of before) if (!kept.has(unit)) unit.finish();
    this.updateSid();
    arrived();
  }

  // The fight

  enterBattle(): void {
    for (const unit of Object.values(this.unitBySid)) unit.enterBattle();
  }

  leaveBattle(): void {
    for (const unit of Object.values(this.unitBySid)) unit.leaveBattle();
  }

  setVelo(velo: number): void {
    this.lastVelo = velo;
    this.velo = velo < 0 ? VELO_ARMY_BATTLE : velo;
    for (const unit of this.units) unit.setVelo(velo);
  }

  setDead(unit: BattleUnit): void {
    if (!this.deadUnit.includes(unit)) this.deadUnit.push(unit);
  }

  /** All of them, each at his place. */
  revive(): void {
    for (const unit of this.deadUnit) this.reviveUnit(unit, this.form[unit.udata.pos]);
  }

  /** Where he fell, or at a place around the army's point. */
  reviveUnit(unit: BattleUnit, offset?: Readonly<vec2>): void {
    this.deadUnit = this.deadUnit.filter((dead) => dead !== unit);
    unit.manager?.flushPending(); // he may have fallen in this very tick, and has to be gone before he can come back
    unit.revive(offset);
    unit.resume();
    currentSceneBattle()?.container.addEntity(unit);
  }

  /** The first who lives. */
  getRandomUnit(): BattleUnit | null {
    return living(this.units)[0] ?? null;
  }

  /** The player wants to see fewer soldiers, or all: heroes fight without any today. */
  updatePawnShow(): void {}

  // Standing and walking

  /** Lays the places out for a heading: who faces right stands as attackers do. */
  private arrange(dir: Point, force = false): void {
    const ndir = getNdir(dir);
    if (ndir === this.ndir && !force) return;
    this.ndir = ndir;
    const place = this.formType === ARMY_FORM_TYPE.TEN_V_TEN ? getArmy10V10Form : getArmyForm2;
    // five against five have no place for the others of ten
    this.form = Object.fromEntries(this.data.map(({ pos }) => [pos, place(ndir, pos) ?? VEC2_ZERO]));
  }

  private begin(act: number, update?: (dt: number) => unknown, callback?: ActCallback): void {
    this.updateFunc = update;
    this.beginAct(act, callback);
  }

  private aim(pos: vec2, dir: vec2): void {
    pos.copyOut(this.vTarPos);
    dir.copyOut(this.vTarDir);
  }

  setIdle(): void {
    this.begin(ArmyAct.ACT_IDLE);
    for (const unit of this.units) unit.setIdle();
  }

  teleport(pos: vec2, dir: vec2): void {
    pos.copyOut(this.vPos);
    dir.copyOut(this.vDir);
    this.arrange(dir);
    for (const unit of this.units) unit.setPos(vec2.add(pos, this.form[unit.udata.pos]), dir);
  }

  /** Its point walks ahead, and everybody keeps his place around it. */
  setFollow(pos: vec2, dir: vec2, callback?: ActCallback): void {
    this.aim(pos, dir);
    this.armyMoveEnd = false;
    this.begin(ArmyAct.ACT_FOLLOW, (dt) => this.guide(dt) && this.arrive(), callback);
    this.arrange(vec2.direction(pos, this.vPos));
    this.followAll();
  }

  /** From point to point, with a turn at each. */
  setPath(points: readonly vec2[], callback?: ActCallback): void {
    this.path = legsAlong(points, this.vPos, this.vDir);
    this.step = 0;
    this.begin(ArmyAct.ACT_PATH, (dt) => this.guide(dt) && this.nextLeg(), callback);
    this.nextLeg();
  }

  private nextLeg(): void {
    const leg = this.path[this.step];
    if (!leg) {
      this.arrive();
      return;
    }
    this.step++;
    this.aim(leg.pos, leg.dir);
    this.armyMoveEnd = false;
    this.arrange(leg.dir);
    this.followAll();
  }

  /** Of the point to which it is on its way, or has come last. */
  getCurrentPathIndex(): number {
    return this.path[this.step - 1]?.point ?? 0;
  }

  private followAll(): void {
    for (const unit of this.units) unit.setFollow(this.form[unit.udata.pos]);
  }

  /** True when everybody is there. */
  private guide(dt: number): boolean {
    if (this.armyMoveEnd) return this.gather();
    if (walk(this.vPos, this.vDir, this.vTarPos, this.velo * dt)) {
      this.armyMoveEnd = true;
      this.vTarDir.copyOut(this.vDir);
      this.arrange(this.vDir);
      this.followAll();
    }
    return false;
  }

  /** Waits for those who are still on their way. */
  private gather(): boolean {
    const units = living(this.units);
    for (const unit of units) if (unit.currAct !== UnitAct.ACT_IDLE && unit.actDone) unit.setIdle();
    return units.every(({ currAct }) => currAct === UnitAct.ACT_IDLE);
  }

  private arrive(): void {
    if (!this.actDone) this.endAct(true);
  }

  /** Everybody walks to his own place; its point stays in their middle. */
  setMove(pos: vec2, dir: vec2, callback?: ActCallback): void {
    this.aim(pos, dir);
    this.begin(ArmyAct.ACT_MOVE, this.stayAmongThem, callback);
    this.arrange(dir);
    for (const unit of this.units) unit.setMove(vec2.add(pos, this.form[unit.udata.pos]), dir);
  }

  private stayAmongThem(): void {
    this.updateBound();
    const { bound, vPos, vDir, vTarPos, vTarDir } = this;
    vPos.set(bound.x + bound.width / 2, bound.y + bound.height / 2);
    if (vec2.equal(vPos, vTarPos)) vTarDir.copyOut(vDir);
    else vec2.directionOut(vTarPos, vPos, vDir);
    if (this.gather()) this.arrive();
  }

  /** Before it is added to the field: everybody comes forth at the army's point, and walks to his place. */
  setRespawn(pos: vec2, dir: vec2, callback?: ActCallback): void {
    this.aim(pos, dir);
    this.begin(ArmyAct.ACT_RESPAWN, undefined, callback);
  }

  private comeForth(): void {
    const { vPos, vDir, vTarPos, vTarDir, units } = this;
    this.arrange(vTarDir);
    const walks = units.map((unit) => (arrived: () => void) => {
      unit.setPos(vPos, vec2.direction(vPos, vTarPos));
      unit.setMove(vec2.add(vTarPos, this.form[unit.udata.pos]), vTarDir, undefined, arrived);
      unit.fadeIn();
    });
    startParallel(walks, () => {
      if (this.currAct !== ArmyAct.ACT_RESPAWN) return;
      vTarPos.copyOut(vPos);
      vTarDir.copyOut(vDir);
      this.endAct(true);
    });
  }

  /** Everybody walks to one point, and vanishes there. */
  rallyAndDisappear(point: vec2, callback?: () => unknown): void {
    const walks = living(this.units).map((unit) => (gone: () => void) => {
      unit.setMove(point, vec2.direction(point, unit.vPos), undefined, () => {
        for (const { display } of unit.actorList) if (display) tween(display).to({ alpha: 0 }, VANISH_MS);
        currentSceneBattle()?.setTimeout(gone, null, VANISH_MS);
      });
    });
    startParallel(walks, () => callback?.());
  }

  updateBound(): void {
    const places = this.units.map(({ hero }) => hero.vPos);
    if (!places.length) return;
    const [xs, ys] = [places.map(({ x }) => x), places.map(({ y }) => y)];
    const [x, y] = [Math.min(...xs), Math.min(...ys)];
    this.bound = { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
  }
}

updatePawnShow.fill(() => currentSceneBattle()?.attackArmy?.updatePawnShow());

/** No event names him: he gets his `sid` from the record of the fight. */
function recordOf(pos: number, { cid, level, star }: Card, troops: number): UnitRecord {
  return {
    ...{ sid: -1 - pos, hid: cid, pos, level, star, quality: getHeroQuality(cid) },
    ...{ hp: 1000, hpMax: 1000, sp: 0, spMax: fullRage(cid), tp: Math.floor(1000 * troops), tpMax: 1000 },
  };
}
