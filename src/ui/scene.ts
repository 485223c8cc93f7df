/**
 * The view stack of a scene: its root view and everything pushed on top. Views come and go only in the scene's own
 * step of a frame, never in the middle of a handler.
 *
 * @namespace kui
 */
import type { Container } from 'pixi.js';
import { Group } from '#engine/display/group';
import { Rect } from '#engine/display/rect';
import type { AnyClass } from '#engine/registry';
import { TextInput } from '#engine/text/textInput';
import type { Touch } from '#engine/touch';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { clearSkeletons, createScene } from '#framework/director/ports';
import { Entity } from '#framework/entities/entity';
import { EntityContainer } from '#framework/entities/entityContainer';
import { dispatchEvent, doEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { getClassName, getFunctionName } from '#framework/helpers/classNames';
import { log, warn } from '#framework/log';
import { sound } from '#framework/sound';
import { ScaleMode, Z } from './layers.ts';
import { tap } from './tap.ts';
import type { View } from './view.ts';

declare module '#framework/director/types' {
  interface Shown {
    scene: Scene;
    view: View;
  }
}

/** Music of a full-screen view that names none. */
const DEFAULT_MUSIC = 100020;
/** How much the mask takes away. */
const DIMMED = 0.85;

/** Dims what lies below the view that it serves. */
class Mask extends Rect {
  zOrder = 0;
  zTail = 0;
  owner: View | undefined;
}

type Layered = View | Mask;

const NO_VIEWS: View[] = [];
let lastTail = 0;

export class Scene extends Entity {
  readonly display = new Group();
  /** for what flies above all views, such as rewards on their way to the bag */
  readonly layerFloat = new Group();
  readonly container = new EntityContainer();
  readonly mask = new Mask();
  topView: View | undefined;
  topViewName: string | undefined;

  private pushing: View[] = [];
  private popping: View[] = [];
  /** by class name, in the order of adding */
  private readonly views = new Map<string, View[]>();
  private readonly exclusive = new Map<string, View>();
  private mustOrder = false;
  private mustResize = false;
  /** somebody has tapped since the last frame */
  private tapped = false;

  constructor(readonly baseView: View) {
    super();
    this.layerFloat.touchChildren = false;
    this.mask.color = 0x000000;
    this.mask.touchEnabled = true;
    tap(this.mask, this.onTapMask, this);
    this.fit();
  }

  push(view: View): void {
    this.pushing.push(view);
  }

  pop(view: View): void {
    this.popping.push(view);
  }

  /** It is on the stack, or will be after this frame. */
  holds(view: View): boolean {
    return this.pushing.includes(view) || (view.scene === this && !this.popping.includes(view));
  }

  /** Closes a view, or does not let it come at all. */
  withdraw(view: View): void {
    this.pushing = this.pushing.filter((other) => other !== view);
    if (this.holds(view)) view.close();
  }

  resize(): void {
    this.mustResize = true;
  }

  _zChanged(): void {
    this.mustOrder = true;
  }

  // Look-ups

  /** Callers must not change the list. */
  findViews<V extends View>(cls: AnyClass & { prototype: V }): readonly V[] {
    return (this.views.get(getFunctionName(cls)) ?? NO_VIEWS) as V[];
  }

  findLastView<V extends View>(cls: AnyClass & { prototype: V }): V | null {
    return this.findLastViewByName(getFunctionName(cls)) as V | null;
  }

  findLastViewByName(name: string): View | null {
    return this.views.get(name)?.at(-1) ?? null;
  }

  hideView(cls: AnyClass & { prototype: View }): void {
    const view = this.findLastView(cls);
    if (view) view.visible = false;
  }

  showView(cls: AnyClass & { prototype: View }): void {
    const view = this.findLastView(cls);
    if (view) view.visible = true;
  }

  closeAllPanel(): void {
    for (const view of this.allViews()) {
      if (view.zOrder > Z.BASE2 && !view.config.permanent && !view.config.guide) view.close();
    }
  }

  private allViews(): View[] {
    return [...this.views.values()].flat();
  }

  // Life

  override onCreate(): void {
    this.addView(this.baseView);
    this.mustOrder = true;
  }

  override onUpdate(): void {
    this.tapped = false;
    this.container.update();
    doEvent(evtd.POST_UPDATE);
    for (const view of this.allViews()) view.update();
    this.applyPops();
    this.applyPushes();
    if (this.mustOrder) {
      this.mustOrder = false;
      this.updateZOrder();
    }
    if (this.mustResize) this.applyResize();
  }

  override onDestroy(): void {
    this.container.destroy();
    for (const view of this.allViews()) view.destroy();
    clearSkeletons();
    this.display.destroy({ children: true });
    this.layerFloat.destroy({ children: true });
    if (!this.mask.destroyed) this.mask.destroy();
  }

  private applyPops(): void {
    const popping = this.popping;
    if (!popping.length) return;
    this.popping = [];
    for (const view of popping) this.removeView(view);
    this.mustOrder = true;
  }

  private applyPushes(): void {
    const pushing = this.pushing;
    if (!pushing.length) return;
    this.pushing = [];
    for (const view of pushing) this.addView(view);
    this.mustOrder = true;
  }

  private applyResize(): void {
    this.mustResize = false;
    this.fit();
    for (const view of this.allViews()) view.resize();
  }

  private fit(): void {
    for (const group of [this.display, this.layerFloat, this.mask]) group.setSize(director.width, director.height);
  }

  addView(view: View): void {
    view.zTail = ++lastTail;
    this.display.addChild(view);
    view._setScene(this);
    const name = getClassName(view);
    const alike = this.views.get(name);
    if (alike) alike.push(view);
    else this.views.set(name, [view]);
    const keys = [view.config.excludeKey ?? []].flat();
    const holders = new Set(keys.map((key) => this.exclusive.get(key))); // whoever has several of them closes once
    for (const holder of holders) if (holder !== view) holder?.close();
    for (const key of keys) this.exclusive.set(key, view);
    view.fitAgain();
    view.create();
  }

  private removeView(view: View): void {
    const alike = this.views.get(getClassName(view)) ?? [];
    const at = alike.indexOf(view);
    if (at < 0) {
      warn('scene.removeView: view not found in viewList.');
      return;
    }
    view.destroy();
    alike.splice(at, 1);
    for (const key of view.config.excludeKey ?? []) {
      if (this.exclusive.get(key) === view) this.exclusive.delete(key);
    }
  }

  /**
   * A second tap in the same frame would open the same window once more, before the first one has covered what was tapped:
   * so it does where the page has stood still for a moment. The tutorial's own finger taps within the player's tap.
   */
  passTap(touch: Touch): void {
    if (touch.pointerId < 0) return;
    if (this.tapped && this.pushing.length) touch.stopImmediatePropagation();
    this.tapped = true;
  }

  // Order

  onTapMask(): void {
    if (this.mask.owner?.config.tapOutsideClose) this.mask.owner.close();
  }

  updateZOrder(): void {
    const before = this.topViewName;
    this.placeMask();
    this.display.sortBy(
      (a, b) => (a as Layered).zOrder - (b as Layered).zOrder || (a as Layered).zTail - (b as Layered).zTail,
    );
    const layered = this.display.children as Layered[];
    const panels = layered.filter((child): child is View => child !== this.mask && !isFixture(child as View)).reverse();
    if (panels.length) {
      this.topView = panels[0];
      this.topViewName = getClassName(panels[0]);
    }
    const full = panels.find((view) => view.config.scaleMode === ScaleMode.FULL_SCREEN);
    const covering = panels.findIndex((view) => view.covers);
    panels.forEach((view, i) => {
      view.visible = covering < 0 || i <= covering;
    });
    this.endCoveredTyping();
    if (this.topViewName !== before) this.announceTopView(full);
  }

  /** The page draws the field into which the player types, and so above every view that has come over it. */
  private endCoveredTyping(): void {
    const { typing } = TextInput;
    let view: Container | null | undefined = typing;
    while (view && view.parent !== this.display) view = view.parent;
    if (view && view !== this.topView && !isFixture(view as View)) typing?.blur();
  }

  /** Right under the topmost view that asks for it. */
  private placeMask(): void {
    const { mask, display } = this;
    let owner: View | undefined;
    for (const child of display.children as Layered[]) {
      if (child instanceof Mask || !child.config.mask) continue;
      if (!owner || child.zOrder >= owner.zOrder) owner = child;
    }
    mask.owner = owner;
    // below a view that fills the screen only fixtures are left, which must not shine through
    mask.alpha = owner?.config.scaleMode === ScaleMode.FULL_SCREEN ? 1 : DIMMED;
    if (!owner) {
      display.removeChild(mask);
      return;
    }
    if (mask.parent !== display) display.addChild(mask);
    mask.zOrder = owner.zOrder;
    mask.zTail = owner.zTail - 0.5;
  }

  private announceTopView(full: View | undefined): void {
    const config = this.topView?.config;
    const music = config?.sound ?? (config?.scaleMode === ScaleMode.FULL_SCREEN ? DEFAULT_MUSIC : 0);
    if (music === -1) sound.stopMusic();
    else if (music) sound.play(music, false);
    log('topViewName---->', this.topViewName);
    dispatchEvent(def.TOP_FULL_VIEW_CHANGE, full);
    dispatchEvent(def.TOP_VIEW_CHANGE);
  }
}

const isFixture = (view: View): boolean => !!(view.config.permanent || view.config.guide);

createScene.fill((view) => new Scene(view));
