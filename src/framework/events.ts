/**
 * The event bus: features talk to each other by event name. A dispatch has called every handler when it returns:
 * one-shot handlers first, then listeners, then permanent handlers, each kind in the order of registration.
 *
 * @namespace kstd
 */
import { released, taken } from '#engine/live';
import { port } from '#engine/port';
import { reportError } from './debug/crash.ts';
import { evtd } from './evtd.ts';
import { error } from './log.ts';

type Handler<A extends unknown[], T> = (this: T, ...args: A) => unknown;

interface Entry {
  fn: (this: never, ...args: never) => unknown;
  self: unknown;
  /** stops waiting for the receiver to leave the stage */
  forget?: () => void;
}

interface Handlers {
  once?: Entry[];
  event?: Entry[];
  when?: Entry[];
}

/** Calls `left` when a display object leaves the stage; the answer ends the wait. No answer for anything else. */
export const awaitStageExit = port((_owner: unknown, _left: () => void): (() => void) | undefined => undefined);

const handlers = new Map<string, Handlers>();
const active = new Set<string>();

/** Refused, with an error in the log, while an event of the same name is being delivered. */
export function dispatchEvent(name: string, ...args: unknown[]): void {
  if (active.has(name)) {
    error('循环事件!', name);
    return;
  }
  active.add(name);
  try {
    deliver(name, args);
  } finally {
    active.delete(name);
  }
}

/** Delivers even while the same event is being delivered: for what happens in every frame. */
export function doEvent(name: string, ...args: unknown[]): void {
  if (name === evtd.SHOW_ITEM_FROM && (args[0] === undefined || args[0] === null)) {
    reportError('SHOW_ITEM_FROM itemCid=null');
    return;
  }
  deliver(name, args);
}

/** A listener lives until it is removed, its receiver leaves the stage or the player logs out. */
export function addEventListener<A extends unknown[], T>(name: string, fn: Handler<A, T>, self?: T): void {
  const entry: Entry = { fn, self };
  entry.forget = awaitStageExit(self, () => drop(name, entry));
  listOf(name, 'event').push(entry);
  taken('listener', entry);
}

export function removeEventListener<A extends unknown[], T>(name: string, fn: Handler<A, T>, self?: T): void {
  for (const entry of handlers.get(name)?.event?.slice() ?? []) {
    if (entry.fn === fn && entry.self === self) drop(name, entry);
  }
}

/** Called by the next delivery only. */
export function once<A extends unknown[], T>(name: string, fn: Handler<A, T>, self?: T): void {
  listOf(name, 'once').push({ fn, self });
}

/** A permanent handler: logout does not drop it. */
export function when<A extends unknown[]>(name: string, fn: Handler<A, undefined>): void {
  listOf(name, 'when').push({ fn, self: undefined });
}

/** Drops all listeners and one-shot handlers, at logout. */
export function clearEventListener(): void {
  for (const [name, { event, once }] of handlers) {
    for (const entry of event?.slice() ?? []) drop(name, entry);
    if (once) once.length = 0;
  }
  active.clear();
}

export function countEventListener(name: string): Partial<Record<keyof Handlers, number>> {
  const lists = Object.entries(handlers.get(name) ?? {});
  return Object.fromEntries(lists.map(([kind, list]) => [kind, list.length]));
}

/** Each kind is walked as it was when its turn came: who is added meanwhile waits, who is removed is still called. */
function deliver(name: string, args: unknown[]): void {
  const lists = handlers.get(name);
  if (!lists) return;
  try {
    call(lists.once, args);
  } finally {
    if (lists.once) lists.once.length = 0;
  }
  call(lists.event, args);
  call(lists.when, args);
}

function call(entries: Entry[] | undefined, args: unknown[]): void {
  for (const { fn, self } of entries?.slice() ?? []) fn.apply(self as never, args as never);
}

function listOf(name: string, kind: keyof Handlers): Entry[] {
  let lists = handlers.get(name);
  if (!lists) {
    lists = {};
    handlers.set(name, lists);
  }
  lists[kind] ??= [];
  return lists[kind];
}

function drop(name: string, entry: Entry): void {
  const listeners = handlers.get(name)?.event;
  const at = listeners?.indexOf(entry) ?? -1;
  if (at < 0) return;
  listeners?.splice(at, 1);
  entry.forget?.();
  released(entry);
}
