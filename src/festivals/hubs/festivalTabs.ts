/** The tabs of a festival's hub: its activities that have a page there, each for as long as it is open. */
import type { Activity } from '#activity/model/activity';
import { HolidayAct } from '#activity/model/groups';
import type { ActivityRow } from '#activity/records';
import type { List } from '#engine/lists/list';
import type { ViewStack } from '#engine/lists/viewStack';
import { kuser } from '#framework/kuser';
import { warn } from '#framework/log';
import type { AnySource } from '#framework/values/dataSource';
import { type TabClass, TabPageManager } from '#ui/tabs/tabPageManager';
import type { View } from '#ui/view';

/** What the kinds of hubs differ by. */
interface Kind {
  /** its activities, in the order of their tabs */
  ids: readonly number[];
  pageOf(act: HolidayAct): TabClass | null;
  /** what its tab shows beside the dot */
  faceOf(row: ActivityRow): object;
  /** which of those that are to be seen comes first; there may be none */
  first(shown: readonly HolidayAct[]): HolidayAct | undefined;
  onSelect?(act: HolidayAct): unknown;
}

interface TabData {
  act: HolidayAct;
  redotSrc: AnySource;
}

interface Hub extends View {
  tabBar: List;
  viewStack: ViewStack;
}

const isShown = ({ open }: HolidayAct): boolean => !!open.value;

export class FestivalTabs {
  private readonly acts: HolidayAct[];
  private readonly tabs: TabPageManager;

  /** The hub closes with its festival. */
  constructor(
    private readonly hub: Hub,
    manager: Activity,
    { ids, pageOf, faceOf, first, onSelect }: Kind,
  ) {
    this.tabs = new TabPageManager(hub.tabBar, hub.viewStack);
    this.acts = ids.flatMap((id) => {
      const act = kuser.activityMan.getActivity(id);
      return act instanceof HolidayAct && pageOf(act) ? act : [];
    });
    const wanted = first(this.acts.filter(isShown));
    for (const act of this.acts) {
      const data: TabData = { ...faceOf(act.cdata), act, redotSrc: act.up };
      this.tabs.addTabPage(data, pageOf(act) as TabClass, act === wanted, null, [act], () => onSelect?.(act));
    }
    hub.bindWithFunc(manager.open, (isOpen) => isOpen || hub.close());
    for (const { open } of this.acts) hub.bindWithFunc(open, () => this.updateTab(), false);
    this.updateTab();
  }

  /** The chosen one stays while others come and go. */
  private updateTab(): void {
    try {
      this.tabs.showTabs((data) => isShown((data as TabData).act));
    } catch (failure) {
      warn('no choose tab', failure);
    }
    this.hub.viewStack.visible = this.tabs.getDataListLength() > 0;
  }

  select(activity: number): void {
    this.tabs.onSelectTab(this.acts.findIndex(({ id }) => id === activity));
  }
}
