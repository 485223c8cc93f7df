/**
 * All timed activities of the player. They are looked at whenever the server changes one, and when the next of their
 * times comes: there is one timer for all.
 *
 * @namespace campaign
 */
import { clock } from '#engine/clock';
import { classByName, createByName } from '#engine/registry';
import { handleError } from '#framework/debug/errors';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { table } from '#framework/table';
import { isSameDay } from '#framework/time/calendar';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import type { Derived } from '#framework/values/derived';
import { lastingWatch } from '#player/lasting';
import { getEntrys } from '#ui/entries/entryLists';
import { argsOf } from '#ui/entries/entryRow';
import type { View } from '#ui/view';
import { clientTypes } from '../clientTypes.ts';
import type { ActivityRow } from '../records.ts';
import { type Activity, NoopActivity } from './activity.ts';
import { StateEnum, stateAt } from './activityTimes.ts';
import { followOpen, followRedot } from './entryNews.ts';

const HUB = 'activityTab';
const POTIONS = 'battleField';
/**
 * The same word serves as client type, as key in `kuser.open` and `kuser.redot`, and as the event
 * that opens the panel, so these uses change together.
 */
const DISCOUNT = 'recruitDiscount';
const DISCOUNT_PANEL = 'campaign.PanelRecruitDiscount';
/** When the player last opened the hub. */
const SEEN = 'lastOpenActivity';
/**
 * The shortest wait of the timer: a change that is 300 ms away is looked at after a full second.
 */
const SOONEST = OneSecond;

export class ActivityMan {
  /**
   * Filled by `make` and not emptied again: an activity that has ended keeps its object, and the
   * next update reuses it.
   */
  readonly activityDict: Record<string, Activity | undefined> = {};
  readonly activityTypeDict: Record<string, Activity[] | undefined> = {};
  /** something on the hub began today, and the player has not looked */
  readonly dsNewActivity = new DataSource<unknown>(false);
  /** the latest begin of what runs on the hub */
  lastActivityTime = 0;
  /**
   * One value for each group, shared by everybody who asks; `destroy` stops them.
   */
  private readonly redots = new Map<string, Derived<number>>();
  private readonly opens = new Map<string, Derived<number>>();
  private nextChangeTimer?: number;

  /** `kuser` has it now: activities find each other through it. */
  lazyInit(): void {
    lastingWatch(kuser.remote.source('activity', {}), () => this.onUpdate());
    this.addRecruitDiscount();
    kuser.inventory.registerActCnt(POTIONS, def.ITEM_BATTLEFIELD_HP_POTION);
  }

  getActivity(id: number): Activity | undefined {
    return this.activityDict[id];
  }

  /**
   * The first one made of this type, open or not.
   */
  getActivityByClientType(type: string): Activity | undefined {
    return this.activityTypeDict[type]?.[0];
  }

  getOpenActivityByClientType(type: string): Activity | undefined {
    return this.activityTypeDict[type]?.find(({ open }) => open.value);
  }

  // What runs now

  onUpdate(): void {
    const [records, now, hubIds] = [kuser.remote.fetch('activity', {}), getServerTime(), idsOfHub()];
    const made: Activity[] = [];
    let next = Number.POSITIVE_INFINITY;
    // Found anew each time, so that one that has ended or left the hub no longer counts.
    this.lastActivityTime = 0;
    for (const row of Object.values(table.getAll('activity') ?? {}) as ActivityRow[]) {
      guarded(() => {
        const activity = this.activityDict[row.id] ?? this.make(row, made);
        // A row without a record counts as disabled and asks for no timer.
        const { state, next: change } = stateAt(records[row.id], now);
        next = Math.min(next, change); // also when it fails to begin: it still has to end
        enter(activity, state);
        // Read from the activity after `enter`, not from `state`: it has to be active itself to
        // count.
        const isNews = activity.state === StateEnum.ACTIVE && hubIds.has(row.id);
        if (isNews) this.lastActivityTime = Math.max(this.lastActivityTime, activity.beginTime);
      });
    }
    // With nothing left to come the difference is infinite, and the old timer is cleared without a
    // successor.
    this.lookAgain(next - now);
    this.updateNewActivity();
    // Only now has the whole table been through `make`, so `lazyInit` can look others up by id.
    // Low indexes go first: an `ActivityGroup`, with 99, collects the dots of its members after
    // the `lazyInit` of those with lower ones.
    made.sort((a, b) => a.lazyIndex - b.lazyIndex);
    for (const activity of made) guarded(() => activity.lazyInit());
  }

