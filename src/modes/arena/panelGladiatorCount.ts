/** @namespace gladiator */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getCurrPrivilege } from '#player/privilege';
import { sellAttempts } from '#ui/common/sellAttempts';
import { costOfPurchases } from '#ui/common/steppedCost';
import { ScaleMode, Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { type ArenaType, purchasesName } from './arenas.ts';

const HIGHEST_VIP = 15;

/** More fights in an arena for today. */
export class PanelGladiatorCount extends panel('PanelBuyCount', { zOrder: Z.FRONT, scaleMode: ScaleMode.AUTO }) {
  constructor(private readonly type: ArenaType) {
    super();
  }

  override onCreate(): void {
    const { type } = this;
    const counts = kuser.gladiator.countOf(type);
    // A function rather than a number, so each call takes the purchases made so far into account.
    // With an allowance of 5 and a buyCount of 2 it gives 3; a privilege without an entry for this
    // arena counts as 0.
    const left = () => (getCurrPrivilege().get(purchasesName(type)) ?? 0) - counts.value.buyCount;
    const sale = sellAttempts(this, {
      most: left,
      // The count of purchases already made goes in at call time, so the price of the next ones
      // starts from the current step and not from the one that held when the panel opened.
      cost: (count) =>
        costOfPurchases(def.ITEM_DIAMOND, getConst('ABATTOIR_COUNT_COST', []), counts.value.buyCount)(count),
      buy: (count, done) => requestOnce(route.gladiatorBuyChanllenge, { type, count }, done),
      bought: () => showMessage(code.ARENA_BUY_SUCCESS),
      refuse() {
        // Only a player at exactly HIGHEST_VIP gets the full message; everybody else gets a toast.
        if (kuser.remote.fetch('vip', 0) === HIGHEST_VIP) showMessage(code.ARENA_BUY_FAIL);
        else toast('lbGladiatorBuyNot');
      },
    });
    // A purchase changes the counts, and both the text and the sale depend on them, so they are
    // renewed together.
    this.bindWithFunc(counts, () => {
      this.lbContent.text = str('arenaBuyCount', left());
      sale.begin();
    });
  }
}
