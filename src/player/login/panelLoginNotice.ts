/** @namespace login */
import type { Parts } from '#engine/skins/parts';
import { director } from '#framework/director';
import { ScaleMode, Z } from '#ui/layers';
import { tap } from '#ui/tap';
import { getLoginChannel } from '#ui/util/channels';
import { View } from '#ui/view';
import { fetchNoticeData } from './notice.ts';

export interface PanelLoginNotice extends Parts<'PanelLoginNotice'> {}
export class PanelLoginNotice extends View {
  constructor() {
    super({
      skin: 'PanelLoginNotice',
      zOrder: Z.PANEL,
      mask: true,
      scaleMode: ScaleMode.AUTO,
      excludeKey: 'PanelLoginNotice',
    });
  }

  override onCreate(): void {
    tap(this.bnClose, this.close, this);
    tap(this.btnOK, this.close, this);
    director.showLoad(true);
    fetchNoticeData((notice) => {
      director.showLoad(false);
      if (!notice || this.destroyed) return;
      this.taAnnounce.filter = getLoginChannel() ?? '';
      this.taAnnounce.jsonData = notice;
    });
  }
}
