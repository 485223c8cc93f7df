/** @namespace kui */
import { director } from '#framework/director';
import { error, log, warn } from '#framework/log';
import { str_s } from '#framework/strings';
import { table } from '#framework/table';
import { alert } from './alert.ts';
import type { Message } from './message.ts';
import * as prompts from './prompts.ts';
import { toastRaw } from './toast.ts';

/** Shows a message of table "msg" in the way that its row names. */
export function showMessage(id: number, ...args: unknown[]): void {
  if (!director.scene) {
    warn('kui.showMessage: no scene');
    return;
  }
  // The null default turns a missing row into a logged error instead of an exception.
  const message = table.get<Message | null>('msg', id, null);
  if (!message) {
    error('未配置提示(', id, ')=>[', ...args);
    return;
  }
  // Types 1 and 2 fill in the text here; type 3 passes the id on, and `alert` reads the row again
  // and fills it itself.
  if (message.TYPE === 1) log(`[MSG]${str_s(message.TEXT, ...args)}`);
  else if (message.TYPE === 2) toastRaw(str_s(message.TEXT, ...args));
  else if (message.TYPE === 3) alert(null, null, id, ...args);
}

// From here on, code that knows only the ports in `prompts` reaches these functions.
prompts.showMessage.fill(showMessage);
prompts.alert.fill(alert);
