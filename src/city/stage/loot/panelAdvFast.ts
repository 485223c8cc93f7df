/** @namespace adventure */
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str, str_t } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getCurrPrivilege, getPrivilegeTd } from '#player/privilege';
import { checkItemCost } from '#ui/costs/checkCost';
import { IsIOSPay } from '#ui/device/channels';
import { panel } from '#ui/panel';
import { removeSelf } from '#ui/placing';
import { getValueChangeVips } from '#ui/rows/benefits';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { holdPopUps } from '../../levelUp/holdPopUps.ts';
import { PanelAdvEvent } from './panelAdvEvent.ts';
import { PanelAdvReward } from './panelAdvReward.ts';

/** With it there are more runs. */
const EXPLORE_CARD = 7;
/**
 * Sent along with OPEN_CARDS wherever this panel leads to the cards.
 */
const CARD_PAGE = 3;
/** VIP levels that bring more runs */
const STEPS = [4, 6];

/**
 * The members stand in the order in which next tries them: free runs, then tickets, then diamonds.
 */
enum Cost {
  free = 1,
  ticket,
  diamonds,
}

interface Run {
  type: Cost;
  item: number;
  price: number;
}

/** Two hours of loot at once, a few times a day. */
export class PanelAdvFast extends panel('PanelAdvFast') {
  /** runs that are left today */
  private buyTimes = 0;
  /**
   * Set when the last run of the day is used up here without the card. It is acted on only when
   * the panel closes, so the loot is seen first.
   */
  private showExploreCardBuyNotice = false;

  override onCreate(): void {
    const { remote, inventory, recharge } = kuser;
    this.tellMore();
    str_t(this.lbTips, 'lbMoppingTips');
    tap(this.btnFast, this.run, this);
    tap(this.btnGo0, () => dispatchEvent(def.OPEN_RECHARGE));
    tap(this.btnGo1, () => dispatchEvent(def.OPEN_RECHARGE));
    if (IsIOSPay()) removeSelf(this.btnGo2);
    else tap(this.btnGo2, () => doForward(def.FORWARD_OPEN_EXPLORE_CARD));
    this.bindWithFunc(remote.source('card', {}), () => this.updateCard());
    this.bindWithFunc(inventory.getItemClass(def.ITEM_MOPPINGUP).cntSrc, () => this.updateCount(), false);
    this.bindWithFunc(recharge.cardList, () => this.updateCount(), false);
    addEventListener(evtd.VIP_UPDATE, this.updateCount, this);
    // The card is checked again at closing, since it may have been bought after the flag was set.
    this.byClose(() => {
      if (this.showExploreCardBuyNotice && !this.hasCard) dispatchEvent(def.OPEN_CARDS, CARD_PAGE);
    });
  }

  private tellMore(): void {
    const card = getPrivilegeTd(['month', EXPLORE_CARD]);
    this.lbFree2.text = str('lbMoppingFreeAdd', card?.moppingFree ?? 0);
    this.lbCount2.text = str('lbMoppingExtraBuy', card?.moppingBuy ?? 0);
    // The pairs hold a VIP level and the total it grants, and the first pair is skipped. With [4,
    // 2] and [6, 5] next, the labels say 2 and 3, because the second shows only what it adds to
    // the first.
    const [, first, second] = getValueChangeVips('moppingBuy') as [number, number][];
    // Level 4 becomes KSTX-SVIP04_png.
    const badge = (vip: number) => `KSTX-SVIP${String(vip).padStart(2, '0')}_png`;
    if (first) {
      this.im0.source = badge(first[0]);
      this.lbCount0.text = str('lbMoppingExtraBuy', first[1]);
    }
    if (second) {
      this.im1.source = badge(second[0]);
      this.lbCount1.text = str('lbMoppingExtraBuy', second[1] - first[1]);
    }
  }

  private get hasCard(): boolean {
    return kuser.card.hasCard(EXPLORE_CARD);
  }

