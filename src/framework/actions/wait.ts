/** @namespace kstd */

/** Calls a function once all the callbacks that it handed out have been called. */
export class Wait<A extends unknown[] = unknown[]> {
  readonly #fire: () => unknown;
  #outstanding = 0;
  #isStarted = false;
  #isCancelled = false;

  constructor(fn?: ((...args: A) => unknown) | null, self?: unknown, ...args: A) {
    this.#fire = () => fn?.apply(self, args);
  }

  /** A callback to wait for; it calls `then` and counts once. */
  add(then?: () => unknown): () => void {
    this.#outstanding++;
    let called = false;
    return () => {
      if (called) return;
      called = true;
      then?.();
      this.#outstanding--;
      this.#check();
    };
  }

  /** From now on the function is called whenever nothing is outstanding any more. */
  start(): void {
    this.#isStarted = true;
    this.#isCancelled = false;
    this.#check();
  }

  cancel(): void {
    this.#isCancelled = true;
  }

  #check(): void {
    if (this.#isStarted && !this.#outstanding && !this.#isCancelled) this.#fire();
  }
}
