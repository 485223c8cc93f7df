/** @namespace campaign */
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getPayCurrency } from '#ui/costs/prices';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { scrollToRow, stepsOf } from '../milestones.ts';
import { WidgetRebate35 } from '../widgetRebate35.ts';
import { type BalancePlan, PlanState } from './balancePlans.ts';
import { buyPlan, priceOf } from './panelBuyFundNotice.ts';
import { IrGrowFundNew, IrStageFund } from './planRows.ts';

/**
 * How long scroll waits after the page is created.
 */
const SCROLL_AFTER = 100;

/**
 * What sets one plan's page apart from the other's, so that PlanPage itself needs no case for
 * either plan.
 */
interface Look {
  /** the name of the page, as the server and the channel hear it */
  entry: string;
  rule: string;
  row: new () => ItemRenderer;
  /** rows in these states are passed over when the page opens */
  passed: readonly PlanState[];
}

/** What a plan costs, and its milestones. */
abstract class PlanPage extends WidgetRebate35 {
  private readonly agent = new ViewAgent(this);

  /**
   * The list gets its milestones here, before onCreate, and its rows follow the plan by
   * themselves. Without a price row the buy button keeps the text of its skin.
   */
  protected constructor(
    private readonly plan: BalancePlan,
    private readonly look: Look,
  ) {
    super();
    const { type, tds } = plan;
    this.gpDay.visible = false;
    this.ls.itemRenderer = look.row;
    this.ls.data = stepsOf(tds);
    const price = priceOf(type);
    if (price) this.bnBuy.text = getPayCurrency(price);
    tap(this.bnHelp, () => director.scene.push(new PanelRule(look.rule)));
    tap(this.bnBuy, () => buyPlan(type, look.entry));
  }

  override onCreate(): void {
    super.onCreate();
    // Runs at once and again on a purchase, so exactly one of the button and the picture is
    // visible from the start.
    this.agent.bindWithFunc(this.plan.bought, (bought) => {
      this.bnBuy.visible = !bought;
      this.imBuyed.visible = !!bought;
    });
    this.agent.setTimeout(this.scroll, this, SCROLL_AFTER);
  }

  private scroll(): void {
    const { tds, dsState } = this.plan;
    // With the states claimed, locked, free, the page for stages stops at index 2, but the one for
    // levels at index 1, because it does not pass over locked rows. If every row is passed over,
    // findIndex gives -1 and the page goes to the end.
    const first = tds.findIndex(({ id }) => !this.look.passed.includes(dsState[id].value));
    scrollToRow(this, first < 0 ? tds.length : first, tds.length);
  }
}

export class WidgetStageFund extends PlanPage {
  constructor() {
    const passed = [PlanState.claimed, PlanState.locked];
    super(kuser.stageFund, { entry: 'stageFund', rule: 'stageFundRule', row: IrStageFund, passed });
  }
}

/**
 * A locked milestone is not passed over here, so a player who has not bought the plan lands on the
 * first one that the purchase would open.
 */
export class WidgetGrowFundNew extends PlanPage {
  constructor() {
    const passed = [PlanState.claimed];
    super(kuser.growFundNew, { entry: 'growFundNew', rule: 'growFundNewRule', row: IrGrowFundNew, passed });
    this.imTitle.source = 'CZJJ-BTRT_png';
    this.imBanner.source = 'CZJJ-GgaoT_png';
  }
}
