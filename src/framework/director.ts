/**
 * Owns the screen and the clock: one scene at a time, and the order of work in each frame.
 *
 * @namespace global
 */
import { clock } from '#engine/clock';
import { TOUCH, type Touch, tapIgnored } from '#engine/touch';
import { findTarget } from './director/findTarget.ts';
import { FrameCalls } from './director/frameCalls.ts';
import { clearClockRemove, createScene } from './director/ports.ts';
import { type Root, Screen } from './director/screen.ts';
import type { GameScene, GameView } from './director/types.ts';
import { viewState } from './director/viewState.ts';
import { WaitCount } from './director/waitCount.ts';
import { EntityContainer } from './entities/entityContainer.ts';
import { dispatchEvent } from './events.ts';
import { evtd } from './evtd.ts';
import { assert } from './log.ts';
import { gameCache } from './pools/gameCache.ts';
import { sound } from './sound.ts';
import { timer } from './time/timer.ts';

/** However long a frame was, the game moves on by no more. */
const LONGEST_TICK = 100;

export class Director extends Screen {
  /** Unset until `start`; from then on there always is one. */
  scene!: GameScene;
  /** length of this frame */
  tickMs = 0;
  tickSec = 0;
  /** sum of all of them */
  totalTick = 0;

  private _newScene: GameScene | undefined;
  private _lastTick: number | undefined;
  private _root_container: EntityContainer | undefined;
  private _wait!: WaitCount;
  private readonly _frameCalls = new FrameCalls();

  /** Once, before `start`. */
  init(root: Root): void {
    this.open(root);
    this._wait = new WaitCount(this._layerTop);
    root.touchEnabled = true;
    root.on(`${TOUCH.tap}capture`, (touch: Touch) => this.scene?.passTap(touch));
    root.on(TOUCH.tap, this.onGlobalTap, this);
    tapIgnored.fill((touch) => this.onGlobalTap(touch));
    clock.callLater(dispatchEvent, null, evtd.INIT);
    sound.initSoundSystem();
    clock.startTick(this._frameCalls.onFrame, this._frameCalls);
  }

  /** Shows the first scene; from now on the frames run. */
  start(view: GameView): void {
    assert(!this.scene, 'a scene is already exists!');
    clock.startTick(this.onUpdate, this);
    this.scene = createScene(view);
    this.scene.create();
    this.addScene();
  }

  /** Ends the frames, for tests. */
  end(): void {
    clock.stopTick(this.onUpdate, this);
    clock.stopTick(this._frameCalls.onFrame, this._frameCalls);
    tapIgnored.fill();
    this.close();
  }

  /** One frame. */
  onUpdate(time: number): boolean {
    this.tickMs = this._lastTick === undefined ? 0 : Math.min(time - this._lastTick, LONGEST_TICK);
    this.tickSec = this.tickMs / 1000;
    this.totalTick += this.tickMs;
    this._lastTick = time;

    timer.onUpdate();
    this._root_container?.update();
    this.scene.update();
    this._wait.update();
    if (this._newScene) this.switchScene();
    return false;
  }

  private switchScene(): void {
    const { display, layerFloat } = this.scene;
    this.scene.destroy();
    gameCache.clear();
    clearClockRemove();
    this._layerScene.removeChild(display, layerFloat);
    dispatchEvent(evtd.CHANGE_SCENE);
    this.scene = this._newScene as GameScene;
    this._newScene = undefined;
    this.addScene();
    this.scene.create();
    this.scene.update();
  }

  private addScene(): void {
    this._layerScene.addChild(this.scene.display, this.scene.layerFloat);
  }

  /**
   * Replaces the scene at the end of a frame. Unless `immediate`, the root view of the present one is asked first, and
   * may keep it. `before` runs when the change is settled, `afterCreate` in the new scene.
   */
  changeScene(view: GameView, immediate = false, before?: () => unknown, afterCreate?: () => unknown): void {
    const change = () => {
      this._newScene = createScene(view);
      if (afterCreate) this._newScene.byCreate(afterCreate);
      before?.();
    };
    if (immediate) change();
    else this.scene.baseView.tryClose(change);
  }

  override resize(): void {
    super.resize();
    // one that is on its way was made for the size of before
    for (const scene of [this.scene, this._newScene]) scene?.resize();
  }

  /** Lives as long as the client: for what outlasts scenes. */
  get rootContainer(): EntityContainer {
    this._root_container ??= new EntityContainer();
    return this._root_container;
  }

  onGlobalTap(touch: Touch): void {
    dispatchEvent(evtd.TAP, touch);
  }

  /** Each true must be followed by a false; the wait widget stands in between. */
  showLoad(on: boolean): void {
    this._wait.showLoad(on);
  }

  resetLoad(): void {
    this._wait.resetLoad();
  }

  /** Calls after so many rendered frames. */
  setFrameOut(frames: number, fn: () => unknown, self?: unknown): void {
    this._frameCalls.add(frames, fn, self);
  }

  // What the tutorial asks

  getTopView(): GameScene['topView'] {
    return this.scene?.topView;
  }

  getTopViewName(): string | undefined {
    return this.scene?.topViewName;
  }

  /** -1 without a top view. */
  getTopViewState(): number {
    const view = this.getTopView();
    return view ? viewState(view) : -1;
  }

  findTargetByPath(path: readonly string[] | undefined): unknown {
    return findTarget(this.scene, path);
  }
}

export { contentSize, DESIGN_HEIGHT, DESIGN_WIDTH } from './director/contentSize.ts';

/** The client's only one. */
export let director = new Director();

/** Ends it and begins anew, for tests. */
export function resetDirector(): void {
  director.end();
  director = new Director();
}
