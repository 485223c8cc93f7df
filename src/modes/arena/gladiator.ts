/** @namespace gladiator */
import { reportError } from '#framework/debug/crash';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { EventCost, evtd } from '#framework/evtd';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { network } from '#net/network';
import type { Answer, ReplyTo } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { lasting, lastingWatch } from '#player/lasting';
import { checkIsOpen } from '#ui/locks';
import {
  ARENAS,
  type ArenaToday,
  type ArenaType,
  type ArenaView,
  type FightEntry,
  freeAttempts,
  keyOf,
  NO_RANK,
} from './arenas.ts';
import { PanelGladiator2 } from './panelGladiator2.ts';

/**
 * Only tells the compiler of the property; nothing is assigned here.
 */
declare module '#framework/kuser' {
  interface User {
    gladiator: Gladiator;
  }
}

type Counts = Pick<ArenaToday, 'useCount' | 'buyCount'>;

const FAILED = '[BLOCK]竞技场数据请求失败，无法加载竞技场数据(game.handler.gladiatorQuery)';

/** Kept with the player's settings, so that he sees after the next login what he has not read. */
const UNREAD: Record<ArenaType, string> = { 1: 'defCount', 2: 'defCount2' };

/** Both arenas: who stands where, how many fights are left, and who has come for the player's place. */
export class Gladiator {
  /**
   * Undefined until the first good answer, which is how the constructor knows what to ask for
   * again.
   */
  gladiatorData1?: ArenaView;
  gladiatorData2?: ArenaView;
  /** what the player has done today */
  readonly gladiatorCount1 = new DataSource<Counts>({ useCount: 0, buyCount: 0 });
  readonly gladiatorCount2 = new DataSource<Counts>({ useCount: 0, buyCount: 0 });
  /** defences that he has not read of */
  readonly defCount1 = new DataSource(kuser.getData(UNREAD[1], 0) || 0);
  readonly defCount2 = new DataSource(kuser.getData(UNREAD[2], 0) || 0);
  /** fights that are left */
  readonly up1: Compose<number>;
  readonly up2: Compose<number>;

  constructor() {
    for (const type of ARENAS) {
      const today = kuser.remote.source(`counter.today.${keyOf(type)}`);
      lastingWatch(today, (counts) => this.onGladiatorTodayCount(type, counts));
    }
    // Asks only for arenas whose standings are still missing, so a reconnection does not repeat
    // what is already known.
    const learn = () => {
      for (const type of ARENAS) if (!this.viewOf(type)) this.queryGladiatorData(type);
    };
    learn();
    addEventListener(evtd.RECONN_SUCCESS, learn); // the line may have taken the answers with it
    // The fields above are initialised by now; `followAttempts` needs the unread counters among
    // them.
    this.up1 = this.followAttempts(1);
    this.up2 = this.followAttempts(2);
    network.setPostHandler('addGladiatorLog', (entry: FightEntry) => this.onPush(entry));
    network.setPostHandler('addGladiatorLog2', (entry: FightEntry) => this.onPush2(entry));
    // An event without an arena opens the first one. Nothing opens while the lock check fails.
    addEventListener(def.openGladiator, (type: ArenaType = 1) => {
      if (checkIsOpen(def.OpenKey.Gladiator, true)) director.scene.push(new PanelGladiator2(false, type));
    });
  }

  viewOf(type: ArenaType): ArenaView | undefined {
    return type === 1 ? this.gladiatorData1 : this.gladiatorData2;
  }

  countOf(type: ArenaType): DataSource<Counts> {
    return type === 1 ? this.gladiatorCount1 : this.gladiatorCount2;
  }

  unreadOf(type: ArenaType): DataSource<number> {
    return type === 1 ? this.defCount1 : this.defCount2;
  }

  /** May be below 0. */
  attemptsLeft(type: ArenaType): number {
    const { remote } = kuser;
    const key = keyOf(type);
    // Attempts bought today and those left from earlier days are kept apart and both count. With 5
    // free, 1 and 2 bought and 7 used, 1 is left; with 9 used the result is -1.
    const bought = remote.fetch(`counter.today.${key}.storeCount`, 0) + remote.fetch(`${key}.storeCount`, 0);
    return freeAttempts(type) + bought - remote.fetch(`counter.today.${key}.useCount`, 0);
  }

