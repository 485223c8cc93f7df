import { table } from '#framework/table';
import type { PayRow } from '#ui/costs/prices';
import { getPayChannel } from '#ui/device/channels';

/** What a screen sells for money. */
export interface PayOrder {
  /** row of "pay" */
  payId: number;
  /** where the purchase was started: "moonCard17", "recharge_30" */
  entry?: string;
  /** the part of an offer that is bought */
  subId?: string | number;
  /** what the purchase is for, as the server knows it: "balancePlan" */
  chargeType?: string;
  /** further fields for the server */
  extra?: object;
}

/**
 * Hears true when it is paid, false when it is not, and nothing at all when the channel does not say. It is not called
 * when the player may not buy or turns back.
 */
export type PayOutcome = (paid: boolean | undefined) => unknown;

export const findPayRow = ({ payId }: PayOrder): PayRow | null =>
  table.getFromGroup('pay', getPayChannel(), payId, null);
