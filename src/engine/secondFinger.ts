/**
 * A finger that touches another box than the player's own does. All of it goes the way of real touches: parents hear it,
 * buttons look pressed, rows answer. It is a finger of its own, so what the player's one drags does not move with it.
 */
import type { Container } from 'pixi.js';
import { Box } from './display/box.ts';
import { TOUCH, type Touch } from './touch.ts';

type Phase = (typeof TOUCH)['begin' | 'end' | 'outside' | 'tap'];

export class SecondFinger {
  /** from what is pressed up to the stage, as it was then */
  private path: Container[] = [];
  private held: Touch | undefined;

  press(touch: Touch, target: Container): void {
    this.lift();
    // the drawing library uses its touches again, and the end may come without one
    this.held = Object.assign(Object.create(Object.getPrototypeOf(touch)), touch, { pointerId: -1 - touch.pointerId });
    for (let box: Container | null = target; box; box = box.parent) this.path.push(box);
    this.send(TOUCH.begin, target);
  }

  /** Whoever was pressed and is gone by now has parents that still wait for the end. */
  lift(phase: Phase = TOUCH.outside): void {
    const { path } = this;
    this.path = [];
    const [pressed] = path;
    const there = path.find((box) => box instanceof Box && box.onStage);
    if (there) this.send(there === pressed ? phase : TOUCH.outside, there);
  }

  /** Comes after the end. */
  tap(target: Container): void {
    this.send(TOUCH.tap, target);
  }

  private send(type: Phase, target: Container): void {
    if (!this.held) return;
    this.held.type = type;
    target.dispatchEvent(this.held);
  }
}
