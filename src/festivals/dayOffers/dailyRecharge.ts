/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { isOpenDailyRg, remindDaily } from '#activity/offers/dailyReminder';
import { recordOf, rowsOf } from '#activity/offers/offerActivity';
import { claims, type Offer, type OfferRecord, type OfferState } from '#activity/offers/offers';
import { showShare } from '#engine/display/showShare';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str_ts } from '#framework/strings';
import { Ground } from '#framework/text/quality';
import { time2date } from '#framework/time/dates';
import { duration2hhmmss } from '#framework/time/durations';
import { getNextTimestamp } from '#framework/time/nextTimestamp';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { NAME_SIZE, WidgetItemExReward3 } from '#items/cells/namedCells';
import { lasting } from '#player/lasting';
import { panel } from '#ui/panel';
import { tap, tapAloud } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';

/**
 * The server's date, so a wrong clock on the device doesn't shift the day.
 */
const today = () => time2date(getServerTime());

/** One gift a day, for whoever pays enough on it. */
export class DailyRechargeManager extends NoopActivity {
  readonly rewardDay = this.source('record.day', 1);
  /** today's gift waits; it is still to be had */
  readonly proDs = this.whether((state) => state === 'claim');
  /**
   * Despite the name, this is 1 as long as the gift has not been claimed, and 0 once it has.
   */
  readonly dsClaimed = this.whether((state) => state !== 'done');
  readonly dayDs = remindDaily('dailyRechargeDay');
  readonly dsTimeOpen = this.timeOpen;
  /**
   * Open while the gift is not done and the time allows it. Fields are set up in order, so
   * dsClaimed and dsTimeOpen must stay above this one, as proDs and dayDs must stay above upMain.
   */
  readonly dsOpen = lasting(
    new Compose<number, object>([this.dsClaimed, this.dsTimeOpen], () => this.dsClaimed.value && this.dsTimeOpen.value),
  );
  /**
   * Lit by a gift that waits or by the daily reminder.
   */
  readonly upMain = lasting(
    new Compose<number, object>([this.proDs, this.dayDs], () => this.proDs.value || this.dayDs.value),
  );

  constructor(id: number) {
    super(id);
    this.setOpen(this.dsOpen as AnySource);
    this.setUp(this.upMain as AnySource);
  }

  /**
   * Turns a test on the standing into a source of 1 or 0 that is worked out anew whenever the
   * record changes.
   */
  private whether(isSo: (state: OfferState) => boolean): DataSource<number> {
    return lasting(new Compose<number, object>([recordOf(this)], () => Number(isSo(this.standing))));
  }

  get todaysGift(): Offer | undefined {
    return rowsOf(this).find(({ id }) => id === this.rewardDay.value);
  }

  /**
   * Finds the row of the record's day and compares what was paid with its price. At a price of 30,
   * a count of 29.99 is 'going'; at 30 the claim entry decides. A day without a row is 'going'
   * too, and a row without a price counts as paid.
   */
  get standing(): OfferState {
    const { count = 0, claim = {}, day = 1 }: OfferRecord = recordOf(this).value;
    const gift = rowsOf(this).find(({ id }) => id === day);
    return gift && count >= (gift.charge ?? 0) ? claims.waiting(claim[day]) : 'going';
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelDailyRecharge(this));
  }

  override invokeDisplay(): boolean {
    const isGrown = kuser.remote.fetch('level', 1) >= getConst('DAILYRECHARGE_LEVEL', 10);
    // Four things hold it back: too low a level, an offer that isn't open, a panel already shown
    // in this login, and a player who switched it off today. The stored date stops matching the
    // next day, so that last one lapses by itself.
    if (!isGrown || !this.dsOpen.value || isOpenDailyRg.value || kuser.getData('dailyDay', '') === today())
      return false;
    // Coming up by itself sets the tick again, even if it was taken away on an earlier day.
    kuser.setData('dailyTips', true);
    this.onOpenPanel();
    return true;
  }
}

const FACES: Record<OfferState, string> = {
  going: 'dailysell_btn_charge_png',
  claim: 'dailysell_btn_get_png',
  done: 'dailysell_btn_yilingqu_png',
};

export class PanelDailyRecharge extends panel('PanelDailyRecharge') {
  constructor(private readonly activity: DailyRechargeManager) {
    super();
  }

  override onCreate(): void {
    const { activity, lsReward } = this;
    // From here on invokeDisplay refuses, here and in the other offers that look at the same flag.
    isOpenDailyRg.value = true;
    lsReward.itemRenderer = WidgetItemExReward3;
    tellOfItems(lsReward);
    tap(this.btnClose, () => this.close());
    tap(this.btnRecharge, () => this.claimOrPay());
    tapAloud(this.gpTips, () => this.remind(!kuser.getData('dailyTips', true)));
    this.showTick();
    // A new day swaps the gift, while a change of the record redraws just the progress and the
    // button.
    this.bindWithFunc(activity.rewardDay, () => this.showGift());
    this.bindWithFunc(recordOf(activity), () => this.showStanding());
    this.setInterval(this.countDown, this, OneSecond);
    this.countDown();
  }

  private showGift(): void {
    const { desc, rewards = [] } = this.activity.todaysGift ?? {};
    str_ts(this.lbDesc, null, desc);
    this.lsReward.data = rewards.map(([id, count]) => [id, count, 0, Ground.paper, NAME_SIZE]);
    // The price belongs to the gift, so the progress has to be drawn again along with it.
    this.showStanding();
  }

  private get paid(): number {
    return exact(recordOf(this.activity).value.count ?? 0);
  }

  /**
   * Falls to 0 when the day has no gift or the gift has no price.
   */
  private get target(): number {
    return this.activity.todaysGift?.charge ?? 0;
  }

  private showStanding(): void {
    const { paid, target } = this;
    const { standing } = this.activity;
    this.btnRecharge.icon = FACES[standing];
    this.btnRecharge.enabled = standing !== 'done';
    this.imDot.visible = standing === 'claim';
    // Without a target the bar is full, which also avoids dividing by zero. With 17.5 paid of 30
    // the share is about 0.58.
    showShare(this.imProgress, target ? paid / target : 1);
    this.lbProgress.text = `${paid}/${target}`;
  }

  /** Days end at the server's midnight. */
  private countDown(): void {
    this.lbTime.text = duration2hhmmss(getNextTimestamp() - getServerTime());
  }

  private claimOrPay(): void {
    // A claimed gift doesn't get this far, as showStanding has disabled the button. The request
    // carries the day, which is also the id of the gift's row.
    if (this.paid >= this.target) this.activity.requestOnce(this.activity.rewardDay.value);
    else dispatchEvent(def.OPEN_RECHARGE);
  }

  /** Without the tick it doesn't come up by itself any more today. */
  private remind(isWanted: boolean): void {
    kuser.setData('dailyTips', isWanted);
    // Taking the tick away stores today's date, which invokeDisplay compares with the current one.
    kuser.setData('dailyDay', isWanted ? '' : today());
    this.showTick();
  }

  private showTick(): void {
    this.imCheck.source = `coms1_json.check_box_${kuser.getData('dailyTips', true) ? 1 : 2}_png`;
  }
}
