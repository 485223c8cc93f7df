/** What ends with its owner, a view or a component on the stage: timers, tween groups, bindings and watchers. */
import { clock } from '#engine/clock';
import type { TweenGroup } from '#engine/display/tweenGroup';
import type { Bind } from '#framework/values/bind';
import type { AnySource, DataSource, Watcher } from '#framework/values/dataSource';
import { TweenGroupControl } from './tweenGroupControl.ts';

export class Owned {
  /** engine timers by the id that the owner's users hold */
  private timeouts = new Map<number, number>();
  private intervals = new Set<number>();
  private controls: TweenGroupControl[] = [];
  private bindings: Bind[] = [];
  private watchers: [source: AnySource, watcher: Watcher<never>][] = [];

  constructor(private readonly nextId: () => number) {}

  setTimeout<A extends unknown[]>(call: (...args: A) => unknown, self: unknown, delay: number, args: A): number {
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

  setInterval<A extends unknown[]>(call: (...args: A) => unknown, self: unknown, delay: number, args: A): number {
    const timer = clock.setInterval(() => call.apply(self, args), null, delay);
    this.intervals.add(timer);
    return timer;
  }

  clearInterval(timer: number | undefined): void {
    if (timer !== undefined && this.intervals.delete(timer)) clock.clearTimer(timer);
  }

  getTweenGroupControl(group: TweenGroup): TweenGroupControl {
    let control = this.controls.find((control) => control.tweenGroup === group);
    if (!control) {
      control = new TweenGroupControl(group);
      this.controls.push(control);
    }
    return control;
  }

  bind(binding: Bind): void {
    this.bindings.push(binding);
  }

  /** Releases the bindings to one target. */
  unbind(target: object): void {
    this.bindings = this.bindings.filter((binding) => {
      if (binding.target !== target) return true;
      binding.unbind();
      return false;
    });
  }

  watch<T>(source: DataSource<T>, watcher: Watcher<T>, callNow: boolean): void {
    source.addWatch(watcher, callNow);
    this.watchers.push([source as AnySource, watcher]);
  }

  unwatch(source: object): void {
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
