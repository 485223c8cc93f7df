/** @namespace campaign */
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { duration2hhmmss2 } from '#framework/time/durations';
import { shrinkToy } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { Compass } from './compass.ts';
import type { GemTurn } from './gemTurn.ts';

export class PanelGemTurn extends campaignPage('PanelGemTurn') {
  protected override readonly fit = shrinkToy;
  private readonly dot = new Redot();

  constructor(private readonly activity: GemTurn) {
    super();
    new Compass(this, activity, activity.dsCount, def.ITEM_GEMROULETTECOUNT);
    this.dot.install(this.btnDraw);
    tap(this.btnHelp, () => director.scene.push(new PanelRule('lbGemTurnRule')));
    tap(this.bnGet, () => dispatchEvent(def.OpenKey.openCampaign2, 'accumulative_recharge'));
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent } = this;
    agent.bind(activity.up, this.dot, 'value');
    agent.bind(activity.dsCount, this.lbCount, 'text', itoa);
    agent.registerActTimer(activity.endTime, this.lbEndTime, null, () => this.close(), duration2hhmmss2);
  }
}
