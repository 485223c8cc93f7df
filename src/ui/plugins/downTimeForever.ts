/**
 * The time that is left until a moment that moves on: hidden when it is over, back when there is a later one.
 *
 * @namespace com
 */
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import type { AnySource } from '#framework/values/dataSource';
import { Countdown, type Formatter } from './countdown.ts';

export class DownTimeForever extends Countdown {
  private endTime: AnySource | undefined;

  /** The source holds milliseconds of server time; 0 or nothing: no countdown. */
  constructor(endTime: AnySource, centred = false, format?: Formatter) {
    super(centred, format);
    this.endTime = endTime;
  }

  protected override tick(): void {
    const rest = Number(this.endTime?.value ?? 0) - getServerTime();
    this.showRest(rest > OneSecond ? rest : undefined);
  }

  protected override end(): void {
    super.end();
    this.endTime = undefined;
  }
}
