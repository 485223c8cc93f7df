/** Goods side by side, and the chosen one praised below them, wherever they are sold. */
import type { Activity } from '#activity/model/activity';
import type { Box } from '#engine/display/box';
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import type { ItemTap, List } from '#engine/lists/list';
import type { Label } from '#engine/text/label';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { judgeMaterialEnough } from '#ui/costs/checkCost';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { itemTap, tap } from '#ui/tap';
import { getDiscount } from '#ui/texts/discounts';
import { withNote } from '#ui/texts/withNote';
import { type Bargain, bargainsOf, boughtOf, isBehind } from './records.ts';

/**
 * A view passes itself as this object, so its skin must have parts with these names. A skin
 * without lbDesc simply gets no description.
 */
interface Parts {
  readonly lsItem: List;
  readonly lbNum: Label;
  readonly lbDesc?: Label;
  readonly lbCost: Label;
  readonly lbOrgin: Label;
  readonly btnBuy: Box;
  readonly imgClaim: Box;
  readonly lbNoActive: Label;
}

/**
 * Holds the choosing, showing and buying that the shop views share. Until show has run there are
 * no goods, and both refresh and buy return at once.
 */
export class Counter {
  private activity?: Activity;
  private goods: readonly Bargain[] = [];

  constructor(
    private readonly parts: Parts,
    Row: new () => ItemRenderer<Bargain>,
  ) {
    parts.lsItem.itemRenderer = Row;
    itemTap(parts.lsItem, ({ itemIndex }: ItemTap) => this.select(itemIndex));
    tap(parts.btnBuy, () => this.buy());
  }

  /** `group`: which rows it sells. The first that he lacks is chosen. */
  show(activity: Activity, group: number): void {
    const bought = boughtOf(activity);
    this.activity = activity;
    // The activity id travels with the row, because a renderer must find the purchases by itself.
    this.goods = bargainsOf(group).map((cdata) => ({ cdata, actId: activity.id }));
    this.parts.lsItem.data = this.goods;
    // With goods 1 to 5 and 1 and 2 bought, this gives index 2. If none is missing it gives -1 and
    // the last good is chosen; an empty group leaves -1 selected, which refresh ignores.
    const first = this.goods.findIndex(({ cdata }) => !bought[cdata.id]);
    this.select(first < 0 ? this.goods.length - 1 : first);
  }

  private select(index: number): void {
    // The index is set first, since refresh reads the chosen good back from the list.
    this.parts.lsItem.selectedIndex = index;
    this.refresh();
  }

  /** He has bought something, or may buy more. */
  refresh(): void {
    const { lsItem, lbNum, lbDesc, lbCost, lbOrgin, btnBuy, imgClaim, lbNoActive } = this.parts;
    const cdata = this.goods[lsItem.selectedIndex]?.cdata;
    if (!cdata) return;
    const { id, vip: needed = 0, rewards, cost, orgin, discount = 1 } = cdata;
    const [thing, count] = rewards[0];
    const { name } = table.get('item', thing);
    const vip = kuser.remote.fetch('vip', 0);
    const bought = boughtOf(this.activity);
    // The VIP level is tested before the predecessor, so a good that fails both names the level.
    // An empty text means that nothing bars the purchase.
    const lock = vip < needed ? str('vipBuy', needed) : isBehind(cdata, bought) ? str('lbPleaseBuyPrev') : '';
    lbNum.text = withNote(name, `x${count}`);
    if (lbDesc) lbDesc.text = str('lbExchangeDiscountDesc', vip, needed, getDiscount(discount), name, count);
    lbCost.text = `${cost[0]?.[1] ?? ''}`;
    lbOrgin.text = `${orgin?.[0]?.[1] ?? ''}`;
    // Exactly one of the three parts is visible: the mark once bought, the button when free to
    // buy, the reason when locked.
    imgClaim.visible = !!bought[id];
    btnBuy.visible = !bought[id] && !lock;
    lbNoActive.visible = !bought[id] && !!lock;
    lbNoActive.text = lock;
  }

  private buy(): void {
    const cdata = this.goods[this.parts.lsItem.selectedIndex]?.cdata;
    if (!cdata) return;
    // Time, VIP level and cost are tested again at the tap. A predecessor that is missing is not
    // tested here, as refresh hides the button in that case.
    if (!this.activity?.open.value) showMessage(code.ACTIVITY_END);
    else if (kuser.remote.fetch('vip', 0) < (cdata.vip ?? 0)) toast('vipLvToolow');
    else if (judgeMaterialEnough(cdata.cost, true) === true) this.activity.requestOnce(cdata.id);
  }
}
