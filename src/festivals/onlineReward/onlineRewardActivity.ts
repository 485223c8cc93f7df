/**
 * Gifts for the time that the player is there, one after the other. The server counts it; between its answers the client
 * counts on by itself.
 *
 * @namespace campaign
 */
import { PanelCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import { NoopActivity } from '#activity/model/activity';
import type { TabDescriptor } from '#activity/model/tabs';
import { clock } from '#engine/clock';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { lasting, lastingWatch } from '#player/lasting';
import { type OnlineItem, OnlineState } from './onlineItems.ts';
import { PanelOnlineReward } from './panelOnlineReward.ts';

/**
 * Keyed by the id of a gift; a truthy value means that it has been claimed.
 */
type Claims = Record<string, unknown>;

export class OnlineRewardActivity extends NoopActivity {
  /** when the server last told the time, in its own */
  readonly lastTime = new DataSource(0);
  /**
   * 1 once the moment in `timer` has passed, else 0. `onTimer` writes it, and the constructor
   * hands it to `setUp`.
   */
  readonly redot = new DataSource(0);
  /** when the next one can be claimed; 0 for never */
  readonly timer = new DataSource(0);
  readonly list: OnlineItem[];
  /**
   * The first unclaimed gift in the order of `list`, chosen by `updateState`. With none, `onTimer`
   * takes all as done, stops the interval and sets the timer to 0.
   */
  runItem?: OnlineItem;
  private interval?: number;

  constructor(id: number) {
    super(id);
    const rows = Object.values(table.getGroup('onlineReward', id) ?? {});
    // Shortest time first. `updateState` takes the first waiting entry as the running one, so this
    // order decides which gift comes next.
    this.list = rows
      .sort((a, b) => a.count - b.count)
      .map((cdata): OnlineItem => ({ cdata, state: OnlineState.waiting }));
    this.setUp(this.redot as AnySource);
    kuser.timer[this.key] = this.timer as AnySource;
    this.hideWhenClaimed();
    this.interval = clock.setInterval(this.onTimer, this, OneSecond);
    lastingWatch(this.timeOpen, () => this.updateState());
    lastingWatch(this.source('record.onlineTime', 0), () => {
      this.lastTime.value = getServerTime();
      this.onTimer();
    });
  }

  /** Buttons and tabs go with the last one; `open` still says what time it is. */
  private hideWhenClaimed(): void {
    // Both are sources, so the value is worked out anew when the activity opens or closes and when
    // a claim arrives. An empty list gives 0, as `some` finds nothing in it.
    const sources = { open: this.timeOpen as AnySource, claims: this.source<Claims>('record.claim', {}) as AnySource };
    kuser.open[this.key] = lasting(
      new Compose<number, typeof sources>(sources, ({ open, claims }) =>
        Number(!!open && this.list.some(({ cdata }) => !(claims as Claims)[cdata.id])),
      ),
    ) as AnySource;
  }

  updateState(): void {
    if (!this.timeOpen.value) return;
    const claims = this.fetch<Claims>('record.claim', {});
    // States are built anew from the claims on each call, so the gift that ran before loses its
    // mark before the next one gets it.
    for (const item of this.list) item.state = claims[item.cdata.id] ? OnlineState.claimed : OnlineState.waiting;
    this.runItem = this.list.find(({ state }) => state === OnlineState.waiting);
    if (this.runItem) this.runItem.state = OnlineState.running;
  }

  onTimer(): void {
    if (!this.timeOpen.value) {
      this.redot.value = 0;
      return;
    }
    if (!this.runItem) {
      // Nothing here starts the interval again. The page and the watch on the online time can
      // still call `onTimer` after this.
      this.stop();
      this.redot.value = 0;
      this.timer.value = 0;
      return;
    }
    // The moment of the last answer plus what was still missing then. With a count of 900 and 720
    // seconds online at that answer, the gift is due 180 seconds after `lastTime`. As this is a
    // fixed moment and no remainder, it stays right between two answers.
    const due = this.lastTime.value + this.runItem.cdata.count * OneSecond - this.fetch('record.onlineTime', 0);
    this.timer.value = due;
    this.redot.value = Number(getServerTime() > due);
  }

  private stop(): void {
    clock.clearTimer(this.interval);
    this.interval = undefined;
  }

  override onDestroy(): void {
    super.onDestroy();
    this.stop();
  }

  override getTabCreateClass(): TabDescriptor {
    return { viewClass: PanelOnlineReward };
  }

  override onOpenPanel(_tab: number): void {
    director.scene.push(new PanelCampainEmpty(new PanelOnlineReward(this)));
  }
}
