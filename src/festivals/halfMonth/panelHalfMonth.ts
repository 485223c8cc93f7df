/** @namespace halfMonth */

import { bundlesOf } from '#activity/bundles';
import { QuestActivityState, QuestKind, standingOf } from '#activity/goals/questKinds';
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { time2minute5 } from '#framework/time/dateTexts';
import { getServerTime } from '#framework/time/serverTime';
import type { AnySource } from '#framework/values/dataSource';
import { WidgetItemEx } from '#items/cells/namedCells';
import { MClip } from '#ui/animation/mclip';
import { awardToItem } from '#ui/costs/awards';
import { emptyBox } from '#ui/emptyBox';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';
import { type DayItem, FIRST_DAY, HALF_MONTH, type HalfMonth, type QuestItem, questOf } from './halfMonth.ts';
import { type StoreItem, type TaskItem, WidgetHalfMonTask } from './widgetHalfMonTask.ts';

const STORE = 3;
/** In the store of a day that is still to come. */
const LOCKED = 0.5;

const stateOf = (item: QuestItem): QuestActivityState => standingOf(questOf(item), item.progress).state;

/**
 * Keeps just the chosen day and tab; the rest is read from the manager at each drawing. Taps
 * change one of the two and end in showPage, and so do changes of the quests or activities.
 */
export class PanelHalfMonth extends panel('PanelHalfMonth', { tapOutsideClose: true, bottom: 0 }) {
  private readonly activity = kuser.activityMan.getActivity(HALF_MONTH) as HalfMonth;
  /**
   * dayCount is 0 while no day is open, and then the first day is shown.
   */
  private day = this.activity.dayCount || FIRST_DAY;
  private tab = 0;

  override onCreate(): void {
    const { activity } = this;
    tap(this.bnClose, () => this.close());
    tap(this.btnClaim, () => this.claimSign());
    this.lbTime.text = time2minute5(activity.tabItemDay[0]?.endTime ?? getServerTime());
    this.lsSignReward.itemRenderer = WidgetItemSign;
    tellOfItems(this.lsSignReward);
    this.lsDay.itemRenderer = WidgetHalfMonDay;
    this.lsDay.data = activity.tabItemDay;
    itemTap(this.lsDay, ({ item }: ItemTap<DayItem>) => this.chooseDay(item));
    this.lsType.itemRenderer = 'misc.ComTab';
    itemTap(this.lsType, ({ itemIndex }: ItemTap) => this.chooseTab(itemIndex));
    this.lsTask.itemRenderer = WidgetHalfMonTask;
    // Has to come before the bindings, whose drawing relies on the tabs of the chosen day.
    this.showTabs();
    this.bindWithFunc(activity.questList, () => this.showPage());
    // The stock of the store lies within the activity records, so a purchase shows through this
    // source and not through the quest list.
    this.bindWithFunc(kuser.remote.source('activity', {}), () => this.showDays(), false);
  }

  /** Something was bought, or a new day has begun. */
  private showDays(): void {
    // The manager marks today in each list it builds, so the player's own choice has to be put
    // back before drawing.
    for (const day of this.activity.tabItemDay) day.isSelect = day.id === this.day;
    // A copy, so the list gets a new array even if the manager's is still the same, as after a tap
    // on a day.
    this.lsDay.data = [...this.activity.tabItemDay];
    this.showPage();
  }

  /**
   * The day is set first because both calls read it. Going to another day also leads back to the
   * first tab.
   */
  private chooseDay(chosen: DayItem): void {
    this.day = chosen.id;
    this.showTabs();
    this.showDays();
  }

  private chooseTab(tab: number): void {
    this.tab = tab;
    this.showPage();
  }

  /**
   * Names and dots are matched by index. A day for which the manager has no dots gets tabs without
   * them.
   */
  private showTabs(): void {
    const redots = this.activity.upDayType[this.day];
    this.tab = 0;
    this.lsType.data = table.get('halfmonth', this.day).name.map((name, i) => ({ name, redotSrc: redots?.[i] }));
    this.lsType.selectedIndex = 0;
  }

