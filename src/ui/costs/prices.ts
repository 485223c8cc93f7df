/**
 * What can be bought for money, and its price as the player reads it.
 *
 * @namespace util
 */
import { exact } from '#framework/helpers/numbers';
import { getAttr } from '#framework/helpers/records';
import { pub } from '#framework/pub';
import { table } from '#framework/table';
import { getPayChannel } from '../device/channels.ts';

/** The rows stand in groups, one for each pay channel. */
export interface PayRow {
  id: number;
  /** the price, in units of the currency */
  pay: number;
  currency: string;
  /** what the channel SDK is told to sell; 1 unless it is given */
  amount?: number;
  /** the product's id in the device's store */
  zid?: string;
  /** vouchers that pay for it */
  coinAmount?: number;
}

declare module '#framework/tables' {
  interface Tables {
    pay: PayRow;
  }
}

/** Prices in the words of the device's store, by the id of the product. The channel fills it. */
export const PayCurrencyDict: Record<string, string> = Object.create(null);

/** The first of these that the player's channel sells. */
export function getPayCdataByIds(ids: readonly number[]): PayRow | undefined {
  const rows = table.getGroup('pay', getPayChannel());
  return ids.map((id) => getAttr<PayRow>(rows, id)).find(Boolean);
}

export function getPayCurrency(row: PayRow, price = row.pay): string {
  const ofStore = row.zid && PayCurrencyDict[row.zid];
  if (ofStore) return ofStore;
  const shown = exact(price);
  const isChinese = pub.language === 'zh_cn' || pub.language === 'default';
  return isChinese ? shown + row.currency : row.currency + shown;
}

export function getPayCurrencyByRids(ids: number | readonly number[]): string {
  const row = getPayCdataByIds([ids].flat());
  if (!row) throw new Error(`Nothing is sold as ${ids}`);
  return getPayCurrency(row);
}
