/** A finger that drags what lies in a box. From then on the touch belongs to the box, and what was pressed gets no tap. */
import type { Container } from 'pixi.js';
import type { Box } from '../display/box.ts';
import { TOUCH, type Touch } from '../touch.ts';

/** A finger that has moved less is still on its way to a tap. */
const SLACK = 8;

export interface Place {
  x: number;
  y: number;
}

/** Places are in the box's own pixels. */
export interface DragHost {
  pressed(): void;
  /** Whether the box answers a movement in this direction that began on the last of `inside`, all that was touched. */
  takes(horizontal: boolean, inside: Container[]): boolean;
  /** The first call tells where the drag begins, each other one where the finger is now. */
  dragged(place: Place, begins: boolean): void;
  /** The finger is gone. */
  released(dragged: boolean): void;
}

export class Drag {
  private finger: number | undefined;
  private start: Place = { x: 0, y: 0 };
  /** from the stage down to what was pressed; a list may take that away meanwhile */
  private path: Container[] = [];
  private dragging = false;

  constructor(
    private readonly box: Box,
    private readonly host: DragHost,
  ) {
    // "capture": before whatever lies under the finger
    box.on(`${TOUCH.begin}capture`, this.press, this);
    box.on(`${TOUCH.end}capture`, this.release, this);
    box.on(`${TOUCH.tap}capture`, (touch: Touch) => this.dragging && touch.stopImmediatePropagation());
    box.on(TOUCH.move, this.move, this);
    box.on(TOUCH.outside, this.release, this);
    box.on(TOUCH.cancel, this.release, this);
  }

  /** Ends the drag as if the finger had gone. */
  drop(): void {
    if (this.finger === undefined) return;
    this.finger = undefined;
    this.host.released(this.dragging);
  }

  private press(touch: Touch): void {
    if (this.finger !== undefined && this.finger !== touch.pointerId) return; // the first finger has it
    this.finger = touch.pointerId;
    this.start = touch.getLocalPosition(this.box);
    this.path = touch.composedPath().slice() as Container[];
    this.dragging = false;
    this.host.pressed();
  }

  private move(touch: Touch): void {
    if (touch.pointerId !== this.finger) return;
    const place = touch.getLocalPosition(this.box);
    if (this.dragging) {
      this.host.dragged(place, false);
      return;
    }
    const wayX = Math.abs(place.x - this.start.x);
    const wayY = Math.abs(place.y - this.start.y);
    if (Math.max(wayX, wayY) <= SLACK) return;
    if (!this.host.takes(wayX > wayY, this.path.slice(this.path.indexOf(this.box) + 1))) return;
    this.dragging = true;
    for (const other of this.path) if (other !== this.box) other.emit(TOUCH.cancel, touch);
    this.host.dragged(place, true);
  }

  private release(touch: Touch): void {
    if (touch.pointerId === this.finger) this.drop();
  }
}
