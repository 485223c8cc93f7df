import { getConst } from '#framework/lookups';
import { OneSecond } from '#framework/time/serverTime';

const QUICK = 5;

/** Who says five lines in quick succession is silent for a while. It goes by the device's clock. */
export class FloodGuard {
  private times: number[] = [];
  /** of the line that was one too many */
  private shutupTime?: number;

  /** Seconds until he may speak again. */
  get rest(): number {
    if (this.shutupTime === undefined) return 0;
    const passed = Math.floor((Date.now() - this.shutupTime) / OneSecond);
    const rest = Math.max(0, getConst('CHAT_SHUTUP_TIME', 0) - passed);
    if (!rest) this.shutupTime = undefined;
    return rest;
  }

  spoke(): void {
    const times = [...this.times, Date.now()].slice(-QUICK);
    const gap = getConst('CHAT_INTERVAL_TIME', 0) * OneSecond;
    const isFlood = times.length === QUICK && times.every((time, i) => !i || time - times[i - 1] <= gap);
    this.times = isFlood ? [] : times;
    if (isFlood) this.shutupTime = times.at(-1);
  }
}
