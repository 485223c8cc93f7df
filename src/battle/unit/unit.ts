/** @namespace battle */
import { Label } from '#engine/text/label';
import { tween } from '#engine/tween';
import { director } from '#framework/director';
import { vec2 } from '#framework/geometry/vec2';
import { randomInt, randomSelect } from '#framework/helpers/random';
import { deepCopy, mergeObject } from '#framework/helpers/records';
import { getConst } from '#framework/lookups';
import { query } from '#framework/query';
import { table } from '#framework/table';
import type { EffectRow } from '#hero/rows';
import type { ItemCount, UnitRow } from '#ui/rows/items';
import { Actor } from '../actor/actor.ts';
import { ActorAct, type BattleActor, DieStyle } from '../contracts/actor.ts';
import type { BattleArmy } from '../contracts/army.ts';
import { type BattleUnit, BossType, UnitAct } from '../contracts/unit.ts';
import { currentSceneBattle } from '../contracts/view.ts';
import type { UnitRecord } from '../record/record.ts';
import { prepareSkill } from '../skill/prepareSkill.ts';
import { floatHeal, floatHurt, floatSp } from '../vis/floatText.ts';
import { HudStd } from '../vis/hudStd.ts';
import { getLeadInfo } from './lead.ts';
import { Leaper } from './leaper.ts';
import { getUnitModel } from './unitModel.ts';

/** Rows of "vfx" around a hero with many stars, by his tier. */
const AURAS = [undefined, 800006, 800007, 800008, 800009];
/** Row of "vfx" on soldiers whose hero is struck, how many of them show it, and how many are thrown back by `hitFx`. */
const STRUCK = 2;
const STRUCK_SHARE = 0.4;
/**
 * Indexed by `hitFx`: 0 throws nobody back, 1 about three in ten, 2 all. A value outside the list
 * counts as 0 where it is read.
 */
const HIT_BACK = [0, 0.3, 1];
/** of positions */
const FRONT_ROW = 2;
const FADE_MS = 500;
const FADED = 0.5;
/** between the number of a blow and that of the shield */
const NUMBER_GAP = 30;
/** How many things an enemy leaves, up to but not including the second number. */
const LOOT = { one: [1, 3], last: [4, 7] } as const;

const SID = { color: 0xff0000, gap: 40 };

/** A hero in a fight. */
export class Unit extends Leaper implements BattleUnit {
  static {
    Object.assign(Unit, UnitAct); // scripts know them as battle.Unit.ACT_IDLE
  }

  /**
   * His own deep copy, because blows, healing and `initData` write into it; the record handed in
   * stays as it was. The object itself is kept for the unit's whole life, so others may hold on to
   * it.
   */
  readonly udata: UnitRecord;
  readonly heroCdata: UnitRow;
  /**
   * None without an army, and none again after `onDestroy`.
   */
  hud: HudStd | undefined;
  /**
   * Called once for each death, after the figure has begun to fall and before the unit finishes.
   */
  onDead: () => unknown = () => {};
  /** for developers: by what the record names him */
  private lbSid: Label | undefined;

  constructor(army: BattleArmy | null, record: UnitRecord) {
    const row = table.get('unit', record.hid);
    super(army, getLeadInfo(row.leadType), row.movSpd, row.atkRng);
    this.udata = deepCopy(record);
    this.heroCdata = row;
    // Needs `udata` and `heroCdata`, and the speed set by the parent's constructor, so it comes
    // after them.
    this.makeFigures();
    this.makeHud();
    for (const id of row.skills ?? []) prepareSkill(id); // soldiers may have none
  }

  protected override self(): BattleUnit {
    return this;
  }

  /**
   * Positions 0 and 1 are in front.
   */
  get isMelee(): boolean {
    return this.udata.pos < FRONT_ROW;
  }

  get bossType(): number {
    return this.udata.isBoss ?? BossType.NOT_BOSS;
  }

  /**
   * Starts the list anew with the hero alone at index 0. Other methods count on that place and
   * take everything from index 1 on as soldiers.
   */
  private makeFigures(): void {
    const { star, hid, quality } = this.udata;
    this.hero = new Actor(this, getUnitModel(star, hid, quality), this.heroCdata.scale);
    // `setVelo` tells only the figures present at the time, so a hero made later, as after
    // `revive`, has to be given the current speed.
    this.hero.setVelo(this.velo);
    this.actorList = [this.hero];
    if (!star || !quality) return;
    // The step found for quality and star is the index: step 2 gives 800007. No such row means
    // step 0, which has no aura, and neither has a step beyond the list.
    const aura = AURAS[table.getFromGroup('heroStar', quality, star, null)?.star ?? 0];
    if (aura) this.hero.addVFX(aura);
  }

