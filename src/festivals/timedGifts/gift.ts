/** One gift as the screens know it. */
import { getServerTime } from '#framework/time/serverTime';
import { doPay } from '#player/purchase/doPay';
import { getAward } from '#ui/common/rewards';
import { getPayCdataByIds } from '#ui/costs/prices';
import { toast } from '#ui/messages/toast';
import type { ItemCount } from '#ui/rows/items';
import type { GiftKey, GiftRecord, GiftRow } from './records.ts';

export interface Gift extends GiftRecord {
  id: number;
  key: GiftKey;
  row: GiftRow;
}

/**
 * In milliseconds; 0 or less means that the time is over.
 */
export const restOf = ({ ts }: GiftRecord): number => ts - getServerTime();

export const rewardsOf = ({ row }: Gift): readonly ItemCount[] => getAward(row.reward) ?? [];

/** False when it has run out meanwhile, which the player hears. */
export function payFor(gift: Gift): boolean {
  const { key, row } = gift;
  // Checked at the tap, as the gift can run out while its panel is open.
  if (restOf(gift) <= 0) {
    toast('toastTimeLimitTimesEnd');
    return false;
  }
  const price = getPayCdataByIds(row.rid);
  if (price) doPay({ payId: price.id, subId: row.id, chargeType: key, entry: `${key}_${row.id}` });
  // True tells only that the gift was still running, not that it was paid: it is returned as well
  // when no price was found.
  return true;
}
