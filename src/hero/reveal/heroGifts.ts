/** The offers that come with heroes of the best qualities. */
import { above, kuser } from '#framework/kuser';
import { plat } from '#framework/plat';
import type { View } from '#ui/view';

type Gift = [id: number, evenAgain: boolean];

const GIFTS: Readonly<Record<number, Gift[]>> = {
  7: [
    [5, false],
    [6, false],
    [7, true],
  ],
  8: [
    [8, false],
    [9, false],
    [10, true],
  ],
};

/** Answers the panel in which they are offered. */
export function offerHeroGifts(qualities: readonly number[]): View | undefined {
  if (!plat.isDiamondVersion() || !kuser.isLoggedIn) return undefined;
  const gifts = qualities.flatMap((quality) => GIFTS[quality] ?? []);
  if (!gifts.length) return undefined;
  for (const [id, evenAgain] of gifts) above.eventTimeLimit?.createGift(id, false, evenAgain);
  return above.eventTimeLimit?.openPanel() as View | undefined;
}
