import { showLoad } from '../ports.ts';

/** The wait widget stands as long as anybody waits for the server: once, however many they are. */
export class Waiters {
  private count = 0;

  get isAwaited(): boolean {
    return this.count > 0;
  }

  add(): void {
    this.count++;
    if (this.count === 1) showLoad(true);
  }

  remove(): void {
    this.count--;
    if (!this.count) showLoad(false);
  }

  /** The widget has taken itself down to make the player an offer. Whoever waits still does. */
  showAgain(): void {
    if (this.count) showLoad(true);
  }
}
