/**
 * What purchases add up to meanwhile: boxes along a bar, which stands below the gifts of the day.
 *
 * @namespace campaign
 */
import { type Activity, NoopActivity } from '#activity/model/activity';
import { recordOf } from '#activity/offers/offerActivity';
import { type Offer, type OfferRecord, offersOf } from '#activity/offers/offers';
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { exact } from '#framework/helpers/numbers';
import { str } from '#framework/strings';
import type { AnySource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { lasting } from '#player/lasting';
import { PanelBoxCom } from '#ui/rules/panelBoxCom';
import { tapAloud } from '#ui/tap';
import { duration2ActShow } from '#ui/texts/remainingTime';
import { ViewAgent } from '#ui/viewAgent';
import './tiers.ts';

const isWaiting = ({ id, charge = 0 }: Offer, { chargeNum = 0, claims = {} }: OfferRecord): boolean =>
  charge <= chargeNum && !claims[id];

/** Its dot stays when it is over: what was reached can still be claimed. */
export class RechargeGiftSumAct extends NoopActivity {
  constructor(id: number) {
    super(id);
    const waits = (record: OfferRecord) => offersOf(id).some((milestone) => isWaiting(milestone, record));
    this.setUp(lasting(new Translate(recordOf(this), waits)) as AnySource);
  }
}

/** What a box takes of the bar, and where the first one stands. */
const [STEP, ASIDE, ENDS, RIM] = [130, 4, 28, 8];

export class WidgetRechargeGiftSum extends widget('WidgetRechargeGiftSum') {
  private readonly agent = new ViewAgent(this);
  private readonly milestones: Offer[];

  constructor(private readonly activity: Activity) {
    super();
    this.milestones = offersOf(activity.id);
    this.gpProgress.width = this.gpContent.width = STEP * this.milestones.length + ENDS;
    for (const [i, milestone] of this.milestones.entries()) {
      const box = this.gpContent.addChild(new WidgetRechargeGiftSumBox());
      box.x = STEP * (i + 1) + ASIDE;
      box.setData(milestone, activity);
    }
  }

  onCreate(): void {
    this.agent.bindWithFunc(recordOf(this.activity), (record) => this.show(record));
    this.agent.registerActTimer(this.activity.endTime, this.lbTime, 'lbActivityShowTime', undefined, duration2ActShow);
  }

  private show({ chargeNum = 0 }: OfferRecord): void {
    const charges = this.milestones.map(({ charge = 0 }) => charge);
    const reached = charges.filter((charge) => charge <= chargeNum).length;
    const [from, to] = [charges[reached - 1] ?? 0, charges[reached]];
    const way = to === undefined ? this.gpProgress.width - RIM : STEP * (reached + (chargeNum - from) / (to - from));
    this.imProgresss.width = way;
    this.imProgresss.visible = way > 0;
    this.lbProgress.text = str('lbRechargeGiftSumNeed', exact(Number(chargeNum.toFixed(2))));
  }
}

/** @namespace global */
export class WidgetRechargeGiftSumBox extends widget('WidgetRechargeGiftSumBox') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    this.anchorX = this.width / 2 + 10;
    this.anchorY = this.height + 5;
  }

  setData(milestone: Offer, activity: Activity): void {
    const { id, charge = 0, icon = '', rewards = [] } = milestone;
    const record = recordOf(activity);
    const isClaimed = () => !!record.value.claims?.[id];
    this.lbNum.text = String(charge);
    this.agent.present(() =>
      this.agent.bindWithFunc(record, (value) => {
        this.imDot.visible = isWaiting(milestone, value);
        this.imIcon.source = `${icon}${isClaimed() ? '-2' : ''}_png`;
      }),
    );
    tapAloud(this, () => {
      if (isWaiting(milestone, record.value)) activity.requestOnce({ act: 'claim', id });
      else director.scene.push(new PanelBoxCom(rewards, isClaimed(), 'lbRechargeGiftSumNeed', charge));
    });
  }
}
