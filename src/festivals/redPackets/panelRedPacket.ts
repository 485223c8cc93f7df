/** @namespace campaign */
import type { HourRange } from '#activity/model/hours';
import { row } from '#engine/skins/skinned';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { clockText } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { emptyBox } from '#ui/emptyBox';
import { ScaleMode } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { duration2ActShow } from '#ui/texts/remainingTime';
import { ViewAgent } from '#ui/viewAgent';
import { type RedPacket, ZoneRedPacketState } from './records.ts';
import { hourNow, type RedPacketDailyClaim } from './redPacketDailyClaim.ts';
import { getTipsByKey } from './tips.ts';
import type { ZoneRedPacket } from './zoneRedPacket.ts';

/** Of a thing among the hours. */
const CELL = 0.84;

/**
 * Hours are fractions here: 12.5 becomes 12 and 0.5 * 60 = 30 minutes. Rounding is needed because
 * a fraction times 60 can land just beside the whole minute.
 */
const MINUTES = 60;
const hourText = (hour: number): string => clockText(Math.floor(hour), Math.round((hour % 1) * MINUTES));
const rangeText = (range: HourRange): string => range.map(hourText).join('-');

/**
 * The type is the caller's promise; nothing checks it at run time.
 */
const activityOf = <A>(id: number) => kuser.activityMan.getActivity(id) as A;

/** The realm's own packets above, and below them those that people have handed out. */
export class PanelRedPacket extends panel('PanelRedPacket', { scaleMode: ScaleMode.SCALE }) {
  constructor(private readonly activity: ZoneRedPacket) {
    super();
  }

  /**
   * Asks for the list, then binds both halves of the panel to their sources. The upper half works
   * without the hours; what needs them has to stay below the early return.
   */
  override onCreate(): void {
    const { activity, lsItem, lsDaily } = this;
    const { subActivity: hours, canClaimCount, maxTimes } = activity;
    activity.updateList();
    this.setInterval(this.showTime, this, OneSecond);
    // Called once by hand, so the label is filled before the first tick.
    this.showTime();
    this.lbTips.text = str('lbRedPacketTips');
    this.bind(canClaimCount, this.lbLeftTimes, 'text', (left) => str('lbCount1', `${left}/${maxTimes}`));
    lsItem.itemRenderer = IrRedPacketLog;
    this.bindWithFunc(activity.upList, (packets) => {
      // The list gets a copy, so it does not share its array with the activity.
      lsItem.data = [...packets];
    });
    if (!hours) return;
    lsDaily.itemRenderer = IrRedPacketDailyClaim;
    // One row for each range, all with the same data: a row finds its range by its itemIndex, so
    // the order has to match hoursRange.
    lsDaily.data = hours.hoursRange.map(() => ({ actId: hours.id }));
    // Two things can change the button: the hours begin or end (currentIndex), or the record says
    // that the packet was claimed (dataSource).
    this.bindWithFunc(hours.currentIndex, () => this.updateClaimState(hours));
    this.bindWithFunc(hours.dataSource, () => this.updateClaimState(hours));
    // The index is -1 outside of the hours, and the tap then asks nothing.
    tap(this.btnClaim, () => hours.currentIndex.value >= 0 && hours.claim());
  }

  private showTime(): void {
    // Stops at 0 once the end has passed, instead of counting below it.
    const rest = Math.max(0, this.activity.endTime - getServerTime());
    this.lbTime.text = str('lbActivityShowTime', duration2ActShow(rest));
  }