  /**
   * Tab 0 is the sign-in with a group of its own; the others share the task list, with goods on
   * tab 3 and quests on the rest.
   */
  private showPage(): void {
    const isSign = this.tab === 0;
    this.gpSign.visible = isSign;
    this.scTask.visible = !isSign;
    if (isSign) this.showSign();
    else this.lsTask.data = this.tab === STORE ? this.goods() : this.quests();
  }

  private quests(): TaskItem[] {
    return this.activity.questList.value
      .filter((item) => item.sid === this.day && questOf(item).tage === this.tab + 1)
      .filter((item) => questOf(item).type !== QuestKind.SIGN)
      .sort((a, b) => stateOf(b) - stateOf(a) || a.qid - b.qid);
  }

  private goods(): StoreItem[] {
    const { day, activity } = this;
    const stock = kuser.remote.fetch<string>(`activity.${day}.record.shops`, {}) as Record<string, { count: number }>;
    // On day 65 with 62 as today each item gets the locked count, whatever the stock says.
    const isAhead = day > activity.dayCount;
    return bundlesOf(day, 1)
      .map(({ id }) => ({ sid: day, id, buyCount: isAhead ? LOCKED : (stock[id]?.count ?? LOCKED) }))
      .sort((a, b) => b.buyCount - a.buyCount);
  }

  // Signing in

  private get sign(): QuestItem | undefined {
    // Looked up afresh at each use, so it follows the chosen day and the newest progress.
    // Undefined if that day has no such quest.
    return this.activity.questList.value.find(
      (item) => item.sid === this.day && questOf(item).tage === 1 && questOf(item).type === QuestKind.SIGN,
    );
  }

  /**
   * The gifts are shown for a coming day too, but its button stays hidden. Without a sign-in the
   * gifts are emptied and the button is hidden, so nothing of the last day remains.
   */
  private showSign(): void {
    const { sign, btnClaim } = this;
    this.lsSignReward.data = awardToItem(sign?.award ?? []);
    btnClaim.visible = !!sign?.isOpen;
    if (!sign) return;
    const isReady = stateOf(sign) === QuestActivityState.complete;
    btnClaim.text = str(isReady ? 'signClaim' : 'lbClaimed');
    btnClaim.enabled = isReady;
  }

  private claimSign(): void {
    const { sign } = this;
    // A code other than 0 or a panel closed in the meantime ends it here; otherwise the page is
    // drawn again.
    if (sign) this.activity.doClaimReward(sign.sid, sign.qid, ({ code }) => code || this.destroyed || this.showPage());
  }
}

/** @namespace global */
export class WidgetItemSign extends WidgetItemEx {
  protected override colorTier = Ground.dark;

  constructor() {
    super();
    this.skin = 'WidgetItemSign';
  }
}

export class WidgetHalfMonDay extends row<DayItem>()('WidgetHalfMonDay') {
  private readonly agent = new ViewAgent(this);
  private readonly activity = kuser.activityMan.getActivity(HALF_MONTH) as HalfMonth;

  override dataChanged(): void {
    const { agent, activity, itemIndex, data } = this;
    // The week starts with the eighth day, so row 0 says 8 and row 6 says 14.
    this.blDay.text = str('sevenCarnivalDay', itemIndex + 8);
    emptyBox(this.gpClip);
    // The light marks today, not the chosen day. The box is emptied beforehand because a row can
    // be given new data, and an old light would stay.
    if (itemIndex + FIRST_DAY === activity.dayCount) this.gpClip.addChild(new MClip('effect_tabbtn_light')).play(0, 0);
    this.imBg.source = data.isSelect ? 'hd_bydlsp2_png' : 'hd_bydlsp1_png';
    this.blDay.textColor = data.isSelect ? 0x88170b : 0xffd650;
    // Drops the binding from the last data, or the dot would be driven by two at once.
    agent.clearBind();
    const dot = activity.upDaysArr[itemIndex] as AnySource | undefined;
    if (dot) agent.present(() => agent.bind(dot, this.imDot, 'visible', (count) => Number(count) > 0));
  }
}

when('openHalfMonth', () => director.scene.push(new PanelHalfMonth()));
