/**
 * The player's friends, who wants to be one, and whom he does not want to hear. `kuser.friend` is one, to which the friends'
 * own feature adds hearts. Whoever lists his friends calls `requestFriend` first.
 *
 * @namespace com
 */
import { code } from '#framework/code';
import { reportError } from '#framework/debug/crash';
import { addEventListener, dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { network } from '#net/network';
import type { Answer, ReplyTo } from '#net/reply';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { showMessage } from '#ui/messages/prompts';
import { lastingWatch } from './lasting.ts';
import { dbUserBasic, type UserBasic } from './records/playerRecords.ts';

/** A heart can be given, one waits. Without members nothing has been given yet. */
export interface HeartState {
  giveHeart?: number;
  receiveHeart?: number;
}

export interface FriendRecord {
  userId: string;
  /** from a social network */
  real: boolean;
  online?: boolean;
  state: HeartState;
  /** his card, once a screen has fetched it */
  user?: UserBasic;
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** by the friend's id */
    friendList: Record<string, HeartState>;
  }
  interface Requests {
    'game.handler.friendFetchList': {
      ask: object;
      reply: { data?: Record<string, Pick<FriendRecord, 'real' | 'online'>> };
    };
    'game.handler.friendApplyList': { ask: object; reply: { data?: string[] } };
    /** `result` has a code for each id */
    'game.handler.friendApply': { ask: { ids: string[] }; reply: { result?: number[] } };
    'game.handler.friendYes': { ask: { ids: string[] }; reply: { result?: number[] } };
    'game.handler.friendNo': { ask: { ids: string[] }; reply: object };
    'game.handler.friendRemove': { ask: { ids: string[] }; reply: object };
  }
}

const BLACK_LIST = 'blackList';
/** The lists come when the city stands. */
const FIRST_FETCH = 3 * OneSecond;
const PATIENCE = 5 * OneSecond;

/** Ids come from the server, and are never members of an object with a prototype. */
const byId = <T>(entries: Iterable<readonly [id: string, value: T]> = []): Record<string, T> =>
  Object.assign(Object.create(null), Object.fromEntries(entries));

const storedBlackList = (): string[] => {
  const stored = kuser.getData<unknown>(BLACK_LIST, []);
  return Array.isArray(stored) ? stored.map(String) : [];
};

export class Friendship {
  /** as the last answer had them, and whoever was accepted since */
  friendDict = byId<FriendRecord>();
  readonly friendCount = new DataSource(0);
  /** who has applied */
  applyDict = byId<1>();
  readonly applyCount = new DataSource(0);
  /** whom he does not want to hear, in the order of blocking */
  readonly blackList = storedBlackList();
  readonly blackCount = new DataSource(this.blackList.length);

  private readonly blocked = new Set(this.blackList);
  private fetchedAt?: number;
  private readonly hearts = kuser.remote.source('friendList', {});

  constructor() {
    network.setPostHandler('friendApply', this.onPushApply, this);
    network.setPostHandler('req', this.doApplyDictSend, this);
    lastingWatch(this.hearts, () => this.onUpdateFriend(), false);
    kuser.collector.setTimeout(this.fetchBoth, this, FIRST_FETCH, -1);
    // the document tells nothing of friends, and the answer to a request may have been lost
    addEventListener(evtd.RECONN_SUCCESS, () => this.fetchBoth(0));
  }

  private fetchBoth(maxAgeSec: number): void {
    this.requestFriend(maxAgeSec, () => dispatchEvent(evtd.FRIEND_LIST_CHANGE));
    this.requestApply(noop);
  }

  isFriend(userId: string): boolean {
    return userId in this.friendDict;
  }

  isBlack(userId: string): boolean {
    return this.blocked.has(userId);
  }

  // Friends

  /** Asks again when the list is older than so many seconds: 0 always, below 0 only as long as there is none. */
  requestFriend(maxAgeSec: number, done: Answer): void {
    if (this.fetchedAt !== undefined) {
      const age = getServerTime() - this.fetchedAt;
      if (maxAgeSec < 0 || age < maxAgeSec * OneSecond) {
        done({ code: 0 });
        return;
      }
    }
    const { collector } = kuser;
    const late = () => reportError('[BLOCK] friendFetchList timeout!');
    const watchdog = collector.setTimeout(late, null, PATIENCE);
    network.request(route.friendFetchList, {}, (reply) => {
      collector.clearTimeout(watchdog);
      if (reply.code) reportError(`[BLOCK] friendFetchList error=${reply.code}`);
      else this.takeFriends(reply);
      done(reply);
    });
  }

