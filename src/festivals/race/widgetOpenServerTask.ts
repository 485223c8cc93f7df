/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import type { ActivityQuest } from '#activity/records';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { byState, taskState } from '#player/quests/questState';
import { IrOpenServerTask } from './irOpenServerTask.ts';
import { WidgetOpenServerListCom } from './widgetOpenServerListCom.ts';

const stateOf = ({ id, count }: ActivityQuest) => ({
  id,
  state: taskState(Number(kuser.remote.fetch<string>(`questActivity.${id}.0`, 0)), count),
});

/** The quests of a day. Their order stays while the player looks at them. */
export class WidgetOpenServerTask extends WidgetOpenServerListCom {
  constructor(activity: Activity) {
    super(activity);
    this.imBottom.visible = false; // nobody has a place here
    this.sc.bottom = 0;
    const quests = Object.values(table.getGroup('activityReward', activity.id) ?? {});
    this.ls.itemRenderer = IrOpenServerTask;
    this.ls.data = quests.sort((a, b) => byState(stateOf(a), stateOf(b)));
  }
}
