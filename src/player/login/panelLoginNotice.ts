/** @namespace login */
import { director } from '#framework/director';
import { getLoginChannel } from '#ui/device/channels';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { fetchNoticeData } from './notice.ts';

export class PanelLoginNotice extends panel('PanelLoginNotice', { excludeKey: 'PanelLoginNotice' }) {
  override onCreate(): void {
    tap(this.btnOK, this.close, this);
    director.showLoad(true);
    fetchNoticeData((notice) => {
      // The cover goes before the check, so it also goes when there is no notice.
      director.showLoad(false);
      // The answer can come after the player has closed the panel, whose text area must then be
      // left alone. Without a notice the panel stays open and empty.
      if (!notice || this.destroyed) return;
      this.taAnnounce.filter = getLoginChannel() ?? '';
      this.taAnnounce.jsonData = notice;
    });
  }
}
