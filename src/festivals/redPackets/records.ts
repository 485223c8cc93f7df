/** @namespace campaign */
import { type HourRange, hourOf } from '#activity/model/hours';
import type { ItemCount } from '#ui/rows/items';

export enum ZoneRedPacketState {
  noExist = -1,
  claimed,
  canClaim,
}

/** What the server tells of a packet. */
export interface ToldPacket {
  id: number;
  /** who hands it out */
  n: string;
  /** shares */
  t: number;
  /** ids of those who have got one */
  cu: string[];
  /** gone from then on, in milliseconds */
  ts: number;
}

export interface RedPacket extends ToldPacket {
  key: string;
  state: ZoneRedPacketState;
  actId: number;
}

/** A packet that is new, or has no share left. */
export type PacketNews = readonly [kind: 'new' | 'empty', key: string, packet?: ToldPacket];

export interface PacketRecord {
  claimTimes?: number;
}

/** By hours of the day, from 0: what was claimed. */
export interface HoursRecord {
  claim?: Readonly<Record<string, unknown>>;
}

declare module '#activity/records' {
  interface ActivitySettings {
    /** packets of others that one player may open */
    maxTimes?: number;
    /** begin and end, such as "12:00" */
    timeRange?: readonly (readonly [from: string, to: string])[];
    rewards?: readonly ItemCount[];
  }
}

export const hoursOf = (timeRange: readonly (readonly [string, string])[] = []): HourRange[] =>
  timeRange.map(([from, to]) => [hourOf(from), hourOf(to)]);
