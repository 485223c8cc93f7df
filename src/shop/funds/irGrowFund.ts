/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { tap } from '#ui/tap';
import { isWaiting, planOf } from './growFund.ts';
import { CLAIMED, type GrowthRow } from './records.ts';

/** A milestone of the growth plan. */
export class IrGrowFund extends row<GrowthRow>()('IrGrowFund') {
  constructor() {
    super();
    tap(this.bnClaim, this.claim, this);
  }

  /**
   * Nothing is bound here: the row shows the state as it was when its data was set, and needs its
   * data set again to follow a change.
   */
  override dataChanged(): void {
    const { id, sid, count, fixedReward } = this.data;
    const [item, amount] = fixedReward[0];
    const { icon, quality, rare, name } = table.get('item', item);
    this.im1.visible = this.itemIndex % 2 === 1;
    this.im2.visible = !this.im1.visible;
    this.imIcon.source = icon;
    this.imFrame.source = getItemQualityFrame(quality, 1);
    this.imRare.source = getItemRareFrame(rare);
    this.lbReward.text = `${name} ${amount}`;
    str_t(this.lbLevel, 'lbGrowFundLevel', count);

    // The claim button shows for any milestone that is reached and not taken, but is disabled
    // without the tier. At level 30 with a count of 20 and nothing bought, it is visible and grey
    // to taps, and the skin stays 'up'.
    const isReached = kuser.remote.fetch('level', 1) >= count;
    const isTaken = planOf(sid)?.[id]?.state === CLAIMED;
    this.currentState = isWaiting(this.data) ? 'claim' : 'up';
    this.imClaimed.visible = isTaken;
    this.bnClaim.visible = isReached && !isTaken;
    this.bnClaim.enabled = !!planOf(sid);
    // Of imClaimed, bnClaim and this picture exactly one is visible, and taken wins over the
    // level.
    this.imNotAchieve.visible = !isReached && !isTaken;
  }

  private claim(): void {
    const { id, sid } = this.data;
    // A tier can be bought and still lack a record for this milestone; then nothing is sent.
    if (planOf(sid)?.[id]) requestEachOnce(route.claimGrowthPlan, { type: sid, qid: id });
  }
}
