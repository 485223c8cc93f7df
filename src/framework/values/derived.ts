import { DataSource, type Watcher } from './dataSource.ts';

/**
 * A value computed from others. It stops following them when its last watcher goes, unless it was made `forever`;
 * a stopped one keeps its last value.
 */
export abstract class Derived<T> extends DataSource<T> {
  protected autoStop = true;

  protected abstract compute(): void;
  abstract stopWatch(): void;

  /** Follows its sources, watched or not, until `stopWatch`. */
  forever(): this {
    this.autoStop = false;
    return this;
  }

  override validNow(): void {
    this.compute();
  }

  override removeWatch(watcher: Watcher<T>): void {
    super.removeWatch(watcher);
    if (this.autoStop && !this.watchCount) this.stopWatch();
  }

  override removeAllWatch(): void {
    super.removeAllWatch();
    if (this.autoStop) this.stopWatch();
  }
}
