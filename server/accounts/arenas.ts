/** Where the ready accounts stand in the arenas when the server starts, and what has happened to them there. */
import type { ArenaType } from '#modes/arena/arenas';

interface Past {
  rank: number;
  /** fights of the last days, the oldest first, against who stands there now */
  fights: { rank: number; diffRank: number; isAttaker: 0 | 1; isWin: boolean }[];
}

/** By user id. */
export const arenaPasts: Record<ArenaType, Record<string, Past>> = {
  1: {
    '100002': { rank: 3, fights: [{ rank: 5, diffRank: 2, isAttaker: 1, isWin: true }] },
    '100001': {
      rank: 190,
      fights: [
        { rank: 196, diffRank: 6, isAttaker: 1, isWin: true },
        { rank: 193, diffRank: 0, isAttaker: 0, isWin: true },
        { rank: 188, diffRank: -2, isAttaker: 0, isWin: false },
      ],
    },
  },
  2: { '100002': { rank: 3, fights: [] } },
};
