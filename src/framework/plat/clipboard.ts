/** @namespace kstd */
import { config } from '../config.ts';
import { kex } from '../kex.ts';
import { toast } from '../toasts.ts';
import { isMobile } from './device.ts';

/** Through the channel SDK where it can, else with the player's help. */
export function copyToClipboard(text: string): void {
  if (!config.useSdk || !kex.is_available('support_set_clipboard')) {
    offer(text);
    return;
  }
  kex.set_clipboard(text, (code) => {
    if (code === 0) toast('sysCopiedToClipboard');
    else offer(text);
  });
}

function offer(text: string): void {
  prompt(isMobile() ? '请长按复制' : '请选择复制', text);
}
