/** @namespace invite */
import { showShare } from '#engine/display/showShare';
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { WidgetItemEx } from '#items/cells/namedCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { QuestState, stateOf } from '#player/quests/questState';
import { awardToItem } from '#ui/costs/awards';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import type { InviteProgress } from './records.ts';

/** @namespace global */
export class WidgetRewardItem extends WidgetItemEx {
  protected override colorTier = Ground.paper;
}

/** So many are to come, and what the player gets for them. */
export class WidgetInviteItem extends row<{ key: string; value: InviteProgress }>()('WidgetInviteItem') {
  /**
   * Holds the row's binding to the quests, so that it can be dropped when the row gets other data.
   */
  private readonly agent = new ViewAgent(this);

  protected override skinned(): void {
    this.lsReward.itemRenderer = WidgetRewardItem;
    tellOfItems(this.lsReward);
    // The id is taken at the tap, so it belongs to the quest the row shows at that moment.
    tap(this.bnClaim, () => requestEachOnce(route.claimInviteQuest, { id: this.data.key }));
  }

  override dataChanged(): void {
    const { agent, data } = this;
    const { count = 0, value = [], fixedReward = [] } = table.get('inviteQuest', data.key, null) ?? {};
    this.lbText.text = str('inviteNode0', count, value[0]);
    this.lsReward.data = awardToItem(fixedReward);
    // The old binding has to go first, or it would go on writing the former quest's progress into
    // this row.
    agent.clearBind();
    agent.present(() =>
      agent.bindWithFunc(kuser.inviteModel.dsQuestInvite, (quests) => {
        // The live progress wins over the one the row was given, so a claim shows without new list
        // data. The given one serves while the quest is not among the live ones.
        const [progress] = quests[data.key] ?? data.value;
        this.showProgress(progress, count);
      }),
    );
  }

  private showProgress(progress: number, count: number): void {
    const state = stateOf(progress, count);
    // A claimed quest has progress -1 and an achieved one may have gone past its count, so both
    // show the full count. With a count of 3, progress 1 gives 1/3, while 5 and -1 both give 3/3,
    // and the bar is never more than full.
    const come = state === QuestState.NOACHIEVE ? progress : count;
    this.imClaimed.visible = state === QuestState.CLAIMED;
    this.imUndone.visible = state === QuestState.NOACHIEVE;
    this.bnClaim.visible = state === QuestState.ACHIEVED;
    this.lbProgress.text = `${come}/${count}`;
    showShare(this.imBar, come / count);
  }
}
