/**
 * A value computed from one source.
 *
 * @namespace kval
 */
import type { DataSource } from './dataSource.ts';
import { Derived } from './derived.ts';

export class Translate<T, S = unknown> extends Derived<T> {
  private evaluate?: () => T;
  private readonly watcher = () => this.compute();

  constructor(
    private readonly source: DataSource<S>,
    evaluate: (value: S) => T,
  ) {
    super();
    // Set before `addWatch`, which calls the watcher at once: the first value is computed right
    // there in the constructor.
    this.evaluate = () => evaluate(source.value);
    source.addWatch(this.watcher);
  }

  override stopWatch(): void {
    // The check lets a second stop do nothing. Without `evaluate`, `compute` does nothing either,
    // so the last value stays.
    if (this.evaluate) this.source.removeWatch(this.watcher);
    this.evaluate = undefined;
  }

  protected override compute(): void {
    if (this.evaluate) this.value = this.evaluate();
  }
}
