/** Things of the bag that nobody wears or holds dear, to pay with. */
import { checkIsWear } from '#ui/rows/wearing';
import type { BagRecord, Listed } from '../records.ts';

/** By sid, how many of a record are taken already. */
type Used = Readonly<Record<string, number>>;

/** Records that hold more than is taken of them. */
const spare = <R extends Listed<BagRecord>>(things: readonly R[], used: Used, matches: (thing: R) => boolean): R[] =>
  things.filter(
    (thing) => !thing.isLock && !checkIsWear(thing) && matches(thing) && thing.cnt > (used[thing.sid] ?? 0),
  );

/** `rare` null is any rarity. */
export const spareOfQuality = <R extends Listed<BagRecord>>(
  things: readonly R[],
  quality: number,
  used: Used = {},
  rare: number | null = null,
): R[] =>
  spare(things, used, ({ cdata }) => cdata.quality === quality && (rare === null || (cdata.rare ?? 0) === rare));

export const spareOfItem = <R extends Listed<BagRecord>>(things: readonly R[], id: number, used: Used = {}): R[] =>
  spare(things, used, ({ cid }) => cid === id);
