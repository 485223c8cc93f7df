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
    const { starts, lengths } = this;
    const first = firstLine(starts.length, (line) => starts[line] + lengths[line] > from);
    return [
      first,
      Math.max(
        first,
        firstLine(starts.length, (line) => starts[line] >= to),
      ),
    ];
  }
}

/** The first of so many lines that lies far enough, as all behind it then do; the one after the last when none does. */
function firstLine(count: number, isFarEnough: (line: number) => boolean): number {
  let [from, to] = [0, count];
  while (from < to) {
    const middle = (from + to) >> 1;
    if (isFarEnough(middle)) to = middle;
    else from = middle + 1;
  }
  return from;
}
