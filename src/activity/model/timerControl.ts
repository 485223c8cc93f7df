/** @namespace campaign */
import { clock } from '#engine/clock';
import { getServerTime, localTimeZone, OneDay, OneHour, OneMinute } from '#framework/time/serverTime';

/** Calls at certain hours of the device's day, the lowest first: 12.5 is half past twelve. */
export class TimerControl {
  nextTimeStamp = 0;
  private timer?: number;

  constructor(
    private readonly hourArray: readonly number[],
    private readonly func: () => unknown,
    private readonly thisObject?: unknown,
  ) {}

  start(): void {
    this.stop();
    this.timer = clock.setTimeout(this.onHour, this, this.getNextmsec());
  }

  private onHour(): void {
    this.start();
    this.func.call(this.thisObject);
  }

  /** How long it is until the next of them. An hour that strikes right now is over. */
  getNextmsec(): number {
    const now = getServerTime();
    const passed = (now - localTimeZone * OneMinute) % OneDay;
    const next = this.hourArray.find((hour) => hour * OneHour > passed) ?? 24 + this.hourArray[0];
    const delay = next * OneHour - passed;
    this.nextTimeStamp = now + delay;
    return delay;
  }

  stop(): void {
    clock.clearTimer(this.timer);
    this.timer = undefined;
  }
}
