/** @namespace friend */
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { getServerTime, OneDay } from '#framework/time/serverTime';
import type { UserBasic } from '#player/records/playerRecords';
import { Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { type FriendRow, RowType, sortRemoveList } from './rows.ts';
import { WidgetFriend2 } from './widgetFriend.ts';

/**
 * A week, in the unit of the server time that it is compared with.
 */
const LONG = 7 * OneDay;

/**
 * Without isOnline a friend counts as online and is not chosen. Exactly seven days away is enough,
 * six days and 23 hours are not.
 */
const isLongGone = ({ isOnline = true, lastLogout = 0 }: UserBasic): boolean =>
  !isOnline && getServerTime() - lastLogout >= LONG;

/** Friends to part with. Whoever has been away for a week is chosen already. */
export class PanelFriendRemove extends panel('PanelFriendRemove', { zOrder: Z.POP }) {
  /**
   * The rows are new objects in a new array, so neither the choice nor the sorting touches the
   * friend list itself. select has to be set before the sort, which reads it.
   */
  private rows: FriendRow[] = kuser.friend.friendList
    .map(({ userId, friendData }) => ({
      ...{ userId, friendData, type: RowType.leaving },
      select: !!friendData.user && isLongGone(friendData.user),
      act: (row: FriendRow) => this.toggle(row),
    }))
    .sort(sortRemoveList);

  override onCreate(): void {
    const { removeCount } = kuser.friend;
    // The count lives in kuser.friend, outside this panel, so it is set anew from the rows before
    // anything is bound to it.
    removeCount.value = this.chosen().length;
    this.lsFriend.itemRenderer = WidgetFriend2;
    this.lbEmpty.text = str('RemoveEmpty');
    this.show();
    this.bindWithFunc(removeCount, () => this.showCount());
    tap(this.bnClose, () => this.close());
    tap(this.bnRemove, this.remove, this);
  }

  private chosen(): string[] {
    return this.rows.flatMap(({ userId, select }) => (select ? [userId] : []));
  }

  private show(): void {
    this.lsFriend.data = this.rows;
    this.gpEmpty.visible = !this.rows.length;
  }

  private showCount(): void {
    this.lbChoose.text = str('friendChoose', kuser.friend.removeCount.value, this.rows.length);
  }

  /**
   * Changes the row and the count together, so that the count keeps matching the chosen rows: with
   * three chosen, ticking another makes 4. The rows are not sorted again, and nobody jumps away
   * under the finger.
   */
  private toggle(row: FriendRow): void {
    row.select = !row.select;
    kuser.friend.removeCount.value += row.select ? 1 : -1;
  }

  private remove(): void {
    // The ids are fixed before the request, and the reply removes exactly these.
    const ids = this.chosen();
    if (!ids.length) {
      showMessage(code.FRIEND_CHOOSE);
      return;
    }
    kuser.friend.doRemoveFriend(ids, (reply) => {
      if (reply.code) return;
      showMessage(code.FRIEND_DELETE, ids.length);
      if (this.destroyed) return;
      // The rows shrink before the count changes, because the label that follows the count also
      // tells how many rows there are.
      this.rows = this.rows.filter(({ userId }) => !ids.includes(userId));
      this.show();
      kuser.friend.removeCount.value -= ids.length;
      this.showCount();
    });
  }
}
