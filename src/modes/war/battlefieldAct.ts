/**
 * The camp war as an activity: which grade the player fights in, what he has left to do there, and what the play modes say
 * of it.
 *
 * @namespace battlefield
 */
import { NoopActivity } from '#activity/model/activity';
import { createByName } from '#engine/registry';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { timer } from '#framework/time/timer';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { BATTLEFIELD, getBattlefield } from '#modes/hub/acts';
import { network } from '#net/network';
import type { Reply } from '#net/reply';
import { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { checkIsOpen } from '#ui/locks';
import { doForward } from '#ui/rows/forward';
import { getServerAndNickname, type PlayerCard, shortName } from '#ui/rows/players';
import type { View } from '#ui/view';
import { type MapReply, type OwnState, type WarMap, type WarPushes, WarState } from './records.ts';
import { bonusesOf, FULL, recoveryPeriod } from './rules.ts';

export const CLIENT_TYPE = 'battleField';

/** The hub of the play modes. */
const TO_HUB = 400;

/** The mode's dot follows all its activities; the first one of a login makes it. */
let hasDot = false;

export class BattlefieldAct extends NoopActivity {
  /** it has begun, and the player has not been there */
  readonly upEnter = new DataSource(0);
  /** all his heroes are healthy again */
  readonly upFullHp = new DataSource(0);
  override readonly dsFinish: AnySource = new DataSource<unknown>(0);
  /** 0 until the server has told */
  grade = 0;
  season = 0;
  /** fights left today */
  readonly dsCounter: DataSource<number>;
  private fullTimer?: number;
  private firstTimer?: number;
  private endTimer?: number;

  constructor(id: number) {
    super(id);
    const fought = kuser.remote.source('counter.today.war.battleTimes', 0);
    const tickets = kuser.inventory.getItemClass(def.ITEM_BATTLEFIELD_BATTLE).cntSrc;
    this.dsCounter = lasting(
      new Compose({ fought, tickets }, ({ fought, tickets }) => getConst('WAR_FREE_COUNT', 0) - fought + tickets),
    );
    lastingWatch(this.open, () => this.updateUpEnter());
    lastingWatch(this.dsEndTime, (end) => this.awaitEnd(end));
    this.firstTimer = timer.setTimeout(this.onTimer, this, OneSecond);
    makeDot();
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const key of [this.fullTimer, this.firstTimer, this.endTimer]) timer.clearTimeout(key);
  }

  private get readKey(): string {
    return `act${this.id}readtime`;
  }

  get isCrossServer(): boolean {
    return kuser.openWeek >= getConst('WAR_ALL_SERVERS', 3);
  }

  getUserName(user: PlayerCard): string {
    return this.isCrossServer ? getServerAndNickname(user) : shortName(user.nickName);
  }

  private get isReachable(): boolean {
    return !!this.open.value && checkIsOpen(BATTLEFIELD);
  }

  updateUpEnter(): void {
    if (this.open.value) this.dsFinish.value = 0;
    else this.calcFullHpTime(0, 0); // nobody waits for his heroes any more
    const isNew = !!this.open.value && this.beginTime > Number(kuser.localData.get(this.readKey, 0));
    this.upEnter.value = Number(isNew);
  }

  private awaitEnd(end: number): void {
    timer.clearTimeout(this.endTimer);
    const forget = () => {
      this.grade = 0;
    };
    const rest = end - getServerTime();
    this.endTimer = rest > 0 ? timer.setTimeout(forget, null, rest) : undefined;
  }

  /** Answers only while the war can be entered. */
  getGrade(callback: (grade: number) => unknown): void {
    if (this.grade) callback(this.grade);
    else if (this.isReachable) this.requestMap(callback);
  }

  onTimer(): void {
    if (this.isReachable) this.requestMap();
    else this.upFullHp.value = 0;
  }

  requestMap(callback?: (grade: number) => unknown): void {
    network.request(route.claimActivity, { actId: this.id, args: { act: 'warQueryMap' } }, (reply) => {
      const { grade = 0, season = 0, state, map, mine } = reply as Reply & Partial<MapReply>;
      this.grade = grade;
      callback?.(grade);
      this.season = season;
      const isHealthy = state === WarState.RUNNING && !!mine && this.isHealthy(mine, map);
      if (state === WarState.ENDED) this.dsFinish.value = 1;
      this.upFullHp.value = Number(isHealthy);
    });
  }

  /** Whoever is not will be, and the dot tells him when. */
  private isHealthy({ camp, heroDict = {} }: OwnState, map?: WarMap): boolean {
    const lowest = Math.min(FULL, ...Object.values(heroDict));
    if (lowest >= FULL) return true;
    const { recovery } = map ? bonusesOf(map.mapDict, {}, camp, 0) : { recovery: 0 };
    if (recovery > 0) this.calcFullHpTime(lowest, recovery);
    return false;
  }

  calcFullHpTime(lowest: number, rate: number): void {
    this.upFullHp.value = 0;
    timer.clearTimeout(this.fullTimer);
    this.fullTimer = undefined;
    const tell = () => {
      this.upFullHp.value = 1;
    };
    if (lowest >= FULL) tell();
    else if (rate > 0) {
      this.fullTimer = timer.setTimeout(tell, null, Math.ceil((FULL - lowest) / rate) * recoveryPeriod());
    }
  }

  override onOpenPanel(): void {
    openMap(this.id);
    kuser.localData.set(this.readKey, getServerTime());
    this.upEnter.value = 0;
  }
}

/** The map takes the place of whatever scene there is. After a won fight for a tile it tells what that brings. */
export const openMap = (activity: number, row = 0, col = 0): void =>
  director.changeScene(createByName<View>('battlefield.PanelBattlefield', activity, row, col));

const all = (): BattlefieldAct[] => (kuser.activityMan?.activityTypeDict[CLIENT_TYPE] ?? []) as BattlefieldAct[];

/** The one that runs, else the next one. */
export function getAct(): BattlefieldAct | undefined {
  const acts = all().toSorted((a, b) => a.id - b.id);
  const now = getServerTime();
  const coming = acts.filter(({ beginTime }) => beginTime > now).sort((a, b) => a.beginTime - b.beginTime);
  return acts.find(({ open }) => open.value) ?? coming[0] ?? acts[0];
}
getBattlefield.fill(getAct);

function makeDot(): void {
  if (hasDot) return;
  hasDot = true;
  kuser.setCallLater(() => {
    const sources = all().map(({ upEnter, upFullHp }) => ({ upEnter, upFullHp }));
    kuser.redot[CLIENT_TYPE] = lasting(
      new Compose<number, typeof sources>(
        sources,
        (acts) => acts.find(({ upEnter }) => upEnter)?.upEnter || acts.find(({ upFullHp }) => upFullHp)?.upFullHp || 0,
      ),
    ) as AnySource;
  });
}

/** Also while the map is open, which shows its own panel then. */
export function markFinished({ actId }: WarPushes['warBFEnd']): void {
  const activity = kuser.activityMan?.getActivity(Number(actId));
  if (activity?.dsFinish) activity.dsFinish.value = 1;
}

when(evtd.LOGIN, () => network.setPostHandler('warBFEnd', markFinished));
when(evtd.LOGOUT, () => {
  hasDot = false;
});

when('openBattlefield', () => {
  const act = getAct();
  if (act?.open.value) act.openPanel();
  else doForward(TO_HUB);
});
