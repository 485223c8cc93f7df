/**
 * A pirate sells off what he cannot carry. His goods also lie on the days of the race.
 *
 * @namespace campaign
 */
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import { type Activity, NoopActivity } from '#activity/model/activity';
import { dotsOf } from '#activity/model/groups';
import type { TabDescriptor } from '#activity/model/tabs';
import { classByName } from '#engine/registry';
import { row, widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { duration2hhmmss } from '#framework/time/durations';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { lasting } from '#player/lasting';
import { getIcon } from '#ui/icons';
import { panel } from '#ui/panel';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { Counter } from './counter.ts';
import { type Bought, bargainsOf } from './records.ts';
import { WidgetExchangeDiscount, WidgetExchangeDiscount1 } from './widgetExchangeDiscount.ts';

/**
 * Widens the shared settings type, so that the banner fields can be read from customCfg with their
 * types.
 */
declare module '#activity/records' {
  interface ActivitySettings {
    /** a picture below the shops of a day, and the event that a tap on it raises */
    bottomBanner?: string;
    tapBannerEvent?: string;
    tapBannerArgs?: readonly unknown[];
  }
}

const HUB_PAGE = 'campaign.PanelCarnivalFestivalDiscount';

/**
 * The activity behind the shop. It keeps a count of what is left to do and names the view that
 * fits the place where it is shown: a window, a tab or a page of the race.
 */
export class ExchangeDiscountActivity extends NoopActivity {
  /** Who gathers others comes after them. */
  override readonly lazyIndex = this.cdata.relateActs ? 1 : 0;

  /** What he may buy, whether he can pay or not. */
  override lazyInit(): void {
    const { id, cdata, open } = this;
    // Its own id is taken out, or its count would depend on itself.
    const others = cdata.relateActs?.filter((other) => other !== id);
    const sources = {
      ...{ open, others: dotsOf(others) },
      ...{ vip: kuser.remote.source('vip', 0), claim: this.source<Bought>('record.claim', {}) },
    };
    // Two other activities with a dot and three goods left give 5: each other one counts once,
    // however high its own number is. Goods above his VIP level are left out, while those that
    // wait for a predecessor are counted. A closed activity gives 0.
    const waiting = new Compose<number, typeof sources>(sources, ({ open, others, vip, claim }) => {
      if (!open) return 0;
      const left = bargainsOf(id).filter((good) => vip >= (good.vip ?? 0) && !claim[good.id]);
      return (others as unknown[]).filter(Boolean).length + left.length;
    });
    this.setUp(lasting(waiting) as AnySource);
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelExchangeDiscount(this));
  }

  /**
   * An activity that names related ones shows them as a list of shops, and any other shows its own
   * single page.
   */
  get openServerWidget(): TabClass {
    return this.cdata.relateActs ? WidgetOpenServerExchangeDiscount : PanelExchangeDiscountBase;
  }

  /**
   * The page is looked up by its registered name, and without a registration there is no tab.
   */
  override getTabCreateClass(): TabDescriptor | null {
    const viewClass = classByName(HUB_PAGE) as TabClass | undefined;
    return viewClass ? { viewClass } : null;
  }
}

/** So many stand on a shelf. */
const ABREAST = 4;

/**
 * Activities can share one set of goods through cdata.data; without it the activity's own id is
 * the group.
 */
const groupOf = ({ id, cdata }: Activity): number => cdata.data ?? id;

export class PanelExchangeDiscount extends panel('PanelExchangeDiscount', { bottom: 0 }) {
  /**
   * The counter takes hold of the list and the button in its constructor, so the skin's parts must
   * exist once super has returned.
   */
  private readonly counter = new Counter(this, WidgetExchangeDiscount);

  constructor(private readonly activity: ExchangeDiscountActivity) {
    super();
  }

