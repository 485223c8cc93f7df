/**
 * The share of a bar that is filled when its milestones stand at equal distances, however far their values are apart:
 *
 *     showShare(this.imProgress, shareAlong(count, charges, { width: this.imProgress.width, first: 30, step: 120 }));
 *
 * `first` is the way to the first one, `step` that between two. Beyond the last one the bar is full.
 */
interface Way {
  width: number;
  first: number;
  step: number;
}

export function shareAlong(value: number, milestones: readonly number[], { width, first, step }: Way): number {
  let [way, from] = [0, 0];
  for (const [i, to] of milestones.entries()) {
    const length = i ? step : first;
    if (value < to) return (way + (length * Math.max(0, value - from)) / (to - from)) / width;
    way += length;
    from = to;
  }
  return milestones.length ? 1 : 0;
}
