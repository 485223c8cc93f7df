/** The account service refuses players under age who have played enough, or who play at night. */
import { i18n } from '#framework/i18n';
import { getLoginAgent } from '#net/loginAgent';
import { logout } from '../logout.ts';
import { showAlert } from './sdkAlert.ts';

const TEXTS = new Map<unknown, 'CN_LIMIT_TIME' | 'CN_LIMIT_TIME2'>([
  [350, 'CN_LIMIT_TIME'],
  [258, 'CN_LIMIT_TIME2'],
]);

/** Tells the player when that is the reason, and ends his session; false when it is another one. */
export function refuseByAge(detail: unknown): boolean {
  const text = TEXTS.get((detail as { code?: unknown } | null | undefined)?.code);
  if (!text) return false;
  showAlert(i18n[text], () => getLoginAgent().logoutSdk(() => logout()));
  return true;
}
