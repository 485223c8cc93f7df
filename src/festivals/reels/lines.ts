/** What the reels show, and who among them win. */
import { table } from '#framework/table';
import type { ReelLine } from './records.ts';

export const REELS = [1, 2, 3] as const;
export type Reel = (typeof REELS)[number];

export const linesOf = (activity: number): ReelLine[] => Object.values(table.getGroup('actSlotLoot', activity) ?? {});

/** Those that win, the greatest first. */
export const winningLines = (activity: number): ReelLine[] =>
  linesOf(activity)
    .filter(({ isShow }) => isShow)
    .sort((a, b) => b.double - a.double);

/** Who has to come. A third one needs a second. */
export const symbolsOf = ({ heroIds1, heroIds2, heroIds3 }: ReelLine): number[] => [
  heroIds1,
  ...(heroIds2 ? [heroIds2, ...(heroIds3 ? [heroIds3] : [])] : []),
];

/** The reels with those who belong together, whatever their order; the greatest meeting counts. */
export function matchShowTd(winning: readonly ReelLine[], drawn: ReelLine): Reel[] {
  for (const line of winning) {
    const missing = symbolsOf(line);
    const reels = REELS.filter((reel) => {
      const place = missing.indexOf(drawn[`heroIds${reel}`] ?? 0);
      if (place >= 0) missing.splice(place, 1);
      return place >= 0;
    });
    if (!missing.length) return reels;
  }
  return [];
}