  /** What `attemptsLeft` is made of. */
  attemptSources(type: ArenaType): DataSource<number>[] {
    const key = keyOf(type);
    // The free attempts come from a constant and need no source. A value added to `attemptsLeft`
    // must be added here too, or the displays miss its changes.
    return [`counter.today.${key}.useCount`, `counter.today.${key}.storeCount`, `${key}.storeCount`].map(
      (path) => kuser.remote.source<string>(path, 0) as DataSource<number>,
    );
  }

  /** The best rank ever held, `NO_RANK` without one. */
  topRank(type: ArenaType): number {
    // The default covers a missing rank, the `||` a stored 0.
    return kuser.remote.fetch(`${keyOf(type)}.topRank`, NO_RANK) || NO_RANK;
  }

  /**
   * Gives the number of attempts left, never below 0, and serves as the arena's red dot. The
   * unread counter is a source as well, though it does not enter the result: its changes have to
   * run the function, which also saves it.
   */
  private followAttempts(type: ArenaType): Compose<number> {
    const unread = this.unreadOf(type);
    const up = new Compose<number, DataSource<number>[]>([...this.attemptSources(type), unread], () => {
      // The one place where the counter is written to the settings. Take `unread` out of the
      // sources, and a new defence would no longer be saved when it comes.
      kuser.setData(UNREAD[type], unread.value);
      return Math.max(0, this.attemptsLeft(type));
    });
    kuser.redot[keyOf(type)] = up;
    return lasting(up);
  }

  onGladiatorTodayCount(type: ArenaType, counts: Partial<Counts> | undefined): void {
    // Without a record for today both counts are 0.
    const { useCount = 0, buyCount = 0 } = counts ?? {};
    const source = this.countOf(type);
    source.setValue({ useCount, buyCount });
    source.dispatch();
  }

  // Requests

  /** `done` hears of it only when it has come. */
  queryGladiatorData(type: ArenaType, done: () => unknown = noop): void {
    network.request(route.gladiatorQuery, { type }, ({ code, gladiatorQuery }) => {
      // A failure is logged and reported, the old standings stay, and `done` is not called.
      if (code) {
        error(FAILED);
        reportError(FAILED);
        return;
      }
      this.keep(type, gladiatorQuery);
      done();
    });
  }

  /**
   * Unlike `queryGladiatorData` this calls `done` after a failure too, so the caller must be ready
   * to find old standings or none.
   */
  queryGladiatorShowData(type: ArenaType, done: () => unknown = noop): void {
    network.request(route.gladiatorQueryOld, { type }, ({ code, gladiatorQuery }) => {
      if (!code) this.keep(type, gladiatorQuery);
      done();
    });
  }

  /**
   * Stores first and dispatches afterwards, so that listeners who call `viewOf` find the new
   * standings.
   */
  private keep(type: ArenaType, view: ArenaView): void {
    if (type === 1) this.gladiatorData1 = view;
    else this.gladiatorData2 = view;
    dispatchEvent(EventCost.GLADIATORREFRESH);
  }

  onGladiatorFight(
    type: ArenaType,
    id: string,
    count: null,
    done: Answer<ReplyTo<typeof route.gladiatorChallenge>>,
  ): boolean {
    // Passes on what `requestOnce` returns, so the caller can react to it.
    return requestOnce(route.gladiatorChallenge, { type, id, count }, done);
  }

  doGladiatorReward(rank: number, done: Answer<ReplyTo<typeof route.gladiatorTakeTopAward>>): void {
    requestOnce(route.gladiatorTakeTopAward, { rank }, done);
  }

  doGladiatorLog(type: ArenaType, done: Answer<ReplyTo<typeof route.gladiatorQueryLog>>): void {
    network.request(route.gladiatorQueryLog, { type }, done);
  }

  doGladiatorVideo(id: number, done: Answer<ReplyTo<typeof route.gladiatorWatchVideo>>): void {
    requestOnce(route.gladiatorWatchVideo, { id }, done);
  }

  // Defences

  onPush = (entry: FightEntry): void => this.countDefence(1, entry);
  /**
   * Arrow functions as fields keep their `this` when they are handed on as plain callbacks.
   */
  onPush2 = (entry: FightEntry): void => this.countDefence(2, entry);

  private countDefence(type: ArenaType, { isAttaker, noRead }: FightEntry): void {
    // Fights that the player began himself, and entries without `noRead`, are left out. Raising
    // the value also runs the function in `followAttempts`, which saves it.
    if (!isAttaker && noRead) this.unreadOf(type).value++;
  }

  /**
   * The saved number follows by the same way, so the defences do not come back as unread at the
   * next login.
   */
  clearLogs(type: ArenaType): void {
    this.unreadOf(type).value = 0;
  }
}