  /**
   * May be called again at any time: an existing display is kept and only pointed at the unit once
   * more.
   */
  private makeHud(): void {
    if (!this.army) return;
    this.hud ??= new HudStd();
    this.hud.setTarget(this, this.army.isFriend);
  }

  // Life

  protected override onCreate(): void {
    const view = currentSceneBattle();
    for (const figure of this.actorList) view?.container.addEntity(figure);
    // `onDestroy` has let go of the display, so a unit that comes back after `revive` needs a new
    // one here.
    this.makeHud();
    if (this.hud) director.scene.container.addEntity(this.hud);
  }

  protected override onUpdate(): void {
    super.onUpdate();
    // After the parent's update, so the label goes to where the hero is in this frame.
    if (this.lbSid) this.placeSid(this.lbSid);
  }

  protected override onDestroy(): void {
    this.stopCasting();
    // After a death the list is already empty, so the falling figure is not cut short here.
    for (const figure of this.actorList) figure.finish();
    this.hud?.finish();
    this.hud = undefined;
    this.lbSid?.destroy();
    this.lbSid = undefined;
  }

  initData(record: Partial<UnitRecord>): void {
    mergeObject(this.udata, record);
    // Lets `pickTarget` begin again with an even count.
    for (const figure of this.actorList) figure.targetedCount = 0;
    if (query.bt && this.udata.sid) this.showSid();
  }

  private showSid(): void {
    this.lbSid ??= new Label();
    this.lbSid.text = String(this.udata.sid);
    this.lbSid.textColor = SID.color;
    currentSceneBattle()?.layerGUI.addChild(this.lbSid);
    this.placeSid(this.lbSid);
  }

  private placeSid(label: Label): void {
    const { vPos, height } = this.hero;
    label.x = vPos.x;
    label.y = vPos.y - height - SID.gap;
  }

  /**
   * Does nothing for a unit already in the fight or a dead one; `revive` has to come first.
   */
  enterBattle(): void {
    if (this.inBattle || this.currAct === UnitAct.ACT_DEAD) return;
    this.inBattle = true;
    this.makeHud();
    this.hud?.fadeIn();
  }

  leaveBattle(): void {
    if (!this.inBattle) return;
    this.inBattle = false;
    this.stopCasting();
    this.hud?.fadeOut();
    this.undress();
  }

  fadeIn(): void {
    // Starts at half and not at nothing, to match where `fadeOut` ends. Figures without a display
    // are passed over.
    for (const { display } of this.actorList)
      if (display) tween(display).set({ alpha: FADED }).to({ alpha: 1 }, FADE_MS);
  }

  fadeOut(): void {
    for (const { display } of this.actorList) if (display) tween(display).to({ alpha: FADED }, FADE_MS);
  }

  setDead(killed: boolean): void {
    // `enter` refuses the dead, so a second death in the record has no effect: no second loot and
    // no second `onDead`.
    if (!this.isStart || !this.enter(UnitAct.ACT_DEAD)) return;
    // Before the loot is picked, since `pickLoot` asks the army how many are still alive.
    this.army?.setDead(this);
    this.hero.setDead(DieStyle.DIE_HERO, killed ? this.pickLoot() : []);
    this.onDead();
    // Must be emptied before `finish`, or `onDestroy` would finish the figure in the middle of its
    // fall.
    this.actorList = []; // the dying figure goes by itself
    this.leaveBattle();
    this.finish();
  }

  /** The last one of the enemies leaves most. */
  private pickLoot(): ItemCount[] {
    const { army } = this;
    if (!army || army.isFriend) return [];
    const [low, high] = army.liveCount ? LOOT.one : LOOT.last;
    // Picks from a copy of the list; without a battle there is nothing to pick from.
    return randomSelect([...(currentSceneBattle()?.battle?.lootList ?? [])], randomInt(low, high));
  }

  /** He stands up where he fell, or at his place in the army. His army adds him to the fight again. */
  revive(offset?: vec2): void {
    const { army, vPos, vDir } = this;
    // Set directly, because `enter` lets nobody out of death; `setIdle` below would otherwise be
    // refused.
    this.currAct = UnitAct.ACT_IDLE;
    // `setDead` has emptied the list, so he needs a new figure before `setPos` can lay anything
    // out.
    this.makeFigures();
    if (army && offset) this.setPos(vec2.add(army.vPos, offset), army.vDir);
    else this.setPos(vPos, vDir);
    this.setIdle();
  }

  // Numbers

