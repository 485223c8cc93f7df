/**
 * Festivals: each gathers its activities in a hub, and comes up by itself once a day.
 *
 * @namespace campaign
 */
import { NoopActivity } from '#activity/model/activity';
import { dotsOf } from '#activity/model/groups';
import { director } from '#framework/director';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import { fetchAhead } from '#ui/animation/fetchAhead';
import type { View } from '#ui/view';
import { PanelHoliday, PanelHoliday2, PanelHoliday3 } from './hubs.ts';

/** What lies on their pages. */
const SHEET = 'feasts_json';

/**
 * Dots come as booleans or as numbers. True and 3 are lit; undefined becomes NaN, and NaN > 0 is
 * false.
 */
const isLit = (dot: unknown): boolean => dot === true || Number(dot) > 0;

/**
 * Subclasses choose the panel in hub; both ways of opening it here go through present.
 */
abstract class FestivalManager extends NoopActivity {
  override readonly lazyIndex: number = 10;

  /**
   * True when the hub comes up by itself, false when it is opened on request. Only HolidayManager2
   * makes a difference of it.
   */
  protected abstract hub(popsUp: boolean): View;

  override lazyInit(): void {
    // The list may name the festival itself; left in, its dot would depend on itself.
    const others = this.cdata.relateActs?.filter((id) => id !== this.id);
    this.setUp(new Compose<unknown, AnySource[]>(dotsOf(others), (dots) => (dots.some(isLit) ? 1 : 0)).forever());
  }

  /**
   * Answers whether something was shown: a closed festival pushes nothing and returns false.
   */
  override invokeDisplay(): boolean {
    if (!this.open.value) return false;
    this.present(this.hub(true));
    return true;
  }

  override onOpenPanel(_tab: number): void {
    this.present(this.hub(false));
  }

  protected present(hub: View): void {
    fetchAhead([SHEET]);
    director.scene.push(hub);
  }
}

export class HolidayManager extends FestivalManager {
  protected override hub(): View {
    return new PanelHoliday(this);
  }
}

/**
 * A place among the shown tabs, so the third one. With fewer tabs PanelHoliday2 falls back to the
 * first.
 */
const POP_UP_TAB = 2;

export class HolidayManager2 extends FestivalManager {
  protected override hub(popsUp: boolean): View {
    return new PanelHoliday2(this, popsUp ? POP_UP_TAB : 0);
  }
}

export class IndultManager extends FestivalManager {
  protected override hub(): View {
    return new PanelHoliday2(this);
  }
}

export class HolidayManager3 extends FestivalManager {
  protected override hub(): View {
    return new PanelHoliday3(this);
  }

  /** On the tab of one of its activities, for buttons that lead there: also from another tab. */
  onOpenPanel2(activity: number): void {
    // The manager is compared as well, because a PanelHoliday3 on top may belong to another
    // festival, whose tabs lack this activity.
    const top = director.getTopView();
    if (top instanceof PanelHoliday3 && top.manager === this) top.select(activity);
    else this.present(new PanelHoliday3(this, activity));
  }
}
