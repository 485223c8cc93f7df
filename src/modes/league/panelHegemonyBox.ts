/** @namespace hegemonyArea */
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { i18n } from '#framework/i18n';
import { kuser } from '#framework/kuser';
import { str, str_t } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkItemCost } from '#ui/costs/checkCost';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { thingsIn } from './awards.ts';
import { leaguePanel } from './currentPanel.ts';
import { type BoxSlot, boxOf, isQueuing, type LeagueBoxRow, landOf, unlockPrice } from './records.ts';

/**
 * An index into the list of duration units, not a number of minutes.
 */
const MINUTES = 2;

/** A box in hand: what lies in it, and how to get at it. */
export class PanelHegemonyBox extends panel('PanelHegemonyBox', { tapOutsideClose: true }) {
  /**
   * idx is the key in boxDict, counted from 1.
   */
  constructor(private readonly idx: number) {
    super();
  }

  /**
   * Read anew at each use, so every tick sees the latest data. An empty or unknown place gives an
   * empty slot.
   */
  private get slot(): BoxSlot {
    return kuser.remote.fetch('hegemony.boxDict', {})[this.idx] ?? {};
  }

  private get box(): LeagueBoxRow | null {
    return boxOf(this.slot);
  }

  override onCreate(): void {
    const { slot, box } = this;
    tap(this.bn, this.act, this);
    tap(this.bnUnlock, this.hurry, this);
    tap(this.bnBuy, () => dispatchEvent(def.OPEN_HEGEMONY_PRIVILEGE));
    // An empty place has nothing to show, so neither bindings nor the interval are set up.
    if (!box) return;
    this.lbArea.text = landOf(slot.area ?? 1, slot.season ?? 1)?.name ?? '';
    this.imBox.source = box.icon;
    this.lbNeedTime.text = `${box.unlockTime}${i18n.DURATIONS_2[MINUTES]}`;
    this.lbPrivilegeTx.text = str('lbHegemonyPrivilege');
    this.ls.itemRenderer = WidgetItemExReward2;
    this.ls.data = thingsIn(box.reward);
    tellOfItems(this.ls);
    this.bindWithFunc(kuser.hegemonyAreaManager.dsRich, (isRich) => {
      this.bnBuy.visible = !isRich;
      this.imBuyed.visible = isRich;
      this.showState();
    });
    this.bindWithFunc(kuser.remote.source('hegemony.boxDict', {}), () => this.showState(), false);
    // A box becomes ready through time alone, without any change in the data, so the state has to
    // be looked at every second.
    this.setInterval(this.showState, this, OneSecond);
  }

  /**
   * A slot without a time has not been started, one whose time has passed is ready, and any other
   * waits.
   */
  private showState(): void {
    const { slot, box, lb, gpTx, bn } = this;
    if (!box) return;
    const now = getServerTime();
    const { dsRich, unlockBoxIdx } = kuser.hegemonyAreaManager;
    const isReady = !!slot.time && slot.time <= now;
    const waits = !!slot.time && !isReady;
    // Text and button exclude each other. The text shows while this box waits, or while another is
    // unlocking and there is no card. With the card an unstarted box keeps its button and can join
    // the queue.
    gpTx.visible = waits || (!isReady && !!unlockBoxIdx && !dsRich.value);
    bn.visible = !gpTx.visible;
    // The price depends on the time left, so it is worked out again on each tick.
    this.lbCost.text = String(unlockPrice(box, slot.time, now));
    if (isReady) bn.text = str('lbOpenNow');
    else if (!unlockBoxIdx) bn.text = str('lbStartUnlock');
    else if (!slot.time && dsRich.value) bn.text = str('lbJoinQueue');
    if (!gpTx.visible) return;
    if (!slot.time) lb.text = str('lbAnotherBoxLocking');
    else if (isQueuing(box, slot.time, now)) lb.text = str('lbQueuing');
    else str_t(lb, 'lbActivityShowTime', duration2hhmmss(slot.time - now, true));
  }

  /**
   * Decides by the clock at the tap and not by the label. A ready box is claimed; any other sends
   * the same unlock request, whether it starts or queues.
   */
  private act(): void {
    const { slot, idx } = this;
    const isReady = !!slot.time && slot.time <= getServerTime();
    requestOnce(isReady ? route.hegemonyBoxClaim : route.hegemonyBoxUnlock, { idx }, ({ code }) => {
      // A refused request leaves the panel open, and a reply may come after the player has closed
      // it.
      if (!code && !this.destroyed) this.close();
    });
  }

  /**
   * Pays diamonds to open the box now. If they don't suffice, nothing is sent.
   */
  private hurry(): void {
    // box is taken before the request, because the slot may be empty by the time of the reply, and
    // its level is still needed then.
    const { slot, box, idx } = this;
    if (!box || !checkItemCost(def.ITEM_DIAMOND, unlockPrice(box, slot.time, getServerTime()))) return;
    requestOnce(route.hegemonyBoxQuickUnlock, { idx }, (reply) => {
      if (reply.code) return;
      if (!this.destroyed) this.close();
      // The opening plays in the league panel, if there is one, even when this panel was closed in
      // the meantime.
      leaguePanel()?.showBoxReward(box.lv + 1, reply);
    });
  }
}
