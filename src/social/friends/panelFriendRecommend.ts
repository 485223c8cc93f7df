/** @namespace friend */
import { code } from '#framework/code';
import { director } from '#framework/director';
import { shuffleArray } from '#framework/helpers/random';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { OneSecond } from '#framework/time/serverTime';
import { network } from '#net/network';
import { route } from '#net/route';
import { tellOutcome } from '#player/friendship';
import { dbUserBasic } from '#player/records/playerRecords';
import { Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { PanelFriendRecruit } from './panelFriendRecruit.ts';
import { type FriendRow, RowType } from './rows.ts';
import { WidgetFriend2 } from './widgetFriend.ts';

/** Players to meet. Whoever knows one by his number asks for him, and the lonely call for friends in the chat. */
export class PanelFriendRecommend extends panel('PanelFriendRecommend', { zOrder: Z.FRONT }) {
  /**
   * The players on display, the same array as the list's data. The button that applies to
   * everybody takes its ids from here.
   */
  private rows: FriendRow[] = [];
  /** seconds until the player can call again */
  private rest = getConst('FRIEND_RECRUIT_TIME', 0);

  override onCreate(): void {
    const { recommendCount } = kuser.friend;
    this.lsFriend.itemRenderer = WidgetFriend2;
    this.ti.prompt = str('FriendinputText');
    this.lbCost.text = `x${getConst('FRIEND_RECRUIT_COST', 1)}`;
    // Only a count of 0 asks for new players. apply lowers the count with each row it removes, so
    // sending to the last player on display refills the list.
    this.bindWithFunc(recommendCount, (count) => count || this.fetch(), false);
    tap(this.bnClose, () => this.close());
    tap(this.bnRefresh, this.fetch, this);
    tap(this.bnApply, this.applyById, this);
    tap(this.bnApplyAll, this.applyToAll, this);
    tap(this.bnRecruit, this.recruit, this);
    // The seconds are read when the player taps, so the message tells the rest as it stands then.
    tap(this.gpRecruited, () => showMessage(code.RECRUIT_CHOOSE, this.rest));
    this.fetch();
  }

  private fetch(): void {
    network.request(route.friendRecommend, {}, ({ code: failure, data = [] }) => {
      if (failure || this.destroyed) return;
      kuser.friend.recommendCount.setValue(data.length); // an empty answer is no reason to ask again
      this.lbTips.visible = !data.length;
      // The answer holds ids. Rows are built after the records have been requested, because rowOf
      // reads them from the store, and a panel closed meanwhile is left alone.
      if (data.length) dbUserBasic.request(data, -1, () => this.destroyed || this.show(data.map(this.rowOf, this)));
    });
  }

  private rowOf(userId: string): FriendRow {
    return {
      userId,
      type: RowType.recommended,
      friendData: { user: dbUserBasic.get(userId, false) },
      // The arrow keeps this panel as the receiver: the widget calls act with its own row, and
      // that ends in apply.
      act: (row) => this.apply(row),
    };
  }

  /**
   * The array is shuffled in place, then kept and handed to the list, so both have the same order.
   */
  private show(rows: FriendRow[]): void {
    shuffleArray(rows);
    this.rows = rows;
    this.lsFriend.data = rows;
  }

  private apply(row: FriendRow): void {
    const { friend } = kuser;
    friend.doApplyFriend([row.userId], (reply) => {
      if (!tellOutcome(reply, code.FRIEND_APPLY_SEND) || this.destroyed) return;
      // The row is looked up by its id when the reply comes, since other replies may have
      // shortened the rows by then. With five rows this leaves four, and the count becomes 4.
      this.rows = this.rows.filter(({ userId }) => userId !== row.userId);
      this.lsFriend.data = this.rows;
      friend.recommendCount.value = this.rows.length;
    });
  }

  private applyById(): void {
    const id = this.ti.text;
    if (!id) showMessage(code.FRIEND_INPUT_ID);
    else {
      kuser.friend.doApplyFriend([id], (reply) => {
        // The number stays in the field after a failure, so it can be corrected and sent again.
        if (tellOutcome(reply, code.FRIEND_APPLY_SEND) && !this.destroyed) this.ti.text = '';
      });
    }
  }

  private applyToAll(): void {
    // The ids are taken before the request, so the number told afterwards is the number that was
    // sent.
    const ids = this.rows.map(({ userId }) => userId);
    if (!ids.length) showMessage(code.FRIEND_RECOMMEND_NO);
    else {
      kuser.friend.doApplyFriend(ids, (reply) => {
        if (!tellOutcome(reply, code.FRIEND_APPLY_SEND_COUNT, ids.length) || this.destroyed) return;
        // show leaves recommendCount as it is, so emptying the list this way does not wake the
        // binding in onCreate. The fetch has to be called by hand.
        this.show([]);
        this.fetch();
      });
    }
  }

  // The call for friends

  private recruit(): void {
    // A player exactly at the least level may call.
    const least = getConst('FRIEND_RECRUIT_LEVEL_MIN', 1);
    if (kuser.remote.fetch('level', 1) < least) showMessage(code.FRIEND_LEVEL_LIMIT, least);
    else director.scene.push(new PanelFriendRecruit(() => this.destroyed || this.waitForNext()));
  }

  /**
   * Runs after a call has gone out. With a rest of 3 the ticks show 2, 1 and 0, and the fourth
   * tick brings the button back.
   */
  private waitForNext(): void {
    this.showCalled(true);
    this.showRest();
    const timer = this.setInterval(
      () => {
        if (this.rest > 0) this.rest--;
        else {
          this.clearInterval(timer);
          // The full time is restored for the next call, and showRest then writes it into the
          // label that has just been hidden.
          this.rest = getConst('FRIEND_RECRUIT_TIME', 0);
          this.showCalled(false);
        }
        this.showRest();
      },
      null,
      OneSecond,
    );
  }

  /**
   * Price and button give way to the notice and the countdown, and come back together.
   */
  private showCalled(hasCalled: boolean): void {
    this.gpCost.visible = !hasCalled;
    this.bnRecruit.visible = !hasCalled;
    this.gpRecruited.visible = hasCalled;
    this.lbTime.visible = hasCalled;
  }

  private showRest(): void {
    this.lbTime.text = str('friendRecruitTime', this.rest);
  }
}
