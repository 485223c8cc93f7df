/** @namespace campaign */
import { showShare } from '#engine/display/showShare';
import { row } from '#engine/skins/skinned';
import { QuestState } from '#player/quests/questState';
import { showRewards } from '#ui/common/showRewards';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { type Goal, stateOfGoal } from './goal.ts';

/** A goal of an event: what it asks for and gives, how far the player is, and what he can do about it. */
export class IrGoal extends row<Goal>()('IrGoal') {
  /**
   * Holds the binding to the progress of the goal that the row shows now.
   */
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    tap(this.bnClaim, () => this.data.claim());
    // A goal may have no way to go; `showState` hides the button then.
    tap(this.bnGo, () => this.data.go?.());
  }

  /**
   * Text and rewards are set once for each goal; whatever depends on the progress is left to
   * `showState`, which runs again when that changes.
   */
  override dataChanged(): void {
    const { agent, data } = this;
    this.lbGoal.text = data.text;
    showRewards(this.lsReward, data.reward);
    // A row that gets another goal would otherwise still follow the progress of the one before.
    agent.clearBind();
    agent.present(() => agent.bindWithFunc(data.progress, () => this.showState()));
  }

  private showState(): void {
    const { data } = this;
    const { count, progress, go } = data;
    const state = stateOfGoal(data);
    // With a count of 10, a progress of -1 gives `done`, 10 gives `claim` and 4 gives `going`.
    this.currentState = state === QuestState.ACHIEVED ? 'claim' : state === QuestState.CLAIMED ? 'done' : 'going';
    this.bnGo.visible = !!go && state === QuestState.NOACHIEVE;
    this.lbProgress.text = `${progress.value}/${count}`;
    // 12 of 30 fills 0.4 of the bar. A count of 0 cannot divide, and shows a full bar.
    showShare(this.imProgress, count ? progress.value / count : 1);
  }
}
