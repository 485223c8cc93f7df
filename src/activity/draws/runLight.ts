/**
 * A light that runs over cells in a ring and comes to rest on one. The game draws it, and says how fast it runs:
 *
 *     runLight(this, {
 *       path: ring(12, this.lit, target, 4),
 *       pace: eased(2000, 'cubicInOut'),
 *       light: (cell, isLast) => this.show(cell, isLast),
 *       done: end,
 *     });
 *
 * Each cell of the path has its turn, in order, also when frames are slow. It ends with the view or agent that owns it.
 */
import { clock } from '#engine/clock';
import { type EaseName, eases } from '#engine/ease';
import type { Owner } from '#ui/owned';

/** When each of so many cells lights up, in milliseconds from the start; the first one at once. */
export type Pace = (cells: number) => readonly number[];

interface Run {
  path: readonly number[];
  pace: Pace;
  light(cell: number, isLast: boolean): unknown;
  done?(): unknown;
}

/** From one cell to another, both included, and so many whole rounds more. */
export function ring(cells: number, from: number, to: number, rounds = 0): number[] {
  const steps = ((to - from + cells) % cells) + rounds * cells;
  return Array.from({ length: steps + 1 }, (_, i) => (from + i) % cells);
}

/** Each pause is longer than the one before: from the first one on they grow by `more` in all. */
export const slowing =
  (first: number, more: number): Pace =>
  (cells) => {
    let time = 0;
    return Array.from({ length: cells }, (_, i) => {
      const now = time;
      time += first + (more * i) / cells;
      return now;
    });
  };

const PRECISION = 20;

/** The whole way takes so long, whatever its length. */
export const eased =
  (ms: number, ease: EaseName): Pace =>
  (cells) => {
    const curve = eases.get(ease) ?? ((share: number) => share);
    const momentOf = (share: number): number => {
      let [low, high] = [0, 1];
      for (let i = 0; i < PRECISION; i++) {
        const middle = (low + high) / 2;
        if (curve(middle) < share) low = middle;
        else high = middle;
      }
      return high * ms;
    };
    return Array.from({ length: cells }, (_, i) => (i ? momentOf(i / (cells - 1)) : 0));
  };

/** The answer skips the rest: the light is on the last cell, and all is done. */
export function runLight(
  owner: Pick<Owner, 'setInterval' | 'clearInterval'>,
  { path, pace, light, done }: Run,
): () => void {
  const [times, begun, last] = [pace(path.length), clock.now(), path.length - 1];
  let next = 0;
  const advance = (passed: number) => {
    while (next <= last && times[next] <= passed) {
      light(path[next], next === last);
      next++;
    }
    if (next <= last) return;
    owner.clearInterval(timer);
    timer = undefined;
    done?.();
  };
  let timer: number | undefined = owner.setInterval(() => advance(clock.now() - begun), null, 1);
  return () => {
    if (timer === undefined) return;
    next = last;
    advance(Number.POSITIVE_INFINITY);
  };
}
