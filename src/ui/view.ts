/**
 * The base of every panel, pop-up, fixture bar and scene root.
 *
 * A view comes to the screen by `director.scene.push(view)` and goes by `close`. What it takes through its own
 * operations (timers, tween groups, bindings) ends with it.
 *
 * @namespace kui
 */
import { clock } from '#engine/clock';
import { Component } from '#engine/display/component';
import type { TweenGroup } from '#engine/display/tweenGroup';
import type { SkinNode } from '#engine/skins/format';
import { whenSkinned } from '#engine/skins/theme';
import type { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { CallbackList } from '#framework/actions/callbackList';
import { code } from '#framework/code';
import { contentSize, DESIGN_HEIGHT, DESIGN_WIDTH, director } from '#framework/director';
import { str_t } from '#framework/strings';
import { ActCountdown } from './countdown.ts';
import { ScaleMode, Z } from './layers.ts';
import { showMessage } from './messages/prompts.ts';
import { lendOwned, Owned, type Owner } from './owned.ts';
import type { Scene } from './scene.ts';
import { initUIStr } from './skinTexts.ts';

/** What the main city's head bar shows while a view is on top. */
export interface TitleRecord {
  res?: string;
  resScale?: number;
  showType?: number;
  items?: readonly number[];
}

export interface ViewConfig {
  skin?: string | SkinNode;
  /** a layer of `Z`; 0 or nothing is `Z.PANEL` */
  zOrder?: number;
  /** 0 or nothing: no scaling, and no scale animation when it opens and closes */
  scaleMode?: ScaleMode | 0;
  /** the scene dims everything below the view */
  mask?: boolean;
  /** a tap on the dimmed part closes the view */
  tapOutsideClose?: boolean;
  /** of all views with the same key only the last one stays open */
  excludeKey?: string | string[];
  /** a fixture, such as the head bar: never the top view, never hidden, not closed with the panels, not animated */
  permanent?: boolean;
  /** an overlay of the tutorial: like a fixture, but animated */
  guide?: boolean;
  /** row of table "sound" for the time on top; -1 is silence, 0 changes nothing */
  sound?: number;
  title?: string | TitleRecord;
  /** the bottom bar: n > 0 its tab n, 0 none, -1 the back bar, -2 as the full-screen view below has it */
  bottom?: number;
}

const TWEEN_MS = 300;

let lastTimeoutId = 0;

/** What is taken through these operations ends with the view. */
export interface View extends Owner {}

export class View extends Component {
  readonly config: ViewConfig;
  /** the scene's count of views, which orders equal layers */
  zTail = 0;
  paused = false;
  /** the view that opened this one; `closeAll` goes on with it */
  initiator: View | undefined;

  declare animOpen?: TweenGroup;
  declare animClose?: TweenGroup;

  private layer: number = Z.PANEL;
  private uiScale = 1;
  /** as large as the design, and therefore always as large as the screen */
  private fillsScreen = false;
  /** the height of the screen to which it was fitted last; one of a fixed size has none */
  private fittedTo = 0;
  private inScene: Scene | undefined;
  private tweenClosing = false;
  private scaleClosing = false;
  private readonly owned = new Owned(() => ++lastTimeoutId);
  private invokes: (() => unknown)[] = [];
  private readonly onCreated = new CallbackList();
  private readonly onClosed = new CallbackList();
  private readonly onDestroyed = new CallbackList();
  private returnCall: ((value: unknown) => unknown) | undefined;
  private returnValue: unknown;
  private readonly actCountdown = new ActCountdown(this, str_t);

  constructor(config: ViewConfig) {
    super(config.skin);
    this.config = config;
    if (config.zOrder) this.layer = config.zOrder;
    if (typeof config.excludeKey === 'string') config.excludeKey = [config.excludeKey];
    this.horizontalCenter = 0;
    this.verticalCenter = 0;
    this.resize();
    this.touchEnabled = true; // taps do not fall through to what lies below
    this.isRenderGroup = true;
  }

  // Hooks of the subclasses

  onCreate(): void {}
  onDestroy(): void {}
  onUpdate?(): void;
  /** Only views from a pool have it: they are shown again after they have closed. */
  onReset?(...args: never[]): unknown;
  /** The open animation is over; false when it was cut off. */
  onOpenFinish(_completed?: boolean): void {}
  /** A full screen below the head bar begins below a notch. One with a head of its own moves that down instead. */
  _onResize(): void {
    const { title } = this.config;
    if (!title || title === 'None') return;
    this.height = director.height - director.notchSize;
    this.verticalCenter = director.notchSize / 2;
  }

  // Place

  setTitle(title: string | TitleRecord): void {
    this.config.title = title;
    const head = director.scene?.findLastViewByName('main.WidgetMainHead') as { onTopViewChanged?(): void } | undefined;
    head?.onTopViewChanged?.();
  }

  /** Fits the view to the screen, which has a new size or shows it for the first time. */
  resize(): void {
    const mode = this.resolvedScaleMode();
    if (mode) this.fittedTo = director.height;
    switch (mode) {
      case ScaleMode.FULL_SCREEN:
        this.width = director.width;
        this.height = director.height;
        this.uiScale = 1;
        if (director.notchSize > 0) this._onResize();
        break;
      case ScaleMode.SCALE:
        this.setScale(director.UIScale);
        break;
      case ScaleMode.FIT_DESIGN:
        this.setScale(director.UIFitDesign);
        break;
    }
  }

  /** Before it opens: the screen may have changed since it was made. */
  fitAgain(): void {
    if (this.fittedTo && this.fittedTo !== director.height) this.resize();
  }

  private resolvedScaleMode(): ScaleMode | 0 | undefined {
    if (this.config.scaleMode !== ScaleMode.AUTO) return this.config.scaleMode;
    const { width, height } = this;
    this.fillsScreen ||= width === DESIGN_WIDTH && height === DESIGN_HEIGHT;
    if (this.fillsScreen) return ScaleMode.FULL_SCREEN;
    const fits = width <= contentSize.width && height <= contentSize.height;
    return fits ? ScaleMode.SCALE : ScaleMode.FIT_DESIGN;
  }

  private setScale(scale: number): void {
    this.uiScale = scale;
    this.scaleX = scale;
    this.scaleY = scale;
  }

  /** Nothing below it needs to be drawn. */
  get covers(): boolean {
    return this.config.scaleMode === ScaleMode.FULL_SCREEN;
  }

  get zOrder(): number {
    return this.layer;
  }
  set zOrder(layer: number) {
    if (layer === this.layer) return;
    this.layer = layer;
    this.inScene?._zChanged();
  }

  get scene(): Scene | undefined {
    return this.inScene;
  }

  _setScene(scene: Scene | undefined): void {
    this.inScene = scene;
  }

  // Opening

  /** The scene has just added the view. */
  create(): void {
    initUIStr(this);
    this.onCreate();
    this.playAnimOpen();
    this.onCreated.invoke();
    const invokes = this.invokes;
    this.invokes = [];
    if (invokes.length) whenSkinned(() => !this.destroyed && invokes.some((invoke) => invoke() === true));
  }

  playAnimOpen(time = 0): void {
    if (this.animOpen) {
      this.getTweenGroupControl(this.animOpen).play(time, this.onOpenFinish, this);
    } else if (this.opensAtOnce()) {
      this.onOpenFinish();
    } else {
      const { uiScale } = this;
      this.scaleX = 0;
      this.scaleY = 0;
      tween<View>(this)
        .to({ scaleX: uiScale, scaleY: uiScale }, TWEEN_MS, 'backOut')
        .call(() => this.onOpenFinish());
    }
  }

  private opensAtOnce(): boolean {
    const { scaleMode, permanent } = this.config;
    const stretched = this.left === 0 && this.right === 0;
    return !scaleMode || scaleMode === ScaleMode.FULL_SCREEN || stretched || !!permanent;
  }

  /**
   * Runs after creation, as soon as all skins are there, in this order until one answers true: at most one pop-up offers
   * itself.
   */
  addInvokeDisplay(invoke: () => unknown): void {
    this.invokes.push(invoke);
  }

  addInvokeDisplayAtIndex(invoke: () => unknown, index: number): void {
    this.invokes.splice(index, 0, invoke);
  }

  // Closing

  close(): void {
    if (this.animClose) {
      if (this.tweenClosing) return;
      this.tweenClosing = true;
      this.touchChildren = false; // a second tap on "buy" would buy twice
      this.getTweenGroupControl(this.animClose).play(0, this.doClose, this);
    } else if (this.opensAtOnce()) {
      this.doClose();
    } else if (!this.scaleClosing) {
      this.scaleClosing = true;
      this.touchChildren = false;
      removeTweens(this);
      this.scaleX = this.uiScale;
      this.scaleY = this.uiScale;
      tween<View>(this)
        .to({ scaleX: 0, scaleY: 0 }, TWEEN_MS, 'cubicInOut')
        .call(() => this.doClose());
    }
  }

  doClose(): void {
    this.tweenClosing = false;
    if (this.parent) this.inScene?.pop(this);
    this.onClosed.invoke();
  }

  /** Closes the whole chain of openers. */
  closeAll(): void {
    this.close();
    if (this.initiator?.parent) this.initiator.closeAll();
  }

  /** The director asks before it replaces the scene of this root view; an override decides whether `go` is called. */
  tryClose(go: () => void): void {
    go();
  }

  byCreate(call: () => unknown, self?: unknown): void {
    this.onCreated.push(call, self);
  }

  byClose(call: () => unknown, self?: unknown): void {
    this.onClosed.push(call, self);
  }

  byDestroy(call: () => unknown, self?: unknown): void {
    this.onDestroyed.push(call, self);
  }

  /** Hears the return value once the view is gone: pickers hand their choice back this way. */
  setRetCall(call: (value: never) => unknown, self?: unknown): void {
    this.returnCall = call.bind(self) as (value: unknown) => unknown;
  }

  setRetVal(value: unknown): void {
    this.returnValue = value;
  }

  /** The scene drops the view. */
  override destroy(): void {
    if (this.destroyed) return;
    this.onDestroy();
    this.onDestroyed.invoke();
    this.owned.release();
    removeTweens(this);
    if (this.returnCall) clock.callLater(this.returnCall, null, this.returnValue);
    this.removeFromParent();
    this.inScene = undefined;
    if (this.onReset) {
      this.scaleClosing = false;
      this.touchChildren = true;
    } else super.destroy({ children: true });
  }

  /** The scene calls this once a frame. */
  update(): void {
    if (!this.paused) this.onUpdate?.();
  }

  /** Counts an activity's end down in a label, and by default closes the view when it is over. What has no end shows no label. */
  registerActTimer(
    end: number,
    label: Label,
    textKey: string | null = 'lbEndCountdown2',
    closeAtEnd = true,
    format?: (rest: number) => string,
  ): void {
    const onEnd = () => {
      showMessage(code.ACTIVITY_END);
      this.close();
    };
    this.actCountdown.start({ end, label, textKey, format, onEnd: closeAtEnd ? onEnd : undefined });
  }

  onActTimer(): void {
    this.actCountdown.tick();
  }
}

lendOwned(View);
