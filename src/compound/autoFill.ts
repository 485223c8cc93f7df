/** Which units the player gives up when he leaves the choice to the game. */
import { type Entry, recordOf } from '#hero/picker/kinds';
import { unitsOf } from '#hero/picker/units';
import { PLACES, qualityOf, sidOf } from './slots.ts';

const LOWEST = 2;

/**
 * Five of one quality below `end`: those that lie there already and others of theirs, or else the first quality of which
 * there are enough. Nothing when there are too few.
 */
export function autoFill(
  entries: readonly Entry[],
  placed: readonly (Entry | null)[],
  end: number,
): readonly (Entry | null)[] | null {
  const held = placed.filter((unit) => unit !== null);
  const isFull = held.length === PLACES;
  const used: Record<string, number> = {};
  if (!isFull) for (const unit of held) used[sidOf(unit)] = (used[sidOf(unit)] ?? 0) + 1;
  const free = unitsOf(entries, recordOf, used);
  const ofQuality = (quality: number) => free.filter((unit) => qualityOf(unit) === quality);

  if (held.length && !isFull) {
    const more = ofQuality(qualityOf(held[0])).slice(0, PLACES - held.length);
    return more.length + held.length < PLACES ? null : placed.map((unit) => unit ?? (more.shift() as Entry));
  }
  for (let quality = isFull ? qualityOf(held[0]) : LOWEST; quality < end; quality++) {
    const units = ofQuality(quality);
    if (units.length >= PLACES) return units.slice(0, PLACES);
  }
  return isFull ? placed : null;
}
