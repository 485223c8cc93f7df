/**
 * The three kinds of festival hubs. They have the same tabs, which look different.
 *
 * @namespace campaign
 */
import { HubScreen } from '#activity/hubs/panelCampaign';
import type { Activity } from '#activity/model/activity';
import type { ActivityRow } from '#activity/records';
import { skinned } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { pub } from '#framework/pub';
import { getIcon } from '#ui/icons';
import { panel } from '#ui/panel';
import { PanelRule } from '#ui/rules/panelRule';
import { CampaignTab } from '#ui/tabs/campaignTab';
import { TabItem, type TabNews } from '#ui/tabs/tabItem';
import { tap } from '#ui/tap';
import { FestivalTabs } from './festivalTabs.ts';

/**
 * Merged into the shared settings type. A hub's own customCfg is read by place, that of an
 * activity on a tab for its rule.
 */
declare module '#activity/records' {
  interface ActivitySettings {
    /** of a festival: its activities, in the order of their tabs */
    readonly [place: number]: number | undefined;
    /** the key of its rules */
    rule?: string;
  }
}

/**
 * A customCfg that is missing or is no array gives an empty list, so a hub without members still
 * opens.
 */
const membersOf = ({ customCfg }: ActivityRow): readonly number[] => (Array.isArray(customCfg) ? customCfg : []);
const iconOf = ({ clientRes }: ActivityRow) => ({ icon: clientRes?.[0] ?? '' });

/** @namespace global */
export class WidgetHolidayBtn extends skinned(TabItem<TabNews & { icon: string }>, 'WidgetHolidayBtn') {
  protected override show({ icon }: { icon: string }): void {
    this.imIcon.source = getIcon(icon);
  }
  protected override follow(data: TabNews): void {
    this.showNews(this.imDot, data);
  }
}

/**
 * The face that faceOf makes has to fit what the item renderer's show reads: here iconOf supplies
 * the icon for WidgetHolidayBtn.
 */
export class PanelHoliday extends panel('PanelHoliday', { bottom: 0 }) {
  constructor(private readonly manager: Activity) {
    super();
  }

  override onCreate(): void {
    const { manager, tabBar } = this;
    const { cdata } = manager;
    tap(this.bnClose, () => this.close());
    tabBar.itemRenderer = WidgetHolidayBtn;
    this.imgTitle.source = getIcon(cdata.clientRes?.[0]);
    new FestivalTabs(this, manager, {
      ids: membersOf(cdata),
      pageOf: (act) => act.getTabClass(),
      faceOf: iconOf,
      // On an empty list this yields undefined.
      first: ([act]) => act,
    });
  }
}

const ENGLISH = 23;

/** @namespace global */
export class WidgetHolidayBtn2 extends skinned(TabItem<TabNews & { name: string }>, 'WidgetHolidayBtn2') {
  protected override show({ name }: { name: string }): void {
    // Set only for English; in other languages the label keeps the size of its skin.
    if (pub.language === pub.Language.en) this.lbName.size = ENGLISH;
    this.lbName.text = name;
  }
  protected override follow(data: TabNews): void {
    this.showNews(this.imDot, data);
  }
}

/** Some of its pages have rules. */
export class PanelHoliday2 extends panel('PanelHoliday2', { tapOutsideClose: true, bottom: 0 }) {
  /**
   * Set by onSelect for the page in view and read by the help button at the moment of the tap, so
   * one handler serves all pages.
   */
  private rule?: string | undefined;

  /** `place`: which of the tabs that are to be seen opens. */
  constructor(
    private readonly manager: Activity,
    private readonly place = 0,
  ) {
    super();
  }

  override onCreate(): void {
    const { manager, place, tabBar, btnHelp } = this;
    const { cdata } = manager;
    tap(this.bnClose, () => this.close());
    tap(btnHelp, () => this.rule && director.scene.push(new PanelRule(this.rule)));
    tabBar.itemRenderer = WidgetHolidayBtn2;
    // The first resource is the title, the second the banner. Without clientRes both stay as the
    // skin has them.
    if (cdata.clientRes) [this.imgTitle.source, this.imBanner.source] = cdata.clientRes;
    new FestivalTabs(this, manager, {
      ids: membersOf(cdata),
      pageOf: (act) => act.getTabClass2(),
      faceOf: ({ name = '' }) => ({ name }),
      // The place counts among the tabs shown, not among the member ids. With two tabs shown,
      // place 2 finds nothing and the first one opens.
      first: (shown) => shown[place] ?? shown[0],
      onSelect: (act) => {
        // Assigned even when there is no rule, or the help button would stay and open the rule of
        // the page before.
        this.rule = act.cdata.customCfg?.rule;
        btnHelp.visible = !!this.rule;
      },
    });
  }
}

export class PanelHoliday3 extends HubScreen {
  /**
   * Empty until onCreate has run; a select before that does nothing.
   */
  private tabs?: FestivalTabs;

  constructor(
    readonly manager: Activity,
    private readonly initActId = -1,
  ) {
    // Read from the parameter, since this.manager is not assigned until super has returned.
    super({ title: { res: manager.cdata.clientRes?.[0] } });
  }

  override onCreate(): void {
    const { manager, initActId, tabBar } = this;
    tabBar.itemRenderer = CampaignTab;
    this.tabs = new FestivalTabs(this, manager, {
      ids: manager.cdata.relateActs ?? [],
      pageOf: (act) => act.getTabClass3(),
      faceOf: iconOf,
      // The wanted tab is found by activity id, not by place. An id that is not among the shown
      // tabs, as the default -1 is meant to be, falls back to the first.
      first: (shown) => shown.find(({ id }) => id === initActId) ?? shown[0],
    });
  }

  /**
   * Lets HolidayManager3 switch the tab of a hub that is already open instead of pushing a second
   * one.
   */
  select(activity: number): void {
    this.tabs?.select(activity);
  }
}
