import type { HeroCount } from '../rows.ts';

/** How many heroes, and of which quality: a number alone means his own. */
export const heroCount = (count: HeroCount | undefined, quality: number): [count: number, quality: number] =>
  typeof count === 'object' ? [count[0] ?? 0, count[1] ?? quality] : [count ?? 0, quality];
