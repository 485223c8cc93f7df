/** @namespace hegemonyArea */
import { director } from '#framework/director';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { WidgetUserHead2 } from '#ui/heads/widgetUserHead';
import { panel } from '#ui/panel';
import { itemTap } from '#ui/tap';
import { PanelHegemonyMatch } from './panelHegemonyMatch.ts';

/** The friends who are online: a tap calls one of them. */
export class PanelHegemonyInviteFriend extends panel('PanelHegemonyInviteFriend', { tapOutsideClose: true }) {
  constructor(private readonly friends: readonly string[]) {
    super();
  }

  override onCreate(): void {
    this.ls.itemRenderer = WidgetUserHead2;
    this.ls.data = this.friends;
    // The list holds plain user ids, so the tapped item is the id itself.
    itemTap(this.ls, ({ item }) => this.call(item as string));
  }

  /**
   * The search opens only after the server has taken the invitation. On an error the list stays,
   * and a friend can be tapped again. If the player closes the list before the reply, no search
   * opens.
   */
  private call(tarUserId: string): void {
    requestOnce(route.hegemonyTeamInvite, { tarUserId }, ({ code }) => {
      if (code || this.destroyed) return;
      this.close();
      director.scene.push(new PanelHegemonyMatch(tarUserId));
    });
  }
}
