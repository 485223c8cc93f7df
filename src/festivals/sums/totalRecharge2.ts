/** @namespace campaign */
import { campaignPage, PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { type Activity, NoopActivity } from '#activity/model/activity';
import { recordOf, rowsOf, stateAtSum, timeLeft, waitingDot } from '#activity/offers/offerActivity';
import type { Offer } from '#activity/offers/offers';
import { shareAlong } from '#activity/offers/shareAlong';
import { showShare } from '#engine/display/showShare';
import { widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { str } from '#framework/strings';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { PanelReward2 } from '#items/rewards/panelReward2';
import { missing } from '#shop/vip/progress';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';

/** A chest for each sum, along a bar. */
export class TotalRecharge2 extends NoopActivity {
  readonly dsCount = this.source('record.count', 0);

  constructor(id: number) {
    super(id);
    // The dot doubles as a signal for the page, which reads it as up to choose between its two
    // buttons.
    this.setUp(waitingDot(this));
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelCampainEmpty(new WidgetTotalRecharge2(this)));
  }
}

/** Beside the first chest and the last one. */
const SIDE = 30;
const BELOW_BAR = 20;

export class WidgetTotalRecharge2 extends campaignPage('WidgetTotalRecharge2') {
  constructor(private readonly activity: TotalRecharge2) {
    super();
    tap(this.btnGo, () => dispatchEvent(def.OPEN_RECHARGE));
    tap(this.btnClaim, () => this.claimAll());
    this.lbTips.text = str('lbTotalRechargeMailTips');
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent, imProgress, gpProgress } = this;
    const offers = rowsOf(activity);
    // The first and last chest stand 30 from the ends, and the gaps share the rest: a bar of 660
    // with five chests gives (660 - 60) / 4 = 150. A single chest would mean dividing by 0, so at
    // least 1 is taken.
    const step = (imProgress.width - 2 * SIDE) / Math.max(1, offers.length - 1);
    for (const [i, offer] of offers.entries()) {
      const chest = gpProgress.addChild(new IrTotalRecharge2());
      Object.assign(chest, { x: SIDE + i * step, y: gpProgress.height + BELOW_BAR });
      chest.setData(activity, offer);
    }
    // The bar is given the same margin and step as the chests, so its filled end and their places
    // agree. A change to one has to be made to both.
    const way = { width: imProgress.width, first: SIDE, step };
    const charges = offers.map(({ charge = 0 }) => charge);
    agent.bindWithFunc(activity.dsCount, (count) => showShare(imProgress, shareAlong(count, charges, way)));
    // One of the two buttons is always hidden: claim shows while something waits, and the way to
    // the shop otherwise.
    agent.bindWithFunc(activity.up, (waits) => {
      this.btnClaim.visible = !!waits;
      this.btnGo.visible = !waits;
    });
    agent.registerActTimer(activity.endTime, this.lbTime, null, undefined, timeLeft);
  }

  private claimAll(): void {
    const { claim = {} } = recordOf(this.activity).value;
    // Leaves out the claimed entries, which are 0: { 1: 0, 2: 1 } asks for ["2"].
    this.activity.requestOnce(Object.keys(claim).filter((id) => claim[id]));
  }
}

const IN_CHEST = 0.82;

/** @namespace global */
export class IrTotalRecharge2 extends widget('IrTotalRecharge2') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    // With the anchor in the middle, the x that the page sets is the chest's centre and not its
    // left edge.
    this.anchorX = this.width / 2;
  }

  setData(activity: Activity, offer: Offer): void {
    const { rewards = [], charge = 0 } = offer;
    // The cell is reused if the box has one already, so a second call does not lay another on top.
    const thing = (this.gpItem.children[0] as WidgetItemExReward2) ?? this.gpItem.addChild(new WidgetItemExReward2());
    thing.scaleX = thing.scaleY = IN_CHEST;
    // The chest shows only its first reward; the panel opened by a tap receives them all.
    if (rewards.length) thing.data = rewards[0];
    const record = recordOf(activity);
    this.agent.clearBind();
    this.agent.present(() =>
      this.agent.bindWithFunc(record, (value) => {
        // The dot, the mark and the text all come from this one state. While the sum is not
        // reached the text names what is missing, so it changes with each payment.
        const state = stateAtSum(offer, value);
        this.imgDot.visible = state === 'claim';
        this.imClaim.visible = state === 'done';
        if (state === 'going') this.lbTips.text = str('lbLfHegemonyRecharge', missing(charge, value.count ?? 0));
        else this.lbTips.text = str(state === 'claim' ? 'lbClaimable' : 'lbClaimed');
      }),
    );
    tap(this.gpItem, () => {
      // Worked out again at the tap, as the record may have changed since the chest was set up. A
      // waiting chest is claimed; any other opens the panel with its contents, which is also told
      // whether they have been claimed.
      const state = stateAtSum(offer, record.value);
      if (state === 'claim') activity.requestOnce(offer.id);
      else
        director.scene.push(
          new PanelReward2({ reward: rewards, progress: charge }, state === 'done', 'lbFetterHeroRecharge'),
        );
    });
  }
}
