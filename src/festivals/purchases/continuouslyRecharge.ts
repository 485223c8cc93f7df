/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { recordOf, waitingIn } from '#activity/offers/offerActivity';
import { type Offer, offersOf } from '#activity/offers/offers';
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { str, str_ts } from '#framework/strings';
import { duration2hhmmss2 } from '#framework/time/durations';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { lastingWatch } from '#player/lasting';
import { panel } from '#ui/panel';
import { findAncestor } from '#ui/placing';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';

declare module '#activity/offers/offers' {
  interface Offer {
    /** so often the same amount has to be paid */
    chargeTimes?: number;
  }
}

const timesOf = ({ chargeTimes = 1 }: Offer): number => chargeTimes;

/** The same amount, paid again and again: each has a ladder, of which the step to take is shown. */
export class ContinuouslyRechargeActivity extends NoopActivity {
  /** by amount, with its steps from the first one on */
  readonly chargeArr: ReadonlyMap<number, Offer[]>;
  /**
   * One step for each amount, in rising order of amount; the rows look up their offer here by
   * index.
   */
  panelItemList: Offer[] = [];

  constructor(id: number) {
    super(id);
    const ladders = new Map<number, Offer[]>();
    // Puts each offer on the ladder of its amount and sorts that ladder by times, since the choice
    // of a step below searches from its start.
    for (const offer of offersOf(id)) {
      const { charge = 0 } = offer;
      ladders.set(
        charge,
        [...(ladders.get(charge) ?? []), offer].sort((a, b) => timesOf(a) - timesOf(b)),
      );
    }
    this.chargeArr = ladders;
    lastingWatch(this.source<Record<string, number>>('record.claim', {}), (claim = {}) => {
      this.up.value = waitingIn(claim);
      // A step whose claim is 0 has been claimed; a missing entry is not yet earned, and a number
      // above 0 waits. The first step that is not at 0 is shown: with steps 1, 2 and 3, where
      // claim 1 is 0 and claim 2 is 1, it is step 2. When all are at 0, the last one stays.
      this.panelItemList = [...ladders.entries()]
        .sort(([a], [b]) => a - b)
        .map(([, steps]) => steps.find(({ id }) => claim[id] !== 0) ?? steps[steps.length - 1]);
    });
  }

  override onOpenPanel(): void {
    if (this.open.value) director.scene.push(new PanelContinuouslyRecharge(this));
  }
}

const TO_RECHARGE = 227;

export class PanelContinuouslyRecharge extends panel('PanelContinuouslyRecharge') {
  constructor(private readonly act: ContinuouslyRechargeActivity) {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
  }

  override onCreate(): void {
    const { act, gp, ls } = this;
    gp.scaleX = gp.scaleY = director.UIScale;
    tap(this.bnClose, () => this.close());
    tap(this.bnGoto, () => doForward(TO_RECHARGE));
    ls.itemRenderer = IrContinuouslyRecharge;
    // A row gets the activity itself, not its offer, and finds the offer by its own index. A fresh
    // array is set whenever the record changes, so that the rows are drawn again.
    this.bindWithFunc(recordOf(act), () => {
      ls.data = act.panelItemList.map(() => act); // a step that is claimed gives way to the next
    });
    this.registerActTimer(act.endTime, this.lbTime, 'lbActEndCountdown', true, duration2hhmmss2);
  }
}

const GOING = 0xda4c00;
const REACHED = 0x61311d;

export class IrContinuouslyRecharge extends row<ContinuouslyRechargeActivity>()('IrContinuouslyRecharge') {
  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsReward);
    // The offer is looked up at the tap, as the step that this row shows changes with the claims.
    tap(this.bnClaim, () => this.data.requestOnce(this.offer.id));
    tap(this.bnGoto, () => {
      dispatchEvent(def.OPEN_RECHARGE);
      // A row that stands outside this panel finds none, and then nothing is closed.
      findAncestor(this, PanelContinuouslyRecharge)?.close();
    });
  }

  private get offer(): Offer {
    return this.data.panelItemList[this.itemIndex];
  }

  /**
   * Three states exclude one another. With 3 payments needed, 2 done reads 2/3 and leads to
   * recharging; 3 done with claim 1 can be claimed; 3 done with claim 0 or no entry shows as
   * claimed.
   */
  override dataChanged(): void {
    const { offer } = this;
    const { id, charge = 0, desc = '', rewards = [] } = offer;
    const { recharge = {}, claim = {} } = recordOf(this.data).value;
    const done = recharge[charge] ?? 0;
    const need = timesOf(offer);
    const isReached = done >= need;
    const waits = isReached && !!claim[id];
    // The index starts at 0, so the second row, the fourth and so on get the background.
    this.imBg.visible = this.itemIndex % 2 === 1;
    str_ts(this.lbDesc, null, desc);
    this.lsReward.data = rewards;
    this.lbProgress.text = str('lbProgress', `${done}/${need}`);
    this.lbProgress.textColor = isReached ? REACHED : GOING;
    this.bnClaim.visible = this.imDot.visible = waits;
    this.imClaimed.visible = isReached && !waits;
    this.bnGoto.visible = !isReached;
  }
}
