/**
 * A package, and the pop-up in which its contents are chosen: the same package stands there once more.
 *
 * @namespace campaign
 */
import { costsOf, type Offer } from '#activity/offers/offers';
import type { ItemTap, List } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemEmpty } from '#items/cells/markedCells';
import { type OwnedThing, WidgetItemAll2 } from '#items/cells/ownedCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { doPay } from '#player/purchase/doPay';
import { checkItemCost } from '#ui/costs/checkCost';
import { getPayCdataByIds, getPayCurrencyByRids } from '#ui/costs/prices';
import { getIcon } from '#ui/icons';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { itemTap, tap, tapAloud } from '#ui/tap';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { ViewAgent } from '#ui/viewAgent';
import { isFree } from '../packages/records.ts';
import { isComplete, orderOf, soundChoice } from './choice.ts';

/** Numbers of messages. */
const SAID = { tooFew: 32100, enough: 32150 };

/**
 * One key for each package of each activity, so choices do not mix: package 3 of activity 12 gives
 * "chooseGift_12_3".
 */
const keyOf = ({ data, id }: Offer): string => `chooseGift_${data}_${id}`;

/** The last choice on this device. */
function keptChoice(offer: Offer) {
  // Nothing stored reads as '{}'. Object() turns a stored null or number into an object that can
  // be taken apart, and text that is no JSON ends in the catch as an empty choice. Places that no
  // longer exist are dropped by soundChoice.
  try {
    return soundChoice(offer, Object(JSON.parse(kuser.localData.get(keyOf(offer), '{}'))));
  } catch {
    return soundChoice(offer, {});
  }
}

/**
 * The discount is what remains to be paid, in tenths: 8 becomes "20%off", and 7.5 becomes
 * "25%off". Chinese texts take the tenths as they are.
 */
const saleText = (tenths: number): string =>
  pub.language === 'zh_cn' ? str('lbNewYearAgio1', tenths) : `${100 - Math.round(exact(10 * tenths))}%off`;

export class IrChooseGiftItem extends row<Offer>()('IrChooseGiftItem') {
  /**
   * The pop-up is handed these very arrays and changes them in place, which is how its choices
   * reach the row.
   */
  selectIdxsLeft: number[] = [];
  selectIdxsRight: number[] = [];
  /** What a tap on the great place does, or on one of the others. */
  touchPlace: (place: 'great' | number) => unknown = () => this.choose();
  private readonly agent = new ViewAgent(this);
  /**
   * Infinity stands for a package without a limit, so the check in buy lets it pass.
   */
  private remaining = Number.POSITIVE_INFINITY;

  constructor() {
    super();
    this.lsRight.itemRenderer = WidgetItemEmpty;
    tapAloud(this.wgtLeft, () => this.touchPlace('great'));
    itemTap(this.lsRight, ({ itemIndex }: ItemTap) => this.touchPlace(itemIndex));
    tap(this.bnBuy, this.buy, this);
  }

  override dataChanged(): void {
    const { data } = this;
    const { name = '', bd, discount } = data;
    // The second picture of the activity lies behind the name; the panel uses the first as its
    // banner.
    const [, nameGround] = this.activityRow?.clientRes ?? [];
    this.gpDiscount.visible = !!discount;
    if (discount) this.lbDiscount.text = saleText(discount);
    if (nameGround) this.imNameBg.source = getIcon(nameGround);
    this.imgBd.visible = !!bd;
    if (bd) this.imgBd.source = getIcon(bd);
    this.lbName.text = name;
    this.showPrice();
    const { left, right } = keptChoice(data);
    [this.selectIdxsLeft, this.selectIdxsRight] = [left, right];
    this.updateItem();
    this.agent.present(() => this.followPurchases());
  }

  private get activityRow() {
    return table.get('activity', this.data.data ?? 0, null);
  }

  /**
   * A package sold for things shows its old and its new cost, and the button just says to buy. One
   * sold for money hides both costs and carries the price on the button.
   */
  private showPrice(): void {
    const { data } = this;
    const [cost] = costsOf(data);
    const isSoldForThings = isFree(data);
    this.showCost('Cost0', isSoldForThings ? data.costOrigin : undefined);
    this.showCost('Cost', isSoldForThings ? cost : undefined);
    this.bnBuy.text = isSoldForThings ? getCStr('lbBuy', '') : getPayCurrencyByRids(data.chargeId ?? []);
  }

  private showCost(part: 'Cost0' | 'Cost', cost: ItemCount | undefined): void {
    this[`gp${part}`].showing = !!cost;
    if (!cost) return;
    this[`im${part}`].source = getItemIcon(cost[0], true);
    this[`lb${part}`].text = String(cost[1]);
  }

  private followPurchases(): void {
    const { agent, data } = this;
    const { data: activity, id, times } = data;
    // A row can be given another package, so the old binding goes first; otherwise the purchases
    // of the former package would still write to this label.
    agent.clearBind();
    this.remaining = Number.POSITIVE_INFINITY;
    this.lbLimit.text = '';
    if (!times) return;
    agent.bindWithFunc(kuser.remote.source<string>(`activity.${activity}.record.claim.${id}`, 0), (bought) => {
      // With a limit of 3 and 1 bought, 2 remain. No claim yet counts as 0.
      this.remaining = times - Number(bought);
      this.lbLimit.text = str('lbBuyLimit', this.remaining, times);
    });
  }

