/**
 * The one clock of the engine. Everything that moves reads it: frame ticks, tweens, timers, skeletons, clips.
 * Its time is the wall clock times `speed`; a change of speed never makes it jump.
 */
import { isOlder, released, taken } from './live.ts';

type Callback = (...args: never[]) => unknown;

interface Timer {
  id: number;
  due: number;
  /** 0 for a timeout */
  every: number;
  run(): void;
}

interface Tick {
  call: (time: number) => unknown;
  self: unknown;
  stopped: boolean;
}

export class Clock {
  private baseTime = 0;
  private baseWall: number;
  private rate = 1;
  private timers = new Map<number, Timer>();
  private ticks: Tick[] = [];
  private later: (() => void)[] = [];
  private nextId = 1;
  private running = true;
  /** A timer runs that is older than the count of what is out: one that it arms anew takes its place. */
  private renewing = false;

  /** `follower` has its frames together with this one. */
  constructor(
    private readonly wall: () => number = () => performance.now(),
    private readonly follower?: Clock,
  ) {
    this.baseWall = wall();
  }

  /** Engine time in milliseconds. */
  now(): number {
    return this.baseTime + (this.wall() - this.baseWall) * this.rate;
  }

  get speed(): number {
    return this.rate;
  }

  set speed(rate: number) {
    this.baseTime = this.now();
    this.baseWall = this.wall();
    this.rate = rate;
  }

  /** While paused nothing runs; time itself goes on, so what is due runs after `resume`. */
  pause(): void {
    this.running = false;
  }

  resume(): void {
    this.running = true;
  }

  get paused(): boolean {
    return !this.running;
  }

  /** One frame: due timers in the order of their time, then ticks, then what was called for later. */
  advance(): void {
    if (!this.running) return;
    this.follower?.advance();
    const time = this.now();
    this.runTimers(time);
    for (const tick of this.ticks.slice()) if (!tick.stopped) tick.call.call(tick.self, time);
    this.runLater();
  }

  /** Calls `call` with the engine time in every frame until `stopTick`. The same pair is kept once. */
  startTick(call: (time: number) => unknown, self?: unknown): void {
    if (this.ticks.some((tick) => tick.call === call && tick.self === self)) return;
    const tick = { call, self, stopped: false };
    taken('tick', tick);
    this.ticks.push(tick);
  }

  stopTick(call: (time: number) => unknown, self?: unknown): void {
    const at = this.ticks.findIndex((tick) => tick.call === call && tick.self === self);
    if (at < 0) return;
    const [tick] = this.ticks.splice(at, 1);
    tick.stopped = true;
    released(tick);
  }

  /** Calls once at the end of this frame; what is queued while the queue runs waits for the next frame. */
  callLater<F extends Callback>(call: F, self?: unknown, ...args: Parameters<F>): void {
    this.later.push(() => call.apply(self as never, args));
  }

  setTimeout<F extends Callback>(call: F, self: unknown, delay: number, ...args: Parameters<F>): number {
    return this.arm(delay, 0, () => call.apply(self as never, args));
  }

  /** Runs at most once a frame, however short the interval. */
  setInterval<F extends Callback>(call: F, self: unknown, delay: number, ...args: Parameters<F>): number {
    return this.arm(delay, Math.max(delay, 1), () => call.apply(self as never, args));
  }

  /** Ends a timeout or an interval; an unknown id is ignored. */
  clearTimer(id: number | undefined): void {
    const timer = id === undefined ? undefined : this.timers.get(id);
    if (!timer) return;
    this.timers.delete(timer.id);
    released(timer);
  }

  /** Drops every tick and deferred call, so that failing game code does not run again; drawing goes on. */
  dropTicks(): void {
    for (const tick of this.ticks) {
      tick.stopped = true;
      released(tick);
    }
    this.ticks = [];
    this.later = [];
  }

  /** Back to the state of a new clock, for tests. */
  reset(): void {
    this.dropTicks();
    for (const timer of this.timers.values()) released(timer);
    this.timers.clear();
    this.running = true;
    this.speed = 1;
    this.follower?.reset();
  }

  private arm(delay: number, every: number, run: () => void): number {
    const timer = { id: this.nextId++, due: this.now() + delay, every, run };
    this.timers.set(timer.id, timer);
    if (!this.renewing) taken(every ? 'interval' : 'timeout', timer);
    return timer.id;
  }

  private runTimers(time: number): void {
    const due = [...this.timers.values()].filter((timer) => timer.due <= time);
    due.sort((a, b) => a.due - b.due || a.id - b.id);
    for (const timer of due) {
      if (!this.timers.has(timer.id)) continue;
      this.renewing = isOlder(timer);
      if (timer.every) timer.due += timer.every * Math.ceil((time - timer.due + 1) / timer.every);
      else this.clearTimer(timer.id);
      try {
        timer.run();
      } finally {
        this.renewing = false;
      }
    }
  }

  private runLater(): void {
    const queue = this.later;
    this.later = [];
    for (const run of queue) run();
  }
}

/** Real seconds, whatever the speed of the game: for all that waits for a server. */
export const steadyClock = new Clock();

/** The game's clock. */
export const clock = new Clock(undefined, steadyClock);
