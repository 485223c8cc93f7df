/**
 * Goals in series: each step is claimed once, and the next one takes its place.
 *
 * @namespace achieve
 */
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { lastingWatch } from '#player/lasting';
import { byState, type QuestRecords, QuestState, taskState } from '#player/quests/questState';
import type { TaskRow } from '../quests.ts';

export interface AchieveRow extends TaskRow {
  /** the series */
  sid: number;
  type?: number;
}

declare module '#framework/tables' {
  interface Tables {
    questAchieve1: AchieveRow;
    /** the same with the last id of each series */
    questAchieveMaxid: AchieveRow & { ssidMaxid: number };
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    questAchieve1?: Record<string, number[]>;
  }
}

/** Built by who needs it first. */
export function bindSeries(): void {
  // A table that is bound already is kept, which lets both the constructor and `listAchievements`
  // call this. `questAchieve1` must therefore be loaded before the first call.
  if (table.getAll('questAchieveMaxid')) return;
  const rows = Object.entries(table.getAll('questAchieve1') ?? {});
  const last = new Map<number, number>();
  // The highest id counts as the last step, in whatever order the rows come: 101, 103 and 102 of
  // one series give 103.
  for (const [, { sid, id }] of rows) last.set(sid, Math.max(id, last.get(sid) ?? 0));
  // The rows are copied, so those of `questAchieve1` do not gain the extra field.
  const withLast = rows.map(([key, row]) => [key, { ...row, ssidMaxid: last.get(row.sid) }]);
  table.bind('questAchieveMaxid', Object.fromEntries(withLast));
}

interface Listed {
  id: number;
  state: QuestState;
}

/** Of a series the step at hand, and of one that is through the last step. */
export function listAchievements(records: QuestRecords): Listed[] {
  bindSeries();
  const listed = Object.entries(records).flatMap(([id, entry]): Listed[] => {
    const row = table.get('questAchieveMaxid', id, null);
    // A record whose id has no row is logged and left out, and the others are still listed.
    if (!row) {
      error('key in updateAchieveList als is invalid', id);
      return [];
    }
    // A record without an entry counts as no progress.
    const state = taskState(entry?.[0] ?? 0, row.count);
    // A claimed step goes, unless it is the last of its series. If 103 is the last, a claimed 101
    // is left out and a claimed 103 stays; steps not yet claimed are kept.
    return state === QuestState.CLAIMED && row.id !== row.ssidMaxid ? [] : [{ id: row.id, state }];
  });
  return listed.sort(byState);
}

export const countClaimable = (listed: readonly Listed[]): number =>
  listed.filter(({ state }) => state === QuestState.ACHIEVED).length;

export class Achieve {
  /**
   * The records as they last came, by id. `WidgetAchieve` reads its progress from here, since the
   * list holds only ids.
   */
  achieveDict: QuestRecords = {};
  readonly achieveList = new DataSource<readonly number[]>([]);
  readonly up = new DataSource(0);

  constructor() {
    bindSeries();
    lastingWatch(kuser.remote.source('questAchieve1', {}), (dict) => this.updateAchieveList(dict));
    kuser.redot.achieve = this.up as DataSource<unknown>;
  }

  private updateAchieveList(records: QuestRecords): void {
    // Set before the list is sent out, because widgets that redraw on it look up their progress
    // here.
    this.achieveDict = records;
    const listed = listAchievements(records);
    this.achieveList.setValue(listed.map(({ id }) => id));
    // Progress can change while the ids stay the same, so watchers are told on each update and not
    // just when the list differs.
    this.achieveList.dispatch();
    // Only steps that are reached but not yet claimed count towards the dot.
    this.up.value = countClaimable(listed);
  }
}

declare module '#framework/kuser' {
  interface User {
    achieve: Achieve;
  }
}
