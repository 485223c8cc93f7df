/** @namespace achieve */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str_ts } from '#framework/strings';
import { table } from '#framework/table';
import { postReward2 } from '#items/rewards/postReward';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { ClaimStamp } from '#player/quests/claimStamp';
import { QuestState, taskState } from '#player/quests/questState';
import { getQuestAward } from '#ui/common/rewards';
import { getIcon } from '#ui/icons';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { goToTask, statusText } from '../quests.ts';
import type { AchieveRow } from './achieve.ts';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.claimQuestAchieve1': { ask: { id: number }; reply: { reward?: ItemCount[] } };
  }
}

const TITLE = 1310;
/** It counts from 1, players count from 0. */
const SHIFTED = 36;

/**
 * One item of the reward, as a pair of item id and count.
 */
export class WidgetAchieveItem extends row<[id: string, count: number]>()('WidgetAchieveItem') {
  override dataChanged(): void {
    const [id, count] = this.data;
    this.imIcon.source = getIcon(table.get('item', id).mIcon);
    this.lbCount.text = `${count}`;
  }
}

export class WidgetAchieve extends row<number>()('WidgetAchieve') {
  /**
   * Built as soon as `super()` returns and before the rest of the constructor, so the base class
   * must have both images in place by then.
   */
  private readonly stamp = new ClaimStamp(this.imClaim, this.imLight);

  constructor() {
    super();
    this.lsItem.itemRenderer = WidgetAchieveItem;
    tap(this.bnClaim, this.claim, this);
    // `this.data` is read at the tap, not here, so a widget that has been given another id leads
    // to that one's task.
    tap(this.bnGoto, () => goToTask(table.get('questAchieve1', this.data)));
  }

  override dataChanged(): void {
    const row = table.get('questAchieve1', this.data);
    // An id without a record counts as no progress.
    const progress = kuser.achieve.achieveDict[this.data]?.[0] ?? 0;
    // The state comes from the unshifted numbers, as it does in the list; only the status text is
    // shifted.
    const state = taskState(progress, row.count);
    this.bnClaim.visible = state === QuestState.ACHIEVED;
    this.bnGoto.visible = state === QuestState.NOACHIEVE;
    this.stamp.show(this.data, state);
    this.imIcon.source = getIcon(row.icon ?? 'icon_ach1_png');
    this.tell(row, progress, state);
    this.lsItem.data = getQuestAward(row);
  }

  private tell({ desc, count, type }: AchieveRow, progress: number, state: QuestState): void {
    const less = type === SHIFTED ? 1 : 0;
    // With type 36, a progress of 3 out of 5 is told as 2 out of 4. A progress of 0 stays 0
    // instead of becoming -1. The title itself still receives the unshifted `count`.
    const [font, status] = statusText(state, Math.max(0, progress - less), count - less);
    str_ts(this.lbTitle, TITLE, `${desc} {${font}|(${status})}`, count);
  }

  private claim(): void {
    // Nothing is redrawn here. The button's state follows from the progress records, the next time
    // `dataChanged` runs.
    requestEachOnce(route.claimQuestAchieve, { id: this.data }, (reply) => {
      if (reply.code) return;
      postReward2(reply.reward);
      // Taken off the reply once it has been posted, so that code which handles the same reply
      // later finds no reward to show again.
      reply.reward = undefined;
    });
  }
}
