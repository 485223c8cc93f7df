/**
 * The one door to a purchase for real money. It only starts the purchase: the server grants it, and the player's document
 * shows that.
 *
 * @namespace util
 */
import { code } from '#framework/code';
import { config } from '#framework/config';
import { def } from '#framework/def';
import { noop } from '#framework/helpers/shared';
import { above } from '#framework/kuser';
import { sound } from '#framework/sound';
import { toast } from '#framework/toasts';
import type { PayRow } from '#ui/costs/prices';
import { IsIOSPay } from '#ui/device/channels';
import { alert } from '#ui/messages/prompts';
import { refuseMinor } from './minors.ts';
import { findPayRow, type PayOrder, type PayOutcome } from './order.ts';
import { openBill, payThroughChannel } from './payThroughChannel.ts';

const NOT_YET = '亲爱的冒险者您好，充值功能目前暂未开放，敬请留意';
const PLAIN_TEXT = 1;
const USE_VOUCHERS = 1502;
const START_SOUND = 200196;

export function doPay(order: PayOrder, done: PayOutcome = noop): void {
  if (IsIOSPay()) {
    alert(null, null, PLAIN_TEXT, NOT_YET);
    done(false);
    return;
  }
  sound.play(START_SOUND);
  const row = findPayRow(order);
  if (refuseMinor(row)) return;
  if (config.useSdk && !config.realPay) payOnServer(order, done);
  else if (!row || offerVouchers(row, () => payThroughChannel(order, done))) return;
  else if (config.useSdk) payThroughChannel(order, done);
  else payOnServer(order, done);
}

/** True when the player has enough vouchers and is asked whether to use them. */
function offerVouchers({ coinAmount: needed = 0 }: PayRow, pay: () => void): boolean {
  const held = above.inventory.countItem(def.ITEM_REPLACE_DOLLAR);
  if (held >= needed) {
    alert(pay, null, USE_VOUCHERS);
    return true;
  }
  if (held > 0) toast('toastNoReplaceDollar');
  return false;
}

/** Without a live payment channel the server decides alone. */
function payOnServer(order: PayOrder, done: PayOutcome): void {
  openBill(order, (bill) => done(bill.code === code.OK));
}
