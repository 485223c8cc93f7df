/**
 * A bench file lies beside the sources and measures what they cost:
 *
 *     // src/framework/remote.bench.ts
 *     export default ({ ratio }: Bench) => {
 *       ratio('One of 20,000 values changes', patch, 'by hand', patchByHand);
 *     };
 *
 * `npm run bench` runs each file in a page of its own and writes the results into docs/bench.md.
 */

/** `run` counts up, for works that have to change something each time. */
export type Work = (run: number) => unknown;

export interface Result {
  what: string;
  figure: number;
  unit: string;
}

/** How long two works are compared, in milliseconds. */
const PATIENCE = 2000;
/** Long enough for the browser's clock, and so short that other programs often leave a round alone. */
const ROUND = 1;

export class Bench {
  readonly results: Result[] = [];

  /**
   * How many times as long `work` takes as `yardstick`, which does the same by the means that `unit` names. `prepare` runs
   * before each run of either and does not count.
   */
  readonly ratio = (what: string, work: Work, unit: string, yardstick: Work, prepare?: () => unknown): void => {
    const rivals = [new Rival(work, prepare), new Rival(yardstick, prepare)];
    const end = performance.now() + PATIENCE;
    // in turn, since the machine is not always as fast
    while (performance.now() < end) for (const rival of rivals) rival.measure();
    const [figure, whole] = rivals.map(({ median }) => median);
    this.results.push({ what, figure: figure / whole, unit: `× ${unit}` });
  };

  /** A number that comes out the same each time. */
  readonly count = (what: string, figure: number, unit: string): void => {
    this.results.push({ what, figure, unit });
  };
}

class Rival {
  /** of one run, in each round */
  private readonly times: number[] = [];
  private run = 0;
  private runs = 1;

  constructor(
    private readonly work: Work,
    private readonly prepare: (() => unknown) | undefined,
  ) {
    while (!prepare && Math.min(this.time(), this.time(), this.time()) < ROUND) this.runs *= 2;
  }

  measure(): void {
    this.prepare?.();
    this.times.push(this.time() / this.runs);
  }

  /** What others take of the machine lengthens only some rounds. */
  get median(): number {
    return this.times.sort((a, b) => a - b)[this.times.length >> 1];
  }

  private time(): number {
    const start = performance.now();
    for (let i = 0; i < this.runs; i++) this.work(this.run++);
    return performance.now() - start;
  }
}
