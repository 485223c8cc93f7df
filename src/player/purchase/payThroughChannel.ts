/** @namespace util */
import { code } from '#framework/code';
import { config } from '#framework/config';
import { kex } from '#framework/kex';
import { table } from '#framework/table';
import { toastRaw } from '#framework/toasts';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getPayChannel } from '#ui/device/channels';
import { showMessage } from '#ui/messages/prompts';
import type { PayOrder, PayOutcome } from './order.ts';

declare module '#framework/protocol' {
  interface Requests {
    /** `channel`: the group of "pay". Goods that the row does not tell are named by `chargeType` and `subId`. */
    'game.handler.pay': {
      ask: { id: number; channel: string; chargeType: string; subId?: string | number; entry?: string | null };
      reply: { billNo: string };
    };
  }
}

interface ChannelResult {
  /** 0 paid, 101 cancelled, -2 failed with a text for the player; all others failed, if it is there */
  code?: number;
  msg?: string;
}

interface Bill {
  code: number;
  billNo: string;
}

declare module '#framework/kex' {
  interface Kex {
    /** pays a bill of the game server */
    pay(billNo: string, price: { amount: number; pay: number }, done: (result: ChannelResult) => void): void;
  }
}

const SETTLED = -1;
const CANCELLED = 101;

/** Asks the game server to open a bill. Nothing is sent while it has not answered an earlier order. */
export function openBill(order: PayOrder, answer: (bill: Bill) => unknown): void {
  const { payId: id, entry = null, subId, chargeType, extra } = order;
  const message = { id, entry, channel: getPayChannel(), subId, chargeType: String(chargeType), ...extra };
  requestOnce(route.pay, message, answer);
}

/** Has the channel SDK take the money, unless the server needs none. */
export function payThroughChannel(order: PayOrder, done: PayOutcome): void {
  const { pay, amount } = table.getFromGroup('pay', getPayChannel(), order.payId);
  openBill(order, (bill) => {
    if (bill.code === SETTLED || (bill.code === code.OK && !config.useSdk)) done(true);
    else if (bill.code === code.OK) {
      kex.pay(bill.billNo, { amount: amount || 1, pay }, (result) => done(settle(order, result)));
    }
  });
}

/** Tells the player and the channel's adapter how it went. */
function settle({ payId }: PayOrder, result: ChannelResult): boolean | undefined {
  if (result.code === code.OK) {
    kex.invoke_inst('on_pay_success', payId);
    return true;
  }
  kex.invoke_inst('on_pay_fail');
  if (result.code === undefined) return undefined;
  if (result.code === -2) toastRaw(result.msg ?? '');
  else if (result.code === CANCELLED) showMessage(code.SDK_PAY_CANCEL);
  else if (result.code !== -1) showMessage(code.SDK_PAY_FAILED);
  return false;
}
