/** @namespace kexSDK */
import type { Parts } from '#engine/skins/parts';
import { director } from '#framework/director';
import { warn } from '#framework/log';
import { ScaleMode, Z } from '#ui/layers';
import { tap } from '#ui/tap';
import { getLoginChannel } from '#ui/util/channels';
import { View } from '#ui/view';
import { fetchDocument } from './notice.ts';

export interface PanelCensorRegisterNotice extends Parts<'PanelCensorRegisterNotice'> {}
/** Shows a document, such as the privacy policy. */
export class PanelCensorRegisterNotice extends View {
  constructor(
    private readonly title: string,
    private readonly url: string,
  ) {
    super({ skin: 'PanelCensorRegisterNotice', zOrder: Z.PANEL, mask: true, scaleMode: ScaleMode.SCALE });
  }

  override onCreate(): void {
    this.lbTitle.text = this.title;
    tap(this.bnClose, this.close, this);
    void this.load();
  }

  private async load(): Promise<void> {
    director.showLoad(true);
    const document = await fetchDocument(this.url).catch((failure) => warn('document failed: ', failure));
    director.showLoad(false);
    if (!document || this.destroyed) return;
    this.taAnnounce.filter = getLoginChannel() ?? '';
    this.taAnnounce.jsonData = document;
  }
}
