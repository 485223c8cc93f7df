/** @namespace store */
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { noteReward } from './bought.ts';
import { CountedPurchase, describeWare } from './countedPurchase.ts';

/** What is missing for something else, bought right there for the thing's own price. */
export class PanelShopBuyQuick3 extends panel('PanelShopBuyQuick', {}, CountedPurchase) {
  /**
   * How many the quick button asks for, and the right half of the rate label.
   */
  private readonly missing: number;

  /** `needed`: in all, with those that the player holds. */
  constructor(
    private readonly item: number,
    needed = 1,
  ) {
    super();
    // With 10 needed and 7 held, 3 are missing. With 12 held the difference is -2, and the floor
    // of 1 keeps the panel usable for a single purchase.
    this.missing = Math.max(1, needed - kuser.inventory.countItem(item));
  }

  private get price(): ItemCount {
    return table.get('item', this.item).cost?.[0] ?? [0, 0];
  }

  override onCreate(): void {
    const [paid] = this.price;
    this.wgItem0.setData(this.item);
    this.imChip.visible = table.get('item', this.item).class === ITEM_CLASS.HeroPiece;
    describeWare(this, this.item);
    const { name } = table.get('item', paid);
    str_t(this.lbCostText, 'lbShopBuyQuickCostText', name, num2str(kuser.inventory.countItem(paid)));
    // Goes through the same bounds as a typed number: if 5 are missing and the money reaches for
    // 3, the field shows 3.
    tap(this.bnQuick, () => this.choose(this.missing));
    this.setUpCount(this.price);
  }

  protected override counted(): void {
    // Runs after the text has been clamped, so it tells the count that stands in the field: 3
    // chosen of 5 missing reads "3/5".
    this.lbRate.text = `${this.lbBuyCnt.text}/${this.missing}`;
  }

  protected override buy(count: number): void {
    // `total` belongs to the count last validated, so the whole purchase is checked here and not
    // just one piece.
    if (!checkItemCost(this.price[0], this.total)) {
      this.close();
      return;
    }
    requestOnce(route.itemBuy, { cid: this.item, count }, (reply) => {
      // On an error code the panel stays open and no reward is noted.
      if (reply.code) return;
      noteReward(reply);
      this.close();
    });
  }
}
