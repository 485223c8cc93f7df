/** @namespace campaign */
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import type { Activity } from '#activity/model/activity';
import { code } from '#framework/code';
import { str } from '#framework/strings';
import { getServerTime } from '#framework/time/serverTime';
import { showMessage } from '#ui/messages/prompts';
import { WidgetSelectHeroGift } from './widgetSelectHeroGift.ts';

export class PanelSelectHeroGift extends campaignPage('PanelSelectHeroGift') {
  constructor(private readonly activity: Activity) {
    super();
  }

  override onCreate(): void {
    super.onCreate();
    const { endTime, cdata } = this.activity;
    this.lbVipTips.text = str('lbVipAddExpTips2');
    this.ls.itemRenderer = WidgetSelectHeroGift;
    // These are ids of other activities, one for each row; the row looks up its activity itself.
    // Without any, the list is empty.
    this.ls.data = cdata.relateActs ?? [];
    // An end of 0 or below sets no timer, and the page stays until it is closed otherwise. The
    // timer belongs to the page's agent and needs the time left, not the moment of the end.
    if (endTime > 0) this.agent.setTimeout(this.end, this, endTime - getServerTime());
  }

  private end(): void {
    showMessage(code.ACTIVITY_END);
    this.close();
  }
}
