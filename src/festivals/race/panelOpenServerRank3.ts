/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import type { ActivityRow } from '#activity/records';
import { skinned } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { checkKexSDKName } from '#framework/plat/editions';
import { str } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import type { AnySource } from '#framework/values/dataSource';
import { panel } from '#ui/panel';
import { findAncestor } from '#ui/placing';
import { PanelRule } from '#ui/rules/panelRule';
import { TabItem } from '#ui/tabs/tabItem';
import { TabPageManager } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { TimeLeft } from '#ui/widgets/timeLeft';
import type { RaceTab } from './activities.ts';
import { DAYS } from './days.ts';

declare module '#activity/records' {
  interface ActivityRow {
    desc?: string;
  }
}

interface DayTab {
  label: string;
  redotSrc: AnySource;
}

class BtnTab extends skinned(TabItem<DayTab>, 'BtnSelect1') {
  protected override show({ label }: DayTab): void {
    this.labelDisplay.text = label;
  }

  protected override follow(data: DayTab): void {
    this.showNews(this.imDot, data);
  }
}

/** The edition that explains each day. */
const EXPLAINS = 'ombret';

/**
 * Days past the race stay on its last one: an openDay of 9 gives 7, an openDay of 3 gives 3.
 */
const lastDay = (): number => Math.min(DAYS, kuser.openDay);

/** A day of the race: its leader, its board and what else it has. */
export class PanelOpenServerRank3 extends panel('PanelOpenServerRank3', { bottom: 0 }) {
  readonly tabs = new TabPageManager(this.lsTab, this.viewStack);
  private day = 0;
  private activity?: Activity;

  override onCreate(): void {
    this.lsTab.itemRenderer = BtnTab;
    tap(this.bnClose, this.close, this);
    tap(this.bnLeft, () => this.showDay(this.day - 1));
    tap(this.bnRight, () => this.showDay(this.day + 1));
    tap(this.btnRule, () => director.scene.push(new PanelRule(`ruleOpenServerRank${this.day}`)));
    this.btnRule.visible = checkKexSDKName(EXPLAINS);
    this.setInterval(this.countDown, this, OneSecond);
    // The first day is shown before the binding below, because showWays compares this.day, which
    // is still 0 until then.
    this.showDay(lastDay());
    // a day may begin while he looks
    this.bindWithFunc(kuser.dsOpenDay, () => this.showWays());
  }

  override onDestroy(): void {
    this.tabs.destroy();
  }

  /**
   * The taps on the arrows do not check their day, so hiding the arrows here is what keeps it
   * between 1 and lastDay. On day 1 of the realm neither shows.
   */
  private showWays(): void {
    this.bnLeft.visible = this.day > 1;
    this.bnRight.visible = this.day < lastDay();
  }

  /**
   * Switches the whole panel to one day, counted from 1. The day and its activity are stored
   * first, since showWays and countDown read them from the fields. A day without an activity still
   * gets its picture, but no text and no tabs.
   */
  private showDay(day: number): void {
    const { openServerRankManage: race, activityMan } = kuser;
    const activity = race.getActivityByDay(day);
    const { desc = '', relateActs = [] }: Partial<ActivityRow> = activity?.cdata ?? {};
    this.day = day;
    this.activity = activity;
    this.showWays();
    this.imDay.source = `KFJX2-DAYRT0${day}_png`;
    this.lbDesc.text = desc;
    this.countDown();
    // The tabs of the day before go first, or the new ones would be added behind them.
    this.tabs.clear();
    for (const id of relateActs) {
      const tab = activityMan.getActivity(id) as RaceTab | undefined;
      // An activity joins as a tab only if it is known and names a page in openServerWidget;
      // others in relateActs are passed over.
      if (!tab?.openServerWidget) continue;
      const data: DayTab = { label: tab.cdata.name ?? '', redotSrc: tab.up };
      this.tabs.addTabPage(data, tab.openServerWidget, false, null, tab);
    }
    this.tabs.validNow();
    // The pictures come from the first board of the day. Without one both sources become
    // undefined, so those of the day before do not stay.
    const { headImg, titleImg } = race.getRankDataByIndex(day)?.row.customCfg ?? {};
    this.imBanner.source = headImg;
    this.imTitle.source = titleImg;
  }

  /** Its record may come while he looks, so its times are read anew. */
  private countDown(): void {
    const { beginTime = 0, showTime = 0 } = this.activity ?? {};
    const now = getServerTime();
    // Before beginTime it counts to the start, then to showTime, and after that there is no end.
    // With a start at 500 and showTime at 4000, a now of 1000 leaves 3000. Without an activity
    // both times are 0, which reads as ended.
    const [text, end] =
      now < beginTime
        ? [str('lbOpenTimeCountdown', ''), beginTime]
        : now < showTime
          ? [str('lbEndCountdown'), showTime]
          : [str('lbActivityEnd'), 0];
    this.lbTime0.text = text;
    this.lbTime.text = end ? duration2hhmmss(end - now, true) : '';
    // If the label sits inside a TimeLeft, that whole part is shown or hidden, otherwise just the
    // label.
    (findAncestor(this.lbTime, TimeLeft) ?? this.lbTime).showing = !!end;
  }
}

when(def.OPEN_SERVER_RANK, () => director.scene.push(new PanelOpenServerRank3()));
