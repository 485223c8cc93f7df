/** @namespace util */
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { alert, showMessage } from '../messages/prompts.ts';

/** Offers to recharge for a higher VIP level. On the highest one the player just reads `topMessage`. */
export function rechargePop(message: number, topMessage: number, onConfirm?: () => unknown): void {
  const top = above.vip.vipList.value.at(-1)?.vip ?? 0;
  if (kuser.remote.fetch('vip', 0) >= top) {
    showMessage(topMessage);
    return;
  }
  alert(onConfirm ?? (() => dispatchEvent(def.OPEN_RECHARGE)), () => dispatchEvent(def.OPEN_REBATE35, 6, 1), message);
}
