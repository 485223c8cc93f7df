/**
 * A battle record: the game server's account of one fight. It holds the two line-ups as they stood at the beginning and
 * what happened since, on ticks of a tenth of a second. The client never computes a fight: it replays records.
 *
 * The server sends the short form (wire.ts); `decode` turns it into the one told here.
 */

export interface BattleRecord {
  /** empty in the record that stands for a broken one: see `armiesOf` */
  init: { armies?: [attack: UnitRecord[], defend: UnitRecord[]] };
  /** what happened, in ascending order; ticks without events have no round */
  rounds?: Round[];
  /** a record of several fights: each one for itself, in place of `rounds` */
  reps?: BattleRecord[];
  /** the attacking side has won */
  win: boolean;
  isTimeOut?: boolean;
  /** seconds */
  timeLimit?: number;
  /** lost troops, for some result panels */
  tpLost?: number;
  btInfo?: BattleTotals;
  /** fights of several players: the `sid`s of each player's units, by player id */
  teamInfo?: Record<string, number[]>;
  /** ids that the short form has replaced; nobody reads it any more */
  dict?: number[];
  /** it came from the server and has been decoded */
  decode?: boolean;
}

export interface UnitRecord {
  /** names the unit in events */
  sid: number;
  /** row of "unit" */
  hid: number;
  /** place in the formation: 0 to 4, of which 0 and 1 are in front; ten against ten have a second five, 5 to 9 */
  pos: number;
  level?: number;
  star?: number;
  quality?: number;
  hp: number;
  hpMax: number;
  /** rage */
  sp?: number;
  spMax?: number;
  /** troop strength */
  tp?: number;
  tpMax?: number;
  /** 1 a boss, 2 a rebel boss */
  isBoss?: number;
  /** properties by their keys, for the developers' log */
  property?: Record<string, number>;
}

export interface Round {
  /** tick */
  id: number;
  evts: BattleEvent[];
}

/** What a unit did in the whole fight, for the statistics: a missing total counts as 0. */
export interface UnitTotals {
  /** damage dealt */
  a?: number;
  /** damage taken */
  d?: number;
  /** healing done */
  h?: number;
}

/** By `sid`. */
export interface BattleTotals {
  att?: Record<string, UnitTotals>;
  def?: Record<string, UnitTotals>;
}

/** What can happen. */
export const BtEvent = {
  set_target: 1,
  cast_spell: 2,
  effect: 3,
  dead: 4,
  end_battle: 5,
  add_buff: 6,
  remove_buff: 7,
  damage: 8,
  heal: 9,
  update_rage: 10,
  /** troop strength; the server never sends it */
  update_tp: 11,
} as const;

/** How a fight ended, seen from the attacking side. */
export const Outcome = { won: 0, lost: 1, timeOut: 2 } as const;

type Code = typeof BtEvent;

/** `src` and `tar` are the `sid`s of who acts and who is meant. */
export interface EventFields {
  [BtEvent.set_target]: { src: number; tar?: number | null };
  /** `id`: row of "skill"; `hitSpd`: how much faster than usual */
  [BtEvent.cast_spell]: { src: number; id: number; hitSpd?: number };
  /** `id`: row of "effect", here and in buffs */
  [BtEvent.effect]: { src: number; id: number; tar: number };
  /** `flag` 1: killed by `src`; else it only leaves */
  [BtEvent.dead]: { src?: number | null; tar: number; flag?: number };
  /** `type`: an `Outcome` */
  [BtEvent.end_battle]: { win?: boolean | number; type: number };
  [BtEvent.add_buff]: { id: number; tar: number };
  [BtEvent.remove_buff]: { id: number; tar: number };
  /** `typ`: 0 a great blow, 1 a plain one, 2 critical, 3 missed; `effect`: row of "effect"; `sVal`: what a shield took */
  [BtEvent.damage]: {
    tar: number;
    typ: number;
    effect?: number | null;
    src?: number | null;
    val: number;
    sVal?: number;
  };
  /** `hpMax`: the new maximum; `typ` 2: critical */
  [BtEvent.heal]: { tar: number; val: number; hpMax?: number; typ?: number };
  /** `val`: the new rage; `skill`: it is to be seen */
  [BtEvent.update_rage]: { tar: number; val: number; skill: boolean };
  [BtEvent.update_tp]: { tar: number; val: number };
}

export type EventOf<C extends keyof EventFields> = { evt: C } & EventFields[C];
export type BattleEvent = { [C in keyof EventFields]: EventOf<C> }[Code[keyof Code]];

/** Both sides of a record; nobody stands in a broken one. */
export function armiesOf({ init }: Pick<BattleRecord, 'init'>): [attack: UnitRecord[], defend: UnitRecord[]] {
  return init?.armies ?? [[], []]; // a record of several fights may come without
}
