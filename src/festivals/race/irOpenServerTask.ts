/** @namespace campaign */
import { progressOfQuest } from '#activity/goals/goal';
import type { ActivityQuest } from '#activity/records';
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';

/**
 * One quest of a day as a row: what it asks, how far it has got, and what it gives. The texts are
 * set once per data, while progress stays bound and redraws the buttons on its own.
 */
export class IrOpenServerTask extends row<ActivityQuest>()('IrOpenServerTask') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsReward);
    tap(this.bnGoto, () => doForward(this.data.forward ?? 0));
    tap(this.bnClaim, () => {
      const { actId, id } = this.data;
      requestEachOnce(route.claimQuestActivity, { actId, qid: id });
    });
  }

  override dataChanged(): void {
    const { agent, data, itemIndex } = this;
    this.imBg.visible = itemIndex % 2 === 1;
    this.lbDesc.text = data.desc ?? '';
    this.lsReward.data = data.fixedReward ?? [];
    // A row is handed another quest when the list reuses it, so the old progress must be unbound
    // first or it would go on writing into this row.
    agent.clearBind();
    agent.present(() => agent.bindWithFunc(progressOfQuest(data.id), (value) => this.showProgress(value)));
  }

  private showProgress(progress: number): void {
    const { count, forward } = this.data;
    // A negative progress marks a claimed quest and shows as full. With a count of 10, both -1 and
    // 15 show 10, while 4 stays 4.
    const shown = progress < 0 || progress > count ? count : progress;
    this.lbProcess.text = str('lbLuckDrawExchangerNum', num2str(shown), num2str(count));
    this.bnGoto.visible = !!forward && shown < count;
    // A claimed quest also shows as full, so progress above 0 is what keeps the claim button away
    // from it.
    this.bnClaim.visible = shown >= count && progress > 0;
    this.imClaimed.visible = progress < 0;
  }
}
