/** @namespace hegemonyArea */
import { code } from '#framework/code';
import { director } from '#framework/director';
import { above } from '#framework/kuser';
import { str } from '#framework/strings';
import { dbUserBasic } from '#player/records/playerRecords';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { PanelHegemonyInviteFriend } from './panelHegemonyInviteFriend.ts';
import { PanelHegemonyMatch } from './panelHegemonyMatch.ts';

/**
 * Leads to a fight in pairs, either with whoever is found or with a friend chosen from those
 * online. The count starts at 0 and is corrected after two requests in a row, first for the
 * friends and then for their records. An invitation goes by what has arrived so far.
 */
const FRESH_SEC = 600;
const NOBODY_THERE = 1145;

/** At whose side the player wants to fight. */
export class PanelHegemonyTeam extends panel('PanelHegemonyTeam', { tapOutsideClose: true }) {
  private online: string[] = [];

  override onCreate(): void {
    this.showOnline();
    tap(this.bnMatch, () => {
      director.scene.push(new PanelHegemonyMatch(0));
      this.close();
    });
    tap(this.bnInvite, this.invite, this);
    // The panel may be closed before the reply comes; then nothing more is asked.
    above.friend.requestFriend(FRESH_SEC, () => this.destroyed || this.findOnline());
  }

  private get friends(): string[] {
    return Object.keys(above.friend.friendDict);
  }

  private findOnline(): void {
    const { friends } = this;
    if (!friends.length) return;
    dbUserBasic.request(friends, FRESH_SEC, () => {
      if (this.destroyed) return;
      // A friend whose record does not say whether he is online counts as online.
      this.online = friends.filter((id) => dbUserBasic.get(id).isOnline ?? true);
      this.showOnline();
    });
  }

  private showOnline(): void {
    this.lbOnline.text = `${str('lbOnline')}:${this.online.length}`;
  }

  /**
   * Having no friends and having none online get different messages. Until the records have come
   * the second one appears, and the panel stays open in both cases.
   */
  private invite(): void {
    const { friends, online } = this;
    if (!friends.length) showMessage(code.FRIEND_NO);
    else if (!online.length) showMessage(NOBODY_THERE);
    else {
      director.scene.push(new PanelHegemonyInviteFriend(online));
      this.close();
    }
  }
}
