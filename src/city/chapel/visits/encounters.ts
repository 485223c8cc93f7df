/** What is met on visits, and what the client and the server say about it. */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { VisitThings } from '#player/records/visits';
import type { ItemCount } from '#ui/rows/items';

/**
 * A bargain, a box that opens for three, a story.
 *
 * @namespace interior
 */
export const typeEnum = { shopEvent: 1, inviteEvent: 2, noEvent: 3 } as const;

export interface VisitAreaRow {
  id: number;
  /** the office from which on the player may go there */
  titleLv: number;
  /** and the day of the realm */
  zoneOpenTime?: number;
  preview: readonly ItemCount[];
}

export interface VisitEventRow {
  /** of `typeEnum` */
  type: number;
  title: string;
  desc: string;
  item: readonly ItemCount[];
  /** of a bargain, in diamonds */
  cost?: number;
  mIcon: string;
}

declare module '#framework/tables' {
  interface Tables {
    visitArea: VisitAreaRow;
    visitEvent: VisitEventRow;
  }
}

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.visit': {
      ask: { id: number };
      reply: { reward?: ItemCount[]; capture?: number[]; evtId?: number; result?: VisitThings };
    };
    /** Buys a bargain; with `act` 1 he joins the owner of a box, with 2 he calls for help. */
    'game.handler.visitOp': {
      ask: { id: number; tid?: string; act?: number };
      reply: { index?: number; reward?: ItemCount[] };
    };
  }
}

/** A thing as the page shows it. */
export interface Encounter {
  time: number;
  eventId: number;
  thingId: number;
  /** the owner */
  uids: string;
}

export const ownId = (): string => kuser.remote.fetch('userId', '');

export const eventOf = (id: number | undefined): VisitEventRow | null =>
  id === undefined ? null : table.get('visitEvent', id, null);
