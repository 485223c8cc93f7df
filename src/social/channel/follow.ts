/**
 * Following the game where its publisher writes, or in the host's own list, is thanked for once.
 *
 * @namespace kexSDK
 */
import { config } from '#framework/config';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { Feature } from '#framework/plat/editionNames';
import type { DataSource } from '#framework/values/dataSource';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { channelSdk } from '#net/channelSdk';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';

const rewards = () => getConst<readonly ItemCount[]>('FOLLOW_REWARD', []);
const isClaimed = () => Boolean(kuser.remote.fetch('follow', false));

export class PanelFollow extends panel('PanelFollow', { scaleMode: ScaleMode.SCALE }) {
  override onCreate(): void {
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsReward.data = rewards();
    tap(this.btnFollow, this.follow, this);
    tap(this.btnClaim, () => requestOnce(route.claimFollowReward, {}, () => this.close()));
    this.updateView();
  }

  /** A host may never answer who has refused, so the button stays free. */
  private follow(): void {
    // A code of 0 means he follows now. The red dot is set even if the panel has gone meanwhile;
    // only the redraw needs it alive. `updateView` then asks the host again instead of assuming
    // the answer.
    channelSdk().invoke_inst('follow', (code: number) => {
      if (code) return;
      (kuser.redot.follow as DataSource<unknown>).value = 1;
      if (!this.destroyed) this.updateView();
    });
  }

  updateView(): void {
    const show = (follow: boolean, claim: boolean) => {
      this.btnFollow.visible = follow;
      this.btnClaim.visible = claim;
    };
    // The host answers through a callback, so both buttons are hidden until it does. They stay
    // hidden without the SDK or the feature.
    show(false, false);
    if (!config.useSdk || !channelSdk().is_available(Feature.FEATURE_FOLLOW)) return;
    channelSdk().invoke_inst('is_followed', (isFollowed: boolean) => {
      // Not followed shows the follow button, followed but unclaimed shows the claim button, and
      // followed and claimed shows neither.
      if (!this.destroyed) show(!isFollowed, isFollowed && !isClaimed());
    });
  }
}

/**
 * Following and claiming are one step here: the callback of `follow` sends the claim, so the claim
 * button stays hidden. Whether the offer stands is settled once, at creation.
 */
export class PanelFollow2 extends panel('PanelFollow2', { scaleMode: ScaleMode.SCALE }) {
  override onCreate(): void {
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsReward.data = rewards();
    const isOffered = config.useSdk && channelSdk().is_available(Feature.FEATURE_COLOR_SIGN);
    this.btnFollow.visible = isOffered && !isClaimed();
    this.btnClaim.visible = false;
    const claim = () => requestOnce(route.claimFollowReward, {}, () => this.close());
    tap(this.btnFollow, () => channelSdk().invoke_inst('follow', claim));
  }
}
