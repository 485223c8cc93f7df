/** @namespace kstd */
import { error } from '../log.ts';

type SequenceTask = (done: (failure?: unknown) => void) => unknown;
type ParallelTask = (done: (value?: unknown) => void) => unknown;

/** Runs tasks one after another until one reports an error. */
export class Sequence {
  /** the running task; -1 before the start, none after the end */
  #index: number | undefined = -1;
  #isCancelled = false;

  constructor(
    private readonly tasks: readonly SequenceTask[],
    private readonly finish: (failure?: unknown) => unknown,
  ) {}

  start(): void {
    if (this.#index === -1) this.#run(0);
    else error('Sequence: already started');
  }

  /** No further task runs, and nobody is told. */
  cancel(): void {
    this.#isCancelled = true;
  }

  #run(index: number): void {
    if (index === this.tasks.length) {
      this.#index = undefined;
      this.finish();
      return;
    }
    this.#index = index;
    this.tasks[index]((failure) => {
      if (this.#isCancelled || this.#index !== index) return;
      if (failure === undefined || failure === null) {
        this.#run(index + 1);
      } else {
        this.#index = undefined;
        this.finish(failure);
      }
    });
  }
}

/** Runs tasks at the same time and collects what they report, in the order of the tasks. */
export class Parallel {
  #results?: unknown[];
  #isCancelled = false;

  constructor(
    private readonly tasks: readonly ParallelTask[],
    private readonly finish: (results: unknown[]) => unknown,
  ) {}

  start(): void {
    if (this.#results) {
      error('Parallel: already started');
      return;
    }
    const results: unknown[] = new Array(this.tasks.length).fill(undefined);
    this.#results = results;
    let missing = results.length;
    if (!missing) this.finish(results);
    this.tasks.forEach((task, i) => {
      task((value) => {
        if (this.#isCancelled || results[i] !== undefined) return;
        results[i] = value ?? null;
        if (--missing === 0) this.finish(results);
      });
    });
  }

  cancel(): void {
    this.#isCancelled = true;
  }
}

export function startSequence(...[tasks, finish]: ConstructorParameters<typeof Sequence>): Sequence {
  const sequence = new Sequence(tasks, finish);
  sequence.start();
  return sequence;
}

export function startParallel(...[tasks, finish]: ConstructorParameters<typeof Parallel>): Parallel {
  const parallel = new Parallel(tasks, finish);
  parallel.start();
  return parallel;
}
