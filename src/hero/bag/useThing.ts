/** Using things of the bag, and going where they are used. */
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { PanelPackage } from '#items/boxes/panelPackage';
import { USE_SOUND } from '#items/boxes/useItem';
import { postReward } from '#items/rewards/postReward';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { toastItemUse } from '#ui/costs/toastItemUse';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { getFuncOpenByKey } from '#ui/rows/findRow';
import type { Thing } from './pages.ts';

const CLOSED = 32300;
/**
 * The upper limit that bulkOf sets for one use.
 */
const MOST_AT_ONCE = 50;

/** Tells the player what he needs first. */
export function isWaiting({ cdata: { associate } }: Thing): boolean {
  // A thing without associate gives neither condition nor key and so never waits.
  const [condition, key] = associate ?? [];
  if (condition !== 'useNeedFuncOpen' || !key || checkIsOpen(key, false)) return false;
  showMessage(CLOSED, getFuncOpenByKey(key)?.title);
  return true;
}

/** `usedUp` hears when he has no more of it. */
export function useThing({ sid, cid, cdata }: Thing, count: number, usedUp: () => unknown): void {
  // Played before the request, so it is heard even if the server refuses.
  sound.play(USE_SOUND);
  requestOnce(route.useItem, { sid, count }, (reply) => {
    // Any code but zero ends it here: no reward, no toast, and usedUp is not called.
    if (reply.code) return;
    postReward(reply.reward, null, false, false, true);
    delete reply.reward; // shown already
    if (cdata.useToast) toastItemUse(cdata.useToast, count);
    // Counted by cid, not sid, so another stack of the same kind keeps usedUp from being called.
    if (!kuser.inventory.countItem(cid)) usedUp();
  });
}

/**
 * Owning 73 gives 50, owning 8 gives 8, and owning none gives 0.
 */
export const bulkOf = ({ cid }: Thing): number => Math.min(kuser.inventory.countItem(cid), MOST_AT_ONCE);

/**
 * The callback is attached before the box is pushed, so that no closing can be missed.
 */
export function openBox({ cid }: Thing, closed: () => unknown): void {
  const box = new PanelPackage(cid);
  box.byDestroy(closed);
  director.scene.push(box);
}
