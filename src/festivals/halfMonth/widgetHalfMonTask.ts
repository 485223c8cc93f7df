/** @namespace halfMonth */

import { type Bundle, bundlesOf } from '#activity/bundles';
import { QuestActivityState, standingOf, tellStanding } from '#activity/goals/questKinds';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { getServerTime } from '#framework/time/serverTime';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { showMessage } from '#ui/messages/prompts';
import { Redot } from '#ui/plugins/redot';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { getDisscountLabel } from '#ui/texts/discounts';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { PanelFirstRechargeHero } from '../firstRecharge/panelFirstRechargeHero.ts';
import { HALF_MONTH, type HalfMonth, type QuestItem, questOf } from './halfMonth.ts';

/**
 * These optional fields merge into Bundle for the whole program, so what bundlesOf returns carries
 * them without a cast.
 */
declare module '#activity/bundles' {
  interface Bundle {
    desc?: string;
    /** the part of its worth that is paid */
    showDiscount?: number;
  }
}

export interface StoreItem {
  sid: number;
  id: number;
  /** how many are left; a half one is locked */
  buyCount: number;
}

/**
 * The two shapes are told apart by the presence of buyCount, so a quest item must not get a field
 * of that name.
 */
export type TaskItem = QuestItem | StoreItem;

const isStoreItem = (item: TaskItem): item is StoreItem => 'buyCount' in item;

/** A quest, or something of the store. */
export class WidgetHalfMonTask extends row<TaskItem>()('WidgetHalfMonTask') {
  /**
   * The handlers are bound once per row, while its data may change later. They therefore read
   * this.data at the moment of the tap and must not capture an item here.
   */
  constructor() {
    super();
    const dot = new Redot(-4, 2);
    dot.install(this.bnClaim);
    dot.show = true;
    this.lsReward.itemRenderer = 'inventory.WidgetItemExReward2';
    tellOfItems(this.lsReward);
    tap(this.bnClaim, () => this.claim());
    tap(this.bnGo, () => this.go());
    tap(this.btnBuy, () => this.buy());
  }

  override dataChanged(): void {
    const { data } = this;
    // A row may have shown another item before, so everything optional is hidden first. That
    // matters above all for imDiscount, which showGoods switches on but never off.
    const parts = [this.imClaimed, this.imOpen, this.bnClaim, this.bnGo, this.btnBuy, this.lbBuyCount, this.gpCost];
    for (const part of [...parts, this.imDiscount]) part.visible = false;
    this.imBg.source = this.itemIndex % 2 ? 'hd_bydlbk04_png' : 'hd_bydlbk03_png';
    this.lbProgress.visible = !isStoreItem(data);
    if (isStoreItem(data)) this.showGoods(data);
    else this.showQuest(data);
  }

  private showGoods({ sid, id, buyCount }: StoreItem): void {
    // The bundle must exist: the cast hides an undefined from find, and destructuring that would
    // throw.
    const { desc = '', showDiscount, reward, price } = bundlesOf(sid, 1).find((bundle) => bundle.id === id) as Bundle;
    this.lbText.text = desc;
    this.lsReward.data = reward;
    // A missing or zero showDiscount leaves label falsy, and the badge stays hidden as dataChanged
    // left it.
    const label = showDiscount && getDisscountLabel(showDiscount);
    if (label) Object.assign(this.imDiscount, { source: label, visible: true });
    // The fraction is the sign of the lock. A buyCount of 3 shows an enabled button, 0 shows it
    // disabled, and 2.5 hides button, count and cost and shows imOpen instead.
    const isLocked = !Number.isInteger(buyCount);
    this.imOpen.visible = isLocked;
    this.btnBuy.visible = this.lbBuyCount.visible = this.gpCost.visible = !isLocked;
    this.btnBuy.enabled = buyCount > 0;
    this.lbBuyCount.text = str('lbCanBuyTimes', buyCount);
    // Only the first price entry is shown, by its second element; a bundle without a price shows
    // 0.
    this.lbCost.text = String(price[0]?.[1] ?? 0);
  }

  private showQuest(item: QuestItem): void {
    const quest = questOf(item);
    const standing = standingOf(quest, item.progress);
    const { claimed, undone, complete } = QuestActivityState;
    this.lbText.text = quest.desc ?? '';
    this.lbProgress.text = `（${tellStanding(standing, (shown, target) => `${shown}/${target}`)}）`;
    this.lsReward.data = item.award;
    this.imClaimed.visible = standing.state === claimed;
    this.bnClaim.visible = standing.state === complete;
    // A negative progress counts as open too. An undone quest that is neither open nor negative
    // shows imOpen in place of the button.
    const canGo = item.isOpen || item.progress < 0;
    // Without a forward the button stays hidden although the quest could be worked on, so such a
    // row shows neither bnGo nor imOpen.
    this.bnGo.visible = standing.state === undone && canGo && !!quest.forward;
    this.imOpen.visible = standing.state === undone && !canGo;
  }

  private get activity(): HalfMonth {
    return kuser.activityMan.getActivity(HALF_MONTH) as HalfMonth;
  }

  private claim(): void {
    const { data } = this;
    if (isStoreItem(data)) return;
    const { sid, qid } = data;
    // The code in the reply shadows the imported table of codes inside this callback.
    this.activity.doClaimReward(sid, qid, ({ code }) => {
      // The constant holds a quest and then a hero. With the default of an empty list quest is
      // undefined, no qid equals it, and the hero panel stays closed.
      const [quest, hero] = getConst<readonly number[]>('ACTIVITY_SEVENDAY_HERO', []);
      if (!code && qid === quest) director.scene.push(new PanelFirstRechargeHero(hero));
    });
  }

  private go(): void {
    const [first] = this.activity.tabItemDay;
    const { data } = this;
    if (isStoreItem(data)) return;
    // The end is taken from the first entry of tabItemDay, whatever day the quest belongs to. If
    // there is no entry, the check is skipped and the player is forwarded.
    if (first && getServerTime() >= first.endTime) showMessage(code.ACTIVITY_END);
    else doForward(questOf(data).forward ?? 0);
  }

  /** The panel follows the stock. */
  private buy(): void {
    const { data } = this;
    if (isStoreItem(data)) requestEachOnce(route.claimActivity, { actId: data.sid, args: { shopId: data.id } });
  }
}
