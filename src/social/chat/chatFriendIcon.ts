/** @namespace chat */
import { row } from '#engine/skins/skinned';
import type { FriendRecord } from '#player/friendship';
import { dbUserBasic, type UserBasic } from '#player/records/playerRecords';
import { shortName } from '#ui/rows/players';

/**
 * Ten minutes; the first request passes it as the greatest age of a card.
 */
const FRESH_SEC = 600;
const ANY = -1;

/** A friend to talk with. */
export class ChatFriendIcon extends row<FriendRecord>()('ChatFriendIcon') {
  override dataChanged(): void {
    const { user } = this.data;
    // Hides the former friend at once, as the new one's card may take a while to come.
    this.showUser(undefined);
    if (user) this.showOrFetch(user);
    else this.fetch(FRESH_SEC, (found) => this.showOrFetch(found));
  }

  /** A card without name and portrait is asked for once more. */
  private showOrFetch(user: UserBasic): void {
    // The second answer goes straight to `showUser`, so a card that stays blank is not asked for
    // without end.
    if (user.nickName || user.avatarUrl) this.showUser(user);
    else this.fetch(ANY, (found) => this.showUser(found));
  }

  private fetch(maxAgeSec: number, done: (user: UserBasic) => void): void {
    const friend = this.data;
    dbUserBasic.request([friend.userId], maxAgeSec, () => {
      friend.user = dbUserBasic.get(friend.userId);
      // The row may have been given another friend meanwhile. The card is stored with the friend
      // it was asked for, but drawn only if he is still shown.
      if (this.data === friend && !this.destroyed) done(friend.user);
    });
  }

  private showUser(user?: UserBasic): void {
    this.widgetAvatar.visible = !!user;
    this.lbName.visible = !!user;
    this.widgetAvatar.setUserBasic(user);
    this.lbName.text = shortName(user?.nickName);
  }
}
