/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import type { ActivityQuest } from '#activity/records';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { byState, taskState } from '#player/quests/questState';
import { IrOpenServerTask } from '../race/irOpenServerTask.ts';
import { carnivalPage } from './carnivalPage.ts';

const stateOf = ({ id, count }: ActivityQuest) => ({
  id,
  state: taskState(Number(kuser.remote.fetch<string>(`questActivity.${id}.0`, 0)), count),
});

/** Greens for a lion. Their order stays while he looks at them. */
export class PanelCarnivalFestivalTask extends carnivalPage('PanelCarnivalFestivalTask') {
  constructor(activity: Activity) {
    super(activity);
    const quests = Object.values(table.getGroup('activityReward', activity.id) ?? {});
    this.ls.itemRenderer = IrOpenServerTask;
    this.ls.data = quests.sort((a, b) => byState(stateOf(a), stateOf(b)));
  }
}
