/** @namespace vip */
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { alert } from '#ui/messages/prompts';

const HIGHER_VIP = 1312;
/** the ladder that rises with what is recharged */
const PAID = 2;

/** For who wants more of a privilege. */
export function showUpgradeVipNotice(level: number): void {
  alert(
    () => dispatchEvent(def.OPEN_RECHARGE),
    () => dispatchEvent(def.OPEN_VIP, PAID),
    HIGHER_VIP,
    level,
  );
}
