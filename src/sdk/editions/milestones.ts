/** What publishers hear of a player's progress. The values outlive his logouts, as the adapter does. */

/** A number that rises. */
export class Milestone {
  private last?: number;

  /** From where to where it has risen since the last time. The first value is only remembered. */
  next(value: number): Rise {
    const from = this.last ?? value;
    this.last = value;
    return { from, to: value };
  }
}

export interface Rise {
  from: number;
  to: number;
}

export const passes = ({ from, to }: Rise, mark: number): boolean => from < mark && mark <= to;

/** The whole numbers that it has reached on its way, in order. */
export const steps = ({ from, to }: Rise): number[] =>
  Array.from({ length: Math.max(0, to - from) }, (_, i) => from + i + 1);

/** That he had no guild has to be told before he joins one. */
const NONE = -1;

export class GuildMembership {
  private _corpId: unknown = null;

  /** Whether he has just joined this one. `guildId`: undefined without one */
  joins(guildId: unknown): boolean {
    const id = guildId || null;
    const isArmed = this._corpId === NONE;
    this._corpId = this._corpId === null ? NONE : id;
    return isArmed && id !== null;
  }
}
