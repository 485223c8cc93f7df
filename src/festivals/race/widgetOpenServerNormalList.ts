/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import { toast } from '#ui/messages/toast';
import { tap } from '#ui/tap';
import { showBoard, WidgetOpenServerListCom } from './widgetOpenServerListCom.ts';
import { WidgetOpenServerRankItem } from './widgetOpenServerRankItem.ts';

declare module '#activity/records' {
  interface ActivitySettings {
    /** the day of the race, from 1 */
    day?: number;
    /** a text that explains the ranking */
    toast?: string;
  }
}

/** The board of a day. */
export class WidgetOpenServerNormalList extends WidgetOpenServerListCom {
  constructor(activity: Activity) {
    super(activity);
    const { toast: hint, board } = activity.cdata.customCfg ?? {};
    this.bnRule.visible = !!hint;
    if (hint) tap(this.bnRule, () => toast(hint));
    this.ls.itemRenderer = WidgetOpenServerRankItem;
    showBoard(this, String(board));
  }
}