  override onCreate(): void {
    const { activity, counter } = this;
    // Either picture may be missing from the settings, and then the source is left as it is.
    const [title, scene] = activity.cdata.clientRes ?? [];
    if (title) this.imgTitle.source = getIcon(title);
    if (scene) this.imgBg.source = getIcon(scene);
    counter.show(activity, groupOf(activity));
    // A higher VIP level and a purchase can both lift a lock, so both lead to the same refresh.
    // The selection stays where it is.
    this.bindWithFunc(kuser.remote.source('vip', 0), () => counter.refresh(), false);
    this.bindWithFunc(activity.source('record.claim', {}), () => counter.refresh(), false);
    this.registerActTimer(activity.endTime, this.lbTime, null, true, (rest) => duration2hhmmss(rest, 1));
  }
}

/** The same as a page, or as a part of one. */
export class PanelExchangeDiscountBase extends campaignPage('PanelExchangeDiscountBase') {
  /** the ground of the page around it is enough */
  noBg = false;
  /** it is as large as its place */
  protected override readonly fit = noop;
  private readonly counter = new Counter(this, WidgetExchangeDiscount);

  /**
   * The page can be made without an activity; whoever holds it then calls setActivity later.
   */
  constructor(private readonly activity?: Activity) {
    super();
  }

  override onCreate(): void {
    super.onCreate();
    // noBg is read just once, here, so it must be set before the page is created.
    this.imBase.visible = !this.noBg;
    if (this.activity) this.setActivity(this.activity);
  }

  /**
   * May be called again to show another activity on the same page. Without a scene of its own the
   * second picture in clientRes is taken.
   */
  setActivity(activity: Activity, scene = activity.cdata.clientRes?.[1]): void {
    const { agent, counter } = this;
    if (scene) this.imgBg.source = getIcon(scene);
    // Bindings to the former activity go first, or its purchases would still refresh this page.
    agent.clearBind();
    // Four goods still give 'few', and five give 'many'.
    this.currentState = bargainsOf(groupOf(activity)).length > ABREAST ? 'many' : 'few';
    counter.show(activity, groupOf(activity));
    agent.bindWithFunc(kuser.remote.source('vip', 0), () => counter.refresh(), false);
    agent.bindWithFunc(activity.source('record.claim', {}), () => counter.refresh(), false);
  }
}

/** A whole shop in a row. */
export class IrExchangeDiscountBase extends row<number>()('IrExchangeDiscountBase') {
  private readonly agent = new ViewAgent(this);
  private readonly counter = new Counter(this, WidgetExchangeDiscount1);

  override dataChanged(): void {
    const { agent, counter } = this;
    const activity = kuser.activityMan.getActivity(this.data);
    // Cleared before the early return, so that a row whose new activity does not exist stops
    // listening to the old one.
    agent.clearBind();
    if (!activity) return;
    const { clientRes: [left, right] = [], customCfg } = activity.cdata;
    // With bg2 the two pictures fill the two halves. Without it the second alone is the whole
    // ground, and the first is not used.
    const isHalved = !!customCfg?.bg2;
    this.gpBg1.visible = !isHalved;
    this.gpBg2.visible = isHalved;
    if (isHalved) [this.imBg21.source, this.imBg22.source] = [getIcon(left), getIcon(right)];
    else if (right) this.imgBg.source = getIcon(right);
    counter.show(activity, this.data);
    agent.present(() => agent.bindWithFunc(activity.source('record.claim', {}), () => counter.refresh(), false));
  }
}

/** Several shops of the race, and below them the way to something else. */
export class WidgetOpenServerExchangeDiscount extends widget('WidgetOpenServerExchangeDiscount') {
  constructor({ cdata }: Activity) {
    super();
    const { bottomBanner, tapBannerEvent, tapBannerArgs = [] } = cdata.customCfg ?? {};
    this.ls.itemRenderer = IrExchangeDiscountBase;
    // One row per related activity id; without any the list is empty.
    this.ls.data = cdata.relateActs ?? [];
    if (bottomBanner) this.imBottom.source = getIcon(bottomBanner);
    // The picture reacts to taps only if an event is named, and the arguments are passed on one by
    // one.
    if (tapBannerEvent) tap(this.imBottom, () => dispatchEvent(tapBannerEvent, ...tapBannerArgs));
  }
}
