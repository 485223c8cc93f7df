/**
 * Limits for players under age, in editions whose account service knows the real name.
 *
 * @namespace util
 */
import { port } from '#engine/port';
import { config } from '#framework/config';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { getServerDate } from '#framework/time/serverDay';
import { toastRaw } from '#framework/toasts';
import type { PayRow } from '#ui/costs/prices';

declare module '#framework/protocol' {
  interface Stats {
    /** what was recharged in all, and how many stages of the first line were passed: each lifts one of the VIP levels */
    rexp: number;
    nrexp?: number;
    /** what was paid in a month */
    payM?: { m: number; sum: number };
  }
}

/** The notice of the channel SDK: `kexSDK.showAlert`. */
export const showNotice = port((text: string): void => toastRaw(text));

interface Limit {
  /** applies to players below this age */
  below: number;
  /** the highest price at once, and all prices of a month, in units of the pay rows */
  once: number;
  month: number;
  texts: readonly [once: string, month: string];
}

const LIMITS: readonly Limit[] = [
  { below: 17, once: 50, month: 200, texts: ['lbCensorPayAge16once', 'lbCensorPayAge16sum'] },
  { below: 19, once: 100, month: 400, texts: ['lbCensorPayAge18once', 'lbCensorPayAge18sum'] },
];

const knowsAge = (): boolean => config.useSdk && !!kex?.is_available_IDCard();

export function checkIsAgeBelow(age: number): boolean {
  return knowsAge() && kex.userAge < age;
}

/** Whether the player may not buy this at his age; he is told why. What does not exist is not sold to him either. */
export function refuseMinor(row: PayRow | null): boolean {
  if (!knowsAge()) return false;
  const reason = reasonToRefuse(row);
  if (reason) showNotice(str(reason));
  return !!reason || !row;
}

function reasonToRefuse(row: PayRow | null): string | undefined {
  if (checkIsAgeBelow(0)) return 'lbCensorPayNoAge';
  if (checkIsAgeBelow(8)) return 'lbCensorPayAge8';
  if (!row) return undefined;
  for (const { below, once, month, texts } of LIMITS) {
    if (!checkIsAgeBelow(below)) continue;
    if (row.pay > once) return texts[0];
    if (spentThisMonth() + row.pay > month) return texts[1];
  }
  return undefined;
}

function spentThisMonth(): number {
  const { m, sum } = kuser.remote.fetch('stat.payM', { m: 0, sum: 0 });
  return m === getServerDate().getMonth() + 1 ? sum : 0;
}
