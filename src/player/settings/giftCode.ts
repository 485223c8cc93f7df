/** Codes that the player has been given outside the game. */
import type { Box } from '#engine/display/box';
import type { TextInput } from '#engine/text/textInput';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { showMessage } from '#ui/messages/prompts';
import { tap } from '#ui/tap';

/** What a code brings comes with the reply; one that is refused stays, to be corrected. */
export function useGiftCode(field: TextInput, button: Box, whenEmpty?: () => void): void {
  field.prompt = getCStr('KeyCode', '');
  tap(button, () => {
    if (!field.text) {
      showMessage(code.INPUT_KEYCODE);
      whenEmpty?.();
      return;
    }
    kuser.setting.doClaimCoupon(field.text, (reply) => {
      if (!reply.code) field.text = '';
    });
  });
}
