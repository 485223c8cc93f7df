/** @namespace setting */
import type { Parts } from '#engine/skins/parts';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { ScaleMode, Z } from '#ui/layers';
import { tap } from '#ui/tap';
import { getLoginChannel } from '#ui/util/channels';
import type { ItemCount } from '#ui/util/items';
import { View } from '#ui/view';
import { fetchNoticeData } from '../login/notice.ts';
import { showRewards } from './rewards.ts';

export interface PanelAnnounce extends Parts<'PanelAnnounce'> {}

/** The announcement, and a reward for reading each new version of it. */
export class PanelAnnounce extends View {
  constructor() {
    super({ skin: 'PanelAnnounce', zOrder: Z.PANEL, mask: true, scaleMode: ScaleMode.AUTO });
  }

  override onCreate(): void {
    showRewards(this.lsReward, getConst<readonly ItemCount[]>('announceReward', []));
    this.lbTips.text = str('AnnouceTips');
    this.showClaimed(kuser.remote.fetch('announce', 0) === getConst('announceVersion', 0));
    tap(this.bnClose, this.close, this);
    tap(this.bnClaim, this.claim, this);
    fetchNoticeData((notice) => {
      if (!notice || this.destroyed) return;
      this.taAnnounce.filter = getLoginChannel() ?? '';
      this.taAnnounce.jsonData = notice;
    });
  }

  private showClaimed(isClaimed: boolean): void {
    this.imDot.visible = !isClaimed;
    this.bnClaim.visible = !isClaimed;
    this.imClaimed.visible = isClaimed;
  }

  private claim(): void {
    kuser.setting.doClaimAnnounce(({ code }) => {
      if (!code) this.showClaimed(true);
    });
  }
}
