/** @namespace guide */
import { createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str_s } from '#framework/strings';
import { UnLockState } from './item.ts';
import { getUnlockTx } from './rules.ts';

/** Whether the player may use a feature. What has no rule is open. `toast` tells him what he lacks. */
export function checkIsOpen(key: string, toast = false): boolean {
  const source = kuser.open[key];
  const item = kuser.unlock?.items[key];
  if (!source || source.value || (item && item.state !== UnLockState.lock)) return true;
  if (toast && item && director.scene) {
    const text = str_s(getCStr('lbFeatureClosed', '[{0}]{1}'), item.cdata.title, getUnlockTx(key));
    pushView(createByName('kui.WidgetToast', text));
  }
  return false;
}
