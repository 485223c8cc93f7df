/** @namespace player */
import { code } from '#framework/code';
import { str } from '#framework/strings';
import { Z } from '#ui/layers';
import { alert } from '#ui/messages/alert';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { tapOnce } from '#ui/tap';
import { HoverPanel } from '#ui/tooltips/hoverPanel';
import { guild, panelManage } from './guild.ts';
import { POS_LEADER, POS_MEMBER, POS_VICE } from './positions.ts';

/** What the guild's leader can do with a member. */
export class HoverCorpsManage extends panel(
  'HoverCorpsManage',
  { zOrder: Z.POP, mask: false, scaleMode: 0 },
  HoverPanel,
) {
  /** runs when the member is gone, or leads the guild now */
  closeCb?: () => unknown;

  constructor(private readonly userId: string) {
    super();
  }

  /**
   * The role is read once, when the hover is made, and settles both the label and what the button
   * will do. A member who is not in the list counts as no vice leader, and without the guild's
   * data no button gets an action.
   */
  override onCreate(): void {
    const members = guild().cda?.members;
    if (!guild().cda) return;
    const isVice = members?.[this.userId]?.pos === POS_VICE;
    this.bnVice.text = str(isVice ? 'lbPlayerInfoRecallViceCorps' : 'lbPlayerInfoAppointViceCorps');
    tapOnce(this.bnTransfer, this.onTransfer, this);
    tapOnce(this.bnVice, () => this.changeVice(isVice));
    tapOnce(this.bnKick, () => guild().kick(this.userId, () => this.finish()));
  }

  /**
   * A plain close leaves the card alone; only `finish` passes true. The hover closes first, then
   * the callback closes the card behind it.
   */
  override close(isDone = false): void {
    super.close();
    if (isDone) this.closeCb?.();
  }

  private onTransfer(): void {
    // The request goes out only after the player has confirmed, and `finish` waits for the
    // server's consent.
    const hand = () => guild().changeJobs(this.userId, POS_LEADER, () => this.finish());
    alert(hand, null, code.GIVE_CORPS_LEADER);
  }

  private changeVice(isVice: boolean): void {
    // Question, new position and success text are chosen together so that they cannot disagree: a
    // vice leader goes back to `POS_MEMBER`, anybody else becomes `POS_VICE`.
    const [question, position, success] = isVice
      ? ([code.CORPS_RECALL_VIS_LEADER, POS_MEMBER, 'lbCorpsRecallViceSuccess'] as const)
      : ([code.CORPS_VIS_LEADER, POS_VICE, 'lbCorpsPromoteViceSuccess'] as const);
    const change = () =>
      guild().changeJobs(this.userId, position, () => {
        toast(success);
        panelManage()?.requestUpdateMember();
      });
    alert(change, null, question);
  }

  /**
   * Ends a kick or a transfer, after which this card no longer fits the member. A change of vice
   * leader only refreshes the list.
   */
  private finish(): void {
    panelManage()?.requestUpdateMember();
    this.close(true);
  }
}
