/** @namespace campaign */
import { showShare } from '#engine/display/showShare';
import { widget } from '#engine/skins/skinned';
import { config } from '#framework/config';
import { ITEM_CLASS } from '#framework/def/items';
import { clamp } from '#framework/helpers/numbers';
import { kex } from '#framework/kex';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str, str_t, str_ts } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { doPay } from '#player/purchase/doPay';
import { getPayCdataByIds } from '#ui/costs/prices';
import { removeSelf, shrinkPage } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { itemTap, tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { endShowcase, showcase } from '../showcase.ts';
import { missing } from '../vip/progress.ts';
import type { Purchase } from './recharge.ts';
import { WidgetRecharge } from './widgetRecharge.ts';

/** What a hub gives this page so that it shows the gifts of the VIP levels. */
const VIP_FACE = 1;
const ABOVE_PRIVILEGES = 485;
const HERO_SCALE = 0.65;
/** of the cells, so that five stand side by side */
const CELL = 0.87;
/**
 * A kind that is missing here yields undefined for the showcase.
 */
const PULSES: Partial<Record<ITEM_CLASS, [number, number]>> = {
  [ITEM_CLASS.Currency]: [1, 1.05],
  [ITEM_CLASS.ITEM]: [1.6, 1.65],
};
const KOREAN = 'korea';

/** Packs of diamonds with the way to the next VIP level, or the gifts that each of these levels sells. */
export class WidgetRebate35Recharge extends widget('WidgetRebate35Recharge') {
  /**
   * Holds the bindings of this page to the values of the managers.
   */
  private readonly agent = new ViewAgent(this);
  /** the VIP level whose gift is shown */
  private level = kuser.remote.fetch('vip', 0);

  /**
   * The hub passes its own data first, which is not used here. The face is compared strictly, so
   * anything but the number 1 shows the packs.
   */
  constructor(
    _hubData?: unknown,
    private readonly face?: unknown,
  ) {
    super();
  }

  onCreate(): void {
    const { agent, gp, lsRecharge, gpVipIn, lsSuper } = this;
    const { recharge, remote } = kuser;
    shrinkPage(gp);
    if (pub.language === KOREAN) removeSelf(this.lbTips);
    lsRecharge.itemRenderer = WidgetRecharge;
    agent.bind(recharge.rechargeList, lsRecharge, 'data');
    itemTap(lsRecharge, ({ item }) => buy(item as Purchase));
    agent.bindWithFunc(recharge.rexp, (spent) => this.showProgress(spent));

    // The value stays at 1, so the dot is there whenever the button is.
    Object.assign(new Redot(), { value: 1 }).install(this.bnSuperBuy);
    tap(this.bnSuperBuy, this.buyGift, this);
    tap(this.bnUp, () => this.browse(-1));
    tap(this.bnNext, () => this.browse(1));
    lsSuper.itemRenderer = WidgetItemExReward2;
    tellOfItems(lsSuper);
    gpVipIn.on('resize', this.stretch, this);
    // Sets the height once by hand; afterwards the listener follows each resize.
    this.stretch();
    agent.bindWithFunc(kuser.vip.vipList, () => this.showGift(), false);
    agent.bindWithFunc(remote.source('vipPackage'), () => this.showState(), false);
    // Fills the whole VIP half, since showGift() ends with showState(). This happens for both
    // faces, and showFace() then merely picks the half to be seen.
    this.showGift();
    this.showFace(this.face === VIP_FACE);
  }

  onDestroy(): void {
    endShowcase(this);
    // Needs the same function and the same target as on(), or the listener would stay.
    this.gpVipIn.off('resize', this.stretch, this);
  }

  private stretch(): void {
    // The privileges get what the fixed part above them leaves: a height of 1000 gives 515.
    this.gpPrivilege.height = this.gpVipIn.height - ABOVE_PRIVILEGES;
  }

  /**
   * Packs and gifts exclude each other: whatever belongs to one is hidden with the other.
   */
  private showFace(isVip: boolean): void {
    this.imTitle.source = isVip ? '50CZVIP-BTRT_png' : '50CZ-BTRT_png';
    this.gpNotice.visible = this.Scroller.visible = !isVip;
    this.gpVip.visible = isVip;
  }

  private showProgress(spent: number): void {
    // This is the player's own level, not `this.level`, which moves as he browses.
    const level = kuser.remote.fetch('vip', 0);
    const { rexp, licon } = table.get('vip', level);
    const next = table.get('vip', level + 1, null);
    // On the highest level there is no next row, so its own threshold serves as the goal and the
    // bar below is simply full. Otherwise, with 96 spent of 128, the bar stands at 0.75.
    const goal = next?.rexp ?? rexp;
    this.imVip.source = licon;
    this.lbProgress.text = str('rechargeExperience', spent, goal);
    if (next) str_t(this.lbMore, 'rechargeMore', missing(goal, spent), level + 1);
    else str_t(this.lbMore, 'rechargeEnd', level);
    showShare(this.imProgress, next ? spent / goal : 1);
  }

  // Gifts of the VIP levels

  private get highest(): number {
    // Relies on the list rising by level, so that the last entry is the highest. An empty list
    // gives 0 and leaves nothing to browse.
    return kuser.vip.vipList.value.at(-1)?.vip ?? 0;
  }

  private browse(step: number): void {
    // Stays within 0 and the highest level, even if a tap arrives at either end.
    this.level = clamp(this.level + step, 0, this.highest);
    this.showGift();
  }

  private showGift(): void {
    const { level } = this;
    const { licon, superGift, superIcon, superPrice, desc } = table.get('vip', level);
    this.bnUp.visible = level > 0;
    this.bnNext.visible = level < this.highest;
    this.imVipn.source = this.imVipn0.source = licon;
    this.imBox.source = superIcon;
    // The first item of the gift is the one on show, so each level needs at least one item in
    // `superGift`.
    showcase(this, superGift[0][0], HERO_SCALE, (kind) => PULSES[kind]);
    this.SuperPrice.lbCost.text = `${superPrice[1]}`;
    str_ts(this.lbPrivilege, null, desc);
    this.lsSuper.data = superGift.map(([id, count]) => [id, count, CELL]);
    this.showState();
  }

  /** Whether the gift can be bought, or was. */
  private showState(): void {
    const isReached = this.level <= kuser.remote.fetch('vip', 0);
    // Entries are kept by level, and anything but a missing one or 0 means for sale: with { 0: 0,
    // 1: 1 } level 1 can be bought and level 0 cannot.
    const isForSale = !!kuser.remote.fetch('vipPackage', { superGift: {} }).superGift?.[this.level];
    this.lbVipBuyText.visible = !isReached;
    this.lbVipBuyText.text = str('vipBuy', this.level);
    // Exactly one of text, button and mark is visible: the text below the needed level, and one of
    // the other two from there on.
    this.bnSuperBuy.visible = isReached && isForSale;
    this.imSuperBuy.visible = isReached && !isForSale;
  }

  private buyGift(): void {
    // The callback reads `this.level` when the answer comes, so it stays right if the player has
    // moved on to another gift.
    kuser.vip.doVipBuySuper(this.level, () => this.showState());
  }
}

function buy({ id }: Purchase): void {
  const pack = getPayCdataByIds([id]);
  // Without a price row for this id nothing is started, neither the SDK call nor the payment.
  if (!pack) return;
  if (config.useSdk) kex.invoke_inst('on_recharge', id);
  // The entry carries the price and not the id: pack 2 with a price of 30 is sent as
  // "recharge_30".
  doPay({ payId: id, entry: `recharge_${pack.pay}` });
}
