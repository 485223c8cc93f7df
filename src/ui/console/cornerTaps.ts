/** The hidden way to the console: three slow taps in the upper left corner, the first three since the client started. */
const CORNER = 100;
const LEAST_PAUSE = 1000;
const LONGEST_PAUSE = 2000;

export class CornerTaps {
  private readonly times: number[] = [];

  /** True for the tap that completes the three. A try that has failed is not followed by another. */
  add({ x, y }: { x: number; y: number }, time: number): boolean {
    const { times } = this;
    if (x >= CORNER || y >= CORNER || times.length === 3) return false;
    times.push(time);
    if (times.length < 3) return false;
    const pauses = [times[1] - times[0], times[2] - times[1]];
    return pauses.every((pause) => pause >= LEAST_PAUSE && pause <= LONGEST_PAUSE);
  }
}
