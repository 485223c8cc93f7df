/**
 * The offers: hubs within a hub.
 *
 * @namespace campaign
 */
import { skinned, widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { sounds } from '#framework/sound/sounds';
import type { EntryRow } from '#ui/entries/entryRow';
import { getIcon } from '#ui/icons';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { CampaignTab } from '#ui/tabs/campaignTab';
import { TabItem } from '#ui/tabs/tabItem';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import type { HubTabData } from '../model/tabs.ts';
import { type Extra, entriesOf, extraOf, findPage, HubTabs, isClosed } from './hubTabs.ts';

const GROUP = 'coceral';
const BARS = 52 + 100;
/**
 * What the inner hub loses on top of the outer bars: 170 + 152 = 322, so a screen 1280 high
 * without a notch leaves 958 for its pages.
 */
const SUB_BARS = 170 + BARS;
const SUB_TAB = 151;

/** @namespace global */
export class WidgetCoceralButton extends skinned(TabItem<HubTabData>, 'WidgetMainButton') {
  protected override show({ icon }: HubTabData): void {
    this.imIcon.source = getIcon(icon);
  }

  protected override follow(data: HubTabData): void {
    this.showNews(this.imgDot, data);
  }
}

export class PanelCoceral extends panel('PanelCoceral', {
  scaleMode: ScaleMode.FULL_SCREEN,
  bottom: 0, // it has a bar of its own
  title: GROUP,
  excludeKey: 'PanelCoceral',
}) {
  private hub!: HubTabs;

  constructor(
    private readonly tab?: number | null,
    private readonly subTab?: number | null,
    private readonly extra?: Extra,
  ) {
    super();
  }

  override resize(): void {
    super.resize();
    this.viewStack.setSize(director.width, this.height - BARS);
  }

  override onCreate(): void {
    this.btnBack.sound = sounds.close;
    tap(this.btnBack, () => this.close());
    this.tabBar.itemRenderer = WidgetCoceralButton;
    this.hub = new HubTabs(this, 0);
    // Rows closed at this moment get no tab, and nothing adds one later: an entry that opens
    // meanwhile appears when the panel is next created.
    for (const row of entriesOf(GROUP)) if (!isClosed(row)) this.addTab(row);
    this.hub.show(() => true);
  }

  private addTab(row: EntryRow): void {
    const { page } = findPage(row, false);
    if (!page) return;
    const isAskedFor = row.id === this.tab;
    // In the order of the constructor of `ViewStackCoceral`: group, tab, extras. With tab 3 and
    // subTab 7, row 3 gets 7 and the other rows get undefined, which holds the place so that the
    // extras do not slide into it.
    const args = [row.event, isAskedFor ? this.subTab : undefined, ...extraOf(this.extra, row.id, isAskedFor)];
    this.hub.add(row, page, args, isAskedFor);
  }

  getSelectedId(): number | undefined {
    return this.hub.selectId;
  }
}

/** A hub as a page of the offers. */
export class ViewStackCoceral extends widget('ViewStackCoceral') {
  /**
   * Stands where `PanelCampaign` passes itself to `follow`, since this page is a widget and not a
   * panel.
   */
  private readonly agent = new ViewAgent(this);
  private hub!: HubTabs;

  constructor(
    private readonly group: string,
    private readonly initId?: number | null,
    private readonly extra?: Extra,
  ) {
    super();
  }

  onCreate(): void {
    this.tabBar.itemRenderer = CampaignTab;
    this.resized();
    this.hub = new HubTabs(this, SUB_TAB);
    for (const row of entriesOf(this.group)) {
      const { page, activity } = findPage(row, true);
      const isAskedFor = row.id === this.initId;
      if (page)
        this.hub.add(row, page, [page.fixData ?? activity, ...extraOf(this.extra, row.id, isAskedFor)], isAskedFor);
    }
    // The count is ignored: a group that runs empty leaves the page where it is, whereas
    // `PanelCampaign` closes.
    this.hub.follow(this.agent, this.group, () => {});
    this.hub.reveal();
  }

  /**
   * Measured from the screen less its notch, not from a height of its own. The stack may not exist
   * yet when this is called, hence the `?.`; `onCreate` calls it again before the hub is made.
   */
  protected override resized(): void {
    this.viewStack?.setSize(director.width, director.height - director.notchSize - SUB_BARS);
  }

  onSelectTab(id?: number | null): void {
    this.hub.select(id);
  }

  /**
   * Unlike in `PanelCampaign`, an empty list of ids hides the tabs and closes nothing.
   */
  updateTabs(ids: readonly number[]): void {
    this.hub.show((id) => ids.includes(id));
  }

  getSelectedId(): number | undefined {
    return this.hub.selectId;
  }
}

when(evtd.LOGIN, () => {
  // Read inside the handler, so that each login registers dots made by the manager `kuser` holds
  // at that moment.
  const { activityMan, redot } = kuser;
  // the offers read the dots of the hubs within them
  for (const { event } of entriesOf(GROUP)) if (event) redot[event] = activityMan.getEntryRedot(event);
  // Comes after the loop, so that the dots of the inner hubs are already registered when the one
  // above them is made.
  redot[GROUP] = activityMan.getEntryRedot(GROUP);
});
// Without arguments both ids stay undefined, no row matches, and no tab is marked as asked for.
when(def.OPEN_COCERAL, (tab?: number, subTab?: number) => director.scene.push(new PanelCoceral(tab, subTab)));