  /**
   * Enters it in both dictionaries only once the constructor has succeeded, so one that throws is
   * tried again at the next update.
   */
  private make({ id, clientType }: ActivityRow, made: Activity[]): Activity {
    // Where no class is found, a `NoopActivity` takes the place, so that the id still leads to an
    // object.
    const Family = classByName(clientTypes[clientType] ?? '') as (new (id: number) => Activity) | undefined;
    const activity = new (Family ?? NoopActivity)(id);
    this.activityDict[id] = activity;
    this.activityTypeDict[clientType] = [...(this.activityTypeDict[clientType] ?? []), activity];
    // With -1 its `lazyInit` is not called from here; the others wait in `made` for the end of the
    // loop.
    if (activity.lazyIndex !== -1) made.push(activity);
    return activity;
  }

  private lookAgain(delay: number): void {
    // The server may cause an update before the timer does; without this, the old timer would call
    // `onUpdate` as well.
    clock.clearTimer(this.nextChangeTimer);
    const isDue = Number.isFinite(delay);
    this.nextChangeTimer = isDue ? clock.setTimeout(this.onUpdate, this, Math.max(delay, SOONEST)) : undefined;
  }

  // What buttons and hubs say

  /** Who asks first for a group decides what else counts as news. */
  getEntryRedot(group: string, news?: AnySource): Derived<number> {
    return getOrMake(this.redots, group, () => followRedot(group, news));
  }

  getEntryOpen(group: string): Derived<number> {
    return getOrMake(this.opens, group, () => followOpen(group));
  }

  notifyOpenActivity(): void {
    // Stored first, because `updateNewActivity` reads it back.
    kuser.setData(SEEN, getServerTime());
    this.updateNewActivity();
  }

  updateNewActivity(): void {
    const now = getServerTime();
    // If the latest one began today at 9 and the hub was last opened yesterday, this is true.
    // Opening it at 10 makes it false, and another begin at 15 does not raise it again that day.
    this.dsNewActivity.value = isSameDay(this.lastActivityTime, now) && !isSameDay(kuser.getData(SEEN, 0), now);
  }

  /** One flag for all activities that make summoning cheaper. */
  addRecruitDiscount(): void {
    // The list is taken once, from what `make` has entered by then; afterwards the values of just
    // these activities are followed.
    const discounts = (this.activityTypeDict[DISCOUNT] ?? []).map(({ open, up }) => ({ open, up }));
    const any = (isLit: (one: { open: unknown; up: unknown }) => unknown) =>
      new Compose<unknown, typeof discounts>(discounts, (all) => (all.some(isLit) ? 1 : 0)).forever();
    kuser.open[DISCOUNT] = any(({ open }) => open);
    // Both must hold for the same activity: an open one without a dot beside a closed one with a
    // dot gives 0.
    kuser.redot[DISCOUNT] = any(({ open, up }) => open && up);
    if (classByName(DISCOUNT_PANEL)) {
      addEventListener(DISCOUNT, () => director.scene.push(createByName<View>(DISCOUNT_PANEL)));
    }
  }

  destroy(): void {
    clock.clearTimer(this.nextChangeTimer);
    for (const activity of Object.values(this.activityDict)) guarded(() => activity?.onDestroy());
    // They were made with `forever()`, so each is stopped before its cache forgets it.
    for (const cache of [this.redots, this.opens]) {
      for (const source of cache.values()) source.stopWatch();
      cache.clear();
    }
  }
}

/**
 * Runs at each update, also when the state is the same as before, so `active`, `show` and
 * `disable` are called repeatedly.
 */
function enter(activity: Activity, state: StateEnum): void {
  if (state === StateEnum.ACTIVE) activity.active();
  else if (state === StateEnum.SHOW) activity.show();
  else activity.disable();
}

/** One faulty activity keeps nobody from the others. */
function guarded(call: () => void): void {
  try {
    call();
  } catch (failure) {
    handleError(failure);
  }
}

/**
 * `slice` skips a row without arguments, where taking the first one would put undefined into the
 * set.
 */
const idsOfHub = (): Set<unknown> =>
  new Set(
    Object.values(getEntrys(HUB) ?? {}).flatMap((row) =>
      row.event === def.OPEN_ACTIVITY ? argsOf(row).slice(0, 1) : [],
    ),
  );

/**
 * If `make` throws, nothing is stored, and the next call tries again.
 */
function getOrMake<T>(cache: Map<string, T>, key: string, make: () => T): T {
  const known = cache.get(key);
  if (known) return known;
  const made = make();
  cache.set(key, made);
  return made;
}

when(def.OPEN_ACTIVITY, (id: number, tab: number = 0) => {
  const activity = kuser.activityMan.getActivity(id);
  if (activity) activity.openPanel(tab);
  else error(`openActivity(${id}) failed. Activity not found.`);
});

declare module '#framework/kuser' {
  interface User {
    activityMan: ActivityMan;
  }
}
