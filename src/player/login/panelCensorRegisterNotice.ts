/** @namespace kexSDK */
import { config } from '#framework/config';
import { director } from '#framework/director';
import { warn } from '#framework/log';
import { isMiniGame } from '#framework/plat/environment';
import { getLoginChannel } from '#ui/device/channels';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { asOfNow, fetchDocument } from './notice.ts';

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
    // Nobody waits for this promise; load catches a failed fetch itself.
    void this.load();
  }

  private async load(): Promise<void> {
    director.showLoad(true);
    const url = isMiniGame() ? this.url : asOfNow(this.url); // a mini game's host knows its files by their bare names
    const document = await fetchDocument(url).catch((failure) => warn('document failed: ', failure));
    // Reached after a failure too, because the catch above turns it into a log entry. Otherwise
    // the loading cover would stay on the screen.
    director.showLoad(false);
    // The player may have closed the panel during the fetch. After a failure it stays open with
    // its title alone.
    if (!document || this.destroyed) return;
    this.taAnnounce.filter = getLoginChannel() ?? '';
    this.taAnnounce.jsonData = document;
  }
}

/**
 * The name comes without folder or ending: policy2 becomes resource/notice/policy2.json below
 * config.cdnRoot.
 */
const show = (title: string, name: string) =>
  director.scene.push(new PanelCensorRegisterNotice(title, `${config.cdnRoot}resource/notice/${name}.json`));

/** What a player accepts before he enters. */
export const showPolicy = (): unknown => show('游戏隐私政策', 'policy2');
export const showAgreement = (): unknown => show('游戏用户协议', 'agreement');
