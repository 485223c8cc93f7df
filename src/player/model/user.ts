/**
 * The model of the logged-in player. There is one for each login; before the first, and after a logout, there is an empty
 * one that has its registries only.
 *
 * @namespace global
 */
import { clock } from '#engine/clock';
import { classByName } from '#engine/registry';
import { config } from '#framework/config';
import { Collector } from '#framework/entities/collector';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { randomInt } from '#framework/helpers/random';
import { noop } from '#framework/helpers/shared';
import { kex } from '#framework/kex';
import type { Sources } from '#framework/kuser';
import { loginSteps } from '#framework/loginSteps';
import { getConst } from '#framework/lookups';
import { callTwiceLater } from '#framework/plat/environment';
import { RemoteObject } from '#framework/remote';
import { LocalData, TempData } from '#framework/storage/localData';
import { getServerEndOfDay } from '#framework/time/serverDay';
import { getServerTime, localTimeZone, OneMinute, OneSecond } from '#framework/time/serverTime';
import { timer } from '#framework/time/timer';
import { Compose } from '#framework/values/compose';
import { DataSource, type Watcher } from '#framework/values/dataSource';
import { Derived } from '#framework/values/derived';
import { Translate } from '#framework/values/translate';
import { attempt } from '#net/attempt';
import { getLoginAgent } from '#net/loginAgent';
import { network } from '#net/network';
import type { Answer } from '#net/reply';
import { route } from '#net/route';
import { getAvatarSource } from '#ui/pictures/playerImages';
import { dbGuild, dbUserBasic } from '../records/playerRecords.ts';
import { applySoundSettings } from '../soundSettings.ts';
import { dayNumber, weekNumber } from './days.ts';
import { type Guide, startGuide } from './guide.ts';
import { LaterCalls } from './laterCalls.ts';
import { buildManagers, call, endManagers, type FindClass } from './managers.ts';
import { MinuteTick } from './minuteTick.ts';
import { findNearOpen } from './nearOpen.ts';
import { addSdkEntries } from './sdkEntries.ts';
import { registerSDKLinster } from './sdkFollow.ts';

/**
 * Without a prototype, a key such as "constructor" finds nothing unless somebody has put it there.
 */
const noSources = (): Sources => Object.create(null);

/** Of the login reply. */
export interface LoginInit {
  /** the player's document */
  remote: object;
  userData?: object;
  /** in milliseconds */
  createTime: number;
}

/**
 * Holds the player's document, the settings and the registries of sources for one session. The
 * constructor makes an empty model, init fills it, and destroy ends what init began. The fields
 * marked with "!" are undefined until init has reached them, so code that may run before a login
 * has to check isLoggedIn.
 */
export class User {
  /** what ends with the session */
  readonly collector = new Collector();
  readonly redot = noSources();
  readonly open = noSources();
  readonly hover = noSources();
  readonly timer = noSources();
  readonly cirLight = noSources();

  remote!: RemoteObject;
  localData!: LocalData;
  /**
   * Set in #begin, as nearOpen is, and so after the login event: listeners to that event do not
   * find it yet.
   */
  tempData!: TempData;
  userData: Record<string, unknown> = Object.create(null);

  createTime = 0;
  dsCreateDay = new DataSource(1);
  /** of the realm's life; its first is day 1 */
  openDay = 1;
  readonly dsOpenDay = new DataSource(1);
  /** the calendar week of the realm's life */
  openWeek = 1;

  playingGuide!: DataSource<boolean>;
  guide?: Guide;
  avatarSrc!: DataSource<string | undefined>;
  /** row of "entry": the building of the main city that opens next, or -1 */
  nearOpen!: DataSource<number>;

  #isLoggedIn = false;
  #minuteTimer?: number;
  readonly #later = new LaterCalls();
  readonly #minutes = new MinuteTick(this);
  readonly #findClass: FindClass;

  /** The managers are made of these classes. */
  constructor(findClass: FindClass = classByName) {
    this.#findClass = findClass;
  }

  get isLoggedIn(): boolean {
    return this.#isLoggedIn;
  }

