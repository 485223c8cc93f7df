/** What ends with its owner, a view or a component on the stage: timers, tween groups, bindings and watchers. */
import { clock } from '#engine/clock';
import type { TweenGroup } from '#engine/display/tweenGroup';
import type { Bind } from '#framework/values/bind';
import type { AnySource, DataSource, Watcher } from '#framework/values/dataSource';
import { countSeconds } from './countdown.ts';
import { TweenGroupControl } from './tweenGroupControl.ts';

export class Owned {
  /** engine timers by the id that the owner's users hold */
  private timeouts = new Map<number, number>();
  private intervals = new Set<number>();
  private controls: TweenGroupControl[] = [];
  private bindings: Bind[] = [];
  private watchers: [source: AnySource, watcher: Watcher<never>][] = [];

  constructor(private readonly nextId: () => number) {}

  setTimeout<A extends unknown[]>(call: (...args: A) => unknown, self: unknown, delay: number, ...args: A): number {
    const id = this.nextId();
    const run = () => {
      this.timeouts.delete(id);
      call.apply(self, args);
    };
    this.timeouts.set(id, clock.setTimeout(run, null, delay));
    return id;
  }

  clearTimeout(id: number | undefined): void {
    if (id === undefined) return;
    clock.clearTimer(this.timeouts.get(id));
    this.timeouts.delete(id);
  }

  clearAllTimeOut(): void {
    for (const timer of this.timeouts.values()) clock.clearTimer(timer);
    this.timeouts.clear();
  }

  setInterval<A extends unknown[]>(call: (...args: A) => unknown, self: unknown, delay: number, ...args: A): number {
    const timer = clock.setInterval(() => call.apply(self, args), null, delay);
    this.intervals.add(timer);
    return timer;
  }

  clearInterval(timer: number | undefined): void {
    if (timer !== undefined && this.intervals.delete(timer)) clock.clearTimer(timer);
  }

  /** One control for each group. */
  getTweenGroupControl(group: TweenGroup): TweenGroupControl {
    let control = this.controls.find((control) => control.tweenGroup === group);
    if (!control) {
      control = new TweenGroupControl(group);
      this.controls.push(control);
    }
    return control;
  }

  /** A property of `target` follows the source, through `evaluate` when it is given. */
  bind<T, O extends object>(
    source: DataSource<T>,
    target: O,
    property?: (keyof O & string) | null,
    evaluate?: ((value: T) => unknown) | null,
  ): void {
    this.bindings.push(source.bindWith(target, property, evaluate));
  }

  /** Releases the bindings to one target. */
  unbind(target: object): void {
    this.bindings = this.bindings.filter((binding) => {
      if (binding.target !== target) return true;
      binding.unbind();
      return false;
    });
  }

  bindWithFunc<T>(source: DataSource<T>, watcher: Watcher<T>, callNow = true): void {
    this.watch(source, watcher, false);
    if (callNow) watcher(source.value);
  }

  /** As `bindWithFunc`, but the source itself makes the first call, and says that it is the first. */
  protected watch<T>(source: DataSource<T>, watcher: Watcher<T>, callNow: boolean): void {
    // what has gone reads as its default
    const told = source.addWatch((_, ...first) => watcher(source.value, ...first), callNow);
    this.watchers.push([source as AnySource, told]);
  }

  unbindWithFunc(source: object): void {
    this.watchers = this.watchers.filter(([watched, watcher]) => {
      if (watched !== source) return true;
      watched.removeWatch(watcher as Watcher<unknown>);
      return false;
    });
  }

  clearBind(): void {
    for (const binding of this.bindings) binding.unbind();
    for (const [source, watcher] of this.watchers) source.removeWatch(watcher as Watcher<unknown>);
    this.bindings = [];
    this.watchers = [];
  }

  /** Calls every second with the whole seconds left to an end time (ms); a negative number: nothing to count down. */
  bindTimerCountDown(source: DataSource<number>, call: (seconds: number) => unknown, self?: unknown): void {
    this.bindWithFunc(source, countSeconds(this, call.bind(self)));
  }

  /** Ends everything, in the order on which callbacks rely. */
  release(): void {
    this.clearAllTimeOut();
    for (const timer of this.intervals) clock.clearTimer(timer);
    this.intervals.clear();
    for (const control of this.controls) control.destroy();
    this.controls = [];
    this.clearBind();
  }
}

const LENT = [
  'setTimeout',
  'clearTimeout',
  'clearAllTimeOut',
  'setInterval',
  'clearInterval',
  'getTweenGroupControl',
  'bind',
  'unbind',
  'bindWithFunc',
  'unbindWithFunc',
  'clearBind',
  'bindTimerCountDown',
] as const;

/** What a class offers that owns things without being an `Owned` itself. */
export interface Owner extends Pick<Owned, (typeof LENT)[number]> {}

/** Gives a class the operations of an `Owner`, by way of the `Owned` in its field `owned`. */
export function lendOwned(cls: { prototype: Owner }): void {
  for (const name of LENT) {
    const operation = Owned.prototype[name] as (...args: unknown[]) => unknown;
    const lent = function (this: { owned: Owned }, ...args: unknown[]) {
      return operation.apply(this.owned, args);
    };
    Object.defineProperty(cls.prototype, name, { value: lent, configurable: true, writable: true });
  }
}
