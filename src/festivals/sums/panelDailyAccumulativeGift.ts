/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import { recordOf, stateAtSum } from '#activity/offers/offerActivity';
import type { Offer } from '#activity/offers/offers';
import { widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { isDiamondVersion } from '#framework/plat/editions';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { DataSource } from '#framework/values/dataSource';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { missing } from '#shop/vip/progress';
import { getPayCurrency } from '#ui/costs/prices';
import { getPayChannel } from '#ui/device/channels';
import { emptyBox } from '#ui/emptyBox';
import { getIcon } from '#ui/icons';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import { tap, tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import './tier.ts';

/** What it shows of the activity. */
interface Day extends Activity {
  readonly dsRead: DataSource<number>;
  /**
   * Read anew whenever the day changes, so the tabs of one day are not kept for the next.
   */
  readonly todaysTiers: Offer[];
}

/** In the currency in which everything is sold. */
function priceOf(yuan: number): string {
  if (isDiamondVersion()) return str('lbDiamondNum1', yuan);
  // The first pay row of this channel is only a pattern for the currency: its copy drops the zid
  // and takes the amount asked for. Without any row the bare number is returned, 6 as "6".
  const [first] = Object.values(table.getGroup('pay', getPayChannel()) ?? {});
  return first ? getPayCurrency({ ...first, zid: undefined }, yuan) : `${yuan}`;
}

/**
 * Two bindings drive the panel. A change of day rebuilds the tabs and chooses one of them; a
 * change of the record only redraws the state of the tab already chosen.
 */
export class PanelDailyAccumulativeGift extends panel('PanelDailyAccumulativeGift', { scaleMode: ScaleMode.SCALE }) {
  private tabs: IrDailyAccmulative[] = [];
  /**
   * Undefined on a day without tiers, which showState and claim both allow for.
   */
  private chosen?: IrDailyAccmulative;
  private readonly dot = new Redot(10, 10);

  constructor(private readonly activity: Day) {
    super();
  }

  override onCreate(): void {
    const { activity } = this;
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    activity.dsRead.value = 0;
    // The tabs overlap by their zIndex, which has an effect only while the container sorts its
    // children.
    this.gpButton.sortableChildren = true;
    this.dot.install(this.btnClaim);
    tap(this.btnClose, () => this.close());
    tap(this.btnClaim, () => this.claim());
    tap(this.btnGo, () => dispatchEvent(def.OPEN_RECHARGE));
    // This binding also builds the first tabs, as nothing else calls showTiers.
    this.bindWithFunc(activity.source('record.day', 1), () => this.showTiers());
    this.bindWithFunc(recordOf(activity), () => this.showState());
  }

  /** Each midnight brings others. */
  private showTiers(): void {
    const { activity, gpButton } = this;
    emptyBox(gpButton);
    this.tabs = activity.todaysTiers.map((tier, i) => {
      const tab = gpButton.addChild(new IrDailyAccmulative(i));
      tab.setData(activity, tier);
      tapAloud(tab, () => this.select(tab));
      return tab;
    });
    // The first tier not yet done is chosen, or the last one when all are done. On an empty day
    // at(-1) gives undefined, and no tab is chosen.
    const open = this.tabs.find(({ tier }) => stateAtSum(tier, recordOf(activity).value) !== 'done');
    this.select(open ?? this.tabs.at(-1));
  }

  private select(tab?: IrDailyAccmulative): void {
    // A second tap on the same tab changes nothing. After a rebuild the tabs are new objects, so
    // the old choice does not stop the new one here.
    if (tab === this.chosen) return;
    this.chosen = tab;
    for (const other of this.tabs) {
      if (other === tab) other.onSelect();
      else other.unSelect();
    }
    this.showState();
  }

  private claim(): void {
    const { id = 0 } = this.chosen?.tier ?? {};
    // Only an entry other than 0 is asked for. A tier not reached has no entry and a claimed one
    // has 0, so neither sends a request.
    if (recordOf(this.activity).value.claim?.[id]) this.activity.requestOnce(id);
  }

  private showState(): void {
    const { btnClaim, btnGo } = this;
    const tier = this.chosen?.tier;
    // Both are hidden first, so that a day without tiers shows no button at all.
    btnClaim.visible = btnGo.visible = false;
    if (!tier) return;
    const { value } = recordOf(this.activity);
    const state = stateAtSum(tier, value);
    const waits = state === 'claim';
    btnGo.visible = state === 'going';
    // The claim button also stands there once the tier is done, but disabled and with the claimed
    // label.
    btnClaim.visible = !btnGo.visible;
    btnClaim.enabled = waits;
    btnClaim.text = str(waits ? 'lbClaimAward' : 'lbClaimed');
    this.dot.show = waits;
    this.imgBg.source = getIcon(tier.pic);
    this.lsReward.data = tier.rewards ?? [];
    // With 5.9 paid towards 6 this shows 0.1. A sum beyond the charge would give less than
    // nothing, so it stops at 0.
    this.lbNeed.text = priceOf(Math.max(0, missing(tier.charge ?? 0, value.count ?? 0)));
  }
}

const LONG_WORDS = 22;
const IN_FRONT = 100;

/** @namespace global */
export class IrDailyAccmulative extends widget('IrDailyAccmulative') {
  private readonly agent = new ViewAgent(this);
  /**
   * Set by setData, which has to come before select, since showState reads the tier from the
   * chosen tab.
   */
  tier!: Offer;

  constructor(private readonly index: number) {
    super();
    if (pub.isLongLauage) this.lbTitle.size = LONG_WORDS;
  }

  setData(activity: Activity, tier: Offer): void {
    this.tier = tier;
    this.lbTitle.text = tier.desc ?? '';
    // The dot is lit by an entry other than 0 under this tier's id; no entry and 0 both leave it
    // dark.
    this.agent.present(() =>
      this.agent.bind(recordOf(activity), this.imDot, 'visible', ({ claim }) => !!claim?.[tier.id]),
    );
  }

  onSelect(): void {
    this.currentState = 'down';
    this.zIndex = IN_FRONT;
  }

  /** Each lies over the next one. */
  unSelect(): void {
    this.currentState = 'up';
    // The first tab gets 10, the second 9 and so on, so each covers the one after it. The chosen
    // tab's 100 lies above them all.
    this.zIndex = 10 - this.index;
  }
}
