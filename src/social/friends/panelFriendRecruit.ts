/** @namespace friend */
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { countHorns, openHornStore } from '../chat/horns.ts';
import { CHAT_CHANNEL, type Channel, SUB_FRIEND_RECRUIT } from '../chat/records.ts';

/** A call for friends, to the whole realm for horns, or to the guild. */
export class PanelFriendRecruit extends panel('PanelFriendRecruit', { zOrder: Z.FRONT }) {
  /**
   * Read once, so the price in the tip is the one that callWorld compares with.
   */
  private readonly cost = getConst('FRIEND_RECRUIT_COST', 1);
  private isSending = false;

  /**
   * Runs after a call that succeeded, even if this panel has been closed before the answer. The
   * caller has to check whether it is still there itself.
   */
  constructor(private readonly done: () => unknown) {
    super();
  }

  override onCreate(): void {
    this.lbTip.text = str('friendRecruitTip', this.cost);
    tap(this.bnClose, () => this.close());
    tap(this.bnWorld, this.callWorld, this);
    // The call to the guild goes out without a look at the horns.
    tap(this.bnCorps, () => this.send(CHAT_CHANNEL.CORPS));
  }

  /**
   * Exactly enough horns will do. With too few, nothing is sent and the store opens instead.
   */
  private callWorld(): void {
    if (countHorns() >= this.cost) this.send(CHAT_CHANNEL.WORLD);
    else openHornStore();
  }

  /** Each call costs horns: a second one waits for the answer to the first. */
  private send(channel: Channel): void {
    if (this.isSending) return;
    this.isSending = true;
    const isSent = kuser.chat.send(channel, str('recruitMessage'), SUB_FRIEND_RECRUIT, undefined, (reply) => {
      this.isSending = false;
      // After an error the panel stays open, and the flag is already down for another try.
      if (reply.code) return;
      if (!this.destroyed) this.close();
      this.done();
      showMessage(code.FRIEND_RECRUIT_MSG);
    });
    // If nothing was sent, the flag is lowered here instead of waiting for a reply, or the buttons
    // would stay dead.
    if (!isSent) this.isSending = false;
  }
}
