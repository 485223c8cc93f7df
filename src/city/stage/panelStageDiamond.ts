/** @namespace level */
import { showShare } from '#engine/display/showShare';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent, when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst, getCStr } from '#framework/lookups';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';

/**
 * A function, so the constant is read when it is needed and not while the module loads.
 */
const neededVip = (): number => getConst('STAGE_DIAMOND_NEED_VIP', 1);
const count = () => kuser.remote.source('stage.stageDiamondCount', 0);

/** Diamonds that passed stages have left: from a VIP level on they can be taken. */
export class PanelStageDiamond extends panel('PanelStageDiamond', { zOrder: Z.FRONT, excludeKey: def.EXCLUDE_FRONT }) {
  /**
   * Spent amount, diamonds and VIP level all lead to the same refresh, so the panel stays right
   * whichever of them changes while it is open.
   */
  override onCreate(): void {
    const { remote, recharge } = kuser;
    tap(this.btnRecharge, this.act, this);
    this.bindWithFunc(recharge.rexp, () => this.refresh(), false);
    this.bindWithFunc(count(), () => this.refresh(), false);
    this.bindWithFunc(remote.source('vip', 0), () => this.refresh());
  }

  private get vip(): number {
    return kuser.remote.fetch('vip', 0);
  }

  /**
   * Below the needed VIP level the button keeps its own text and stays enabled, as it leads to the
   * recharge. From that level on it offers the claim, or is disabled and reads as claimed when no
   * diamonds are left.
   */
  private refresh(): void {
    const { vip, btnRecharge, lbProgress, imProgress } = this;
    const diamonds = count().value ?? 0;
    const spent = kuser.recharge.rexp.value ?? 0;
    const isAllowed = vip >= neededVip();
    this.lbGoldCount.text = String(diamonds);
    if (isAllowed) btnRecharge.text = getCStr(diamonds ? 'lbClaimAward' : 'lbClaimed', '');
    btnRecharge.enabled = !isAllowed || diamonds > 0;
    // Null at the highest level, which has no following row.
    const next = table.get('vip', vip + 1, null);
    this.imVip.source = table.get('vip', vip, null)?.licon;
    this.imVipNext.visible = !!next;
    // With 300 spent and 500 needed for the next level, 200 are missing, the text reads 300/500
    // and the bar stands at 0.6. At the highest level the spent amount stands on both sides.
    const needed = next?.rexp ?? spent;
    if (next) {
      this.imVipNext.source = next.licon;
      str_t(this.lbMore, 'lbRechargeNeed', exact(needed - spent), vip + 1);
    } else str_t(this.lbMore, 'rechargeEnd', vip);
    lbProgress.text = `${spent}/${needed}`;
    // A full bar at the highest level, and also where the next level needs 0, which would
    // otherwise be a division by zero.
    showShare(imProgress, next && needed ? spent / needed : 1);
  }

  private act(): void {
    // The same threshold as in refresh, so the button does what its text says. A successful claim
    // closes the panel, while a failed one leaves it open.
    if (this.vip < neededVip()) dispatchEvent(def.OPEN_RECHARGE);
    else requestOnce(route.claimCountStageDiamond, {}, ({ code }) => !code && this.close());
  }
}

when(def.OPEN_STAGE_DIAMOND, () => director.scene.push(new PanelStageDiamond()));

/** The way to the pot shows as long as it holds something, and calls who may take it. */
when(evtd.LOGIN, () => {
  // Both entries share these sources, so they follow later changes without another login.
  const inputs = { diamonds: count(), vip: kuser.remote.source('vip', 0) };
  // The VIP level is left out of this test: the entry shows to players who cannot claim yet, while
  // only the red dot below asks for the level.
  kuser.open.stageDiamond = new Compose<boolean, typeof inputs>(inputs, ({ diamonds }) => !!diamonds).forever();
  kuser.redot.stageDiamond = new Compose<boolean, typeof inputs>(
    inputs,
    ({ diamonds, vip }) => !!diamonds && (vip ?? 0) >= neededVip(),
  ).forever();
});
