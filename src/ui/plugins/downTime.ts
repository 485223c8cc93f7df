/**
 * The time that is left, below a button. It goes when the time is over.
 *
 * @namespace com
 */
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { Countdown, type Formatter } from './countdown.ts';

export class DownTime extends Countdown {
  /** `endTime` is in milliseconds of server time. */
  constructor(
    private readonly endTime: number,
    centred = false,
    format?: Formatter,
  ) {
    super(centred, format);
  }

  protected override tick(): void {
    const rest = this.endTime - getServerTime();
    if (rest > OneSecond) this.showRest(rest);
    else this.uninstall();
  }
}
