/** @namespace hegemonyArea */
import type { Box } from '#engine/display/box';
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getIcon } from '#ui/icons';
import { showMessage } from '#ui/messages/prompts';
import { tapAloud } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import { bestOf } from './awards.ts';
import { keyOf, landOf, type StepRow } from './records.ts';

/**
 * The message for a step whose score he has not reached.
 */
const NOT_YET = 21950;
/**
 * The time is for one way, so a whole pulse takes 4000 ms.
 */
const PULSE = { scale: 1.2, time: 2000 };

/** A step: its gift for everybody, and the one for who has the card. */
export class IrHegemonyRewardGrade extends row<StepRow>()('IrHegemonyRewardGrade') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    tapAloud(this.wgt1, () => this.claimPaid());
    tapAloud(this.wgt2, () => this.claimFree());
  }

  override dataChanged(): void {
    const { data, agent } = this;
    const league = kuser.hegemonyAreaManager;
    const { remote } = kuser;
    this.imBg.source = getIcon(landOf(data.id, league.remoteSeason)?.gradeItemBg);
    for (const [cell, rewards] of [
      [this.wgt1, data.rewardPay],
      [this.wgt2, data.rewardFree],
    ] as const) {
      // The cell shows just the best thing of each gift; without any, setData gets no arguments.
      cell.setData(...(bestOf(rewards) ?? []));
    }
    agent.clearBind();
    agent.present(() => {
      const follow = () => this.showState();
      agent.bindWithFunc(league.dsRich, follow, false);
      agent.bindWithFunc(remote.source('hegemony.scoreClaimedPay', {}), follow, false);
      agent.bindWithFunc(remote.source('hegemony.scoreClaimedFree', {}), follow, false);
      // The three sources share one callback, which is called once here for the first state.
      follow();
      for (const mark of this.marks) pulse(mark);
    });
  }

  /**
   * The pulses loop, so they must go with the row.
   */
  onDestroy(): void {
    for (const mark of this.marks) removeTweens(mark);
  }

  private get marks(): Box[] {
    return [this.imClaimable1, this.imClaimable2];
  }

  /**
   * Free and paid claims stand in two records, both under the step's key, such as 0_1_1.
   */
  private isClaimed(track: 'Free' | 'Pay'): boolean {
    return !!kuser.remote.fetch(`hegemony.scoreClaimed${track}`, {})[keyOf(this.data)];
  }

  /** The marks go by the present score, the claims by the best one. */
  private showState(): void {
    const { dsRich, scores } = kuser.hegemonyAreaManager;
    // With a present score of 90, a best of 120 and a step at 100 no mark shows, yet a tap still
    // claims. The paid mark does not ask for the card; the lock tells that it is missing.
    const isReached = scores[0] >= this.data.score;
    const [isPaidClaimed, isFreeClaimed] = [this.isClaimed('Pay'), this.isClaimed('Free')];
    this.imLock.visible = !dsRich.value;
    this.imClaimed1.visible = isPaidClaimed;
    this.imClaimed2.visible = isFreeClaimed;
    this.imClaimable1.visible = isReached && !isPaidClaimed;
    this.imClaimable2.visible = isReached && !isFreeClaimed;
  }

  /**
   * Measured by the best score, unlike the marks.
   */
  private get isAhead(): boolean {
    return kuser.remote.fetch('hegemony.topScore', 0) < this.data.score;
  }

  /**
   * The score is checked before the card, so the offer comes up only for a step that is reached. A
   * gift already claimed does nothing.
   */
  private claimPaid(): void {
    const { id, flag } = this.data;
    if (this.isAhead) showMessage(NOT_YET);
    else if (!kuser.hegemonyAreaManager.dsRich.value) dispatchEvent(def.OPEN_HEGEMONY_PRIVILEGE);
    else if (!this.isClaimed('Pay')) requestEachOnce(route.hegemonyScoreClaim, { id, score: flag, isPay: 1 });
  }

  /**
   * After the claim a tap shows the tooltip of the best thing. The request differs from the paid
   * one by leaving out isPay.
   */
  private claimFree(): void {
    const { id, flag, rewardFree } = this.data;
    if (this.isAhead) showMessage(NOT_YET);
    else if (this.isClaimed('Free')) hoverItem(this.wgt2, bestOf(rewardFree)?.[0] ?? 0);
    else requestEachOnce(route.hegemonyScoreClaim, { id, score: flag });
  }
}

/**
 * Runs each time the row is presented; without removing the old tween the loops would pile up on
 * the mark.
 */
function pulse(mark: Box): void {
  removeTweens(mark);
  const { scale, time } = PULSE;
  tween(mark).to({ scaleX: scale, scaleY: scale }, time).to({ scaleX: 1, scaleY: 1 }, time).loop();
}
