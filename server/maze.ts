/** How often somebody may enter the maze, what its quests count, and when the secret one closes. */
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { MazeCode } from '#modes/maze/codes';
import { cellsOf } from '#modes/maze/geometry';
import type { ItemCount } from '#ui/rows/items';
import { countDeeds } from './deeds.ts';
import { boardsOf, walk } from './mazeWalk.ts';
import { countGoals, type Goal, startOf } from './quests.ts';
import { todayOf, whenSeen } from './today.ts';
import type { Player } from './world.ts';

declare module '#modes/maze/rows' {
  /** What the server counts. */
  interface QuestMazeRow extends Partial<Omit<Goal, 'count'>> {
    /** of a teacher */
    reward?: readonly ItemCount[];
  }
}

countDeeds('maze', (document, deed, times) => {
  if (document.questMaze)
    countGoals(document.questMaze, (id) => table.get('questMaze', id, null), document, deed, times);
});

// Attempts

/** Free ones first; a code when none is left. */
export function takeAttempt(player: Player, document: PlayerDocument, now: number): { code: number } | undefined {
  todayOf(player, document, now);
  const { today } = document.counter;
  const { freeTimes = 0 } = today.maze ?? {};
  const stored = document.counter.maze?.storeTimes ?? 0;
  if (freeTimes < getConst('MAZE_FREE_TIMES', 5))
    Object.assign(today, { maze: { ...today.maze, freeTimes: freeTimes + 1 } });
  else if (stored > 0) document.counter.maze = { storeTimes: stored - 1 };
  else return { code: MazeCode.NO_ATTEMPT };
  return undefined;
}

/** The quests of its boxes begin with it. */
export function beginRun(document: PlayerDocument, type: number, stage: number, now: number): void {
  document.maze = walk(type, stage, now);
  document.questMaze ??= {};
  for (const { args } of boardsOf(type, stage).flatMap(cellsOf)) {
    const quest = args && table.get('questMaze', args[0] as number);
    if (quest) document.questMaze[quest.id] = startOf(quest, document);
  }
}

export const isOver = ({ secretEndTime }: { secretEndTime: number }, now: number): boolean => secretEndTime <= now;

whenSeen('mazeSecret', (document, now) => {
  if (document.mazeSecret && isOver(document.mazeSecret, now)) delete document.mazeSecret;
});
