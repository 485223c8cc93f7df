/** The calendars of the sign-in, and where the player stands in his.
 *
 * @namespace campaign
 */
import type { ItemCount } from '#ui/rows/items';

export const SIGN_TYPE_1 = 1;

export interface SignData {
  /** the calendar in use */
  group?: number;
  /** days before the present one */
  count: number;
  /** "claimed" once the present day's gift is taken */
  state: string;
  /** the same gift once more, for who has recharged: -1 taken, 0 not yet */
  r?: number;
}

export interface SignRow {
  /** the day */
  id: number;
  reward: readonly ItemCount[];
  /** the honoured get twice as much from this level on */
  doubleVip?: number;
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    basicSignData?: SignData;
  }
  interface Requests {
    'game.handler.signReward': { ask: object; reply: { reward?: ItemCount[] } };
    'game.handler.claimSupplementReward': { ask: object; reply: { reward?: ItemCount[] } };
  }
}

declare module '#framework/tables' {
  interface Tables {
    /** type, calendar: its days */
    basicSign: Record<string, SignRow>;
  }
}
