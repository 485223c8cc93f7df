/** The picture of a festival: on each of its days quests uncover it, and rewards ask for some of them. */
import type { ActivityQuest } from '#activity/records';
import { table } from '#framework/table';
import type { QuestRecords } from '#player/quests/questState';
import type { ItemCount } from '#ui/rows/items';

export interface PieceReward {
  /** 1 to 7; the quests of the first three are the pieces of the picture */
  id: number;
  /** the activity */
  data: number;
  questId: readonly number[];
  reward: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity and day */
    piecing: Record<string, PieceReward>;
  }
}

declare module '#activity/records' {
  interface ActivityQuest {
    /** the picture of its piece, where it has one of its own */
    taskBack?: string;
  }
}

export interface PuzzleRecord {
  day?: number;
  /** by reward */
  claim?: Record<string, number>;
}

const ROWS = 3;
const CLAIMED = -1;

export const rewardsOn = (activity: number, day: number): PieceReward[] =>
  Object.values(table.getFromGroup('piecing', activity, day, null) ?? {});

export const piecesOf = (rewards: readonly PieceReward[]): number[] =>
  rewards.slice(0, ROWS).flatMap(({ questId }) => questId);

export const questOf = (activity: number, quest: number): ActivityQuest | null =>
  table.getFromGroup('activityReward', activity, quest, null);

/** A quest without a row never is. */
export const isFinished = (quest: ActivityQuest | null, progress = 0): boolean =>
  !!quest && (progress === CLAIMED || progress >= quest.count);

export const finishedOf = ({ data, questId }: PieceReward, records: QuestRecords): number =>
  questId.filter((id) => isFinished(questOf(data, id), records[id]?.[0])).length;

/** Its quests are finished, and it has not been taken. */
export const isWaiting = (reward: PieceReward, { claim = {} }: PuzzleRecord, records: QuestRecords): boolean =>
  !claim[reward.id] && finishedOf(reward, records) >= reward.questId.length;
