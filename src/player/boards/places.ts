/** The first places of a board, as lists show them: also those that nobody has taken yet. */
import type { Ladder, LeaderBoard } from './leaderBoard.ts';

export interface Place extends Pick<Ladder, 'user'> {
  pos: number;
  /** nobody stands there yet */
  uid: string | null;
  val: unknown;
}

const FRESH_SEC = 60;
const PLACES = 10;

/** All places that are shown, and the player's own. */
export function requestPlaces(board: LeaderBoard, show: (places: Place[], mine?: Ladder) => unknown): void {
  board.request(FRESH_SEC, () => {
    const { topLadders, myLadders } = board;
    const places: Place[] = topLadders.map(({ pos, uid, val, user }) => ({ pos, uid, val, user }));
    while (places.length < PLACES) places.push({ pos: places.length + 1, uid: null, val: null });
    show(places, myLadders[0]);
  });
}
