/** @namespace battle */
import type { EventFields, EventOf } from '../record/record.ts';
import type { Battle } from './battle.ts';

type Handler<C extends keyof EventFields> = (battle: Battle, event: EventOf<C>) => unknown;

/** What applies each kind of event to the fight. */
export const bt_event_handler_registry: { [C in keyof EventFields]?: Handler<C> } = Object.create(null);

/** The last handler of a kind counts. */
export function setBtEvent<C extends keyof EventFields>(code: C, handler: Handler<C>): void {
  (bt_event_handler_registry as Record<number, Handler<C>>)[code] = handler;
}
