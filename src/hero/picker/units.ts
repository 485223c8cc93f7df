/**
 * A record stands for `cnt` things of a kind; where one of them is chosen, each stands on its own.
 *
 * @namespace recycle
 */
import { splitItem } from '#items/bag/splitItem';
import type { BagRecord } from '#items/records';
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

/** As they lie in the bag: no stack is higher than the item allows. */
export const toItemDisplayList = <R extends BagRecord>(records: readonly R[]): R[] =>
  records.flatMap((record) => splitItem(record));
