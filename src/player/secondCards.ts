/**
 * Privilege cards that two editions sell under numbers of their own.
 *
 * @namespace ktrain
 */
import { kuser } from '#framework/kuser';
import { getServerTime } from '#framework/time/serverTime';

/** The same card in the edition whose store renews it. */
export const FUND2_DICT: Readonly<Record<number, number | undefined>> = { 17: 21, 18: 22, 19: 23 };

/** Either of the two will do. */
export const sameCards = (fund: number): number[] => [fund, FUND2_DICT[fund] ?? fund];

export const hasBuyCard = (fund: number): boolean =>
  sameCards(fund).some((card) => kuser.remote.fetch(`card.${card}.endTime`, 0) > getServerTime());
