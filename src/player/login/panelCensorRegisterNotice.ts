/** @namespace kexSDK */
import { director } from '#framework/director';
import { warn } from '#framework/log';
import { getLoginChannel } from '#ui/device/channels';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { fetchDocument } from './notice.ts';

/** Shows a document, such as the privacy policy. */
export class PanelCensorRegisterNotice extends panel('PanelCensorRegisterNotice', { scaleMode: ScaleMode.SCALE }) {
  constructor(
    private readonly title: string,
    private readonly url: string,
  ) {
    super();
  }

  override onCreate(): void {
    this.lbTitle.text = this.title;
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
