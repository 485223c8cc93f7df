/*
 * Keeps the number that the player types or steps to, the price and the labels in agreement for
 * the pop-ups that sell by count. A subclass calls `setUpCount` once its labels exist; from then
 * on each change runs through `validate`, which clamps the text, shows the total and calls
 * `counted`. The text field itself holds the count, and `buy` gets it from there when the button
 * is tapped.
 */
import type { Button } from '#engine/display/button';
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import type { TextInput } from '#engine/text/textInput';
import { code } from '#framework/code';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { num2str } from '#framework/text/shortNumber';
import { getIcon } from '#ui/icons';
import { showMessage } from '#ui/messages/prompts';
import type { ItemCount } from '#ui/rows/items';
import { change, tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { View } from '#ui/view';

const NOT_ENOUGH = 4015;
const RED = 0xff3030;
const WHITE = 0xffffff;

interface Described {
  lbItemName0: Label;
  lbDesc0: Label;
  lbPosses0: Label;
}

/** What is for sale, and how much of it the player holds. */
export function describeWare({ lbItemName0, lbDesc0, lbPosses0 }: Described, id: number): void {
  const { name, quality, desc = '' } = table.get('item', id);
  lbItemName0.text = name;
  setItemQualityColor(lbItemName0, quality, Ground.paper);
  lbDesc0.text = desc;
  lbPosses0.text = str('lbHasCount', num2str(kuser.inventory.countItem(id)));
}

/** A pop-up in which the player says how many he buys. */
export class CountedPurchase extends View implements Described {
  declare lbItemName0: Label;
  declare lbDesc0: Label;
  declare lbPosses0: Label;
  declare lbBuyCnt: TextInput;
  declare bn_minus10: Button;
  declare bnReduce: Button;
  declare bn_plus10: Button;
  declare bnAdd: Button;
  declare bnBuy: Button;
  declare lbCost: Label;
  declare imCost: Image;

  /** of one purchase */
  private cost: ItemCount = [0, 0];
  /**
   * Upper bound set by the offer itself; infinite when the caller names none.
   */
  private most = Number.POSITIVE_INFINITY;
  /** what the player can pay for; nobody is kept from a thing that costs nothing */
  private affordable = Number.POSITIVE_INFINITY;
  /**
   * Price of the count last shown, in units of the cost item. Subclasses check it against the
   * purse in `buy`.
   */
  protected total = 0;

  /** The count is a whole number, and can be paid as far as was known when the pop-up opened. */
  protected buy(_count: number): void {}
  /** The player has chosen another number. */
  protected counted(): void {}
  /** How many are charged when somebody types a fraction. */
  protected wholeOf(count: number): number {
    return Math.trunc(count);
  }

  protected setUpCount(cost: ItemCount, most = Number.POSITIVE_INFINITY): void {
    const [item, price] = cost;
    this.cost = cost;
    this.most = most;
    // With 250 held at a price of 100 this gives 2. With 30 held it gives 1, not 0, so the count
    // never drops below one and the shortage shows as a red price instead.
    if (price > 0) this.affordable = Math.max(1, Math.floor(exact(kuser.inventory.countItem(item) / price)));
    this.imCost.source = getIcon(table.get('item', item).mIcon);
    for (const [button, step] of [
      [this.bn_minus10, -10],
      [this.bnReduce, -1],
      [this.bn_plus10, 10],
      [this.bnAdd, 1],
    ] as const) {
      // An empty or unreadable field counts as 0, so +10 makes it 10. From 5, a step of -10 gives
      // -5, which `keepWithin` lifts to 1.
      tap(button, () => this.choose((Number.parseInt(this.lbBuyCnt.text, 10) || 0) + step));
    }
    change(this.lbBuyCnt, this.validate, this);
    tap(this.bnBuy, () => {
      const count = this.typed;
      if (Number.isInteger(count)) this.buy(count);
      else showMessage(code.PUT_NUM);
    });
    // Has to come last: it runs `validate` and `counted`, which need the cost and both bounds in
    // place.
    this.choose(1);
  }

  private get typed(): number {
    const { text } = this.lbBuyCnt;
    // `Number('')` would be 0, a whole number. NaN makes an empty field fail the integer test, so
    // it is reported instead of being turned into 1.
    return text.trim() ? Number(text) : Number.NaN;
  }

  protected choose(count: number): void {
    this.lbBuyCnt.text = `${count}`;
    this.validate();
  }

  private validate(): void {
    if (Number.isInteger(this.typed)) this.keepWithin(this.typed);
    else showMessage(code.PUT_NUM);
    // Read again because `keepWithin` may have rewritten the text. A typed 2.5 stays in the field
    // and is priced as `wholeOf` says, but the buy button refuses it.
    const count = Number.isInteger(this.typed) ? this.typed : this.wholeOf(this.typed);
    this.showTotal(Number.isFinite(count) ? exact(this.cost[1] * count) : 0);
    this.counted();
  }

  private keepWithin(wish: number): void {
    let count = wish;
    // Both bounds apply in turn, each with its own message: a wish for 20 with 5 on offer and
    // money for 3 becomes 5, then 3.
    if (count > this.most) {
      count = this.most;
      showMessage(code.SOLD_OUT);
    }
    if (count > this.affordable) {
      count = this.affordable;
      showMessage(NOT_ENOUGH, table.get('item', this.cost[0]).name);
    }
    this.lbBuyCnt.text = `${Math.max(1, count)}`;
  }

  private showTotal(total: number): void {
    const isShort = total > kuser.inventory.countItem(this.cost[0]);
    this.total = total;
    this.lbCost.text = `${total}`;
    Object.assign(this.lbCost, isShort ? { textColor: RED, stroke: 0 } : { textColor: WHITE, stroke: 2 });
  }
}
