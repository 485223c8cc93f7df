import { exact } from '#framework/helpers/numbers';

/** What a grade takes of so many coins. The least share is a whole one. */
export const shareOf = (ratio: readonly number[] = [], grade: number, coins: number): number =>
  Math.ceil(exact((ratio[grade - 1] ?? 0) * coins));