  /** Builds the model, once. */
  init({ remote, userData, createTime }: LoginInit): void {
    timer.reset();
    this.remote = new RemoteObject();
    // The document has to be filled before the lines below, which read the user's id and the
    // opening time from it.
    this.remote.init(remote);
    network.catchUp(this.remote);
    this.localData = new LocalData(this.remote.data.userId);
    Object.assign(this.userData, userData);
    this.createTime = createTime;
    this.updateCreateDay();
    dispatchEvent(loginSteps.BEGIN);
    this.playingGuide = new DataSource(false);
    this.avatarSrc = this.#followAvatar();
    // Managers are made when the document, the settings and the days are there, but isLoggedIn is
    // still false in their constructors.
    buildManagers(this, this.#findClass);
    dbUserBasic.clear();
    dbGuild.clear();
    applySoundSettings();
    this.initNextDayTimer();
    // The guide is kept apart from the login: if startGuide throws, guide stays undefined.
    attempt(() => {
      this.guide = startGuide();
    });
    // Set before the event, so that listeners already see a player who is logged in.
    this.#isLoggedIn = true;
    dispatchEvent(evtd.LOGIN);
    network.request(route.loginAck, {});
    this.#begin();
  }

  /** What needs a player who is logged in. */
  #begin(): void {
    const level = this.remote.source('level', 1);
    this.#watch(this.remote.source('vip'), () => {
      dispatchEvent(evtd.VIP_UPDATE);
      getLoginAgent().recordUserUpdate('sdkEventVip');
    });
    // Without a first call, because the login itself is no level-up and must not be reported as
    // one.
    this.#watch(level, () => this.#onLevelUp(), false);
    this.#minuteTimer = clock.setInterval(() => this.updateTickMinus(), null, OneMinute);
    call(this, 'unlock', 'onCreate');
    // A logout may come before this runs, hence the check.
    callTwiceLater(() => {
      if (this.#isLoggedIn) this.updateTickMinus(true);
    });
    this.nearOpen = new DataSource(-1);
    // A second watch of the same source, this time with a first call, which replaces the -1 from
    // above at once.
    this.#watch(level, () => {
      this.nearOpen.value = findNearOpen(level.value);
    });
    this.tempData = new TempData();
    this.open.btnRecruitAct = this.#isRecruitActOpen();
    addSdkEntries(this);
    // The watches go through #watch and so into the collector, which lets go of them at the
    // logout.
    registerSDKLinster(this.remote, (source, watcher) => this.#watch(source, watcher));
    dispatchEvent(loginSteps.END);
  }

  /** The other floors let go of the player first: `com.logout`. */
  destroy(): void {
    timer.reset();
    this.#later.clear();
    // Queued calls are dropped even for a model that never logged in. The rest is done once: a
    // second call finds the flag false and returns here.
    if (!this.#isLoggedIn) return;
    this.#isLoggedIn = false;
    clock.clearTimer(this.#minuteTimer);
    endManagers(this);
    for (const source of [this.open, this.redot, this.hover].flatMap((registry) => Object.values(registry))) {
      // Derived sources were told to follow others for good, so they have to be released one by
      // one; a plain source follows nothing.
      if (source instanceof Derived) source.stopWatch();
    }
    this.collector.destroy();
  }

  /**
   * Adds a watcher and hands its removal to the collector, so that it ends with the session.
   * Watches added directly with addWatch would need an end of their own.
   */
  #watch<T>(source: DataSource<T>, watcher: Watcher<T>, callNow = true): void {
    this.collector.addRemoveWatch(source, source.addWatch(watcher, callNow));
  }

  #followAvatar(): DataSource<string | undefined> {
    const card = {
      avatarUrl: this.remote.source('avatarUrl'),
      avatarId: this.remote.source('avatarId'),
      vip: this.remote.source('vip'),
    };
    const source = new Compose(card, (player) => getAvatarSource(player)).forever();
    // This source is in none of the registries that destroy goes through, so the collector has to
    // stop it.
    this.collector.addStopWatch(source);
    return source;
  }

  /** Its last task has begun. */
  #isRecruitActOpen(): DataSource<boolean> {
    const task = getConst('recruitTasks', [41, 42, 43, 44, 45, 46]).at(-1);
    // With the default list the path is aquest.46.0. The progress falls below 0 once the reward is
    // claimed, and the button closes; without an entry the fallback of 0 keeps it open.
    return new Translate(this.remote.source(`aquest.${task}.0`, 0), (progress) => progress >= 0).forever();
  }

  #onLevelUp(): void {
    getLoginAgent().recordUserUpdate('sdkEventLevel');
    if (config.useSdk) kex.invoke_inst('onRoleUpgrade');
  }

  /** What the server keeps for this client. */
  getData<T, R extends T = T>(key: string, fallback: T): R;
  getData<T = unknown>(key: string): T | undefined;
  getData(key: string, fallback?: unknown): unknown {
    // Only undefined leads to the fallback, so a stored null, 0 or false is returned as it is. A
    // fallback of null comes back as undefined.
    return this.userData[key] === undefined ? (fallback ?? undefined) : this.userData[key];
  }

  /** An object is always sent: who changes a stored one hands over the same again. */
  setData(key: string, value: unknown): void {
    // A changed object is still the same reference, so comparing could not show the change. typeof
    // null is 'object' too, so null is sent each time as well.
    if (typeof value !== 'object' && value === this.userData[key]) return;
    this.userData[key] = value;
    network.request(route.setUserData, { key, value });
  }

  getOpenAnimData(key: string): unknown {
    return this.getData<Record<string, unknown>>('openAnim', {})[key] ?? false;
  }

  setOpenAnimData(key: string, value: unknown = true): void {
    // Builds a new object from the stored one, so earlier keys stay. Spreading undefined is
    // harmless when nothing is stored yet.
    this.setData('openAnim', { ...this.getData<object>('openAnim'), [key]: value });
  }

  /**
   * The arguments are bound now and the call runs at the end of the frame. Equal calls are not
   * merged, and a logout drops those still waiting.
   */
  setCallLater<A extends unknown[], T>(fn: (this: T, ...args: A) => unknown, self?: T, ...args: A): void {
    this.#later.push(() => fn.apply(self as T, args));
  }

  syncServer(callback: Answer = noop): void {
    network.request(route.sync, { timeStamp: getServerTime(), timeZone: localTimeZone }, callback);
  }

  updateCreateDay(): void {
    const openTime = this.remote.fetch('openTime', 0);
    this.dsCreateDay.value = dayNumber(this.createTime);
    // openDay is set before dsOpenDay, so that watchers of the source read the same day from both.
    this.openDay = dayNumber(openTime);
    this.dsOpenDay.value = this.openDay;
    this.openWeek = weekNumber(openTime, this.openDay);
  }

  updateTickMinus(first = false): void {
    this.#minutes.update(first);
  }

  /** Not all players ask the server in the same second. */
  initNextDayTimer(): void {
    // Between 5 and 20 seconds after the server's midnight. At noon that makes a delay of twelve
    // hours and those seconds; the collector cancels it at the logout.
    const next = getServerEndOfDay() + randomInt(5, 20) * OneSecond;
    this.collector.setTimeout(this.#onNextDay, this, next - getServerTime());
  }

  /**
   * The days are renewed before the event, so listeners read the new ones. The last line sets the
   * timer for the following day; without it the change would be noticed once per session.
   */
  #onNextDay(): void {
    this.syncServer();
    this.updateCreateDay();
    dispatchEvent(evtd.SERVER_NEXT_DAY);
    this.initNextDayTimer();
  }
}

/**
 * Inside the module declaration below, the name User means the interface itself, so the class
 * needs another name to be extended there.
 */
type PlayerModel = User;

declare module '#framework/kuser' {
  interface User extends PlayerModel {}
}

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.loginComplete': { ask: object; reply: object };
    'game.handler.sync': { ask: { timeStamp: number; timeZone: number }; reply: object };
    'game.handler.setUserData': { ask: { key: string; value: unknown }; reply: object };
  }

  /** The player and his guild. */
  interface OwnCorps {
    /** nothing for who belongs to none */
    corpId?: string;
  }

  interface PlayerDocument {
    /** tasks that are done one after another: how far the player is with each, below 0 once its reward is claimed */
    aquest?: Record<string, number[]>;
    corps?: OwnCorps;
  }
}
