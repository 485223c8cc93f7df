/** @namespace global */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { num2str } from '#framework/text/shortNumber';
import { getItemIcon } from '#ui/rows/items';
import { ViewAgent } from '#ui/viewAgent';
import type { GuestRecord, MilestoneRow } from './records.ts';
import { isWaiting } from './rows.ts';

/** A gift at its place on the way; the first place is empty. */
export class IrRecruitProgressReward extends row<MilestoneRow | null>()('IrRecruitProgressReward') {
  /**
   * Holds the binding to the record for as long as this row shows the same gift.
   */
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { agent, data } = this;
    // A row can be given another gift, so the old binding goes first, or the former record would
    // still switch the marks. It also goes when the place is empty.
    agent.clearBind();
    this.visible = !!data;
    if (!data) return;
    // Just the first reward of a gift is drawn. An amount of 1 gets no number beside it.
    const [[thing, amount]] = data.rewards;
    this.lbNum.text = String(data.count);
    this.wgtItem.imIcon.source = getItemIcon(thing);
    this.wgtItem.lbCnt.text = amount > 1 ? `×${num2str(amount)}` : '';
    agent.present(() => {
      // data.data is the id of the activity and data.id that of the gift, under which its claim is
      // kept. Both marks hang on this record, so one claim switches them together.
      const record = kuser.remote.source<string>(`activity.${data.data}.record`, {});
      agent.bindWithFunc(record, (kept) => {
        this.imClaimed.visible = !!(kept as GuestRecord).claim?.[data.id];
        this.imDot.visible = isWaiting(data, kept as GuestRecord);
      });
    });
  }
}
