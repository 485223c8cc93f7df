/** What is met on visits, and what the client and the server say about it. */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/util/items';

/** `interior.typeEnum`: a bargain, a box that opens for three, a story. */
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

/** What waits for the player, by its id. */
export interface VisitThing {
  /** when it ends */
  ts: number;
  /** of table "visitEvent" */
  id: number;
  /** who has come to help */
  uids?: Record<string, unknown>;
}

type Things = { evts?: Record<string, VisitThing | null>; count?: number };

declare module '#framework/tables' {
  interface Tables {
    visitArea: VisitAreaRow;
    visitEvent: VisitEventRow;
  }
}

declare module '#framework/protocol' {
  interface Requests {
    /** `tid`: whose things they are; `d`: the one that he called for */
    'game.handler.visitQuery': { ask: { tid: string; d?: number }; reply: { result?: Things } };
    'game.handler.visit': {
      ask: { id: number };
      reply: { reward?: ItemCount[]; capture?: number[]; evtId?: number; result?: Things };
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
