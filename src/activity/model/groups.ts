/**
 * Activities that gather others.
 *
 * @namespace campaign
 */
import { classByName, createByName } from '#engine/registry';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import type { AnySource } from '#framework/values/dataSource';
import type { View } from '#ui/view';
import { Activity, NoopActivity } from './activity.ts';

/** The red dots of those whom the manager knows. */
const dotsOf = (ids: readonly number[] = []): AnySource[] =>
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

/** A page of a festival. */
export class HolidayAct extends Activity {
  override onActive(): void {}
  override onShow(): void {}
  override onDisable(): void {}
  override onOpenPanel(_tab: number): void {}
}

const HOLIDAY = 'campaign.PanelHoliday';

/** A festival: its hub comes up by itself. */
export class HolidayManager extends Activity {
  override readonly lazyIndex: number = 10;

  override lazyInit(): void {
    const others = this.cdata.relateActs?.filter((id) => id !== this.id);
    const lit = (dot: unknown) => dot === true || Number(dot) > 0;
    this.setUp(new Compose<unknown, AnySource[]>(dotsOf(others), (dots) => (dots.some(lit) ? 1 : 0)).forever());
  }

  override invokeDisplay(): boolean {
    if (!this.open.value) return false;
    this.onOpenPanel(0);
    return true;
  }

  override onOpenPanel(_tab: number): void {
    if (classByName(HOLIDAY)) director.scene.push(createByName<View>(HOLIDAY, this));
  }

  override onActive(): void {}
  override onShow(): void {}
  override onDisable(): void {}
}
