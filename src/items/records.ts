/**
 * What the player holds: the records of his bag, `inventory` in his document, each under its instance id (`sid`). The
 * server writes them; the client only reads them. What they are is told by the row of their `cid` in table "item".
 */
import type { ItemRow } from '#ui/rows/items';

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** by sid */
    inventory: Record<string, AnyRecord>;
  }

  interface Counters {
    /** by item: how many the player has that lie in no record of the bag */
    inveTimes?: Record<string, number>;
  }
}

/** Of whatever class. */
export type AnyRecord = BagRecord & Partial<HeroRecord>;

/** By place: whatever stands there. All places of a hero are there from the start. */
export type Places<T> = Record<string, T>;

/** `heroSid`, or a place of a hero, that names nobody and nothing. */
export const NOBODY = '-1';

export interface BagRecord {
  /** row of table "item" */
  cid: number;
  cnt: number;
  /** server time in milliseconds: afterwards the record counts, but is shown nowhere */
  expire?: number;
  /** equipment, gems, runes: who wears it, or "-1" */
  heroSid?: string;
  /** of heroes and runes */
  level?: number;
  exp?: number;
  /** grade of a rune */
  order?: number;
  /** of heroes */
  star?: number;
  isLock?: boolean;
  /** of equipment */
  enhanceLevel?: number;
  refineLevel?: number;
  breachLv?: number;
  /** The bag adds these two: the record's own key, and its item. */
  sid?: string;
  cdata?: ItemRow | null;
}

/** A record as the bag gives it. What the tables do not know has no row, and stands in no list. */
export type Held<R extends BagRecord = AnyRecord> = R & { sid: string; cdata: ItemRow | null };
export type Listed<R extends BagRecord = AnyRecord> = R & { sid: string; cdata: ItemRow };

export interface HeroRecord extends BagRecord {
  level: number;
  /** towards the next level */
  exp: number;
  /** row of "heroStar" in the group of the hero's quality */
  star: number;
  /** row of "heroAwaken" in the group of the base hero; 0 is none */
  awakenLv: number;
  isLock: boolean;
  /** levels by row of "skill"; 0 is locked */
  skills: Record<string, number>;
  /** sids by row of "armorSlot", "gemSlot" and "runicSlot"; "-1" is an empty place */
  armors: Places<string>;
  gem: Places<string>;
  treasure: Places<{ sid: string; cid?: number }>;
  /** troops, which count as full */
  tp?: number;
}

/** A piece of equipment. Untouched ones of a kind may lie in one record. */
export interface EquipRecord extends BagRecord {
  heroSid: string;
  enhanceLevel: number;
  refineLevel: number;
  breachLv: number;
}

/** Gems of a kind lie in one record, until a hero wears one. */
export interface GemRecord extends BagRecord {
  heroSid: string;
}

/** Unworn runes of a kind without growth may lie in one record. */
export interface RunicRecord extends BagRecord {
  heroSid: string;
  level: number;
  exp: number;
  order: number;
}
