/**
 * The light that runs over the goods of a bargain, to and fro, first faster and then slower, until it stands on what the
 * player has won.
 */
const SLOW = 500;
const FAST = 50;
/** It gains speed for one second, keeps it for another, and loses it in two. */
const [RISEN, FALLING, SLOWED] = [1000, 2000, 4000];

/** Up and down again, without staying at an end: 0, 1, 2, 1 of three. */
export const wayOver = (count: number): number[] => {
  const places = Array.from({ length: count }, (_, i) => i);
  return [...places, ...places.slice(1, -1).reverse()];
};

function stepAfter(passed: number): number {
  const speed =
    passed < RISEN ? passed / RISEN : passed < FALLING ? 1 : Math.max(0, 1 - (passed - FALLING) / (SLOWED - FALLING));
  return SLOW + (FAST - SLOW) * speed;
}

export class Light {
  private readonly way: readonly number[];
  private at = 0;
  private passed = 0;
  private saved = 0;

  constructor(
    count: number,
    private readonly target: number,
  ) {
    this.way = wayOver(count);
  }

  /** The lit place. */
  get place(): number {
    return this.way[this.at];
  }

  /** Time goes on; true once the light stands. */
  advance(ms: number): boolean {
    this.passed += ms;
    this.saved += ms;
    for (let step = stepAfter(this.passed); this.saved > step; ) {
      this.saved -= step;
      this.at = (this.at + 1) % this.way.length;
      if (this.passed > FALLING && this.place === this.target) return true;
    }
    return false;
  }
}
