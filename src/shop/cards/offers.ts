/** What the pages of cards do: sell one, and claim the gift of the day. */
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { duration2day } from '#framework/time/durations';
import { getServerBeginOfDay } from '#framework/time/serverDay';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { doPay } from '#player/purchase/doPay';
import { getPayCdataByIds, getPayCurrency, type PayRow } from '#ui/costs/prices';
import { showMessage } from '#ui/messages/prompts';
import type { CardRow } from './records.ts';

export const cardRow = (id: number): CardRow => table.get('card', id);

const payRowOf = (id: number): PayRow | undefined => getPayCdataByIds(cardRow(id).rid);

/** False where nobody sells it. */
export function buyCard(id: number): boolean {
  const row = payRowOf(id);
  if (row) doPay({ payId: row.id, entry: `moonCard${id}` });
  return !!row;
}

/** As the player reads it; empty where nobody sells it. */
export function cardPrice(id: number, price: 'pay' | 'origin' = 'pay'): string {
  const row = payRowOf(id);
  return row ? getPayCurrency(row, row[price]) : '';
}

export function claimGift(id: number, done?: () => unknown): void {
  kuser.recharge.doClaimCard(id, (reply) => {
    if (reply.code) return;
    showMessage(code.CLAIM_SUCCESS);
    done?.();
  });
}

/** The card's last second does not count. */
export function daysLeft(id: number): number {
  const { endTime } = kuser.card.getCardInfo(id);
  return endTime ? duration2day(endTime - getServerTime() - OneSecond) : 0;
}

export const isClaimedToday = (id: number): boolean => (kuser.card.getCardInfo(id).last ?? 0) >= getServerBeginOfDay();
