/**
 * The base of everything on the screen: a Pixi container with a size of its own, a place in its parent's layout,
 * hooks for entering and leaving the stage, and touch on its own rectangle.
 *
 * Sizes are found in one pass before each render. Reading `width` or `height` in between measures what has changed, so
 * it is right at any time; only a size that the parent's layout gives waits for the pass.
 *
 * Plain Pixi objects may only be leaves below a box: a box under a plain container would hear nothing of the stage.
 *
 * @namespace ui
 */
import { Container, type DestroyOptions, Graphics, Matrix, ObservablePoint, type Point } from 'pixi.js';
import { type Area, ClipRect } from './clipRect.ts';
import { type Constraints, placeFree } from './flow.ts';

export interface Size {
  width: number;
  height: number;
}

export interface Box extends Constraints {}

const bend = new Matrix();

export class Box extends Container {
  /** true from entering the stage to leaving it */
  onStage = false;

  private ownWidth: number | undefined;
  private ownHeight: number | undefined;
  private givenWidth: number | undefined;
  private givenHeight: number | undefined;
  private natural: Size | undefined;
  private shownWidth = 0;
  private shownHeight = 0;
  private stale = false;
  private touchable = false;
  private clipped: ClipRect | undefined;
  private hole: Graphics | undefined;
  private depth = 1;
  private bentAt = -1;

  // Size

  override get width(): number {
    return this.givenWidth ?? this.preferredWidth;
  }
  override set width(value: number | undefined) {
    if (Number.isNaN(value)) value = undefined;
    if (value === this.ownWidth && this.givenWidth === undefined) return;
    this.ownWidth = value;
    this.givenWidth = undefined;
    this.invalidate();
  }

  override get height(): number {
    return this.givenHeight ?? this.preferredHeight;
  }
  override set height(value: number | undefined) {
    if (Number.isNaN(value)) value = undefined;
    if (value === this.ownHeight && this.givenHeight === undefined) return;
    this.ownHeight = value;
    this.givenHeight = undefined;
    this.invalidate();
  }

  /** The width set by code or skin; undefined while the content decides. */
  get explicitWidth(): number | undefined {
    return this.ownWidth;
  }
  get explicitHeight(): number | undefined {
    return this.ownHeight;
  }

  /** What the box would take if its parent let it. */
  get preferredWidth(): number {
    return this.ownWidth ?? this.measured().width;
  }
  get preferredHeight(): number {
    return this.ownHeight ?? this.measured().height;
  }

  override setSize(width: number | { width: number; height?: number }, height?: number): void {
    this.width = typeof width === 'number' ? width : width.width;
    this.height = typeof width === 'number' ? (height ?? width) : (width.height ?? width.width);
  }

  /** The size that the content asks for. Kept until something inside changes. */
  protected measure(): Size {
    let width = 0;
    let height = 0;
    for (const child of this.laidChildren()) {
      const x = child.left ?? (child.right === undefined && child.horizontalCenter === undefined ? child.x : 0);
      const y = child.top ?? (child.bottom === undefined && child.verticalCenter === undefined ? child.y : 0);
      width = Math.max(width, x + (child.right ?? 0) + child.preferredWidth * child.scaleX);
      height = Math.max(height, y + (child.bottom ?? 0) + child.preferredHeight * child.scaleY);
    }
    return { width, height };
  }

  private measured(): Size {
    this.natural ??= this.measure();
    return this.natural;
  }

  /** The box or something inside has changed its size or place: it is laid out again before the next render. */
  invalidate(): void {
    let box: Box = this;
    do {
      box.natural = undefined;
      box.stale = true;
      if (!(box.parent instanceof Box)) {
        staleRoots.add(box);
        return;
      }
      box = box.parent;
    } while (!box.stale || box.natural);
  }

  /** The content was redrawn, as a clock's text is: the layout runs again only if it asks for another size now. */
  protected contentChanged(): void {
    if (this.ownWidth !== undefined && this.ownHeight !== undefined) return;
    const before = this.natural;
    if (before) {
      const { width, height } = this.measure();
      this.natural = { width, height };
      const sameWidth = this.ownWidth !== undefined || width === before.width;
      if (sameWidth && (this.ownHeight !== undefined || height === before.height)) return;
    }
    this.invalidate();
  }

  /** Called by the parent's layout; undefined leaves a measure to the box itself. */
  give(width: number | undefined, height: number | undefined): void {
    if (width === this.givenWidth && height === this.givenHeight) return;
    const before = this.givenWidth;
    this.givenWidth = width;
    this.givenHeight = height;
    this.stale = true;
    if (width !== before && this.heightFollowsWidth) this.invalidate();
  }