  /** Outside of the hours he reads when the next ones begin. */
  private updateClaimState(hours: RedPacketDailyClaim): void {
    // Within the hours the button is shown, disabled once claimed; outside of them the text takes
    // its place.
    const { btnClaim, lbNextTime } = this;
    const { hoursRange, currentIndex } = hours;
    const isNow = currentIndex.value >= 0;
    btnClaim.visible = isNow;
    lbNextTime.visible = !isNow;
    if (isNow) {
      const isClaimed = hours.isClaimed(currentIndex.value);
      btnClaim.enabled = !isClaimed;
      btnClaim.text = getCStr(isClaimed ? 'lbClaimed' : 'lbClaim', '');
      return;
    }
    // The first range that begins later today, or else the first one, which is then tomorrow's.
    // With 12-14 and 18-20: at 10 it is 12-14, at 15 it is 18-20, at 21 it is 12-14 again. This
    // relies on the ranges being in ascending order.
    const next = hoursRange.find(([start]) => start > hourNow()) ?? hoursRange.at(0);
    lbNextTime.text = next ? str('lbNextClaimTime', rangeText(next)) : '';
  }
}

export class IrRedPacketDailyClaim extends row<{ actId: number }>()('IrRedPacketDailyClaim') {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { agent, data, itemIndex } = this;
    const hours = activityOf<RedPacketDailyClaim>(data.actId);
    this.lbTime.text = rangeText(hours.hoursRange[itemIndex]);
    // Empties the box before a new cell is added; otherwise cells would pile up whenever the data
    // changes.
    emptyBox(this.gpItem);
    const [reward] = hours.cdata.customCfg?.rewards ?? [];
    // CELL is appended to a copy, so the reward in the configuration stays as it is.
    if (reward) this.gpItem.addChild(Object.assign(new WidgetItemExReward2Tips(), { data: [...reward, CELL] }));
    // Drops the bindings of an earlier dataChanged() before new ones are made, so a row does not
    // follow its sources twice.
    agent.clearBind();
    agent.present(() => {
      agent.bindWithFunc(hours.dataSource, () => this.showState(hours));
      agent.bindWithFunc(hours.currentIndex, () => this.showState(hours));
    });
  }

  private showState(hours: RedPacketDailyClaim): void {
    const isClaimed = hours.isClaimed(this.itemIndex);
    this.imgClaim.visible = isClaimed;
    // Missed means over and not claimed: for 12-14 the mark appears after 14, and a claimed range
    // shows imgClaim instead.
    this.imgPass.visible = !isClaimed && hourNow() > hours.hoursRange[this.itemIndex][1];
  }
}

export class IrRedPacketLog extends row<RedPacket>()('IrRedPacketLog') {
  constructor() {
    super();
    tap(this.btnClaim, this.claim, this);
    this.on('enterStage', () => addEventListener(evtd.ZONE_REDPACKET_CHANGE, this.onChange, this));
  }

  private onChange(key: string): void {
    // The event reaches all listening rows, so each compares the key with its own packet. A row
    // may not have data yet.
    if (key === this.data?.key) this.dataChanged();
  }

  override dataChanged(): void {
    const { key, n, t, state } = this.data;
    const isOpen = state === ZoneRedPacketState.canClaim;
    this.imgHad.visible = this.btnClaim.visible = isOpen;
    // Stripes every other row, starting with the first, but not those that can be claimed, which
    // have imgHad instead.
    this.imgBg.visible = !isOpen && this.itemIndex % 2 === 0;
    this.imgClaimed.visible = state === ZoneRedPacketState.claimed;
    this.imgNone.visible = state === ZoneRedPacketState.noExist;
    this.lbName.text = str(getTipsByKey(key), n);
    this.lbDesc.text = str('lbRedPacketNum', t);
  }

  /**
   * The checks run from the general to the particular: the player's limit first, then this packet.
   * Whoever is already among its `cu` is told so, and the row is set to claimed without a request.
   * Only what passes both goes to the server.
   */
  private claim(): void {
    const { data: packet } = this;
    const activity = activityOf<ZoneRedPacket>(packet.actId);
    if (activity.canClaimCount.value <= 0) toast('lbRedPacketClaimMax');
    else if (packet.cu.includes(kuser.remote.data.userId)) {
      toast('lbRedPacketClaimed');
      packet.state = ZoneRedPacketState.claimed;
      this.dataChanged();
    } else activity.claim(packet);
  }
}
