/**
 * A timed activity: one object for each row of the table "activity". What it has to say goes under its key into the
 * player's registries, so that buttons and tabs follow it without knowing its class:
 *
 *     export class SmashEggActivity extends NoopActivity {
 *       override onOpenPanel(tab: number): void {
 *         director.scene.push(new PanelSmashEgg(this, tab));
 *       }
 *     }
 *
 * @namespace campaign
 */
import { clock } from '#engine/clock';
import { above, kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { time2date } from '#framework/time/dates';
import { diffDay } from '#framework/time/serverDay';
import { getServerTime, OneMinute, OneSecond } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import type { Answer, ReplyTo } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { ActivityRecord, ActivityRow } from '../records.ts';
import { StateEnum } from './activityTimes.ts';
import type { TabDescriptor } from './tabs.ts';

const BROADCAST_MINUTES = 10;
const NO_RECORD: ActivityRecord = Object.freeze({});

export abstract class Activity {
  private current = StateEnum.UNKOWN;
  readonly cdata: ActivityRow;
  readonly key: string;
  readonly sourcePath: string;
  /** the red dot */
  up: AnySource = new DataSource<unknown>(0);
  readonly timeOpen = new DataSource(0);
  open: AnySource = this.timeOpen as AnySource;
  /** When its `lazyInit` runs: those with the same number together, the lowest first. -1 for never. */
  readonly lazyIndex: number = -1;
  /** whether there is anything left to do */
  dsFinish?: AnySource;
  protected upDaily?: DataSource<number>;
  private broadcast?: number;
  private times: Partial<Record<'b' | 's' | 'e', DataSource<number>>> = {};

  constructor(id: number) {
    this.cdata = table.get('activity', id);
    this.key = `activity-${id}`;
    this.sourcePath = `activity.${id}`;
    this.setUp(this.up);
    this.setOpen(this.open);
  }

  get id(): number {
    return this.cdata.id;
  }
  get type(): ActivityRow['type'] {
    return this.cdata.type;
  }
  get clientType(): string {
    return this.cdata.clientType;
  }
  get state(): StateEnum {
    return this.current;
  }

  // What the subclasses do

  /** Everybody is there: what others say can be followed now. */
  lazyInit(): void {}
  abstract onActive(): void;
  abstract onShow(): void;
  abstract onDisable(): void;
  abstract onOpenPanel(tab: number): void;
  /** A page for the hubs that none of their own tables names. */
  getTabCreateClass(): TabDescriptor | null {
    return null;
  }
  /** Pops up by itself when the player comes home; true when it did. */
  invokeDisplay(): boolean {
    return false;
  }
  onDestroy(): void {
    this.removeBroadcast();
  }

  // The server's record

  get dataSource(): DataSource<ActivityRecord> {
    return kuser.remote.source<string>(this.sourcePath, NO_RECORD) as DataSource<ActivityRecord>;
  }
  get data(): ActivityRecord {
    return this.dataSource.value;
  }
  fetch<T>(path: string, fallback: T): T {
    return kuser.remote.fetch<string>(`${this.sourcePath}.${path}`, fallback) as T;
  }
  source<T>(path: string, fallback: T): DataSource<T> {
    return kuser.remote.source<string>(`${this.sourcePath}.${path}`, fallback) as DataSource<T>;
  }

  /** Each command of an activity waits for its own answer: a look at the log keeps nobody from a claim. */
  requestOnce(args: unknown, callback?: Answer<ReplyTo<typeof route.claimActivity>>, self?: unknown): boolean {
    const payload = args === undefined ? { actId: this.id } : { actId: this.id, args };
    return requestOnce(route.claimActivity, payload, callback, self, `${this.key} ${JSON.stringify(args)}`);
  }

  // Times, in milliseconds

  get beginTime(): number {
    return this.fetch('b', 0) * OneSecond;
  }
  get showTime(): number {
    return this.fetch('s', this.fetch('e', 0)) * OneSecond;
  }
  get endTime(): number {
    return this.fetch('e', 0) * OneSecond;
  }
  get dsBeginTime(): DataSource<number> {
    return this.follow('b');
  }
  get dsShowTime(): DataSource<number> {
    return this.times.s ?? this.follow(this.data.s === undefined ? 'e' : 's', 's');
  }
  get dsEndTime(): DataSource<number> {
    return this.follow('e');
  }

  private follow(member: 'b' | 's' | 'e', kept = member): DataSource<number> {
    this.times[kept] ??= new Translate(this.source(member, 0), (seconds) => seconds * OneSecond).forever();
    return this.times[kept];
  }

  // What it tells

  setUp(source: AnySource): void {
    this.up = source;
    kuser.redot[this.key] = source;
  }

  setOpen(source: AnySource): void {
    this.open = source;
    kuser.open[this.key] = source;
  }

  /** Buttons count down to its end, if it has one. */
  setUserTimer(): void {
    const sources = { open: this.open, end: this.dsEndTime };
    kuser.timer[this.key] = new Compose<number | false, typeof sources>(sources, ({ open, end }) =>
      open && end >= 0 ? end : false,
    ).forever();
  }

  /** A dot that lights once a day, until `updateUpDaily`. */
  initUpDaily(asRedDot: boolean): void {
    const seen = kuser.localData.get(`activityUpDaily${this.id}`, '');
    this.upDaily = new DataSource(seen === time2date() ? 0 : 1);
    if (!asRedDot) return;
    const sources = { open: this.open, daily: this.upDaily };
    this.setUp(
      new Compose<number, typeof sources>(sources, ({ open, daily }) => (open ? daily : 0)).forever() as AnySource,
    );
  }

  updateUpDaily(): void {
    if (this.upDaily) this.upDaily.value = 0;
    kuser.localData.set(`activityUpDaily${this.id}`, time2date());
  }

  /** True the first time on each of the server's days. */
  checkTodayNoOpen(): boolean {
    const [key, now] = [`open_${this.id}`, getServerTime()];
    if (!diffDay(now, Number(kuser.localData.get(key, 0)))) return false;
    kuser.localData.set(key, now);
    return true;
  }

  openPanel(tab = 0): void {
    if (this.current !== StateEnum.DISABLE) this.onOpenPanel(tab);
  }

  // The manager says what time it is

  disable(): void {
    this.enter(StateEnum.DISABLE, 0, this.onDisable);
  }

  active(): void {
    this.timeOpen.value = 1;
    this.registerBroadcast();
    this.enter(StateEnum.ACTIVE, 1, this.onActive);
  }

  show(): void {
    this.enter(StateEnum.SHOW, 1, this.onShow);
  }

  private enter(state: StateEnum, isOpen: number, hook: () => void): void {
    this.timeOpen.value = isOpen;
    if (this.current === state) return;
    this.current = state;
    hook.call(this);
  }

  /** Calls out its text every few minutes, as long as it is open. */
  registerBroadcast(): void {
    const { clientBroadcost, noBcOpenDay, clientBcMinute = BROADCAST_MINUTES } = this.cdata.customCfg ?? {};
    if (!clientBroadcost || this.broadcast !== undefined) return;
    if (noBcOpenDay && kuser.openDay <= noBcOpenDay) return;
    this.broadcast = clock.setInterval(() => this.callOut(clientBroadcost), null, clientBcMinute * OneMinute);
    this.callOut(clientBroadcost);
  }

  private callOut(key: string): void {
    if (!this.open.value) this.removeBroadcast();
    else if (kuser.remote.fetch('level', 1) >= (this.cdata.customCfg?.clientBcLv ?? 0)) {
      const text = table.get('str', key, null);
      if (text) above.broadCast?.onBroadCast([text.TEXT]);
    }
  }

  removeBroadcast(): void {
    clock.clearTimer(this.broadcast);
    this.broadcast = undefined;
  }
}

/** An activity that only runs: that of a client type without a class, and the base of most that have one. */
export class NoopActivity extends Activity {
  override onActive(): void {}
  override onShow(): void {}
  override onDisable(): void {}
  override onOpenPanel(_tab: number): void {}
  /** Draws keep a log of what they gave: `callback` hears its entries. */
  getLogs(_callback: (logs: readonly object[]) => unknown): void {}
}
