/** @namespace com */
import { clock } from '#engine/clock';
import { kuser } from '#framework/kuser';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';

/**
 * Points that come back one by one, up to a maximum. The server tells how many there are and when the next one comes;
 * the counter goes on from there, until the server tells again.
 */
export class TimedCounter {
  /** how many there are now */
  readonly dsCounter: DataSource<number>;
  /** when the next one comes, in server time; now when there is nothing to wait for */
  readonly dsTimer: DataSource<number>;

  private updateFlag = false;
  private ended = false;
  private timeout: number | undefined;
  private readonly watcher = () => this.updateLater();

  constructor(
    private readonly srcCounter: DataSource<number>,
    private readonly srcTimer: DataSource<number>,
    private readonly intervalSec: number,
    private most = Number.POSITIVE_INFINITY,
  ) {
    this.dsCounter = new DataSource(srcCounter.value);
    this.dsTimer = new DataSource(srcTimer.value);
    srcCounter.addWatch(this.watcher, false);
    srcTimer.addWatch(this.watcher, false);
    this.update(false);
  }

  get interval(): number {
    return this.intervalSec;
  }

  get maxCount(): number {
    return this.most;
  }
  set maxCount(most: number) {
    this.most = most;
    this.update(false);
  }

  /** Once for all changes of a frame. */
  private updateLater(): void {
    if (this.updateFlag) return;
    this.updateFlag = true;
    kuser.setCallLater(this.update, this, true);
  }

  /** Brings the counter up to now; with `copy` it first takes over what the server says. */
  update(copy: boolean): void {
    if (this.ended) return;
    const { dsCounter, dsTimer, most } = this;
    if (copy) {
      dsCounter.value = this.srcCounter.value;
      dsTimer.value = this.srcTimer.value;
    }
    const now = getServerTime();
    const next = dsTimer.value;
    if (now > next && dsCounter.value < most) {
      const interval = this.intervalSec * OneSecond;
      const points = Math.ceil((now - next) / interval);
      const count = Math.min(dsCounter.value + points, most);
      if (count < most) dsTimer.value = next + points * interval;
      dsCounter.value = count;
    }
    if (dsCounter.value >= most) dsTimer.value = now;
    clock.clearTimer(this.timeout);
    const rest = dsTimer.value - now;
    // a point that is due in this very millisecond has not come yet: it needs a moment too
    if (rest >= 0 && dsCounter.value < most) {
      this.timeout = clock.setTimeout(this.update, this, Math.max(rest, 1), false);
    }
    this.updateFlag = false;
  }

  destroy(): void {
    this.ended = true; // an update may still be on its way
    clock.clearTimer(this.timeout);
    this.srcCounter.removeWatch(this.watcher);
    this.srcTimer.removeWatch(this.watcher);
  }
}
