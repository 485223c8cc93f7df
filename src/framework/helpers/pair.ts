/** @namespace kstd */
export class Pair<K = unknown, V = unknown> {
  /**
   * Both members are set once; `readonly` is checked only at compile time.
   */
  constructor(
    readonly key: K,
    readonly val: V,
  ) {}
}