  damage(
    val: number,
    sVal: number | undefined,
    typ: number | undefined,
    effect: EffectRow | null,
    show: boolean,
    source: BattleUnit | null,
  ): void {
    if (!this.isStart) return;
    // A blow of 0 costs nothing and shakes nobody, but its number is still shown below.
    if (val) {
      this.lose(val);
      if (show) this.shakeSoldiers(effect, source);
    }
    // Health is already taken by now, so a blow that is not shown counts just the same.
    if (!show || !this.inBattle) return;
    this.float(floatHurt, val, typ);
    if (sVal && sVal > 0) this.float(floatHurt, sVal, typ, NUMBER_GAP);
  }

  private lose(val: number): void {
    const { udata } = this;
    udata.hp = Math.max(0, udata.hp - val);
    this.hud?.hurt(udata.hp);
    this.hud?.fadeIn();
    // Troops fall by the blow's share of the full health: 100 of 1000 with a `tpMax` of 200 costs
    // 20. Without `tpMax` the result is 0 and `tp` is left alone.
    const troops = ((udata.tpMax ?? 0) * val) / udata.hpMax;
    if (troops > 0) udata.tp = (udata.tp ?? 0) - troops;
  }

  private shakeSoldiers(effect: EffectRow | null, source: BattleUnit | null): void {
    const chance = this.lead.hitBack ? (HIT_BACK[effect?.hitFx ?? 0] ?? 0) : 0;
    // Leaves out the hero at index 0. Each soldier rolls for himself, once for the picture and
    // once for being thrown back.
    for (const soldier of this.actorList.slice(1)) {
      if (Math.random() < STRUCK_SHARE) soldier.addVFX(STRUCK, source?.hero);
      // Whoever is already being thrown back is not started again.
      if (soldier.currAct !== ActorAct.ACT_HITBACK && Math.random() < chance) soldier.setHitBack();
    }
  }

  /** The fallen can be healed. */
  heal(val: number, typ: number | undefined, show: boolean, hpMax?: number): void {
    const { udata, hud } = this;
    // Before the healing, so that the new maximum is the bound: 1000 + 500 with `hpMax` 1200 gives
    // 1200.
    if (hpMax) {
      udata.hpMax = hpMax;
      hud?.setHpMax(hpMax);
    }
    // Healing by 0 can thus serve to change the maximum alone.
    if (!val) return;
    udata.hp = Math.min(udata.hp + val, udata.hpMax);
    hud?.heal(udata.hp);
    hud?.fadeIn();
    if (show && !hpMax) this.float(floatHeal, val, typ);
  }

  setSP(val: number, skill: boolean, show: boolean): void {
    if (!this.isStart) return;
    const { udata, hud } = this;
    // `val` is the new total and not a difference, so the change has to be worked out before `sp`
    // is overwritten.
    const change = val - (udata.sp ?? 0);
    // Without `spMax` the value bounds itself, which leaves only the floor of 0.
    udata.sp = Math.max(0, Math.min(val, udata.spMax ?? val));
    hud?.setSp(udata.sp);
    hud?.fadeIn();
    if (show && skill && change) this.float(floatSp, change);
  }

  /** Troops go with the health. */
  setTP(_val: number): void {}

  /** A number rises from the middle of the hero. */
  private float(fly: typeof floatHurt, amount: number, kind?: number, higher = 0): void {
    const layer = currentSceneBattle()?.layerGUI;
    if (layer) fly(this.vPos, this.vDir, this.hero.height / 2 + higher, layer, amount, kind);
  }

  // Figures

  pickTarget(): BattleActor | undefined {
    const [first, ...others] = this.actorList.filter(({ dead }) => !dead);
    if (!first) return undefined;
    // On a tie the earlier figure stays, so the hero comes first. With three figures at 0 the
    // picks go hero, first soldier, second soldier, and then the hero again.
    const picked = others.reduce((best, figure) => (figure.targetedCount < best.targetedCount ? figure : best), first);
    picked.targetedCount++;
    return picked;
  }

  /** As many as his troops are strong. */
  getPawnCount(): number {
    const { tp = 0, tpMax = 1 } = this.udata;
    const shares = getConst<number[]>('PAWN_COUNT', []);
    // The index of the first share above the present one is the number of soldiers. With shares 0,
    // 0.3 and 0.6, 50 troops of 100 stop at 0.6, so two are left; if no share is above, all three
    // stand.
    const missed = shares.findIndex((share) => share > tp / tpMax);
    // A count fixed by the lead goes before anything worked out from troops.
    return this.lead.count ?? (missed < 0 ? shares.length : missed);
  }

  getMaxPawnCount(): number {
    return this.lead.count ?? getConst<number[]>('PAWN_COUNT', []).length;
  }
}