  /** The width that is already settled, whatever the content asks for. */
  protected get settledWidth(): number | undefined {
    return this.givenWidth ?? this.ownWidth;
  }

  /** Wrapped text and tiles measure anew when they are given another width. */
  protected get heightFollowsWidth(): boolean {
    return false;
  }

  /** Brings this box and everything below it up to date: parents first, since they give sizes. */
  layOut(): void {
    this.stale = false;
    const { width, height } = this;
    if (width !== this.shownWidth || height !== this.shownHeight) {
      this.shownWidth = width;
      this.shownHeight = height;
      this.resized(width, height);
      this.emit('resize');
    }
    this.arrange(width, height);
    for (const child of this.children) if (child instanceof Box && child.stale) child.layOut();
  }

  /** Whether it is there at all: what is merely invisible leaves a gap in its row. */
  get showing(): boolean {
    return this.visible && this.inLayout;
  }
  set showing(showing: boolean) {
    this.visible = showing;
    this.inLayout = showing;
  }

  /** The size on the screen has changed. */
  protected resized(_width: number, _height: number): void {}

  /** Gives the children their places and sizes. */
  protected arrange(width: number, height: number): void {
    placeFree(this.laidChildren(), width, height);
  }

  /** The children that take part in the layout. */
  protected laidChildren(): Box[] {
    return this.children.filter((child): child is Box => child instanceof Box && child.inLayout);
  }

  // Scale and anchor as plain numbers, as tweens and skins need them

  get scaleX(): number {
    return this.scale.x;
  }
  set scaleX(value: number) {
    this.scale.x = value;
    this.moved();
  }

  get scaleY(): number {
    return this.scale.y;
  }
  set scaleY(value: number) {
    this.scale.y = value;
    this.moved();
  }

  /** The point of the box that stands on its `x` and about which it turns and grows. */
  get anchorX(): number {
    return this.pivot.x;
  }
  set anchorX(value: number) {
    this.pivot.x = value;
    this.moved();
  }

  get anchorY(): number {
    return this.pivot.y;
  }
  set anchorY(value: number) {
    this.pivot.y = value;
    this.moved();
  }

  /** A place that constraints decide depends on scale and anchor. */
  private moved(): void {
    if (CONSTRAINTS.some((name) => this[name] !== undefined) && this.parent instanceof Box) this.parent.invalidate();
  }

  /** What a finger makes of its size: 1 is at rest. It changes about its middle, and the layout knows nothing of it. */
  get pressed(): number {
    return this.depth;
  }
  set pressed(depth: number) {
    if (depth === this.depth) return;
    this.depth = depth;
    if (!this.destroyed) this._onUpdate();
  }

  override updateLocalTransform(): void {
    super.updateLocalTransform();
    const { depth } = this;
    if (depth === 1 || this.bentAt === this._didContainerChangeTick) return; // nothing to do, or nothing was computed anew
    this.bentAt = this._didContainerChangeTick;
    bend.set(depth, 0, 0, depth, (this.width * (1 - depth)) / 2, (this.height * (1 - depth)) / 2);
    this.localTransform.append(bend);
  }

  // Clipping

  /** Only this part is seen; undefined shows all. Its numbers can be tweened: `tween(bar.clipRect).to({ width: 90 }, 300)` */
  get clipRect(): Area | undefined {
    return this.clipped;
  }
  set clipRect(area: Area | undefined) {
    this.clipped = area && new ClipRect(area, () => this.applyClip());
    this.applyClip();
  }

  protected applyClip(): void {
    const seen = this.clipped;
    if (this.destroyed) return;
    if (seen && !this.hole) {
      this.hole = new Graphics().rect(0, 0, 1, 1).fill(0xffffff);
      this.addChild(this.hole);
      this.mask = this.hole;
    } else if (!seen && this.hole) {
      this.mask = null;
      this.hole.destroy();
      this.hole = undefined;
    }
    this.hole?.position.set(seen?.x, seen?.y);
    this.hole?.scale.set(seen?.width, seen?.height);
  }

  // Stage

  // An override calls the one of its base class, since images, labels, buttons and lists rely on theirs

  /** The box now stands on the stage; its children hear after it. */
  protected enterStage(): void {}

  /** The box has left the stage; its children hear after it. */
  protected leaveStage(): void {}

  override addChild<U extends Container[]>(...children: U): U[0] {
    for (const child of children) {
      super.addChild(child);
      this.adopt(child);
    }
    return children[0];
  }

