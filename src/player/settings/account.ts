import { config } from '#framework/config';
import { noop } from '#framework/helpers/shared';
import { kex } from '#framework/kex';
import { leaveAccount } from '../logout.ts';

/** Some channels let the player change the account in their own way. */
export function changeAccount(): void {
  if (config.useSdk && kex.is_available('support_account')) kex.invoke_inst('changeAccount', true, noop);
  else leaveAccount();
}
