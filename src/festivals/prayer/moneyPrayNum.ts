/** @namespace campaign */
import { clock } from '#engine/clock';
import type { Group } from '#engine/display/group';
import { widget } from '#engine/skins/skinned';
import { Label } from '#engine/text/label';
import { noop } from '#framework/helpers/shared';

/** Digits that run past before it stands still. */
const TURNS = 30;
const CELLS = 3;
const SLOWEST = 1;
/** In heights of a cell: until it is at its fastest, and from where on it brakes. */
const [GROWS, BRAKES] = [0.8, 3];

/** One window of a counter: three cells run past it, each of which shows the next digit when it comes up again. */
export class MoneyPrayNum extends widget('MoneyPrayNum') {
  private delay = 10;
  private tickMax = (18 / 13) * 15;
  private readonly tickMin = SLOWEST;
  private digits: readonly number[] = [0, 1, 2];
  private way = 0;
  private ticksUntil = 0;
  private done: () => unknown = noop;

  constructor() {
    super();
    const { width, height } = this.gpCon;
    this.gpCon.clipRect = { x: 0, y: 0, width, height };
    this.on('leaveStage', this.stop, this);
  }

  config(delay = 10, tickMax = 20): void {
    Object.assign(this, { delay, tickMax });
  }

  reset(): void {
    this.stop();
    this.digits = [0, 1, 2];
    this.way = 0;
    this.draw();
  }

  stop(): void {
    clock.stopTick(this.run, this);
  }

  /** `done` runs once, when the digit stands still. */
  rollTo(digit: number, done: () => unknown): void {
    this.reset();
    this.digits = [...this.digits, ...Array.from({ length: TURNS + 1 }, (_, i) => (digit + i) % 10)];
    this.done = done;
    this.ticksUntil = clock.now();
    clock.startTick(this.run, this);
  }

  private get cell(): number {
    return this.gpCon.height;
  }

  private run(now: number): void {
    const end = (this.digits.length - 1) * this.cell;
    for (; this.ticksUntil < now && this.way < end; this.ticksUntil += this.delay) {
      this.way = Math.min(end, this.way + this.speedAt(end - this.way));
    }
    this.draw();
    if (this.way < end) return;
    this.stop();
    this.done();
  }

  private speedAt(rest: number): number {
    const { cell, tickMax, tickMin, way } = this;
    const begins = tickMin + (tickMax - tickMin) * Math.min(1, way / (GROWS * cell));
    return Math.max(tickMin, Math.min(begins, (tickMax * rest) / (BRAKES * cell)));
  }

  private draw(): void {
    const first = Math.floor(this.way / this.cell);
    for (let place = first; place < first + CELLS; place++) {
      const group = ([this.gp0, this.gp1, this.gp2] as Group[])[place % CELLS];
      const [label] = group.children;
      group.y = place * this.cell - this.way;
      group.visible = place < this.digits.length;
      if (label instanceof Label && group.visible) label.text = String(this.digits[place]);
    }
  }
}
