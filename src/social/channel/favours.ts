/**
 * Small favours, each with the same reward: a rating in the store, the game's sign on the home screen.
 *
 * @namespace kexSDK
 */
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { sendToNative } from '#framework/plat/native';
import { OneSecond } from '#framework/time/serverTime';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { channelSdk } from '#net/channelSdk';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';

/**
 * Both panels show the same reward and claim it by the same route; without the constant the list
 * is empty.
 */
const rewards = () => getConst<readonly ItemCount[]>('DESKTOP_REWARD', []);

export class PanelAssess extends panel('PanelAssess', { scaleMode: ScaleMode.SCALE, tapOutsideClose: true }) {
  override onCreate(): void {
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsReward.data = rewards();
    const isClaimed = () => kuser.remote.fetch('sendDesktop', false);
    // Looks at the record when the timer fires, not when the panel opens, so a reward taken in the
    // meantime is not asked for again.
    const claim = () => isClaimed() || requestOnce(route.claimDesktopReward, {});
    tap(this.btnAssess, () => {
      // Nothing is heard back from the store here, so the claim hangs on the tap and a delay of
      // one second, not on a rating.
      this.setTimeout(claim, this, OneSecond);
      sendToNative('openUrl', { url: 'star' });
    });
  }
}

export class PanelSendDesktop extends panel('PanelSendDesktop', { scaleMode: ScaleMode.SCALE }) {
  override onCreate(): void {
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsReward.data = rewards();
    const claim = () => requestOnce(route.claimDesktopReward, {}, () => this.close());
    tap(this.btnClaim, () => {
      // Only an OK from the host leads to the claim, and the panel closes from the claim's
      // callback. After any other result it stays open for another try.
      channelSdk().invoke_inst('send_to_desktop', (result: number) => result === code.OK && claim());
    });
  }
}
