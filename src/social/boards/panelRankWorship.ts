/** @namespace rank */
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { postReward2 } from '#items/rewards/postReward';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { RANK_REFRESH } from '#player/boards/boardRow';
import type { LeaderBoard } from '#player/boards/leaderBoard';
import { getIcon } from '#ui/icons';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { correctBadWord } from '#ui/texts/badWords';

/**
 * Sent as msgId with every bow, beside the words the player typed.
 */
const MESSAGE = 'worshipText1';

/** The player bows to whoever stands first, with some words. It answers its opener whether he has. */
export class PanelRankWorship extends panel('PanelRankWorship') {
  /**
   * Spans both requests, from the tap through the refresh of the board to the reply to the
   * worship, so that further taps send nothing.
   */
  private isAsking = false;

  constructor(private readonly board: LeaderBoard) {
    super();
  }

  override onCreate(): void {
    // Just the first item of the reward is shown, with its count.
    const [[item, count]] = table.get('reward', getConst('WORSHIP_REWARD', 0)).award as readonly ItemCount[];
    this.imIcon.source = getIcon(table.get('item', item).mIcon);
    this.lbCount.text = String(count);
    const wishes = getConst<string[]>('WORSHIP_TEXTC', []);
    // The random number is below 1, so the index stays within the list: of three wishes, 0.7 picks
    // index 2.
    this.ti.text = str(wishes[Math.floor(Math.random() * wishes.length)]);
    tap(this.bnClose, () => this.close());
    tap(this.bnWorship, () => this.ask());
  }

  /** Whoever stands there may have changed since the board was opened. */
  private ask(): void {
    if (this.isAsking) return;
    this.isAsking = true;
    // Taken at the tap; what is typed while the board is refreshed is not sent.
    const msg = correctBadWord(this.ti.text);
    this.board.request(RANK_REFRESH, () => {
      const first = this.board.topLadders.find(({ pos }) => pos === 1);
      // Falls back to false if nobody leads, the panel is gone or requestOnce returns false, and
      // the button works again.
      this.isAsking = !!first && !this.destroyed && this.worship(first.uid, msg);
    });
  }

  private worship(userId: string, msg: string): boolean {
    return requestOnce(route.worship, { board: this.board.board, userId, msgId: MESSAGE, msg }, (reply) => {
      this.isAsking = false;
      // After an error the panel stays open, and as isAsking is cleared already he can try again.
      if (reply.code) return;
      if (reply.reward) postReward2(reply.reward);
      delete reply.reward;
      // Set before closing, so that the result is there when the panel ends.
      this.setRetVal(true);
      if (!this.destroyed) this.close();
    });
  }
}
