/**
 * The boards of the palace, and which of them still wait for the player's worship today.
 *
 * @namespace rank
 */
import { above, kuser } from '#framework/kuser';
import { DataSource } from '#framework/values/dataSource';
import type { LeaderBoard } from '#player/boards/leaderBoard';
import { lastingWatch } from '#player/lasting';
import { checkIsOpen } from '#ui/locks';

declare module '#framework/kuser' {
  interface User {
    rankBoardMgr: RankBoardMgr;
  }
}

/** In the order of their tabs. */
export const BOARD_ARR = ['level', 'power', 'title', 'gladiator', 'gladiator2', 'stage', 'stage2', 'heroPower'];

/** The training ladders that the player may climb, with their kinds. */
export const openLadders = (): [kind: string, board: LeaderBoard][] => {
  const { leadBoards = {}, opens = {} } = above.training ?? {};
  return Object.entries(leadBoards).filter(([kind]) => checkIsOpen(opens[Number(kind)]));
};

export class RankBoardMgr {
  /** where he has not worshipped yet */
  readonly dsBoards = new DataSource<string[]>([]);
  readonly up = new DataSource(true);

  constructor() {
    const boards = [...BOARD_ARR, ...openLadders().map(([, { board }]) => board)];
    lastingWatch(kuser.remote.source('worship', {}), (worship) => {
      this.dsBoards.value = boards.filter((key) => !worship?.[key]);
      this.up.value = this.dsBoards.value.length > 0;
    });
    kuser.redot.leadboard = this.up;
  }
}
