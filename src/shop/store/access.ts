/** Who may enter a shop. */
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { ARMYSHOP, type ShopRow } from './shops.ts';

/** The feature on which the shop waits. */
export const lockOf = ({ lock }: ShopRow): string | undefined =>
  lock ? table.get('functionOpen', lock, null)?.key : undefined;

/** `hint`: the player hears what he lacks. */
export function isUnlocked(row: ShopRow, hint = false): boolean {
  const key = lockOf(row);
  return !key || checkIsOpen(key, hint);
}

/** The guild's shop wants a guild besides, and always says so. */
export function mayEnter(row: ShopRow, hint: boolean): boolean {
  if (!isUnlocked(row, hint)) return false;
  if (row.shop !== ARMYSHOP || kuser.remote.fetch('corps.corpId', '')) return true;
  showMessage(code.DONT_HAVE_CORPS);
  return false;
}
