/** @namespace campaign */
import { WidgetGemTurnChance } from '#activity/draws/odds';
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { PanelActivityLog } from '#activity/logs/panelLog';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { duration2hhmmss2 } from '#framework/time/durations';
import { shrinkToy } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { getItemIcon } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { Compass } from './compass.ts';
import type { GemTurnNew } from './gemTurn.ts';
import { sectorsOf } from './records.ts';

/** Of the button that shows the odds, and puts them away. */
const [EYE, CROSS] = ['bth_bszp_icon_02_png', 'act_bszp_icon_03_png'];

export class TabHolidayGemTurnNew extends campaignPage('TabHolidayGemTurnNew') {
  protected override readonly fit = shrinkToy;
  private readonly dot = new Redot();
  private readonly compass: Compass;
  private isShow = false;

  constructor(private readonly activity: GemTurnNew) {
    super();
    this.compass = new Compass(this, activity, activity.dsCount, activity.costId, () => this.showOdds(this.isShow));
    this.dot.install(this.btnDraw);
    this.imCost.source = getItemIcon(activity.costId, true);
    this.lsChance.itemRenderer = WidgetGemTurnChance;
    this.showOdds(false);
    tap(this.btnChance, () => this.showOdds(!this.isShow));
    tap(this.btnHelp, () => director.scene.push(new PanelRule('ruleGemTurn')));
    tap(this.bnGet, () => dispatchEvent(def.OPEN_RECHARGE));
    tap(this.bnRank, () => director.scene.push(new PanelActivityLog(activity)));
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent } = this;
    agent.bind(activity.up, this.dot, 'value');
    agent.bind(activity.dsCount, this.lbCount, 'text', itoa);
    agent.registerActTimer(activity.endTime, this.lbEndTime, null, () => this.close(), duration2hhmmss2);
  }

  /** What he has had already is struck through. */
  private showOdds(isShow: boolean): void {
    const sectors = sectorsOf(this.activity.id);
    const all = sectors.reduce((sum, { clientChance }) => sum + clientChance, 0);
    const { haveGet } = this.compass;
    this.isShow = isShow;
    this.btnChance.icon = isShow ? CROSS : EYE;
    this.imChanceBg.visible = this.lsChance.visible = isShow;
    this.lsChance.data = sectors.map(({ id, rewards: [[cid, cnt]], clientChance }) => {
      return { cid, cnt, chance: clientChance / all, isLine: haveGet.includes(String(id)) };
    });
  }
}
