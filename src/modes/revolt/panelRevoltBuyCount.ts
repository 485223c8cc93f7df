/** @namespace revolt */
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { sellAttempts } from '#ui/common/sellAttempts';
import { costOfPurchases } from '#ui/common/steppedCost';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';

/** More attempts at the world boss for today. */
export class PanelRevoltBuyCount extends panel('PanelBuyCount') {
  override onCreate(): void {
    const { goodsNum } = kuser.revoltManger;
    const prices = getConst<readonly number[]>('REVOLT_COUNT_COST', []);
    // A function rather than a value, because the count grows with each purchase while the panel
    // is open; 0 when nothing has been bought today.
    const bought = () => kuser.remote.fetch('counter.today.revolt.buyCount', 0);
    const sale = sellAttempts(this, {
      most: () => goodsNum.value,
      // The price depends on what was bought before: the steps are counted on from today's
      // purchases, not from the first price.
      cost: (count) => costOfPurchases(def.ITEM_DIAMOND, prices, bought())(count),
      buy: (count, done) => requestOnce(route.buyRevoltCount, { count }, done),
      refuse: () => toast('revoltBattleCountBuyNot'),
    });
    // When the number left changes, the text follows and the sale begins anew with the new bound.
    this.bindWithFunc(goodsNum, (left) => {
      this.lbContent.text = str('arenaBuyCount', left);
      sale.begin();
    });
  }
}
