/** Packages that the buyer puts together himself: one great thing, and some smaller ones. */
import type { Offer } from '#activity/offers/offers';
import type { ItemCount } from '#ui/rows/items';

declare module '#activity/offers/offers' {
  interface Offer {
    name?: string;
    /** the picture behind it */
    bd?: string;
    /** one of these is chosen */
    reward?: readonly ItemCount[];
    /** and so many of these */
    selectReward?: readonly ItemCount[];
    selectCnt?: number;
    /** before the discount, where things pay */
    costOrigin?: ItemCount;
  }
}

/** Places in both pools, in the order in which they were chosen. */
export interface Choice {
  left: number[];
  right: number[];
}

const soundIn = (pool: readonly ItemCount[] = [], most: number, chosen: unknown): number[] =>
  [...new Set(Array.isArray(chosen) ? chosen : [])]
    .filter((index) => pool[index] && Number.isInteger(index))
    .slice(0, most);

/** What of it is there, once each, and no more than may be chosen: it comes from the device, or from an order. */
export const soundChoice = (offer: Offer, { left, right }: { left?: unknown; right?: unknown }): Choice => ({
  left: soundIn(offer.reward, 1, left),
  right: soundIn(offer.selectReward, offer.selectCnt ?? 0, right),
});

export const isComplete = ({ selectCnt = 0 }: Offer, { left, right }: Choice): boolean =>
  left.length === 1 && right.length === selectCnt;

/** How orders name it: "0_2_1". */
export const orderOf = ({ left, right }: Choice): string => [...left, ...right].join('_');

/** What such an order brings; nothing when it is not a whole and sound choice. */
export function contentsOf(offer: Offer, [first, ...others]: readonly string[]): ItemCount[] | undefined {
  const asked = { left: [Number(first)], right: others.map(Number) };
  const choice = soundChoice(offer, asked);
  const isSound = isComplete(offer, choice) && orderOf(choice) === [first, ...others].join('_');
  if (!isSound) return undefined;
  const { reward = [], selectReward = [] } = offer;
  return [...choice.left.map((index) => reward[index]), ...choice.right.map((index) => selectReward[index])];
}
