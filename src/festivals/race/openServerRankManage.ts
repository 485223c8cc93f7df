/**
 * The race of a realm's first seven days: each has a board of its own.
 *
 * @namespace campaign
 */
import type { Activity } from '#activity/model/activity';
import type { RankingRow } from '#activity/rankings';
import type { ActivityRow } from '#activity/records';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { LeaderBoard } from '#player/boards/leaderBoard';
import { lasting } from '#player/lasting';
import { activityOfDay, dayIds, lastOpenDay, rowOfDay } from './days.ts';
import { type RankReward, rankRewards } from './rankRewards.ts';

declare module '#framework/kuser' {
  interface User {
    openServerRankManage: OpenServerRankManage;
  }
}

export interface RankData {
  day: ActivityRow;
  row: RankingRow;
  rewards: RankReward[];
  /** asks for the places and keeps them */
  requester: LeaderBoard;
}

/** Seconds for which the places of a board will do. */
const FRESH = 30;

/** The camp war has one for each of its grades. */
const boardsOf = ({ customCfg }: ActivityRow): string[] => [customCfg?.board ?? []].flat();

export class OpenServerRankManage {
  /** days that have begun and have something to claim */
  readonly up: Compose<number>;
  /** the city has welcomed the player with it */
  hasShow?: boolean;
  private readonly boards = new Map<string, RankData>();

  constructor() {
    const dots = dayIds().flatMap((_, i) => this.addDay(i + 1));
    const sources = { day: kuser.dsOpenDay as AnySource, dots };
    this.up = lasting(
      new Compose<number, typeof sources>(
        sources,
        ({ day, dots }) => (dots as unknown[]).slice(0, day as number).filter(Boolean).length,
      ),
    );
    kuser.redot.openServer = this.up as AnySource;
  }

  private addDay(day: number): AnySource[] {
    const activity = activityOfDay(day);
    if (!activity) return [];
    for (const id of boardsOf(activity.cdata)) {
      const row = table.get('leaderboard', id, null);
      if (!row) continue;
      const requester = this.boards.get(id)?.requester ?? new LeaderBoard(id);
      this.boards.set(id, { day: activity.cdata, row, rewards: rankRewards(row), requester });
    }
    return [activity.up];
  }

  getActivity(id: number): Activity | undefined {
    return kuser.activityMan.getActivity(id);
  }

  /** Days count from 1. */
  getActivityCdata(day: number): ActivityRow | undefined {
    return rowOfDay(day);
  }

  getActivityByDay(day: number): Activity | undefined {
    return activityOfDay(day);
  }

  getLastOpenDay(): number | undefined {
    return lastOpenDay();
  }

  getRankDataByIndex(day: number): RankData | undefined {
    const row = rowOfDay(day);
    return row && this.getOpenRankData(boardsOf(row)[0]);
  }

  getOpenRankData(board: string): RankData | undefined {
    return this.boards.get(board);
  }

  getRankingRewardsByBoard(board: string): RankReward[] | undefined {
    return this.boards.get(board)?.rewards;
  }

  requestBoard(board: string, done: (requester: LeaderBoard) => unknown): void {
    const requester = this.boards.get(board)?.requester;
    requester?.request(FRESH, () => done(requester));
  }
}
