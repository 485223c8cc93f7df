/** Where the lines of a long list stand one after the other, also those that do not exist at the moment. */
export class Lines {
  private readonly starts: number[] = [];
  private readonly end: number;

  constructor(
    readonly lengths: number[],
    gap: number,
    before: number,
  ) {
    let at = before;
    for (const length of lengths) {
      this.starts.push(at);
      at += length + gap;
    }
    this.end = lengths.length ? at - gap : at;
  }

  /** What they take together, with the space before them. */
  get extent(): number {
    return this.end;
  }

  start(line: number): number {
    return this.starts[line] ?? 0;
  }

  /** The lines that have a part between the two places: the first, and the one after the last. */
  between(from: number, to: number): [number, number] {
    let first = this.starts.findIndex((start, i) => start + this.lengths[i] > from);
    if (first < 0) first = this.starts.length;
    const after = this.starts.findIndex((start, i) => i >= first && start >= to);
    return [first, after < 0 ? this.starts.length : after];
  }
}
