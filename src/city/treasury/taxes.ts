/** What taxes are counted and bought with, for tables and server too. */
export const taxes = {
  /** items: one is a collection that waits; an order brings one at once */
  attempt: 1001,
  order: 20089,
  /** rows of "reward": what a collection gives, and one that is bought or ordered */
  collected: 2001,
  bought: 2002,
} as const;

/** What the next one of the day costs. The last price stays. */
export const priceOf = (prices: readonly number[], bought: number): number => prices[bought] ?? prices.at(-1) ?? 0;