  /** What is chosen; the other places are empty. */
  updateItem(): void {
    const { reward = [], selectReward = [], selectCnt = 0 } = this.data;
    const [left] = this.selectIdxsLeft;
    this.wgtLeft.data = left === undefined ? null : reward[left];
    const chosen = this.selectIdxsRight.map((index) => selectReward[index]);
    // There are as many places as may be chosen, filled from the front: with selectCnt 3 and [3,
    // 0] chosen, things 3 and 0 come first and then an empty place.
    this.lsRight.data = Array.from({ length: selectCnt }, (_, place) => chosen[place] ?? null);
  }

  private choose(): void {
    const dialog = new PanelChooseGiftChoose(this.data, this.selectIdxsLeft, this.selectIdxsRight);
    // The arrays are up to date by then, but the cells are not, so they are drawn again, unless
    // the row itself has gone in the meantime.
    dialog.byDestroy(() => this.destroyed || this.updateItem());
    director.scene.push(dialog);
  }

  /**
   * Being sold out is told before an incomplete choice. The order starts with the package: package
   * 2 with great thing 1 and others 3, 0, 4 gives "2_1_3_0_4".
   */
  private buy(): void {
    const { data, remaining, selectIdxsLeft: left, selectIdxsRight: right } = this;
    if (remaining < 1) showMessage(code.SELL_OUT);
    else if (!isComplete(data, { left, right })) showMessage(SAID.tooFew);
    else this.pay(`${data.id}_${orderOf({ left, right })}`);
  }

  private pay(order: string): void {
    const { data } = this;
    const { data: actId = 0, chargeId = [] } = data;
    const [cost] = costsOf(data);
    const price = getPayCdataByIds(chargeId);
    // Paying with money puts the activity in front of the order, since chargeType is a single
    // text. Paying with things sends the activity apart as actId, once the cost is covered.
    if (price) doPay({ payId: price.id, chargeType: `${actId}_${order}`, entry: 'chooseGift' });
    else if (isFree(data) && cost && checkItemCost(cost)) requestEachOnce(route.claimActivity, { actId, args: order });
  }
}

interface Entry {
  item: OwnedThing;
  select: boolean;
}

/** Both lists are those of the package that it was opened from. */
export class PanelChooseGiftChoose extends panel('PanelChooseGiftChoose') {
  constructor(
    private readonly offer: Offer,
    private readonly selectIdxsLeft: number[],
    private readonly selectIdxsRight: number[],
  ) {
    super();
  }

  override onCreate(): void {
    const { offer, selectIdxsLeft, selectIdxsRight, wgt } = this;
    tap(this.bnClose, () => this.close());
    this.openPool(this.ls1, selectIdxsLeft, 1);
    this.openPool(this.lsn, selectIdxsRight, offer.selectCnt ?? 0);
    wgt.data = offer;
    // Must come after the package is set: the row loads the kept choice into arrays of its own
    // when its data changes, and would then no longer share those of the pop-up.
    Object.assign(wgt, { selectIdxsLeft, selectIdxsRight });
    // A tap on a place here takes the thing out instead of opening another pop-up. The arrays are
    // emptied and cut in place to stay shared; a tap on an empty place removes nothing.
    wgt.touchPlace = (place) => {
      if (place === 'great') selectIdxsLeft.length = 0;
      else selectIdxsRight.splice(place, 1);
      this.updateItem();
    };
    this.updateItem();
  }

  /**
   * The choice is stored as the pop-up goes, under the key that keptChoice reads, whether it is
   * complete or not.
   */
  override onDestroy(): void {
    const { offer, selectIdxsLeft: left, selectIdxsRight: right } = this;
    kuser.localData.set(keyOf(offer), JSON.stringify({ left, right }));
  }

  /**
   * A tap adds a thing or takes it back. When the pool is full, a new one is refused rather than
   * swapped, so the old one must be tapped away first.
   */
  private openPool(list: List, chosen: number[], most: number): void {
    list.itemRenderer = WidgetItemAll2;
    itemTap(list, ({ item, itemIndex, itemRenderer }: ItemTap<Entry>) => {
      const place = chosen.indexOf(itemIndex);
      if (place < 0 && chosen.length >= most) return showMessage(SAID.enough, most);
      if (place < 0) chosen.push(itemIndex);
      else chosen.splice(place, 1);
      // Here place still holds what was found before the change, so below 0 means that the thing
      // has just been added.
      item.select = place < 0;
      itemRenderer.dataChanged();
      this.wgt.updateItem();
      setHover(itemRenderer, new HoverItem(item.item.cid));
    });
  }

  /**
   * Builds both lists anew from the arrays. A thing is known by its place in the pool, so two
   * equal things are still told apart.
   */
  updateItem(): void {
    const { reward = [], selectReward = [] } = this.offer;
    const entries = (pool: readonly ItemCount[], chosen: readonly number[]) =>
      pool.map(
        ([cid, cnt], i): Entry => ({
          item: { cid, cnt, cdata: table.get('item', cid), hideDot: true },
          select: chosen.includes(i),
        }),
      );
    this.ls1.data = entries(reward, this.selectIdxsLeft);
    this.lsn.data = entries(selectReward, this.selectIdxsRight);
    this.wgt.updateItem();
  }
}
