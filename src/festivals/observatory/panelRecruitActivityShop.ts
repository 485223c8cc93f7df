/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { checkItemCost } from '#ui/costs/checkCost';
import { panel } from '#ui/panel';
import { getItemIcon } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { colorNeed } from '#ui/widgets/need';
import type { InnRow, Stock } from './records.ts';
import type { RecruitActivity } from './recruitActivity.ts';
import { goodsOf } from './rows.ts';
import { tellOfReward } from './tellOfReward.ts';

/**
 * One row of the list, joined from the table, which knows the goods, and the player's record,
 * which knows what is left.
 */
interface Good {
  id: number;
  /** purchases that are left */
  count: number;
  /**
   * Goods are grouped by activity in the table, so a row needs this beside the id to find its
   * price and reward.
   */
  actId: number;
}

/** What can be bought comes first. */
const byStock = (a: Good, b: Good): number => Number(!a.count) - Number(!b.count) || a.id - b.id;

/** The inn, where guests leave what they have brought. */
export class PanelRecruitActivityShop extends panel('PanelRecruitActivityShop') {
  constructor(private readonly activity: RecruitActivity) {
    super();
  }

  /**
   * The list is rebuilt as a whole when the stock or the amount of the currency changes. The
   * player's level is read once, when the panel is made.
   */
  override onCreate(): void {
    const { activity, lsItem } = this;
    const rows = goodsOf(activity.id);
    const level = kuser.remote.fetch('level', 1);
    tap(this.bnClose, () => this.close());
    lsItem.itemRenderer = WidgetRecruitActivityShop;
    const stock = activity.source<Stock>('record.shops', {});
    const update = () => {
      const sold = rows.flatMap(({ id, level: least = 0 }): Good[] => {
        // A good that the record does not mention is left out, and so is one above the player's
        // level: one for level 10 stays hidden at level 9. A sold-out good has an entry with 0
        // left and therefore stays.
        const left = stock.value[id];
        return left && least <= level ? [{ id, count: left.count, actId: activity.id }] : [];
      });
      lsItem.data = sold.sort(byStock);
    };
    this.bindWithFunc(stock, update);
    // The first price of the first good names the currency in the head. An inn without goods has
    // none, and the head is left as it is.
    const [currency] = rows[0]?.price[0] ?? [];
    if (!currency) return;
    this.imCost.source = getItemIcon(currency, true);
    this.bindWithFunc(kuser.inventory.getItemClass(currency).cntSrc, (count) => {
      this.lbCost.text = num2str(count);
      update(); // each price tells whether it can be paid
    });
  }
}

const ENGLISH_NAME = 22;

export class WidgetRecruitActivityShop extends row<Good>()('WidgetRecruitActivityShop') {
  constructor() {
    super();
    tap(this.bnBuy, () => this.buy());
    tap(this.widItem, () => tellOfReward(this, this.row.reward[0][0]));
  }

  /**
   * Looked up anew on each use, as the same widget can be given another good. It needs `data`, so
   * it must not be read in the constructor itself, only in what a tap calls.
   */
  private get row(): InnRow {
    return table.getFromGroup('recruitShopActivity', this.data.actId, this.data.id);
  }

  override dataChanged(): void {
    const { data, row } = this;
    // Only the first reward and the first price are shown, and a table row must have at least one
    // of each or this line throws.
    const [[[thing, amount]], [price]] = [row.reward, row.price];
    const { name, quality, desc = '' } = table.get('item', thing);
    this.widItem.setData(thing, amount);
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality);
    if (pub.language === 'en') this.lbName.size = ENGLISH_NAME;
    this.lbText.text = desc;
    this.imCost.source = getItemIcon(price[0], true);
    this.lbCost.text = num2str(price[1]);
    this.lbCount.text = str('lbRecruitShopCount', data.count, row.times);
    this.bnBuy.visible = data.count > 0;
    this.imFinish.visible = !data.count;
    // Too little currency does not hide the button; it changes its skin and the colour of the
    // price.
    const canPay = checkItemCost(price, undefined, undefined, false);
    this.bnBuy.skin = canPay ? 'BtnGreenS' : 'BtnYellowS';
    colorNeed(this.lbCost, !canPay);
  }

  private buy(): void {
    const { actId, id, count } = this.data;
    // The count is tested again here and does not rely on the button being hidden.
    if (count < 1 || !checkItemCost(this.row.price[0], undefined, undefined, true, undefined, undefined, true)) return;
    // Nothing is done with the reply here: a changed stock comes back through the record, to which
    // the panel's list is bound. If the activity has ended and is no longer known, the tap has no
    // effect.
    (kuser.activityMan.getActivity(actId) as RecruitActivity | undefined)?.doShop(actId, id, 1);
  }
}
