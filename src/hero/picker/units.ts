/** A record stands for `cnt` things of a kind; where one of them is chosen, each stands on its own. */
import type { Used } from '../own/spendable.ts';

interface Stack {
  sid?: string;
  cnt?: number;
}

/** Each unit that is not used yet, as what holds its record. */
export const unitsOf = <T>(things: readonly T[], stackOf: (thing: T) => Stack, used: Used = {}): T[] =>
  things.flatMap((thing) => {
    const { sid = '', cnt = 1 } = stackOf(thing);
    return new Array<T>(Math.max(0, cnt - (used[sid] ?? 0))).fill(thing);
  });
