/** The ceremony in a festival's hub: scratching, the board of those who do, and what there is to win. */
import { skinned } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { str } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { getIcon } from '#ui/icons';
import { PanelRule } from '#ui/rules/panelRule';
import { TabItem } from '#ui/tabs/tabItem';
import { type TabClass, TabPageManager } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { festivalPage, layInMiddle, spreadScene } from '../hubs/festivalPage.ts';
import type { MonthEndCeremonyManager } from './monthEndCeremony.ts';
import { TabMecScoreRanking, WidgetMecScoreRanking } from './rankingPage.ts';
import { TabtMecLuckScratch, WidgetMecLuckScratch } from './scratchPage.ts';
import { TabMecSpecialReward, WidgetMecSpecialReward } from './tiersPage.ts';

interface Tab {
  label: string;
}

/** @namespace global */
export class TabMecBtn extends skinned(TabItem<Tab>, 'TabMecBtn') {
  protected override show({ label }: Tab): void {
    this.lb.text = label;
  }
  /**
   * Left empty on purpose of the override: nothing that `TabItem` does here happens for these
   * buttons.
   */
  protected override follow(): void {}
}

/** @namespace global */
export class PanelMonthEndCeremony extends festivalPage('PanelMonthEndCeremony') {
  /**
   * `declare` only narrows the type. A real field would be set up after the base constructor and
   * wipe out the activity stored there.
   */
  declare protected readonly activity: MonthEndCeremonyManager;

  /**
   * The order counts: the first page gets the label `mecTabLabel1`, the second `mecTabLabel2` and
   * so on. A subclass that brings its own pages has to keep that order.
   */
  protected get pages(): readonly TabClass[] {
    return [WidgetMecLuckScratch, WidgetMecScoreRanking, WidgetMecSpecialReward];
  }

  protected get rule(): string {
    return 'lbMecScratchRule';
  }

  /**
   * Builds the page from `pages`, `rule` and `showScene`, so a subclass changes its look by
   * overriding those and still runs this once.
   */
  override onCreate(): void {
    super.onCreate();
    const { activity, tabBar } = this;
    this.lbRule.text = str('mecLuckyNumRule');
    // Without `clientRes` the list is empty, no banner is named, and the skin's own picture stays.
    this.showScene(activity.cdata.clientRes ?? []);
    tap(this.bnHelp, () => director.scene.push(new PanelRule(this.rule)));
    tabBar.itemRenderer = TabMecBtn;
    const tabs = new TabPageManager(tabBar, this.viewStack);
    for (const [i, Page] of this.pages.entries()) {
      const tab: Tab = { label: str(`mecTabLabel${i + 1}`) };
      // The third argument is true for the first page alone. The list at the end holds what each
      // page's constructor takes.
      tabs.addTabPage(tab, Page, !i, null, [activity]);
    }
    // Comes after the loop, when all the tabs have been added.
    tabs.validNow();
  }

  protected showScene([, banner]: readonly string[]): void {
    if (banner) this.imBanner.source = getIcon(banner);
  }

  /** However many hours it takes. */
  protected override tellTime(rest: number): string {
    return duration2hhmmss(rest, 'all');
  }
}

/** @namespace campaign */
export class TabMonthEndCeremony extends PanelMonthEndCeremony {
  constructor(activity: MonthEndCeremonyManager) {
    super(activity, 'TabMonthEndCeremony');
  }

  protected override get pages(): readonly TabClass[] {
    return [TabtMecLuckScratch, TabMecScoreRanking, TabMecSpecialReward];
  }

  /**
   * A rule named in the activity's own configuration goes first, and the shared one is the
   * fallback.
   */
  protected override get rule(): string {
    return this.activity.cdata.customCfg?.rule ?? super.rule;
  }

  /**
   * The layout is done before `super.onCreate()`, so the tabs and their first page are built into
   * a view stack that already has its place.
   */
  override onCreate(): void {
    layInMiddle(this);
    spreadScene(this.gpScene, this);
    // the line below it belongs to the scene, which is not smaller
    const { viewStack, scaleX } = this;
    // Dividing cancels the page's own scale: a bottom of 90 at a scale of 0.75 becomes 120, which
    // is 90 again once scaled.
    viewStack.bottom = (viewStack.bottom ?? 0) / scaleX;
    super.onCreate();
  }

  /**
   * The banner is the third entry here and the second in the base class, because the title's
   * picture takes the second.
   */
  protected override showScene([, title, banner]: readonly string[]): void {
    this.imgTitle.source = getIcon(title);
    if (banner) this.imBanner.source = getIcon(banner);
  }
}
