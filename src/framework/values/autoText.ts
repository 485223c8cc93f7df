/**
 * A text that follows the reactive values among its arguments.
 *
 * @namespace kstd
 */
import { type AnySource, DataSource, type Watcher } from './dataSource.ts';
import { Derived } from './derived.ts';

/** A parsed text template. */
export interface Scheme<T> {
  genValue(...args: unknown[]): T;
}

/** Never stops by itself: whoever made it calls `stopWatch`. */
export class AutoText<T = unknown> extends Derived<T> {
  private watched: [AnySource, Watcher<unknown>][] = [];
  private readonly args: unknown[];

  constructor(
    private readonly scheme: Scheme<T>,
    ...args: unknown[]
  ) {
    super();
    this.autoStop = false;
    this.args = args.map((arg, place) => (arg instanceof DataSource ? this.follow(arg, place) : arg));
    this.compute();
  }

  override stopWatch(): void {
    const watched = this.watched;
    this.watched = [];
    for (const [source, watcher] of watched) source.removeWatch(watcher);
  }

  protected override compute(): void {
    this.value = this.scheme.genValue(...this.args);
  }

  private follow(source: AnySource, place: number): unknown {
    const watcher = source.addWatch((value) => {
      this.args[place] = value;
      this.compute();
    }, false);
    this.watched.push([source, watcher]);
    return source.value;
  }
}
