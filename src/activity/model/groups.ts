/**
 * Activities that gather others.
 *
 * @namespace campaign
 */
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import type { TabClass } from '#ui/tabs/tabPageManager';
import { NoopActivity } from './activity.ts';

/** The red dots of those whom the manager knows. */
export const dotsOf = (ids: readonly number[] = []): AnySource[] =>
  ids.flatMap((id) => kuser.activityMan.getActivity(id)?.up ?? []);

/** Its dot tells how many of its members have one. */
export class ActivityGroup extends NoopActivity {
  override readonly lazyIndex: number = 99;

  override lazyInit(): void {
    const sources = { open: this.open, dots: dotsOf(this.cdata.relateActs) };
    this.setUp(
      new Compose<unknown, typeof sources>(sources, ({ open, dots }) =>
        open ? (dots as unknown[]).filter(Boolean).length : 0,
      ).forever(),
    );
  }
}

/**
 * What a festival has in its hub. There are three kinds of hubs, and in each that it names a page for it has a tab:
 *
 *     export class HolidayAccSign extends HolidayAct {
 *       override getTabClass2(): TabClass {
 *         return TabHoliday2AccSign;
 *       }
 *     }
 *
 * The page gets the activity alone. What its dot says is known when it is made: hubs read it in their `lazyInit`.
 */
export class HolidayAct extends NoopActivity {
  getTabClass(): TabClass | null {
    return null;
  }
  getTabClass2(): TabClass | null {
    return null;
  }
  getTabClass3(): TabClass | null {
    return null;
  }
}
