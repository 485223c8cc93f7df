/**
 * For tests: a whole fight in plain Node, without anything drawn. Time passes when the test says so.
 *
 *     const fight = new FakeFight(duel());
 *     fight.watch(3);
 *     fight.unit(1).udata.hp
 */
import { vi } from 'vitest';
import { clock } from '#engine/clock';
import { Group } from '#engine/display/group';
import { addTheme, clearTheme } from '#engine/skins/theme';
import { removeAllTweens } from '#engine/tween';
import { director } from '#framework/director';
import { EntityContainer } from '#framework/entities/entityContainer';
import type { Point } from '#framework/geometry/vec2';
import { gameCache } from '#framework/pools/gameCache';
import { batttlePosConst } from './army/positions.ts';
import { TICK_SEC } from './contracts/battle.ts';
import { type BattleView, currentSceneBattle } from './contracts/view.ts';
import type { BattleRecord } from './record/record.ts';
import { Battle } from './replay/battle.ts';
import { VFX } from './skill/vfx.ts';
import type { Unit } from './unit/unit.ts';

/** What hangs over the fighters, as far as the fight writes to it. */
const skin = (...ids: string[]) => ({ tag: 'skin', children: ids.map((id) => ({ tag: 'image', id })) });
const life = skin('imHp', 'imHpC', 'imSp', 'imFullSp', 'imSite');
const banner = skin('imHead', 'imName', 'lbHeroName');
banner.children.push({ tag: 'tweenGroup', id: 'open' });
const skins = { HudStd: life, HudStdNoSp: life, HudStdBoss: life, SkillName: banner };

/** Stands in for the view: its containers, its timers and its spotlight. */
export class FakeBattleView {
  readonly container = new EntityContainer();
  readonly bars = new EntityContainer();
  readonly layerUnit = new Group();
  readonly layerVFX = new Group();
  readonly layerGUI = new Group();
  readonly vfxLayers = [undefined, new Group(), this.layerUnit, this.layerVFX, new Group()];
  readonly world = { content: new Group(), camera: { scale: 1 } };
  readonly dirt = { run(_pos: Point): void {} };
  battle: Battle | null = null;
  /** effects that were shown, by their rows, and those that still are */
  readonly shown: VFX[] = [];
  private dark = 0;
  private now = 0;
  private readonly sceneBefore = director.scene;

  constructor() {
    addTheme({ skins });
    vi.spyOn(clock, 'now').mockImplementation(() => this.now);
    clock.startTick(this.frame, this);
    director.scene = { container: this.bars } as typeof director.scene;
    currentSceneBattle.fill(() => this as unknown as BattleView);
  }

  /** In frames of so many seconds. */
  watch(seconds: number, frame = TICK_SEC / 5, look?: () => unknown): void {
    for (let passed = 0; passed < seconds - frame / 2; passed += frame) {
      this.now += frame * 1000;
      director.tickSec = frame;
      clock.advance();
      look?.();
    }
  }

  private frame(): void {
    if (this.dark > 0) {
      this.dark -= director.tickSec;
      if (this.dark <= 0) this.container.resume();
    }
    this.container.update();
    this.bars.update();
  }

  close(): void {
    this.container.destroy();
    this.bars.destroy();
    gameCache.clear();
    removeAllTweens();
    clock.reset();
    clearTheme();
    currentSceneBattle.fill();
    director.scene = this.sceneBefore;
    director.tickSec = 0;
    vi.restoreAllMocks();
  }

  updateScale(): void {}
  onBattleUnitDead(): void {}

  setPreAnim(_actors: unknown, seconds: number): void {
    this.dark = seconds;
    this.container.pause();
  }

  setTimeout(call: (...args: unknown[]) => unknown, self: unknown, delay: number, ...args: unknown[]): number {
    return clock.setTimeout(() => call.apply(self, args), null, delay);
  }

  clearTimeout(id: number): void {
    clock.clearTimer(id);
  }

  addVFX(vfxId: number): VFX {
    const vfx = new VFX(vfxId);
    this.shown.push(vfx);
    this.container.addEntity(vfx);
    return vfx;
  }
}

/** A record that is being replayed, five against five. */
export class FakeFight extends FakeBattleView {
  /** also when the view has it no more */
  readonly replay: Battle;

  constructor(record: BattleRecord) {
    super();
    this.replay = new Battle(this as unknown as BattleView, null, null, batttlePosConst(), record);
    this.container.addEntity(this.replay);
    this.replay.begin();
    this.container.flushPending();
  }

  unit(sid: number): Unit {
    return this.replay.getUnit(sid) as Unit;
  }
}
