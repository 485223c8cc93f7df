/**
 * What a finger has thrown glides on and slows down. It moves nothing itself, it only tells the position:
 *
 *     const glide = new Glide((position) => city.scrollTo(position), () => city.settle());
 *     glide.press(touch.x);  glide.drag(touch.x);  glide.release(city.position, city.end);
 */
import { clock } from '../clock.ts';

/** milliseconds in which the speed falls to about a third */
const SLOWING = 325;
/** pixels in a millisecond: slower is standing still, faster is a false measurement */
const SLOWEST = 0.03;
const FASTEST = 8;
/** how many milliseconds of the finger's way count for its speed */
const MEASURED = 100;

interface Mark {
  time: number;
  at: number;
}

export class Glide {
  /** How far a throw carries: 0 not at all, 2 twice as far. */
  speed = 1;
  /** where it stands while it glides */
  position = 0;

  private end = 0;
  private velocity = 0;
  private time = 0;
  private marks: Mark[] = [];

  /** `ended` is called when a glide has come to rest, not when it was stopped. */
  constructor(
    private readonly moved: (position: number) => unknown,
    private readonly ended: () => unknown = () => undefined,
  ) {}

  get running(): boolean {
    return this.velocity !== 0;
  }

  /** The finger goes down at this place. */
  press(touch: number): void {
    this.stop();
    this.marks = [{ time: clock.now(), at: touch }];
  }

  drag(touch: number): void {
    this.marks = [...this.recent(), { time: clock.now(), at: touch }];
  }

  /** Lets go: what stands at `position` glides on between 0 and `end`, against the finger's way as scrolling does. */
  release(position: number, end: number): void {
    const now = clock.now();
    const marks = this.recent();
    this.marks = [];
    if (marks.length < 2) return;
    const way = marks[0].at - marks[marks.length - 1].at;
    const velocity = (way / Math.max(now - marks[0].time, 1)) * this.speed;
    if (Math.abs(velocity) < SLOWEST) return;
    this.velocity = Math.max(-FASTEST, Math.min(velocity, FASTEST));
    this.position = position;
    this.end = end;
    this.time = now;
    clock.startTick(this.step, this);
  }

  stop(): void {
    this.velocity = 0;
    clock.stopTick(this.step, this);
  }

  private recent(): Mark[] {
    const now = clock.now();
    return this.marks.filter((mark) => now - mark.time <= MEASURED);
  }

  private step(time: number): void {
    const kept = Math.exp((this.time - time) / SLOWING);
    const target = this.position + this.velocity * SLOWING * (1 - kept);
    this.position = Math.max(0, Math.min(target, this.end));
    this.velocity *= kept;
    this.time = time;
    const over = this.position !== target || Math.abs(this.velocity) < SLOWEST;
    if (over) this.stop();
    this.moved(this.position);
    if (over) this.ended();
  }
}
