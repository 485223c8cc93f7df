/** @namespace campaign */
import { questRowsOf } from '#activity/goals/goal';
import type { Activity } from '#activity/model/activity';
import { IrOpenServerTask } from './irOpenServerTask.ts';
import { WidgetOpenServerListCom } from './widgetOpenServerListCom.ts';

/** The quests of a day. Their order stays while the player looks at them. */
export class WidgetOpenServerTask extends WidgetOpenServerListCom {
  constructor(activity: Activity) {
    super(activity);
    this.imBottom.visible = false; // nobody has a place here
    this.sc.bottom = 0;
    this.ls.itemRenderer = IrOpenServerTask;
    this.ls.data = questRowsOf(activity.id);
  }
}
