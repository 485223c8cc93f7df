/** The bar above the steps: each victory that counts lies on it where its step does. */
export const STEP = 135;
/** Before a number. */
const GAP = 4;

export const trackWidth = (steps: number): number => STEP * steps - 30;

/** How much of the bar is filled. `first` is where the first number begins. */
export function filledTo(wins: number, steps: readonly number[], first: number): number {
  let [filled, reached] = [0, 0];
  for (const [i, needed] of steps.entries()) {
    const segment = i ? STEP : first - GAP;
    if (needed > wins) return filled + (segment * (wins - reached)) / (needed - reached);
    filled += segment;
    reached = needed;
  }
  return filled;
}
