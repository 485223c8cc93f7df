/**
 * A line of the tower begins anew, for diamonds. No button leads here.
 *
 * @namespace killGeneral
 */
import type { TowerLine } from '#battle/prelude/tower';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { getCurrPrivilege, getNextVipCount } from '#player/privilege';
import { checkItemCost } from '#ui/costs/checkCost';
import { alert, showMessage } from '#ui/messages/prompts';

const RESETS = 'killGeneralReset';

export function resetTower(line: TowerLine): void {
  // A privilege without this entry counts as no resets.
  const most = getCurrPrivilege().get(RESETS) ?? 0;
  const used = kuser.remote.fetch(`killGeneral.${line}.count`, 0);
  const vip = getNextVipCount(RESETS);
  // No resets now, but a VIP level that brings some: the player is offered the recharge. If there
  // is no such level, 0 used >= 0 allowed ends in the plain refusal below.
  if (!most && vip > 0) {
    alert(() => dispatchEvent(def.OPEN_RECHARGE), null, code.KILLGENERAL_RESET_COUNT, vip);
    return;
  }
  if (used >= most) {
    showMessage(code.KILLGENERAL_RESET_NO);
    return;
  }
  const prices = getConst<readonly number[]>('KILL_GENERAL_REFRESH', [0]);
  // Past the end of the list the last price holds: with three prices, the fifth reset (used = 4)
  // takes index 2.
  const price = prices[Math.min(used, prices.length - 1)];
  // Runs only after the player agrees; if the diamonds do not suffice, no request is sent.
  const reset = () => {
    if (!checkItemCost(itemIds.ITEM_DIAMOND, price)) return;
    kuser.KillGeneralManager.doKillGeneralReset(line, (reply) => {
      if (!reply.code) showMessage(code.KILLGENERAL_RESET_YEW);
    });
  };
  // Shows what is left before this reset: 1 used of 3 reads "2/3".
  alert(reset, null, code.KILLGENERAL_RESET, price, `${most - used}/${most}`);
}
