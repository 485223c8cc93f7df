/** @namespace recharge */
import { row } from '#engine/skins/skinned';
import { TOUCH } from '#engine/touch';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getPayCurrency, type PayRow } from '#ui/costs/prices';
import { getPayChannel } from '#ui/device/channels';
import { ViewAgent } from '#ui/viewAgent';
import { bonusOf } from './packs.ts';
import type { Purchase } from './recharge.ts';

/**
 * How much a pack grows under the finger: 1.05 draws it five percent larger than at rest.
 */
const PRESSED = 1.05;

/** A pack of diamonds; the list hears the tap. */
export class WidgetRecharge extends row<Purchase>()('WidgetRecharge') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    const { gpRecharge } = this;
    const scale = (size: number) => () => Object.assign(gpRecharge, { scaleX: size, scaleY: size });
    gpRecharge.touchEnabled = true;
    gpRecharge.on(TOUCH.begin, scale(PRESSED));
    // A touch can finish on the pack, outside it or by being cancelled. Each of the three has to
    // bring the scale back to 1, or the pack would stay enlarged after a finger slid away.
    for (const end of [TOUCH.end, TOUCH.outside, TOUCH.cancel]) gpRecharge.on(end, scale(1));
  }

  override dataChanged(): void {
    const { id } = this.data;
    const pack = table.getFromGroup('pay', getPayChannel(), id);
    this.gpTimes.visible = false;
    this.imIcon.source = pack.icon;
    this.blDesc.text = str('lbDiamondCost', pack.amount);
    this.blTitle.text = getPayCurrency(pack);
    this.showBonus(pack);
    // The callbacks below hold on to `pack`. Those of the row's previous pack have to go first, or
    // a change in the player's document would draw an old pack's bonus here.
    this.agent.clearBind();
    this.agent.present(() => {
      const { remote } = kuser;
      this.agent.bindWithFunc(remote.source('firstFourPay'), () => this.showBonus(pack), false);
      this.agent.bindWithFunc(remote.source(`firstPay.${id}`), () => this.showBonus(pack));
    });
  }

  private showBonus(pack: PayRow): void {
    // Both records are read anew on each call, so the bindings need to hand over nothing but the
    // pack.
    const { firstPay, firstFourPay } = kuser.remote.data;
    const { extra, rate } = bonusOf(pack, { firstPay, firstFourPay });
    this.gpMul.visible = rate > 1; // "once as much" would promise nothing
    this.gpDonate.showing = extra > 0;
    if (!extra) return;
    this.lbMul.text = str('lbRate', rate);
    this.blExtra.text = str('lbRechargeExtra', extra);
  }
}
