/** @namespace campaign */
import { LeaderBoard } from '#player/boards/leaderBoard';
import { NoopActivity } from './activity.ts';
import '../rankings.ts';

/** Holds the board that runs with it, for the page of its group. */
export class RankAct extends NoopActivity {
  readonly board?: LeaderBoard;

  constructor(id: number) {
    super(id);
    const { board } = this.cdata.customCfg ?? {};
    if (typeof board === 'string') this.board = new LeaderBoard(board);
  }
}
