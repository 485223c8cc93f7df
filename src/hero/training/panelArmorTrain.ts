/** @namespace hero2 */
import { skinned } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { TabItem, type TabNews } from '#ui/tabs/tabItem';
import { TabPageManager } from '#ui/tabs/tabPageManager';
import { isBreach } from '../equipment/breach.ts';
import type { ArmorHost, ArmorPage } from './armorPage.ts';
import { PanelArmorBreach } from './panelArmorBreach.ts';
import { PanelArmorEnhance } from './panelArmorEnhance.ts';
import { PanelArmorRefine } from './panelArmorRefine.ts';

/**
 * The values double as the positions of the tabs: onDestroy fetches the pages by them, so the
 * order here must match the order of the `add` calls in onCreate.
 */
export enum ArmorTab {
  enhance,
  refine,
  breach,
}

interface TrainTab extends TabNews {
  icon: string;
  name: string;
}

/**
 * One tab of the workshop. It loads its icon twice, in colour and in grey, and leaves the dot to
 * showNews.
 */
export class TabArmorTrain extends skinned(TabItem<TrainTab>, 'TabArmorTrain') {
  protected override show({ icon, name }: TrainTab): void {
    this.imIcon.source = getIcon(icon);
    this.imGrey.source = getIcon(icon, TAIL_GREY);
    this.lbName.text = name;
  }

  protected override follow(data: TrainTab): void {
    this.showNews(this.imDot, data);
  }
}

/** The workshop: one piece is enhanced, refined and broken through. Whoever opens it hears whether any piece has grown. */
export class PanelArmorTrain extends panel('PanelArmorTrain', { bottom: 0 }) implements ArmorHost {
  /**
   * Set at the end of onCreate, so it is still empty while the first page is being opened.
   */
  private tabs?: TabPageManager;

  /**
   * `startTab` is only a wish: the tab's own condition may refuse it. `sid` is public and changes
   * as the pages move on.
   */
  constructor(
    private readonly startTab: ArmorTab,
    public sid: string,
  ) {
    super();
  }

  override onCreate(): void {
    this.tabBar.itemRenderer = TabArmorTrain;
    const tabs = new TabPageManager(this.tabBar, this.viewStack);
    const add = (tab: ArmorTab, icon: string, text: string, page: new () => ArmorPage, mayOpen?: () => boolean) =>
      tabs.addTabPage({ icon, name: str(text) }, page, tab === this.startTab, mayOpen);
    add(ArmorTab.enhance, 'ZBDS-QH-TPWR', 'lbEnhance', PanelArmorEnhance);
    add(ArmorTab.refine, 'ZBDS-JL-TPWR', 'lbRefine', PanelArmorRefine);
    // The condition is a function, so it judges the piece that is shown when the tab is tapped,
    // not the one that the panel was opened with.
    add(ArmorTab.breach, 'ZBDS-TP-TPWR', 'lbBreach', PanelArmorBreach, () => this.mayBreach());
    tabs.validNow();
    this.tabs = tabs;
  }

  /** The pages move on to another piece. */
  onSelect(sid: string): void {
    this.sid = sid;
  }

  /**
   * Asking has an effect: a refusal also tells the player why, so this is not for silent checks.
   */
  private mayBreach(): boolean {
    const isPossible = isBreach(kuser.armorManager.armorData[this.sid]);
    if (!isPossible) toast('equipBreachTip');
    return isPossible;
  }

  /**
   * The pages are asked for flagUp before the tabs are destroyed, since they go with them. A tab
   * that was not visited may have no page and counts as not grown.
   */
  override onDestroy(): void {
    const pages = [ArmorTab.enhance, ArmorTab.refine, ArmorTab.breach].map((tab) => this.tabs?.getTabView(tab));
    this.setRetVal(pages.some((page) => (page as ArmorPage | null | undefined)?.flagUp));
    this.tabs?.destroy();
  }
}
