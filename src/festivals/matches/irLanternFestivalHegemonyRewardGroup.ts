/** A step of the track: a gift for the victories, and another one for those who have recharged. */
import { row, widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { missing } from '#shop/vip/progress';
import type { ItemCount } from '#ui/rows/items';
import { PanelBoxCom } from '#ui/rules/panelBoxCom';
import { tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import type { LanternFestivalHegemonyAct } from './lanternFestivalHegemonyAct.ts';
import type { LanternReward } from './records.ts';

/** @namespace campaign */
export class IrLanternFestivalHegemonyReward extends widget('IrLanternFestivalHegemonyReward') {
  /**
   * Shows the first reward and ignores others. An empty list would throw here, so each step needs
   * at least one reward of either kind.
   */
  show([[id, count]]: readonly ItemCount[]): void {
    this.wgtItem.setData(id, count);
  }
}

/** @namespace global */
export class IrLanternFestivalHegemonyRewardGroup extends row<LanternReward>()('IrLanternFestivalHegemonyRewardGroup') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    tapAloud(this.wgtFree, () => this.claimFree());
    tapAloud(this.wgtRecharge, () => this.claimPaid());
  }

  /**
   * Looked up at every use, because the row can be given data of another activity.
   */
  private get activity(): LanternFestivalHegemonyAct {
    return kuser.activityMan.getActivity(this.data.actId) as LanternFestivalHegemonyAct;
  }
  private get wins(): number {
    return this.activity.fetch('record.winNum', 0);
  }
  private get charge(): number {
    return this.activity.fetch('record.chargeNum', 0);
  }
  /**
   * The spelling of both keys is that of the record. A key that differs would find nothing, fall
   * back to 0 and read as unclaimed.
   */
  private isClaimed(which: 'freeClaimd' | 'chargeClaimd'): boolean {
    return !!this.activity.fetch(`record.${which}.${this.data.id}`, 0);
  }

  /**
   * Old bindings go first, since their paths hold the id of the step shown before. Both claims and
   * the sum recharged lead to the same `update`, which reads its values anew and does not care
   * which of them has changed.
   */
  override dataChanged(): void {
    const { agent, data, activity, wgtFree, wgtRecharge } = this;
    wgtFree.show(data.freeReward);
    wgtRecharge.show(data.rechargeReward);
    // The free gift has no condition to spell out, so its label stays hidden; `update` writes to
    // the label of the other one.
    wgtFree.lb.visible = false;
    agent.clearBind();
    agent.present(() => {
      agent.bindWithFunc(activity.source(`record.freeClaimd.${data.id}`, 0), () => this.update());
      agent.bindWithFunc(activity.source(`record.chargeClaimd.${data.id}`, 0), () => this.update(), false);
      agent.bindWithFunc(activity.source('record.chargeNum', 0), () => this.update(), false);
    });
  }

  private update(): void {
    const { data, wins, wgtFree, wgtRecharge } = this;
    const [isFreeClaimed, isPaidClaimed] = [this.isClaimed('freeClaimd'), this.isClaimed('chargeClaimd')];
    const isWon = wins >= data.winNum;
    wgtFree.imClaimed.visible = isFreeClaimed;
    wgtFree.imDot.visible = isWon && !isFreeClaimed;
    wgtRecharge.imClaimed.visible = isPaidClaimed;
    wgtRecharge.imDot.visible = isWon && !isPaidClaimed;
    wgtRecharge.lb.text = isPaidClaimed ? str('lbClaimed') : this.condition();
  }

  /**
   * The missing money is named before the missing victories. With 5.9 of 6 recharged the text asks
   * for 0.1, however many wins there are. With 6 recharged and 3 of 5 wins it asks for 2 more, and
   * with both reached it says that the gift can be claimed.
   */
  private condition(): string {
    const { data, wins } = this;
    const left = missing(data.rechargeNum, this.charge);
    if (left > 0) return str('lbLfHegemonyRecharge', left);
    return wins < data.winNum ? str('lbWinNum1', data.winNum - wins) : str('lbClaimable');
  }

  /**
   * A gift that is not reached or already taken opens the box with its contents instead of sending
   * a request.
   */
  private claimFree(): void {
    const { activity, data } = this;
    const { id, winNum, freeReward } = data;
    const isClaimed = this.isClaimed('freeClaimd');
    // `isFree` tells this claim from the paid one, which sends the same `opt` and `id` without it.
    if (this.wins >= winNum && !isClaimed) activity.requestOnce({ opt: 'claim', id, isFree: 1 });
    else director.scene.push(new PanelBoxCom(freeReward, isClaimed, 'lbLfHegemonyTx1', winNum));
  }

  private claimPaid(): void {
    const { activity, data } = this;
    const { id, winNum, rechargeNum, rechargeReward } = data;
    const isClaimed = this.isClaimed('chargeClaimd');
    // Victories and recharge must both be reached. Otherwise the box gets both limits for its
    // text.
    if (this.wins >= winNum && !isClaimed && this.charge >= rechargeNum) activity.requestOnce({ opt: 'claim', id });
    else director.scene.push(new PanelBoxCom(rechargeReward, isClaimed, 'lbLfHegemonyTx2', winNum, rechargeNum));
  }
}
