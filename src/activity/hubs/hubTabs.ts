/** The tabs of a hub: entries of a group that have a page, as a bar that scrolls. */
import type { List } from '#engine/lists/list';
import type { Scroller } from '#engine/lists/scroller';
import type { ViewStack } from '#engine/lists/viewStack';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import type { DataSource, Watcher } from '#framework/values/dataSource';
import { getEntryList, getEntrys } from '#ui/entries/entryLists';
import { argsOf, type EntryRow } from '#ui/entries/entryRow';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { TabPageManager } from '#ui/tabs/tabPageManager';
import type { Activity } from '../model/activity.ts';
import type { HubTabData, TabDescriptor } from '../model/tabs.ts';
import { CAMPAIGN_DICT } from './pages.ts';

export const entriesOf = (group: string): EntryRow[] =>
  Object.values(getEntrys(group) ?? {}).sort((a, b) => a.order - b.order || a.id - b.id);

/** A flag that somebody has registered, and that is off. */
export const isClosed = ({ open }: EntryRow): boolean => !!open && !!kuser.open[open] && !kuser.open[open].value;

/** By entry id: one more argument for its page. What is no map is meant for the tab that is asked for. */
export type Extra = Readonly<Record<string, unknown>> | string | number | null | undefined;

export const extraOf = (extra: Extra, id: number, isAskedFor: boolean): unknown[] => {
  if (extra === null || extra === undefined) return [];
  if (typeof extra !== 'object') return isAskedFor ? [extra] : [];
  return id in extra ? [extra[id]] : [];
};

/** The page of a row that may open an activity. */
export function findPage(
  row: EntryRow,
  opensActivity = row.event === def.OPEN_ACTIVITY,
): { page: TabDescriptor | null | undefined; activity: Activity | undefined } {
  const [id] = argsOf(row);
  const activity = opensActivity && id !== undefined ? kuser.activityMan.getActivity(Number(id)) : undefined;
  return { page: CAMPAIGN_DICT[activity?.clientType ?? row.event ?? ''], activity };
}

interface HubSkin {
  tabBar: List;
  viewStack: ViewStack;
  sc?: Scroller;
}

interface Follower {
  bindWithFunc<T>(source: DataSource<T>, watcher: Watcher<T>): unknown;
}

export class HubTabs {
  readonly tabs: TabPageManager;

  constructor(
    private readonly skin: HubSkin,
    private readonly tabWidth: number,
    /** grey; elsewhere a tab is there only while it is open */
    private readonly showsLocked = false,
  ) {
    this.tabs = new TabPageManager(skin.tabBar, skin.viewStack);
  }

  add(
    row: EntryRow,
    { viewClass, onSelect }: TabDescriptor,
    args: readonly unknown[],
    isAskedFor: boolean,
    mayOpen?: () => boolean,
  ): void {
    const { id, order, redot, icon } = row;
    const name = typeof icon === 'string' ? icon : icon?.[0];
    const shown = getIcon(name, this.showsLocked && isClosed(row) ? TAIL_GREY : undefined);
    const data: HubTabData = { icon: shown, redot, args: argsOf(row), slot: order, intId: id };
    this.tabs.addTabPage(data, viewClass, isAskedFor, mayOpen, args, onSelect as never);
  }

  /** Follows which entries of the group are to be seen. `changed` hears how many are left. */
  follow(owner: Follower, group: string, changed: (count: number) => unknown): void {
    const list = getEntryList(group);
    if (!list) return void changed(0);
    owner.bindWithFunc(list, (ids) => {
      this.show((id) => ids.includes(id));
      changed(this.tabs.getDataListLength());
    });
  }

  show(isShown: (id: number) => boolean): void {
    this.tabs.showTabs((data) => isShown((data as HubTabData).intId));
  }

  /** The first tab when there is none for the entry. */
  select(id?: number | null): void {
    const { tabs } = this;
    const index = Array.from({ length: tabs.length }, (_, i) => i).find(
      (i) => (tabs.dataOf(i) as HubTabData).intId === id,
    );
    tabs.onSelect(Math.max(0, index === undefined ? 0 : tabs.getIndexOfTab(index)));
  }

  get selectId(): number | undefined {
    return (this.tabs.selectedData as HubTabData | undefined)?.intId;
  }

  /** The selected tab comes into sight. */
  reveal(): void {
    if (this.skin.sc) this.skin.sc.scrollH = this.tabWidth * Math.max(0, this.tabs.selectedIndex);
  }
}
