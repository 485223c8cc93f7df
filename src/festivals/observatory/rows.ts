/*
 * Reads the gifts and goods of an activity from the tables, sorted by id, and tells whether a gift
 * waits to be claimed.
 */
import { table } from '#framework/table';
import type { GuestRecord, InnRow, MilestoneRow } from './records.ts';

const byId = <R extends { id: number }>(group: object | null | undefined): R[] =>
  (Object.values(group ?? {}) as R[]).sort((a, b) => a.id - b.id);

export const milestonesOf = (activity: number | undefined): MilestoneRow[] =>
  byId(table.getGroup('recruitActivity', activity ?? 0));

export const goodsOf = (activity: number): InnRow[] => byId(table.getGroup('recruitShopActivity', activity));

/**
 * A gift at 50 waits from the 50th pull until its id is claimed.
 */
export const isWaiting = ({ id, count }: MilestoneRow, { count: pulls = 0, claim = {} }: GuestRecord): boolean =>
  count <= pulls && !claim[id];