  private updateCard(): void {
    const vip = kuser.remote.fetch('vip', 0);
    // Each way shows either its active sign or its button. At VIP 5 the first is active, while the
    // second still offers its button.
    const ways = [
      [this.gpActive0, this.btnGo0, vip >= STEPS[0]],
      [this.gpActive1, this.btnGo1, vip >= STEPS[1]],
      [this.gpActive2, this.btnGo2, this.hasCard],
    ] as const;
    for (const [active, go, isActive] of ways) {
      active.visible = isActive;
      go.visible = !isActive;
    }
    // The card and the VIP level also change the number of runs, so the count follows.
    this.updateCount();
  }

  /**
   * Tells how the next run will be paid. It is worked out anew at each use, so the labels and the
   * check in run follow the same rule.
   */
  private get next(): Run {
    // These are the runs already used today; the privilege of the same name holds how many are
    // allowed.
    const { moppingFree = 0, moppingCost = 0 } = kuser.remote.fetch('counter.today', {});
    if (getCurrPrivilege().get('moppingFree') > moppingFree)
      return { type: Cost.free, item: def.ITEM_DIAMOND, price: 0 };
    if (kuser.inventory.countItem(def.ITEM_MOPPINGUP)) return { type: Cost.ticket, item: def.ITEM_MOPPINGUP, price: 1 };
    const prices = getConst<readonly number[]>('MOPPING_COST');
    // The price climbs with the paid runs and stays at the last entry. With prices [50, 100, 150],
    // the first paid run costs 50, and after five of them the next still costs 150. Without a
    // price list it is 0.
    return {
      type: Cost.diamonds,
      item: def.ITEM_DIAMOND,
      price: prices?.[Math.min(moppingCost, prices.length - 1)] ?? 0,
    };
  }

  private updateCount(): void {
    const { moppingFree = 0, moppingCost = 0 } = kuser.remote.fetch('counter.today', {});
    const privilege = getCurrPrivilege();
    const all = (privilege.get('moppingFree') ?? 0) + (privilege.get('moppingBuy') ?? 0);
    const { type, item, price } = this.next;
    const { name } = table.get('item', item);
    // With 2 free and 5 paid runs allowed, of which 1 and 2 are used, 7 - 1 - 2 = 4 are left.
    this.buyTimes = all - moppingFree - moppingCost;
    this.lbTimes.text = String(this.buyTimes);
    this.imDot.visible = type === Cost.free;
    this.lbNeed.text = String(price);
    this.lbCostName.text = str('lbAdvNeedName', name);
    this.lbItemName.text = name;
    this.lbHas.text = num2str(kuser.inventory.countItem(item));
  }

  private run(): void {
    const { type, price } = this.next;
    // Only diamonds can fall short here: next picks a free run or a ticket only when there is one.
    if (type === Cost.diamonds && !checkItemCost(def.ITEM_DIAMOND, price)) return;
    // Level, experience and runs left are noted before the request. The reply is handled against
    // this earlier state, for the level bar and for the notice.
    const { level, xp } = kuser.remote.data;
    const { buyTimes } = this;
    requestOnce(route.moppingUp, {}, (reply) => {
      if (reply.code) {
        // When the day's runs are used up, a player without the card is led to it; other errors
        // end here without a word from this panel.
        if (reply.code === code.TIMES_USED_UP && !this.hasCard) dispatchEvent(def.OPEN_CARDS, CARD_PAGE);
        return;
      }
      const { reward = [], capture = [], mysterious } = reply;
      // The reward panel shows the loot itself, so it is taken out of the reply for whatever reads
      // that later.
      delete reply.reward;
      this.updateCount();
      // Needs the fresh count from updateCount just above. Only the step from some runs to none
      // sets the flag, not a panel that was opened with none left.
      if (buyTimes > 0 && this.buyTimes < 1 && !this.hasCard) this.showExploreCardBuyNotice = true;
      // The time of 0 is never shown: for a fast run the panel puts its own fixed span in its
      // place.
      const shown = new PanelAdvReward(0, reward, level, xp, holdPopUps(), true);
      director.scene.push(shown);
      // Captives and offers wait until the loot is closed, so the two panels do not cover each
      // other.
      shown.byClose(() => {
        if (capture.length || mysterious) director.scene.push(new PanelAdvEvent(mysterious, capture));
      });
    });
  }
}
