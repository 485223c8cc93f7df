/**
 * The view on which every fight of the game is seen: the battlefield with its layers, what moves on it, and the fight that
 * is being replayed.
 *
 * @namespace battle
 */
import type { Box } from '#engine/display/box';
import { type Action, ActionState, updateAction } from '#framework/actions/action';
import { director } from '#framework/director';

import { addEventListener, removeEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { getConst } from '#framework/lookups';
import { ScaleMode, Z } from '#ui/layers';
import { sortChildren } from '#ui/sortChildren';
import { View } from '#ui/view';
import type { BattleActor } from '../contracts/actor.ts';
import type { BattleArmy } from '../contracts/army.ts';
import type { RunningBattle } from '../contracts/battle.ts';
import type { BattleUnit } from '../contracts/unit.ts';
import { type BattleView, currentSceneBattle, fieldOf } from '../contracts/view.ts';
import { VFX } from '../skill/vfx.ts';
import { DirtParticle } from '../vis/dirtParticle.ts';
import { setLootFly } from '../vis/loot.ts';
import { FieldContainer } from './fieldContainer.ts';
import { type LayerSet, Layers } from './layers.ts';
import { Spotlight } from './spotlight.ts';
import { TileWorld2 } from './tileWorld2.ts';
import { Totals } from './totals.ts';

/** The figures are many, and change places slowly. */
const FRAMES_BETWEEN_SORTS = 10;

/**
 * Places by row; a place that is in neither list counts as the first row.
 */
const FRONT = { middle: [3, 4, 5], back: [6, 7, 8] };

/**
 * Modes extend this class, hand it an action with setAction and override the empty hooks at its
 * end. The view updates that action and the container each frame, and a pause stops both.
 */
export class SceneBattle extends View implements BattleView {
  readonly world: TileWorld2;
  readonly container = new FieldContainer();
  readonly dirt: DirtParticle;
  /**
   * The set that new effects go into: the plain one, or the lit one while the spotlight has
   * switched it.
   */
  vfxLayers: LayerSet;
  attackArmy: BattleArmy | null = null;
  defendArmy: BattleArmy | null = null;
  lootCount = 0;
  readonly guiScale = 1;
  /**
   * Begins at infinity so that the first updateScale sets it; later calls can only lower it.
   */
  minScale = Number.POSITIVE_INFINITY;
  autoCamera = true;
  /** the mode has told the server how the fight ended */
  reportResult = false;
  /** whom stories call by name */
  readonly cnmObjIndex: Record<string, object> = {};

  private readonly layers: Layers;
  private readonly spotlight: Spotlight;
  private readonly totals = new Totals();
  private shown: RunningBattle | null = null;
  private running?: Action;
  private pauses = 0;
  private sortCounter = 0;

  constructor(mapId: number, soundId?: number) {
    super({ zOrder: Z.BASE, scaleMode: ScaleMode.FULL_SCREEN, sound: soundId, title: 'None', bottom: 0 });
    this.world = new TileWorld2(mapId);
    this.layers = new Layers(this.world);
    this.vfxLayers = this.layers.plain;
    this.spotlight = new Spotlight(this.layers, (set) => {
      this.vfxLayers = set;
    });
    this.dirt = new DirtParticle(this.layerBase);
    // The method is looked up on the instance, so the override of a subclass is what gets
    // registered. onDestroy has to name the same method and target to remove it.
    addEventListener(evtd.BATTLE_BEGIN, this.onBattleBegin, this);
  }

  /**
   * This getter and the next three stay with the plain layers even during a spotlight; vfxLayers
   * is the one that changes.
   */
  get layerBase() {
    return this.layers.plain[1];
  }
  get layerUnit() {
    return this.layers.plain[2];
  }
  get layerVFX() {
    return this.layers.plain[3];
  }
  get layerVFX2() {
    return this.layers.plain[4];
  }
  get layerGUI() {
    return this.layers.gui;
  }
  get mainArmy(): BattleArmy | null {
    return this.attackArmy;
  }

  override onCreate(): void {
    super.onCreate();
    this.addChildAt(this.world, 0);
    director.scene.container.addEntity(this.dirt);
  }

  override onUpdate(): void {
    // Comes first, so that a spotlight which ends now lets the action and the container go on in
    // this same frame.
    if (this.spotlight.update(director.tickSec)) this.endSpotlight();
    const { running } = this;
    // An action may call setAction while it is updated. The last comparison keeps its successor
    // from being thrown away when the old one reports its end.
    if (running && !this.isPaused && updateAction(running) && this.running === running) this.running = undefined;
    this.container.update();
    // Figures are sorted on every tenth update, the two effect layers below on each one.
    if (++this.sortCounter >= FRAMES_BETWEEN_SORTS) {
      this.sortCounter = 0;
      sortChildren(this.layerUnit);
    }
    sortChildren(this.layerVFX);
    sortChildren(this.layerVFX2);
    this.totals.update();
    this.world.update();
  }

  override onDestroy(): void {
    this.container.destroy();
    // Cancels the action that is under way, so that it does not outlive the view.
    this.setAction();
    this.totals.leave();
    this.spotlight.leave();
    removeEventListener(evtd.BATTLE_BEGIN, this.onBattleBegin, this);
    setLootFly();
    super.onDestroy();
  }

  // The fight

  get battle(): RunningBattle | null {
    return this.shown;
  }
  set battle(battle: RunningBattle | null) {
    // Without this a fight that is set twice would be followed twice and add to the totals again.
    if (battle === this.shown) return;
    this.shown = battle;
    this.totals.follow(battle);
    // The spotlight holds one pause; ending it here gives that pause back although its time is not
    // over.
    if (!battle && this.spotlight.active) this.endSpotlight();
  }

  get totalDamage() {
    return this.totals.totalDamage;
  }
  get totalTime(): number {
    return this.totals.totalTime;
  }

  clearTotalDamage(): void {
    this.totals.clearDamage();
  }

  clearTotalTime(): void {
    this.totals.clearTime();
  }

  get action(): Action | undefined {
    return this.running;
  }

  /** One that is under way is cancelled. */
  setAction(action?: Action): void {
    const { running } = this;
    // Cleared before the cancel, so that code called by it finds no running action and cannot
    // cancel the same one again.
    this.running = undefined;
    if (running?.state === ActionState.EXECUTE) {
      running.cancel();
      running.destroy();
    }
    this.running = action;
  }

  // Effects and loot

  addVFX(vfxId: number, pos?: Point): VFX {
    const vfx = new VFX(vfxId);
    // The layer number is an index into the set, whose slot 0 is empty. An effect without a layer
    // is neither shown nor updated by the container here, but the caller still gets it.
    const layer = this.vfxLayers[vfx.cdata.layer as 1];
    if (layer) {
      layer.addChild(vfx.display);
      this.container.addEntity(vfx);
    }
    if (pos) vec2.toPointOut(pos, vfx.display);
    return vfx;
  }

  addLootFly(display: Box): void {
    this.layerVFX.addChild(display);
    this.lootCount++;
  }

  /**
   * Only the count changes; the display is not taken out of its layer here.
   */
  removeLootFly(_display: Box): void {
    this.lootCount--;
  }

  // Standing still

  setPreAnim(actors: readonly BattleActor[], seconds: number): void {
    // A refused spotlight must not pause, because no endSpotlight would follow to take that pause
    // back.
    if (this.spotlight.begin(actors, seconds)) this.onPause();
  }

  private endSpotlight(): void {
    this.spotlight.end();
    this.onResume();
  }

  private get isPaused(): boolean {
    return this.pauses > 0;
  }

  /** Counted: it goes on when everybody who paused it has resumed it. */
  onPause(): void {
    this.pauses++;
    this.container.pause();
    this.running?.pause();
  }

  /**
   * After two pauses the first call leaves 1 and everything stays still; the second leaves 0 and
   * lets it go on. Each call needs an onPause before it, since the count has no lower limit.
   */
  onResume(): void {
    this.pauses--;
    if (this.isPaused) return;
    this.container.resume();
    this.running?.resume();
  }

  // Framing

  getArmyScale(army?: BattleArmy | null): number {
    const stands = (places: readonly number[]) => places.some((place) => army?.unitByPos[place]);
    // The rearmost row with somebody in it decides, so the back is asked first: units on 0, 4 and
    // 7 give row 3. A missing army gives row 1.
    const row = stands(FRONT.back) ? 3 : stands(FRONT.middle) ? 2 : 1;
    return getConst(`CAMERA_SCALE${row}`, 1);
  }

  updateScale(): void {
    const own = this.getArmyScale(this.attackArmy);
    // The defenders count only while a fight is shown: with 1 for the own army and 0.5 for theirs,
    // the scale is 1 before it and 0.5 during it.
    const scale = this.battle ? Math.min(own, this.getArmyScale(this.defendArmy)) : own;
    this.minScale = Math.min(this.minScale, scale);
  }

  // Modes say what follows

  onBattleBegin(): void {}
  onBattleEnd(): void {}
  onLootFly(_display: Box, _itemId: number, _count: number): boolean {
    return false;
  }
  onRecruitEnd(_unit: BattleUnit): void {}
  onBattleUnitDead(_unit: BattleUnit): void {}
}

// Lets code that knows only the contracts find the field. If the current base view is not itself a
// battle view, the one entered for it in fieldOf is taken.
currentSceneBattle.fill(() => {
  const view = director.scene?.baseView;
  return view instanceof SceneBattle ? view : fieldOf.get(view);
});
