/** @namespace campaign */
import { questRowsOf } from '#activity/goals/goal';
import type { Activity } from '#activity/model/activity';
import { IrOpenServerTask } from '../race/irOpenServerTask.ts';
import { carnivalPage } from './carnivalPage.ts';

/** Greens for a lion. Their order stays while he looks at them. */
export class PanelCarnivalFestivalTask extends carnivalPage('PanelCarnivalFestivalTask') {
  constructor(activity: Activity) {
    super(activity);
    this.ls.itemRenderer = IrOpenServerTask;
    this.ls.data = questRowsOf(activity.id);
  }
}
