/**
 * Theme gifts that have activities of their own: for growth, and on the days of the race.
 *
 * @namespace campaign
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { type Activity, NoopActivity } from '#activity/model/activity';
import type { TabDescriptor } from '#activity/model/tabs';
import type { Box } from '#engine/display/box';
import { classByName, createByName } from '#engine/registry';
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { time2date } from '#framework/time/dates';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { IrThemeGift } from './irThemeGift.ts';
import { PanelThemeGiftAlone } from './panelThemeGift.ts';
import { giftsOf, Sort } from './records.ts';

/** Its dot lights once a day. */
export class ThemeGiftGrowAct extends NoopActivity {
  /**
   * One key for each activity, such as act7date for id 7, so that seeing one does not put out the
   * dot of another. It needs the id, which is there because fields are set after super() returns.
   */
  private readonly dateKey = `act${this.id}date`;
  readonly dsReadDate = new DataSource(String(kuser.localData.get(this.dateKey, '')));

  constructor(id: number) {
    super(id);
    const sources = { open: this.open, read: this.dsReadDate };
    // 1 while the activity is open and the day last read is not today's. An empty day, as on the
    // first visit, differs from every date, so the dot is lit.
    this.setUp(
      lasting(
        new Compose<number, typeof sources>(sources, ({ open, read }) => Number(!!open && read !== time2date())),
      ) as AnySource,
    );
  }

  /**
   * The new value of the source puts the dot out at once; the stored copy is what the constructor
   * reads next time, so the dot stays out for the rest of the day.
   */
  override onOpenPanel(): void {
    this.dsReadDate.value = time2date();
    kuser.localData.set(this.dateKey, this.dsReadDate.value);
    director.scene.push(new PanelThemeGiftAlone(this));
  }
}

const HUB_PAGE = 'campaign.PanelCarnivalFestivalThemeGift';

export class ThemeGiftOpenServerAct extends NoopActivity {
  /**
   * The class is declared further down, so no instance may be made before the module has run to
   * its end.
   */
  readonly openServerWidget = WidgetOpenServerThemeGift;
  /** 1 until he has seen them, in each of his visits */
  readonly dsRead = new DataSource(1);

  constructor(id: number) {
    super(id);
    const sources = { open: this.open, unread: this.dsRead };
    this.setUp(
      lasting(new Compose<number, typeof sources>(sources, ({ open, unread }) => (open ? unread : 0))) as AnySource,
    );
  }

  /**
   * The page is looked up by its name in the registry. While nothing is registered under it there
   * is no tab, and onOpenPanel() opens nothing either.
   */
  override getTabCreateClass(): TabDescriptor | null {
    const viewClass = classByName(HUB_PAGE) as TabClass | undefined;
    return viewClass ? { viewClass } : null;
  }

  override onOpenPanel(): void {
    if (classByName(HUB_PAGE)) director.scene.push(new PanelCampainEmpty(createByName<Box>(HUB_PAGE, this)));
  }
}

const ABREAST = 3;

/** The gifts of a day of the race. */
export class WidgetOpenServerThemeGift extends widget('WidgetOpenServerThemeGift') {
  constructor(activity: Activity & Pick<ThemeGiftOpenServerAct, 'dsRead'>) {
    super();
    // Making the widget counts as seeing the gifts: dsRead falls from 1 to 0 and the dot of the
    // activity goes out with it.
    activity.dsRead.value = 0;
    const gifts = giftsOf(activity.id);
    const drawers = gifts.filter(({ sort }) => sort === Sort.drawer);
    for (const list of [this.ls0, this.ls1, this.ls2]) list.itemRenderer = IrThemeGift;
    this.ls0.data = gifts.filter(({ sort }) => sort === Sort.screen);
    // The first three drawers go to ls1 and the rest to ls2, so five are split into three and two.
    // With three or fewer ls2 stays empty.
    this.ls1.data = drawers.slice(0, ABREAST);
    this.ls2.data = drawers.slice(ABREAST);
  }
}