  private takeFriends({ data = {} }: ReplyTo<typeof route.friendFetchList>): void {
    const known = this.friendDict;
    const records = Object.entries(data).map(([userId, record]): [string, FriendRecord] => [
      userId,
      { ...record, userId, user: known[userId]?.user, state: this.stateOf(userId) },
    ]);
    this.friendDict = byId(records);
    this.fetchedAt = getServerTime();
    this.onFriendDictChange(false);
  }

  private stateOf(userId: string): HeartState {
    return this.hearts.value[userId] ?? {};
  }

  private onUpdateFriend(): void {
    for (const record of Object.values(this.friendDict)) record.state = this.stateOf(record.userId);
    this.onFriendDictChange();
  }

  protected onFriendDictChange(tells = true): void {
    this.recount();
    if (tells) dispatchEvent(evtd.FRIEND_LIST_CHANGE);
  }

  protected recount(): void {
    this.friendCount.value = Object.keys(this.friendDict).length;
  }

  doRemoveFriend(userIds: string[], answer: Answer): void {
    requestEachOnce(route.friendRemove, { ids: userIds }, (reply) => {
      if (!reply.code) {
        for (const id of userIds) delete this.friendDict[id];
        this.onFriendDictChange();
      }
      answer(reply);
    });
  }

  // Applications

  requestApply(failed: Answer): void {
    network.request(route.friendApplyList, {}, (reply) => {
      if (reply.code) {
        failed(reply);
        return;
      }
      const { data = [] } = reply;
      this.applyDict = byId(data.map((id) => [id, 1]));
      this.applyCount.value = data.length;
      dispatchEvent(evtd.FRIEND_APPLY_CHANGE);
    });
  }

  onPushApply(userId: string): void {
    this.applyDict[userId] = 1;
    this.applyCount.value++;
    dispatchEvent(evtd.FRIEND_APPLY_CHANGE);
  }

  /** Somebody has answered an application of the player: his own, if there was one, is settled too. */
  doApplyDictSend(userId: string): void {
    delete this.applyDict[userId];
    this.requestApply(noop);
    this.requestFriend(0, noop);
    if (this.applyCount.value > 0) this.applyCount.value--;
  }

  doApplyFriend(userIds: string[], answer: Answer<ReplyTo<typeof route.friendApply>>): void {
    requestEachOnce(route.friendApply, { ids: userIds }, answer);
  }

  doFriendYes(userIds: string[], answer: (reply: ReplyTo<typeof route.friendYes>, accepted: number) => unknown): void {
    requestEachOnce(route.friendYes, { ids: userIds }, (reply) => {
      const accepted = reply.code ? [] : userIds.filter((id, i) => reply.result?.[i] === 0 && id in this.applyDict);
      for (const userId of accepted) {
        this.friendDict[userId] = { userId, real: false, user: dbUserBasic.get(userId, false), state: {} };
      }
      if (!reply.code) {
        this.settle(accepted);
        this.onFriendDictChange();
      }
      answer(reply, accepted.length);
    });
  }

  doFriendNo(userIds: string[], answer: Answer): void {
    requestEachOnce(route.friendNo, { ids: userIds }, (reply) => {
      if (!reply.code) this.settle(userIds);
      answer(reply);
    });
  }

  private settle(applicants: readonly string[]): void {
    for (const id of applicants) delete this.applyDict[id];
    this.applyCount.value = Object.keys(this.applyDict).length;
    dispatchEvent(evtd.FRIEND_APPLY_CHANGE);
  }

  // Players who are blocked. Whoever changes the list says so: `evtd.FRIEND_BLACKLIST_CHANGE`.

  doAddBlack(userId: string): void {
    if (this.isBlack(userId)) return;
    this.blocked.add(userId);
    this.blackList.push(userId);
    this.storeBlackList();
  }

  doRemoveBlack(userId: string): void {
    if (!this.blocked.delete(userId)) return;
    this.blackList.splice(this.blackList.indexOf(userId), 1);
    this.storeBlackList();
  }

  private storeBlackList(): void {
    kuser.setData(BLACK_LIST, this.blackList);
    this.blackCount.value = this.blackList.length;
  }
}

/** What came of a request about players: the first result counts. `done` says that it has worked, else its code says why not. */
export function tellOutcome(
  { code: failure, result }: ReplyTo<typeof route.friendApply>,
  done: number,
  ...args: unknown[]
): boolean {
  if (failure) return false; // told already
  const outcome = result?.[0] ?? code.FAIL;
  if (outcome) dispatchEvent(evtd.ERROR, outcome);
  else showMessage(done, ...args);
  return !outcome;
}
