/** @namespace routine */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str_ts } from '#framework/strings';
import { table } from '#framework/table';
import { ClaimStamp } from '#player/quests/claimStamp';
import { QuestState, taskState } from '#player/quests/questState';
import { WidgetReward } from '#ui/common/widgetReward';
import { getIcon } from '#ui/icons';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { goToTask, statusText } from '../quests.ts';
import type { Task } from './questRoutine.ts';

/** A task of the day. */
export class WidgetRoutine extends row<Task>()('WidgetRoutine') {
  private readonly dot = new Redot(-4, 2);
  private readonly stamp = new ClaimStamp(this.imClaimed, this.imClaim);

  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetReward;
    this.dot.install(this.bnClaim);
    // The id is read at the time of the tap: when the constructor runs the row has no data yet,
    // and later it may be given another task.
    tap(this.bnClaim, () => kuser.routine.doClaimRoutine(this.data.id));
    tap(this.bnGo, () => goToTask(table.get('questRoutine', this.data.id)));
  }

  override dataChanged(): void {
    const { id, progress, award } = this.data;
    const { desc, count, icon = 'icon_ach2_png' } = table.get('questRoutine', id);
    const state = taskState(progress, count);
    // The id goes along with the state, as the same row can show different tasks one after
    // another.
    this.stamp.show(id, state);
    // A task in progress offers the way to it, a finished one the claim; a claimed one shows
    // neither button.
    this.bnGo.visible = state === QuestState.NOACHIEVE;
    this.bnClaim.visible = state === QuestState.ACHIEVED;
    this.dot.show = state === QuestState.ACHIEVED;
    const [font, status] = statusText(state, progress, count);
    // The number in front of the bar picks the style: 3 of 5 gives "({1011|3/5})" after the
    // description.
    str_ts(this.lbTitle, null, `${desc} ({${font}|${status}})`);
    this.imIcon.source = getIcon(icon);
    this.lsReward.data = award.map(([item, amount]) => [Number(item), amount]);
  }
}
