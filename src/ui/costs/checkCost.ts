/**
 * Whether the player can pay, and where he gets what he lacks.
 *
 * @namespace util
 */
import { classByName, createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { above } from '#framework/kuser';
import { table } from '#framework/table';
import { IsIOSPay } from '../device/channels.ts';
import { alert, showMessage } from '../messages/prompts.ts';
import type { ItemCount } from '../rows/items.ts';
import type { View } from '../view.ts';

const QUICK_BUY = 'store.PanelShopBuyQuick3';

type Done = () => unknown;

/**
 * Whether the player holds so many of the item. If not, he hears what he lacks and comes to where it can be got, unless
 * `hint` is off. `shownCount` is what is said to be missing there; `done` runs when that panel closes. A view in place
 * of the count opens it whatever he holds.
 */
export function checkItemCost(
  item: number | ItemCount,
  count?: number | View,
  view?: View,
  hint = true,
  shownCount?: number,
  done?: Done,
  noSource = false,
): boolean {
  if (typeof count === 'object') return checkItemCost(item, undefined, count, hint, shownCount, done, noSource);
  const [id, needed] = typeof item === 'object' ? item : [item, count];
  const held = above.inventory.countItem(id);
  if (needed !== undefined && needed <= held) return true;
  const row = hint && table.get('item', id, null);
  if (!row) return false;
  showMessage(code.LACKS_ITEM, row.name);
  if (id === def.ITEM_DIAMOND) offerDiamonds();
  else if (noSource) return false;
  else if (!offerQuickBuy(id, needed)) {
    const missing = shownCount ?? (needed === undefined ? undefined : needed - held);
    dispatchEvent(evtd.SHOW_ITEM_FROM, id, view, missing, done);
  }
  return false;
}

/** What has a price, and is found nowhere, is sold on the spot: `needed` in all. False when it is not. */
export function offerQuickBuy(id: number, needed = 1): boolean {
  const { from, cost } = table.get('item', id);
  const isSold = !from && !!cost && !!classByName(QUICK_BUY);
  if (isSold) pushView(createByName<View>(QUICK_BUY, id, needed));
  return isSold;
}

function offerDiamonds(): void {
  if (IsIOSPay()) return;
  alert(
    () => dispatchEvent(def.OPEN_RECHARGE),
    () => dispatchEvent(def.OPEN_VIP),
    code.LACKS_DIAMONDS,
  );
}

/**
 * True when the player holds all of the costs, otherwise the id of the first item that he lacks: compare with `=== true`.
 * In source mode the panel where the item can be got tells the whole price, and `done` runs when it closes.
 */
export function judgeMaterialEnough(
  costs: readonly ItemCount[],
  showTip = false,
  view?: View,
  sourceMode = false,
  done?: Done,
): true | number {
  const lacking = costs.find(([id, count]) => above.inventory.countItem(id) < count);
  if (!lacking) return true;
  const [id, count] = lacking;
  if (showTip && sourceMode) checkItemCost(id, undefined, view, true, count, done);
  else if (showTip) checkItemCost(id, undefined, view);
  return id;
}
