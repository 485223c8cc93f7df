/** Heroes whom players wish for. */
import type { PlayerDocument } from '#framework/protocol';

/**
 * 0 marks a wish still open, 1 a fulfilled one; a hero who is not listed counts as neither.
 */
export const openWishes = ({ wishRecruit }: PlayerDocument, among: readonly number[]): number[] =>
  among.filter((hero) => wishRecruit?.list?.[hero] === 0);

export function fulfil({ wishRecruit }: PlayerDocument, hero: number): void {
  if (wishRecruit?.list?.[hero] === 0) wishRecruit.list[hero] = 1;
}