  override addChildAt<U extends Container>(child: U, index: number): U {
    super.addChildAt(child, index);
    this.adopt(child);
    return child;
  }

  override removeChild<U extends Container[]>(...children: U): U[0] {
    for (const child of children) {
      if (child.parent !== this) continue;
      super.removeChild(child);
      Box.settle(child, false);
    }
    this.invalidate();
    return children[0];
  }

  override removeChildren(from?: number, to?: number): Container[] {
    const removed = super.removeChildren(from, to);
    for (const child of removed) Box.settle(child, false);
    if (this.hole && !this.destroyed && !this.hole.parent) {
      removed.splice(removed.indexOf(this.hole), 1);
      this.addChild(this.hole); // whoever empties the box does not mean its clipping
    }
    this.invalidate();
    return removed;
  }

  /** Sorts the children in place: the last one is drawn on top. Nothing is put together anew when they are in order. */
  sortBy(compare: (a: Container, b: Container) => number): void {
    const { children } = this;
    if (children.every((child, i) => !i || compare(children[i - 1], child) <= 0)) return;
    children.sort(compare);
    const group = this.renderGroup || this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  /**
   * Frees the box for good. Late replies may still write to its members, as they do in every panel that was closed
   * while it waited: that changes nothing and fails nowhere.
   */
  override destroy(options?: DestroyOptions): void {
    if (this.destroyed) return;
    super.destroy(options);
    if (!this.hole?.destroyed) this.hole?.destroy();
    const ignored = new ObservablePoint({ _onUpdate() {} }, 0, 0);
    Object.assign(this, { _position: ignored, _scale: ignored, _pivot: ignored, _origin: ignored, _skew: ignored });
  }

  private adopt(child: Container): void {
    Box.settle(child, this.onStage);
    if (child instanceof Box) child.invalidate();
  }

  /** Tells a subtree that it entered or left the stage; what handlers add or remove meanwhile is respected. */
  private static settle(node: Container, onStage: boolean): void {
    if (node instanceof Box) {
      if (node.onStage === onStage) return;
      node.onStage = onStage;
      if (onStage) node.enterStage();
      else node.leaveStage();
      node.emit(onStage ? 'enterStage' : 'leaveStage');
      if (node.onStage !== onStage) return;
    }
    for (const child of node.children.slice()) {
      if (child.parent === node && (!(node instanceof Box) || node.onStage === onStage)) Box.settle(child, onStage);
    }
  }

  // Touch

  /** Whether the box's own rectangle takes touches; its children do in any case unless `touchChildren` is off. */
  get touchEnabled(): boolean {
    return this.touchable;
  }
  set touchEnabled(on: boolean) {
    this.touchable = on;
    this.eventMode = on ? 'static' : 'passive';
  }

  get touchChildren(): boolean {
    return this.interactiveChildren !== false;
  }
  set touchChildren(on: boolean) {
    this.interactiveChildren = on;
  }

  /** Pixi asks this of everything under a touchable parent. Children may reach beyond the box and are still hit. */
  containsPoint(point: Point): boolean {
    return this.touchable && point.x >= 0 && point.y >= 0 && point.x < this.shownWidth && point.y < this.shownHeight;
  }
}

const CONSTRAINTS = [
  'left',
  'right',
  'top',
  'bottom',
  'horizontalCenter',
  'verticalCenter',
  'percentWidth',
  'percentHeight',
] as const;

// Each constraint is an accessor whose change has the parent laid out again.
for (const name of [...CONSTRAINTS, 'inLayout'] as const) {
  const key = Symbol(name);
  Object.defineProperty(Box.prototype, name, {
    configurable: true,
    get(this: Record<symbol, unknown>) {
      return this[key];
    },
    set(this: Box & Record<symbol, unknown>, value: unknown) {
      const next = Number.isNaN(value) ? undefined : value;
      if (this[key] === next) return;
      this[key] = next;
      if (next === undefined) this.give(undefined, undefined);
      this.invalidate();
    },
  });
  (Box.prototype as unknown as Record<symbol, unknown>)[key] = name === 'inLayout' ? true : undefined;
}

const staleRoots = new Set<Box>();

/** The layout pass: runs before each render, and does nothing when nothing has changed. Returns how often it ran. */
export function layOutAll(): number {
  let rounds = 0;
  // wrapped text may ask for a second round; more means that two layouts never agree
  for (; staleRoots.size && rounds < 5; rounds++) {
    const roots = [...staleRoots];
    staleRoots.clear();
    for (const root of roots) if (!root.destroyed && !(root.parent instanceof Box)) root.layOut();
  }
  return rounds;
}
