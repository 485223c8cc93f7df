/** Tells the player what a result code means, as the table "msg" says. */
import { clock } from '#engine/clock';
import { code } from '#framework/code';
import { config } from '#framework/config';
import { reportError } from '#framework/debug/crash';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent, when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kex } from '#framework/kex';
import { error } from '#framework/log';
import { table } from '#framework/table';
import { OneSecond } from '#framework/time/serverTime';
import { IsIOSPay } from '#ui/device/channels';
import { alert, alertRaw } from '#ui/messages/alert';
import type { Message } from '#ui/messages/message';
import { showMessage } from '#ui/messages/prompts';
import { toastRaw } from '#ui/messages/toast';
import { refuseByAge } from './login/playLimits.ts';

declare module '#framework/kex' {
  interface Kex {
    handle_common_error(detail: unknown): void;
  }
}

/** Before the tables are there, the login screen speaks for itself. */
when(evtd.ERROR, (failure?: number, detail?: unknown, subCode?: unknown) => {
  if (!table.has('msg') || failure === undefined) return;
  // A missing item is handled by its own row and never reaches the age check or the lookup in
  // "msg".
  if (failure === code.ITEM_SHORT) {
    if (Array.isArray(detail)) onItemMissing(detail[0]);
    return;
  }
  if (refuseByAge(detail)) return;
  // The channel is told in addition; the player still gets the message of the row below.
  if (failure === code.SDK_HANDLE_ERROR && config.useSdk) tellSdk(detail);
  const message = table.get('msg', failure, null);
  if (message) show(failure, message, detail, subCode);
});

/**
 * A row with any other TYPE, or none, shows nothing and raises nothing.
 */
function show(failure: number, message: Message, detail: unknown, subCode: unknown): void {
  const { TYPE, TEXT, FUNC, ARGS = [undefined] } = message;
  // A sub-code of 0 is still shown, as "[0]"; only undefined and null leave the text bare.
  const text = subCode === undefined || subCode === null ? TEXT : `${TEXT}[${subCode}]`;
  // The detail comes last: ARGS [5] with "why" gives 5, "why", and a row without ARGS gives
  // undefined, "why".
  const args = [...ARGS, detail];
  if (TYPE === 1) {
    error(`错误(${failure}):${text}`);
    if (FUNC) dispatchEvent(FUNC, ...args);
  } else if (TYPE === 2) {
    toastRaw(text);
    // The toast can be read for a second before the event, which may open another screen.
    if (FUNC) clock.setTimeout(dispatchEvent, null, OneSecond, FUNC, ...args);
  } else if (TYPE === 3) {
    // the box raises the event itself
    alertRaw(null, null, { ...message, id: failure, ARGS: args });
  }
}

function tellSdk(detail: unknown): void {
  try {
    // Whatever the channel throws ends here, or the handler would stop before it shows the
    // message.
    kex.handle_common_error(detail);
  } catch {
    reportError('login handle sdk error');
  }
}

function onItemMissing(id: number): void {
  const item = table.get('item', id, null);
  if (!item) return;
  showMessage(code.LACKS_ITEM, item.name);
  // Ingots are bought, not found, so the player is offered recharge or VIP instead of a list of
  // sources; under `IsIOSPay` only the message above remains.
  if (id === def.ITEM_DIAMOND) {
    if (!IsIOSPay()) alert(raise(def.OPEN_RECHARGE), raise(def.OPEN_VIP), code.LACKS_DIAMONDS);
  } else if (item.from?.length) dispatchEvent(evtd.SHOW_ITEM_FROM, id, director.getTopView());
}

/**
 * Gives a button a callback that raises the event without arguments when it is pressed, not when
 * the box is built.
 */
const raise = (event: string) => () => dispatchEvent(event);
