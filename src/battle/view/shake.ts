/** The world trembles: a tenth of a second to and fro, for as long as the longest wish. */
import { vec2 } from '#framework/geometry/vec2';
import { nlerp } from '#framework/helpers/numbers';

const PERIOD = 0.1;
const QUARTER = PERIOD / 4;
const REACH = 8;

function offsetAt(time: number): number {
  if (time < QUARTER) return nlerp(0, -REACH, time / QUARTER);
  if (time < 3 * QUARTER) return nlerp(-REACH, REACH, (time - QUARTER) / (2 * QUARTER));
  return nlerp(REACH, 0, (time - 3 * QUARTER) / QUARTER);
}

export class Shake {
  readonly offset = new vec2();
  private waiting: { delay: number; duration: number }[] = [];
  private rest = 0;
  private phase = 0;

  schedule(delay: number, duration: number): void {
    this.waiting.push({ delay, duration });
  }

  /** True while it moves, and once when it has come to rest. */
  update(seconds: number): boolean {
    for (const shake of this.waiting) {
      if (shake.delay < seconds) this.rest = Math.max(this.rest, shake.duration);
      shake.delay -= seconds;
    }
    this.waiting = this.waiting.filter(({ delay }) => delay >= 0);
    if (this.rest <= 0) return false;
    this.rest -= seconds;
    this.phase = this.rest > 0 ? this.phase + seconds : 0;
    const offset = offsetAt(this.phase % PERIOD);
    this.offset.set(offset, offset);
    return true;
  }
}
