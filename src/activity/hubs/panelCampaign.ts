/**
 * A hub: the entries of a group as tabs, with a page for each. Most hubs only say which group:
 *
 *     director.scene.push(new PanelCampaign('vip', 'vip', tab, extra, 'PanelVip'));
 *
 * @namespace campaign
 */
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { time2minute5 } from '#framework/time/dateTexts';
import { getServerTime } from '#framework/time/serverTime';
import { argsOf, type EntryRow } from '#ui/entries/entryRow';
import { ScaleMode } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { CampaignTab } from '#ui/tabs/campaignTab';
import type { TitleRecord } from '#ui/view';
import { type Extra, entriesOf, extraOf, findPage, HubTabs, isClosed } from './hubTabs.ts';

/**
 * Taken off the height of the panel for its pages: 52 + 238 = 290, so a panel 1280 high gives them
 * 990.
 */
const BARS = 52 + 238;
const TAB = 161;
const BACK_BAR = -1;
/**
 * Captures the id from an `open` key: 'activity-12' gives '12'. A key of another form gives no
 * match, and `mayOpen` then has no begin time to tell.
 */
const ACTIVITY = /^activity-(\d+)$/;

/** The screen of all hubs with these tabs. */
export class HubScreen extends panel('PanelCampaign', { scaleMode: ScaleMode.FULL_SCREEN, bottom: BACK_BAR }) {
  override resize(): void {
    super.resize();
    this.viewStack.setSize(director.width, this.height - BARS);
  }
}

export class PanelCampaign extends HubScreen {
  /** what is not open yet stays in sight, grey */
  notOpenGrey = false;
  private hub!: HubTabs;

  constructor(
    private readonly group: string,
    title: string | TitleRecord,
    private readonly initId?: number | null,
    private readonly extra?: Extra,
    excludeKey?: string,
  ) {
    super({ title, excludeKey });
  }

  override onCreate(): void {
    this.tabBar.itemRenderer = CampaignTab;
    // `notOpenGrey` is read here and below, once, so a hub that wants grey tabs must have set it
    // before it is created.
    this.hub = new HubTabs(this, TAB, this.notOpenGrey);
    for (const row of entriesOf(this.group)) this.addTab(row);
    // Grey tabs are shown whether open or not. Otherwise the hub follows its group, and a count of
    // 0 closes the panel.
    if (this.notOpenGrey) this.hub.show(() => true);
    else this.hub.follow(this, this.group, (count) => count || this.close());
    this.hub.reveal();
  }

  private addTab(row: EntryRow): void {
    const { id, level = 0, exOpen } = row;
    const { page: named, activity } = findPage(row);
    const page = named ?? activity?.getTabCreateClass();
    const isExcluded = !!exOpen && !!kuser.open[exOpen]?.value;
    // Judged once, at creation: a row of level 30 gets no tab at level 12, even if the player
    // rises while the panel is open. A row without a level passes, and so does one whose `exOpen`
    // has no source yet.
    if (!page || isExcluded || level > kuser.remote.fetch('level', 1)) return;
    const isAskedFor = id === this.initId;
    // The order is what the page's constructor receives: its fixed data, or else the activity,
    // then the extras, then the arguments of the row.
    const initData = [page.fixData ?? activity, ...extraOf(this.extra, id, isAskedFor), ...argsOf(row)];
    this.hub.add(row, page, initData, isAskedFor, () => mayOpen(row));
  }

  onSelectTab(id?: number | null): void {
    this.hub.select(id);
  }

  updateTabs(ids: readonly number[]): void {
    this.hub.show((id) => ids.includes(id));
    if (!this.hub.tabs.getDataListLength()) this.close();
  }

  get selectId(): number | undefined {
    return this.hub.selectId;
  }
}

/** Says why not. */
function mayOpen(row: EntryRow): boolean {
  if (!isClosed(row)) return true;
  const id = ACTIVITY.exec(row.open ?? '')?.[1];
  // Without an id or an activity this is 0, which is never later than now, so the general text is
  // shown. An activity that is over ends there too, as its beginning has passed.
  const begin = (id && kuser.activityMan.getActivity(Number(id))?.beginTime) || 0;
  if (begin > getServerTime()) toast('lbActivityOpenTime', time2minute5(begin));
  else toast('lbFunNotOpen');
  return false;
}
