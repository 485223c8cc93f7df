/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str_ts } from '#framework/strings';
import { duration2hhmmss2 } from '#framework/time/durations';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { panel } from '#ui/panel';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { type SpentRecord, type Threshold, thresholdsOf } from './records.ts';

/** Where there is something to spend for. */
const SPEND = 228;
const COLOUR = { missing: 0xda4c00, reached: 0x61311d };

/**
 * The panel fills its list once, in onCreate; what the player has spent and taken is not passed
 * along, since each row reads that from the record by itself.
 */
export class PanelTotalConsume extends panel('PanelTotalConsume') {
  constructor(private readonly activity: Activity) {
    super();
  }

  override onCreate(): void {
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
    // Only the inner group takes the UI scale, while the panel itself keeps its four edges at 0.
    this.gp.scaleX = this.gp.scaleY = director.UIScale;
    tap(this.bnClose, () => this.close());
    tap(this.bnGoto, () => doForward(SPEND));
    this.ls.itemRenderer = IrTotalConsume;
    this.ls.data = thresholdsOf(this.activity.id);
    this.registerActTimer(this.activity.endTime, this.lbTime, 'lbActEndCountdown', true, duration2hhmmss2);
  }
}

export class IrTotalConsume extends row<Threshold>()('IrTotalConsume') {
  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsReward);
    tap(this.bnClaim, this.claim, this);
  }

  /**
   * Nothing here is bound to the record: count and claim are read anew on each call, and a missing
   * record counts as 0 spent and nothing taken. With consume 3000, a count of 3168 gives
   * "(3168/3000)" in the reached colour and the claim button, unless claim holds a truthy value
   * under the row's id.
   */
  override dataChanged(): void {
    const { data: activity, id, consume, desc, rewards } = this.data;
    const { count = 0, claim = {} } = kuser.remote.fetch<string>(`activity.${activity}.record`, {}) as SpentRecord;
    this.imBg.visible = this.itemIndex % 2 === 1;
    str_ts(this.lbDesc, null, desc);
    this.lsReward.data = rewards;
    this.lbProgress.text = `(${count}/${consume})`;
    this.lbProgress.textColor = consume > count ? COLOUR.missing : COLOUR.reached;
    // Exactly one of imNot, bnClaim and imClaimed shows, as isClaimed needs isReached; equality
    // counts as reached.
    const isReached = count >= consume;
    const isClaimed = isReached && !!claim[id];
    this.imClaimed.visible = isClaimed;
    this.bnClaim.visible = this.imDot.visible = isReached && !isClaimed;
    this.imNot.visible = !isReached;
  }

  private claim(): void {
    const { data } = this;
    // The row's data is kept from the moment of the tap, because the list may give this renderer
    // another threshold before the reply comes. It is drawn anew only if it still holds the same
    // object.
    requestEachOnce(route.claimActivity, { actId: data.data, args: data.id }, ({ code: result }) => {
      if (result === code.OK && this.data === data) this.dataChanged();
    });
  }
}
