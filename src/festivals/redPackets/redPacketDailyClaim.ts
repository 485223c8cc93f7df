/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { type HourRange, hourAt, windowAt } from '#activity/model/hours';
import { TimerControl } from '#activity/model/timerControl';
import { getServerTime, localTimeZone } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { lastingWatch } from '#player/lasting';
import { type HoursRecord, hoursOf } from './records.ts';

const CLOSED = -1;

export const hourNow = (): number => hourAt(getServerTime(), localTimeZone);

/** The realm's own packet, at certain hours of the device's day. */
export class RedPacketDailyClaim extends NoopActivity {
  readonly hoursRange: readonly HourRange[] = hoursOf(this.cdata.customCfg?.timeRange);
  /** of the hours that it is now, or -1 */
  readonly currentIndex = new DataSource(CLOSED);
  /** 1 while they have something for the player */
  readonly up2 = new DataSource(0);
  private readonly timer = new TimerControl(this.hoursRange.flat(), this.onTimer, this);

  constructor(id: number) {
    super(id);
    lastingWatch(this.open, (isOpen) => {
      if (isOpen && this.hoursRange.length) this.timer.start();
      else this.timer.stop();
    });
    lastingWatch(this.dataSource, () => this.onTimer());
  }

  isClaimed(index: number): boolean {
    return !!this.fetch<HoursRecord>('record', {}).claim?.[index];
  }

  onTimer(): void {
    const index = windowAt(this.hoursRange, hourNow());
    this.currentIndex.value = index;
    this.up2.value = Number(index !== CLOSED && !this.isClaimed(index));
  }

  /** The server knows what time it is. */
  claim(): void {
    this.requestOnce(undefined);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.timer.stop();
  }
}
