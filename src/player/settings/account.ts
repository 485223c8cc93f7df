import { config } from '#framework/config';
import { kex } from '#framework/kex';
import { noop } from '#framework/shared';
import { getLoginAgent } from '#net/loginAgent';
import { logout } from '../logout.ts';

/** Out of the channel's account and of the game. */
export const leaveAccount = (): void => getLoginAgent().logoutSdk(() => logout());

/** Some channels let the player change the account in their own way. */
export function changeAccount(): void {
  if (config.useSdk && kex.is_available('support_account')) kex.invoke_inst('changeAccount', true, noop);
  else leaveAccount();
}
