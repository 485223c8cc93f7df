/**
 * The form of a bench file: what it exports first measures what the module beside it costs.
 *
 *     // src/framework/remote.bench.ts
 *     export default ({ ratio }: Bench) => {
 *       ratio('A value among 20,000 changes', patch, 'by hand', patchByHand);
 *     };
 *
 * `npm run bench` runs each file in a page of its own and writes the results into docs/bench.md.
 */
/** `run` counts up from 0 within a round, for works that have to change something each time. */
export type Work = (run: number) => unknown;

export interface Result {
  what: string;
  figure: number;
  unit: string;
}

/** Each work is run for so long, whatever other programs take of the machine. */
const PATIENCE = 1500;
/** A round is as long that the browser's clock can tell it, and so short that often nothing else comes in between. */
const ROUND = 1;

export class Bench {
  readonly results: Result[] = [];

  /**
   * How many times longer `work` takes than `yardstick`, which does the same in the way that `unit` names. `prepare` runs
   * before each of them and is not counted.
   */
  readonly ratio = (what: string, work: Work, unit: string, yardstick: Work, prepare?: () => unknown): void => {
    const works = [work, yardstick];
    const runs = works.map((each) => (prepare ? 1 : runsInRound(each)));
    const best = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY];
    const end = performance.now() + 2 * PATIENCE;
    // in turn, since the machine's speed changes
    for (let round = 0; performance.now() < end; round++) {
      const i = round % 2;
      prepare?.();
      best[i] = Math.min(best[i], timeOf(works[i], runs[i]) / runs[i]);
    }
    this.results.push({ what, figure: best[0] / best[1], unit: `× ${unit}` });
  };

  /** A number that is the same in each run. */
  readonly count = (what: string, figure: number, unit: string): void => {
    this.results.push({ what, figure, unit });
  };
}

function timeOf(work: Work, runs: number): number {
  const start = performance.now();
  for (let i = 0; i < runs; i++) work(i);
  return performance.now() - start;
}

/** Also warms the work up. */
function runsInRound(work: Work): number {
  let runs = 1;
  while (timeOf(work, runs) < ROUND) runs *= 2;
  return runs;
}
