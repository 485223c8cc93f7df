/** @namespace global */

export type Ease = (t: number) => number;

/** Fast at both ends, slow in between; `ratio` is where the slow part begins, `edge` how soon it rules. */
export function getSlowMoEase(ratio = 0.4, edge = 0.3): Ease {
  return (t) => {
    const slow = ratio + (1 - 2 * ratio) * t;
    const weight = Math.min(t / edge, (1 - t) / edge, 1);
    return (1 - weight) * t + weight * slow;
  };
}

/** Swings up and down `count` times and rises once more. */
export function getRepeatedlyEase(count: number): Ease {
  const period = 1 / (count + 0.5);
  return (t) => {
    if (t >= 1) return 0;
    const phase = (t % period) / period;
    return phase < 0.5 ? phase * 2 : 2 - phase * 2;
  };
}
