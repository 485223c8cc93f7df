/**
 * A window onto one child that may be larger: dragged, thrown or turned by the mouse wheel, never beyond its ends.
 *
 *     <scroller id="sc" left={0} right={0} top={80} bottom={0}>
 *       <list id="lsItem" flow="tiles" columns={5} gap={12} itemRenderer="inventory.WidgetItem" />
 *     </scroller>
 *
 * It raises `change` whenever the position has changed, `dragEnd` when the finger lets go after a drag, and `scrollEnd`
 * when everything has come to rest after that. Two scrollers go together when each takes over the other's position in
 * its `change`.
 *
 * @namespace ui
 */
import type { Container, FederatedWheelEvent } from 'pixi.js';
import { Box, type Size } from '../display/box.ts';
import { layoutOptions } from '../display/layoutOptions.ts';
import { Drag, type Place } from './drag.ts';
import { ScrollAxis } from './scrollAxis.ts';

/** pixels for a line of a wheel that counts lines */
const WHEEL_LINE = 30;

/** What a child may have that only keeps what is in view. */
interface Windowed {
  viewMoved?(): void;
}

export interface Scroller {
  /** whether a finger scrolls sideways; code can in any case */
  horizontal: boolean;
  /** whether a finger scrolls up and down */
  vertical: boolean;
  /** how far it grows with its content when it has no size of its own */
  maxWidth: number;
  maxHeight: number;
}

export class Scroller extends Box {
  private readonly h = this.axis(() => this.endH);
  private readonly v = this.axis(() => this.endV);
  private readonly drag = new Drag(this, {
    pressed: () => {
      this.halted = this.gliding;
      this.stop();
    },
    takes: (horizontal, inside) => this.follows(horizontal) && !inside.some((box) => isScrolled(box, horizontal)),
    dragged: (place, begins) => this.follow(place, begins),
    released: (dragged) => this.letGo(dragged),
  });
  private finger: Place = { x: 0, y: 0 };
  /** the finger has stopped a throw */
  private halted = false;
  private laidOut: Size = { width: 0, height: 0 };

  constructor() {
    super();
    this.touchEnabled = true; // a drag may begin between the rows
    this.on('wheel', this.turn, this);
  }

  /** The child that scrolls. */
  get viewport(): Box | undefined {
    return this.children.find((child): child is Box => child instanceof Box);
  }

  /** The size of the window as it was laid out last. */
  get view(): Readonly<Size> {
    return this.laidOut;
  }

  get contentWidth(): number {
    const { viewport } = this;
    return viewport ? viewport.preferredWidth * viewport.scaleX : 0;
  }

  get contentHeight(): number {
    const { viewport } = this;
    return viewport ? viewport.preferredHeight * viewport.scaleY : 0;
  }

  /** The largest positions. */
  get endH(): number {
    return Math.max(0, this.contentWidth - this.width);
  }

  get endV(): number {
    return Math.max(0, this.contentHeight - this.height);
  }

  /** How far the content is scrolled to the left. What is set before there is anything to scroll waits for it. */
  get scrollH(): number {
    return this.h.position;
  }
  set scrollH(position: number) {
    this.h.jump(position);
  }

  /** How far the content is scrolled up. */
  get scrollV(): number {
    return this.v.position;
  }
  set scrollV(position: number) {
    this.v.jump(position);
  }

  /** How far a throw carries: 0 not at all, 2 twice as far. */
  get throwSpeed(): number {
    return this.v.glide.speed;
  }
  set throwSpeed(speed: number) {
    this.h.glide.speed = speed;
    this.v.glide.speed = speed;
  }

  /** Ends a throw where it stands. */
  stop(): void {
    this.h.glide.stop();
    this.v.glide.stop();
  }

  /** The content has grown above or to the left of what is in view, which stays where it is. */
  shift(x: number, y: number): void {
    this.h.shift(x);
    this.v.shift(y);
  }

  private axis(end: () => number): ScrollAxis {
    return new ScrollAxis({
      end,
      moved: () => {
        this.place();
        this.emit('change');
      },
      rested: () => this.gliding || this.emit('scrollEnd'),
    });
  }

  private get gliding(): boolean {
    return this.h.glide.running || this.v.glide.running;
  }

  private place(): void {
    const { viewport } = this;
    viewport?.position.set(-this.h.at, -this.v.at);
    (viewport as Windowed | undefined)?.viewMoved?.();
  }

  // Touch

  /** Whether a finger moves the content this way. */
  follows(horizontal: boolean): boolean {
    return horizontal ? this.horizontal && this.endH >= 1 : this.vertical && this.endV >= 1;
  }

  /** The directions in which a finger moves the content. */
  private get open(): ScrollAxis[] {
    return [this.h, this.v].filter((axis) => this.follows(axis === this.h));
  }

  private follow(place: Place, begins: boolean): void {
    const { h, finger } = this;
    this.finger = place;
    for (const axis of this.open) {
      const to = axis === h ? place.x : place.y;
      const from = axis === h ? finger.x : finger.y;
      if (begins) axis.glide.press(to);
      else axis.glide.drag(to);
      if (!begins) axis.move(axis.at + from - to);
    }
  }

  private letGo(dragged: boolean): void {
    if (dragged) {
      for (const axis of this.open) axis.glide.release(axis.at, axis === this.h ? this.endH : this.endV);
      this.emit('dragEnd');
    }
    if ((dragged || this.halted) && !this.gliding) this.emit('scrollEnd');
    this.halted = false;
  }

  private turn(event: FederatedWheelEvent): void {
    const axis = this.open.at(-1);
    if (!axis) return;
    const before = axis.at;
    axis.move(before + (event.deltaY || event.deltaX) * (event.deltaMode ? WHEEL_LINE : 1));
    if (axis.at === before) return; // at its end it leaves the wheel to the scroller around it
    event.stopPropagation();
    this.emit('scrollEnd');
  }

  protected override leaveStage(): void {
    this.drag.drop();
    this.stop();
  }

  // Layout

  protected override measure(): Size {
    return {
      width: Math.min(this.contentWidth, this.maxWidth),
      height: Math.min(this.contentHeight, this.maxHeight),
    };
  }

  protected override arrange(width: number, height: number): void {
    const { viewport } = this;
    if (!viewport) return;
    viewport.isRenderGroup = true; // scrolling then moves one matrix
    // where it does not scroll, the content is as wide or high as the window unless it has a size of its own
    viewport.give(
      this.horizontal || viewport.explicitWidth !== undefined ? undefined : width / viewport.scaleX,
      this.vertical || viewport.explicitHeight !== undefined ? undefined : height / viewport.scaleY,
    );
    this.h.move(this.scrollH);
    this.v.move(this.scrollV);
    this.place();
  }

  protected override resized(width: number, height: number): void {
    this.laidOut = { width, height };
    this.clipRect = { x: 0, y: 0, width, height };
  }

  static {
    layoutOptions(Scroller, {
      horizontal: false,
      vertical: true,
      maxWidth: Number.POSITIVE_INFINITY,
      maxHeight: Number.POSITIVE_INFINITY,
    });
  }
}

const isScrolled = (box: Container, horizontal: boolean): boolean => box instanceof Scroller && box.follows(horizontal);
