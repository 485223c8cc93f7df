/** @namespace campaign */
import { row, widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { addEventListener, dispatchEvent } from '#framework/events';
import { clamp } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { num2str } from '#framework/text/shortNumber';
import { duration2dhms } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { HoverItem, openHeroDetail } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { ViewAgent } from '#ui/viewAgent';
import { ROULETTE_SCORE } from '../records.ts';
import type { Exchange, RouletteManage } from '../rouletteManage.ts';

/** What points bring. */
export class TabRouletteScore extends widget('PanelRouletteMallScore') {
  private readonly agent = new ViewAgent(this);

  constructor(private readonly manager: RouletteManage) {
    super();
  }

  onCreate(): void {
    const { agent, lsCon, manager } = this;
    lsCon.itemRenderer = WidgetRouletteRender;
    // The list gets a copy, so the manager's own array is not handed to the view.
    lsCon.data = manager.getExchangeList().slice();
    agent.setInterval(this.showReset, this, OneSecond);
    // Called once by hand, or the label would wait a second for the first tick.
    this.showReset();
    // Points and the roulette's data change separately, and either can change what may be claimed.
    agent.bindWithFunc(kuser.inventory.getItemClass(ROULETTE_SCORE).cntSrc, () => this.updateScoreList());
    agent.bindWithFunc(manager.dataSource, () => this.updateScoreList());
    addEventListener(def.CLAIM_ROULETTE_SCORE, this.exchange, this);
  }

  private showReset(): void {
    const rest = this.manager.getScoreResetTime() - getServerTime();
    // Once the time has passed the label is empty rather than negative.
    this.lbReset.text = rest > 0 ? str('lbScoreResetTime', duration2dhms(rest)) : '';
  }

  /** Each row where it is. */
  updateScoreList(): void {
    this.lbMine.text = num2str(this.manager.getMyScore());
    // The entries must be brought up to date before they are handed on. They are those already in
    // the list, so their order stays; the new array around them makes the list take them as new
    // data.
    this.manager.updateExchangeList();
    this.lsCon.data = [...(this.lsCon.data as Exchange[])];
  }

  /**
   * After a claim the list is fetched afresh, so here rows may change places, as they do not in
   * `updateScoreList`.
   */
  private exchange(points: number): void {
    this.manager.doExchange(points, () => {
      // The reply may come when the tab is already gone, and then there is nothing to redraw.
      if (this.onStage) this.lsCon.data = this.manager.getExchangeList().slice();
    });
  }
}

export class WidgetRouletteRender extends row<Exchange>()('WidgetRouletteRender') {
  constructor() {
    super();
    // The row does not know the manager. It sends its `id`, the points needed, and the tab listens
    // for the event and makes the exchange.
    tap(this.bnClaim, () => dispatchEvent(def.CLAIM_ROULETTE_SCORE, this.data.id));
    tap(this.widgetItem, () => {
      const [[id]] = this.data.reward;
      // The hover is only for things that have no hero to open.
      if (!openHeroDetail(id)) setHover(this.widgetItem, new HoverItem(id));
    });
  }

  override dataChanged(): void {
    const { id: points, reward, myScore, isEmpty } = this.data;
    const [[item, count]] = reward;
    const { name, quality } = table.get('item', item);
    const { width, height } = this.imExp;
    this.lbMax.text = itoa(points);
    this.widgetItem.setData(item, count);
    this.lbName.text = name;
    this.lbNow.text = itoa(myScore);
    // An empty row never counts as reached, however many points there are, so its name keeps the
    // colour for dark ground.
    const isReached = !isEmpty && myScore >= points;
    this.currentState = isEmpty ? 'empty' : isReached ? 'enable' : 'normal';
    setItemQualityColor(this.lbName, quality, isReached ? Ground.paper : Ground.dark);
    // The bar is cut, not stretched: with 150 of 300 points half its width shows. The clamp keeps
    // it whole when there are more points than needed.
    this.imExp.clipRect = { x: 0, y: 0, width: width * clamp(myScore / points, 0, 1), height };
  }
}
