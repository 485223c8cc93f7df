/** Receipts of the device's store: each settles its bill, once, whoever brings it. */
import { recordOf } from '#net/wire/body';
import { sealOf } from '#sdk/fakeStore';
import { openBillOf, settle } from '../selling.ts';
import type { World } from '../world.ts';

type Payload = Record<string, unknown>;

const RECEIPT_REFUSED = 240;
/** It was settled before, or this server never had it: the store may forget it. */
export const BILL_INVALID = 246;

function settleReceipt(world: World, billNo: string, seal: unknown): Payload {
  if (seal !== sealOf(billNo)) return { code: RECEIPT_REFUSED };
  const bill = openBillOf(world, billNo);
  if (!bill) return { code: BILL_INVALID };
  settle(world, billNo);
  return { money: bill.order.row.pay };
}

/** Phones of one kind bring a receipt, those of the other a signature. */
export function settlePurchase(world: World, { billno, receipt, signature }: Payload): Payload {
  const { money, ...answer } = settleReceipt(world, String(billno), receipt ?? signature);
  return receipt ? { ...answer, money } : answer;
}

export function settleReceipts(world: World, receipts: unknown): Payload {
  for (const receipt of Array.isArray(receipts) ? receipts : []) {
    const { orderId, signature } = recordOf(receipt) ?? {};
    settleReceipt(world, String(orderId), signature);
  }
  return {};
}
