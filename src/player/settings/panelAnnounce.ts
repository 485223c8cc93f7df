/** @namespace setting */
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { showRewards } from '#ui/common/showRewards';
import { getLoginChannel } from '#ui/device/channels';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { fetchNoticeData } from '../login/notice.ts';

/** The announcement, and a reward for reading each new version of it. */
export class PanelAnnounce extends panel('PanelAnnounce') {
  override onCreate(): void {
    showRewards(this.lsReward, getConst<readonly ItemCount[]>('announceReward', []));
    this.lbTips.text = str('AnnouceTips');
    // Claimed means that the version stored for the player equals the current one. With 2 stored
    // and `announceVersion` at 3, the dot and the button show again.
    this.showClaimed(kuser.remote.fetch('announce', 0) === getConst('announceVersion', 0));
    tap(this.bnClaim, this.claim, this);
    fetchNoticeData((notice) => {
      // The notice can arrive after the panel has been closed, so a destroyed panel is left alone.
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
    // The button gives way to the claimed mark only on a reply without an error code; after a
    // failure it stays for another try.
    kuser.setting.doClaimAnnounce(({ code }) => {
      if (!code) this.showClaimed(true);
    });
  }
}
