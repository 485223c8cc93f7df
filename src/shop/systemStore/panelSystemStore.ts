/** @namespace systemStore */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { clamp, exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { num2str } from '#framework/text/shortNumber';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { IsIOSPay } from '#ui/device/channels';
import { getIcon } from '#ui/icons';
import { Z } from '#ui/layers';
import { alert, showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { change, tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.purchase': { ask: { id: number; count: number }; reply: { reward?: ItemCount[] } };
  }
}

const STEP = 50;
const NO_COUNT = 1370;
const MOST = 1401;
const LEAST = 1402;
/** Gifts of the VIP levels, in their hub. */
const [GIFTS, VIP_FACE] = [6, 1];

/** Sells one thing for its own price, as many as the player wants. */
export class PanelSystemStore extends panel('PanelSystemStore', {
  zOrder: Z.FRONT,
}) {
  /**
   * The price of one piece as item and amount: [5, 20] would mean 20 of item 5. An item without a
   * cost gets [0, 0].
   */
  private readonly cost: ItemCount;
  private readonly most = getConst('MAX_BUY', 1);

  constructor(private readonly item: number) {
    super();
    this.cost = table.get('item', item).cost?.[0] ?? [0, 0];
  }

  override onCreate(): void {
    const { item, lbItemName, lbBuyCnt } = this;
    const { name, quality, desc = '' } = table.get('item', item);
    this.wgItem.setData(item);
    lbItemName.text = name;
    setItemQualityColor(lbItemName, quality, Ground.paper);
    this.lbDesc.text = desc;
    this.lbRate.text = '';
    this.lbPosses0.text = str('lbHasCount', num2str(kuser.inventory.countItem(item)));
    // The fallback cost names item 0, which the table may lack; the optional read then passes
    // undefined on as the icon.
    this.imCost.source = getIcon(table.get('item', this.cost[0], null)?.mIcon);
    lbBuyCnt.text = '1';
    this.showTotal(1);
    for (const [button, step] of [
      [this.bn_minus50, -STEP],
      [this.bnReduce, -1],
      [this.bn_plus50, STEP],
      [this.bnAdd, 1],
    ] as const) {
      tap(button, () => this.step(step));
    }
    change(lbBuyCnt, this.onTyped, this);
    tap(this.bnBuy, this.buy, this);
  }

  private get count(): number {
    // Text that does not start with a number, such as an empty field, gives NaN and so counts as
    // 0; 12abc gives 12.
    return Number.parseInt(this.lbBuyCnt.text, 10) || 0;
  }

  private choose(count: number): void {
    this.lbBuyCnt.text = `${count}`;
    this.showTotal(count);
  }

  private step(step: number): void {
    // With most at 999, 980 plus 50 wishes for 1030, gets the MOST message and ends at 999. Going
    // down, 30 minus 50 lands on 1 silently; the LEAST message comes only when the count already
    // was 1 or less.
    const wish = this.count + step;
    if (wish > this.most) showMessage(MOST);
    if (step < 0 && this.count <= 1) showMessage(LEAST);
    this.choose(clamp(wish, 1, this.most));
  }

  private onTyped(): void {
    // Below 1 the field is left as typed, so that it can be emptied and filled again; the total
    // keeps its former value meanwhile.
    if (this.count < 1) showMessage(NO_COUNT);
    else this.choose(Math.min(this.count, this.most));
  }

  private totalOf(count: number): number {
    return exact(this.cost[1] * count);
  }

  private showTotal(count: number): void {
    this.lbCost.text = `${this.totalOf(count)}`;
  }

  private buy(): void {
    const { item, count } = this;
    // The checks go in order: an amount, then the means, then the request, which sends the amount
    // in the field. Only a reply code of 0 closes the panel; this code is the reply's own and
    // hides the imported one.
    if (count < 1) showMessage(NO_COUNT);
    else if (this.totalOf(count) > kuser.inventory.countItem(this.cost[0])) offerMore();
    else requestOnce(route.purchase, { id: item, count }, ({ code }) => !code && this.close());
  }
}

function offerMore(): void {
  // Under IsIOSPay a purchase that is too dear ends here without a word.
  if (IsIOSPay()) return;
  alert(
    () => dispatchEvent(def.OPEN_RECHARGE),
    () => dispatchEvent(def.OPEN_REBATE35, GIFTS, VIP_FACE),
    code.LACKS_DIAMONDS,
  );
}
