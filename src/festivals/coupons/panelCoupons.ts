/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import { recordOf } from '#activity/offers/offerActivity';
import type { Offer, OfferRecord } from '#activity/offers/offers';
import { row } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss2 } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { getIcon } from '#ui/icons';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap, tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { isFree, packagesOf } from '../packages/records.ts';
import './records.ts';

/**
 * Handed to verticalCenter, so the panel sits 50 off the middle of its layer.
 */
const ABOVE_MIDDLE = -50;
/** The arenas, where they are won. */
const ARENAS = 3;

const toArenas = () => dispatchEvent(def.OPEN_PLAYWAY, ARENAS);

/**
 * Replaces the label's runs with a single underlined one, so whatever text the skin gave it is
 * dropped.
 */
function underline(label: Label, key: string): void {
  label.runs = [{ text: str(key), style: { underline: true } }];
}

interface Slip {
  activity: Activity;
  cdata: Offer;
}

export class PanelCoupons extends panel('PanelCoupons', { scaleMode: ScaleMode.SCALE }) {
  constructor(private readonly activity: Activity) {
    super();
    this.verticalCenter = ABOVE_MIDDLE;
  }

  override onCreate(): void {
    const { activity } = this;
    const { coupons = {} } = recordOf(activity).value;
    // Given as 1 or 0 rather than a boolean, so the sort below can subtract one from the other.
    const isHeld = ({ id }: Offer) => Number((coupons[id] ?? 0) > 0);
    this.lsCoupon.itemRenderer = WidgetCoupons;
    // Packages with a slip in hand come first, then the lower id: of ids 1, 2, 3 with a slip for 2
    // alone, the order is 2, 1, 3. It is settled when the panel is created; later changes redraw
    // the rows but don't move them.
    this.lsCoupon.data = packagesOf(activity.cdata)
      .sort((a, b) => isHeld(b) - isHeld(a) || a.id - b.id)
      .map((cdata): Slip => ({ activity, cdata }));
    underline(this.lbGoto, 'lbGotoChampion');
    tapAloud(this.gpGo, toArenas);
    tap(this.btnClose, () => this.close());
    this.setInterval(this.countDown, this, OneSecond);
    // Called once by hand, so the label doesn't wait for a tick.
    this.countDown();
  }

  private countDown(): void {
    const rest = this.activity.endTime - getServerTime();
    if (rest < 1) this.close();
    else this.lbTime.text = duration2hhmmss2(rest);
  }
}

/** @namespace global */
export class WidgetCoupons extends row<Slip>()('WidgetCoupons') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    underline(this.lbGoto, 'lbGotoGain');
    tapAloud(this.lbGoto, toArenas);
    // The slip is read at the tap, not here: handlers are set once, while the row's data is still
    // to come and may change.
    tap(this.btnClaim, () => this.data.activity.requestOnce([this.data.cdata.id]));
    tap(this.btnRecharge, () => dispatchEvent(def.OPEN_RECHARGE));
  }

  override dataChanged(): void {
    const { activity, cdata } = this.data;
    const { icon, title = '', desc = '', rewards = [] } = cdata;
    // The first reward alone is named. Without rewards both values fall to 0.
    const [[thing, count] = [0, 0]] = rewards;
    this.imgIcon.source = getIcon(icon);
    this.lbTitle.text = title;
    this.lbDiamond.text = `${count} ${table.get('item', thing).name}`;
    this.lbDesc.text = desc;
    this.agent.present(() => {
      // A row can be given another slip, so the earlier binding goes first; otherwise the old
      // activity's record would still redraw this row.
      this.agent.clearBind();
      this.agent.bindWithFunc(recordOf(activity), (record) => this.show(record));
    });
  }

  private show({ coupons = {}, claim = {} }: OfferRecord): void {
    const { cdata } = this.data;
    const held = coupons[cdata.id] ?? 0;
    // A free package can be claimed as soon as a slip is held; a paid one needs a claim count.
    // With 2 slips and no claim, a paid package shows btnRecharge; once claim is 1 it shows
    // btnClaim. Exactly one of btnClaim, btnRecharge and gpEmpty is visible.
    const waits = (isFree(cdata) && held > 0) || (claim[cdata.id] ?? 0) > 0;
    this.lbNum.text = held > 0 ? `x${held}` : '';
    this.btnClaim.visible = waits;
    this.btnRecharge.visible = !waits && held > 0;
    this.gpEmpty.visible = !waits && held <= 0;
    this.lbGoto.visible = !isFree(cdata);
  }
}
