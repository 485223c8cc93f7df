/**
 * What helps a camp that is losing: the last stand, and the drum.
 *
 * @namespace battlefield
 */

import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { exact } from '#framework/helpers/numbers';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { checkItemCost } from '#ui/costs/checkCost';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { keepAnchorCenter } from '#ui/placing';
import { tap } from '#ui/tap';
import { HoverPanel } from '#ui/tooltips/hoverPanel';
import type { PanelBattlefield } from './panelBattlefield.ts';
import { inspirationBonus, lastStandBonus } from './rules.ts';

const BOUGHT = 1341;
const NO_LAST_STAND = 21_721;
const MOST_COURAGE = 21_722;

export class HoverBattlefieldRevenge extends panel('HoverBattlefieldRevenge', { mask: false }, HoverPanel) {
  constructor() {
    super();
    this.pointerRes = null;
    // The bonus is a fraction: 0.2 reads as +20%.
    this.lb.text = `+${exact(100 * lastStandBonus())}%`;
  }
}

/** The skin of the drum says how much courage the camp has. */
export class PanelBattlefieldBuyInspire extends panel('PanelBattlefieldBuyInspire', { tapOutsideClose: true }) {
  /**
   * As of the last call of show; the price and the check against the maximum both go by it.
   */
  private count = 0;

  /**
   * It holds the map panel and not the camp's record, because each push of warBfCamp replaces
   * campDict as a whole. The getter below thus finds the present one.
   */
  constructor(private readonly view: PanelBattlefield) {
    super();
  }

  private get camp() {
    return this.view.map?.campDict[this.view.mineCamp];
  }

  private get price(): number {
    const [, prices] = getConst<[unknown, number[]]>('WAR_INSPIRE_COST', [0, []]);
    // The price climbs with the courage already there and stays at the last step. With prices of
    // 10, 20 and 30, a count of 1 costs 20 and a count of 5 costs 30; an empty list gives 0.
    return prices[this.count] ?? prices.at(-1) ?? 0;
  }

  override onCreate(): void {
    this.lbTx.text = str('lbBfInspireText', exact(100 * inspirationBonus()));
    tap(this.bnBuy, this.buy, this);
    keepAnchorCenter(this.imDrum);
    this.setInterval(this.show, this, OneSecond);
    // The interval first fires after a second, so the labels are filled once at the start.
    this.show();
  }

  private show(): void {
    const { inspireNum = 0, inspireTime = 0 } = this.camp ?? {};
    const rest = Math.max(0, inspireTime - getServerTime());
    // Once the time has run out the courage is gone, even if the last word of the server still
    // names a number. The price falls back to the first step with it.
    this.count = rest ? inspireNum : 0;
    this.lbNum.text = `${this.count}`;
    this.lbPercent.text = `+${exact(100 * inspirationBonus() * this.count)}%`;
    this.lbTime.text = str('lbBfInspireTime', duration2hhmmss(rest));
    this.lbPrice.text = num2str(this.price);
  }

  private buy(): void {
    // The reasons to refuse come before the cost check, so nobody is asked for diamonds in vain.
    if (!this.camp?.revenge) showMessage(NO_LAST_STAND);
    else if (this.count >= getConst('WAR_INSPIRE_MAX', 20)) showMessage(MOST_COURAGE);
    else if (checkItemCost(def.ITEM_DIAMOND, this.price, this)) {
      // The count is not raised here. It changes when the server sends the new campDict and show
      // next reads it.
      this.view.act?.requestOnce('warInspire', ({ code }) => {
        if (code) return;
        showMessage(BOUGHT);
        this.beat();
      });
    }
  }

  override onDestroy(): void {
    removeTweens(this.imDrum);
  }

  private beat(): void {
    // The reply may arrive after the panel has been closed.
    if (this.destroyed) return;
    tween(this.imDrum).to({ scaleX: 1.03, scaleY: 1.03 }, 80).to({ scaleX: 1, scaleY: 1 }, 200);
  }
}
