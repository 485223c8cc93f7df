/** @namespace rank */
import { LeaderBoard } from './leaderBoard.ts';

/** Heroes stand here, each with its owner: the entries are called by the player, "_" and the hero. */
export class HeroLeaderBoard extends LeaderBoard {
  override getUserId(uid: string): string {
    return uid.split('_')[0];
  }

  override requestData(uids: readonly string[], done: () => unknown): void {
    super.requestData([...new Set(uids.map((uid) => this.getUserId(uid)))], done);
  }
}
