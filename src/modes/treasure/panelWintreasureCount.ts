/** @namespace wintreasure */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { sellAttempts } from '#ui/common/sellAttempts';
import { costOfPurchases } from '#ui/common/steppedCost';
import { Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';

/** More fights for treasures today. */
export class PanelWintreasureCount extends panel('PanelBuyCount', { zOrder: Z.FRONT }) {
  override onCreate(): void {
    const { wintreasure } = kuser;
    // This is the source itself, not its number: the cost below reads bought.value at each call,
    // and the binding further down listens to it.
    const bought = wintreasure.wintreasureCount;
    // Without the constant the price list is empty.
    const prices = getConst<readonly number[]>('BT4TREASURE_COUNT_COST', []);
    const sale = sellAttempts(this, {
      most: () => wintreasure.purchasesLeft,
      // The purchases already made go in with the price list, so a player who has bought 2 today
      // isn't priced like one who has bought none.
      cost: (count) => costOfPurchases(def.ITEM_DIAMOND, prices, bought.value)(count),
      buy: (count, done) => requestOnce(route.wintreasureBuyChanllenge, { count }, done),
      bought: () => showMessage(code.ARENA_BUY_SUCCESS),
      refuse: () => showMessage(code.ARENA_BUY_FAIL),
    });
    // Runs again when the number bought changes, so the text and the sale both start over from the
    // new remainder.
    this.bindWithFunc(bought, () => {
      this.lbContent.text = str('arenaBuyCount', wintreasure.purchasesLeft);
      sale.begin();
    });
  }
}
