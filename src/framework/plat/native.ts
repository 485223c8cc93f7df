/** Messages between the client and the native shell. Replies find their sender by the number that each message bears. */

import { CRASH_MESSAGES } from '../debug/crash.ts';
import { type CallbackPair, callArray } from '../helpers/shared.ts';
import { logLocally } from '../log.ts';
import { isNative, platform } from '../platform.ts';
import { callShell, receiveFromShell } from './shell.ts';

/** What a message of the shell holds: no field is sure to be there. */
// biome-ignore lint/suspicious/noExplicitAny: each reader knows the fields of its own message
export type NativeMessage = Record<string, any>;

type Receive = CallbackPair<[NativeMessage]>;

const pending = new Map<string, Map<unknown, Receive>>();
const listeners = new Map<string, Receive>();
let nextId = 0;

/** Without a native shell the message is only logged, and `callback` never runs. */
export function sendToNative(
  name: string,
  payload: object = {},
  callback?: (reply: NativeMessage) => unknown,
  thisObj?: unknown,
): void {
  const __id = nextId++;
  const text = JSON.stringify({ ...payload, __id });
  // log lines are such messages themselves, so this one must not leave the device
  if (!(CRASH_MESSAGES as readonly string[]).includes(name)) {
    logLocally('jsToNative ====>:plat=', platform.platName, ' key=', name, ' value=', text);
  }
  if (!isNative()) return;
  receiveFromShell(receive);
  if (callback) {
    const waiting = pending.get(name) ?? new Map();
    pending.set(name, waiting.set(__id, [callback, thisObj]));
  }
  callShell(name, text);
}

/** Hears the messages of that name that answer none of ours. */
export function setNativeListener(name: string, fn: (message: NativeMessage) => unknown, thisObj?: unknown): void {
  receiveFromShell(receive);
  listeners.set(name, [fn, thisObj]);
}

export function removeNativeListner(name: string): void {
  listeners.delete(name);
}

export function resetNativeListener(): void {
  pending.clear();
  listeners.clear();
}

function receive(name: string, text: string): void {
  const message: NativeMessage = JSON.parse(text);
  const waiting = pending.get(name);
  const answered = waiting?.get(message.__id);
  waiting?.delete(message.__id);
  const to = answered ?? listeners.get(name);
  if (to) callArray(to, message);
}
