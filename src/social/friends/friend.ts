/** @namespace friend */
import { clock } from '#engine/clock';
import { above, kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import type { Answer } from '#net/reply';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Friendship } from '#player/friendship';
import { lasting, lastingWatch } from '#player/lasting';
import { getCurrPrivilege } from '#player/privilege';
import { type FriendRow, RowType } from './rows.ts';

declare module '#framework/kuser' {
  interface User {
    friend: Friend;
  }
}

const OWN_LIST_FULL = 4002;
const OTHER_LIST_FULL = 4013;

/** The player's friends, and the hearts that they send each other every day. */
export class Friend extends Friendship {
  /** friends to whom a heart can be given */
  readonly upGive = new DataSource(0);
  /** hearts that can be claimed today */
  readonly upReceive = new DataSource(0);
  readonly upFetch = lasting(new Compose([this.upGive, this.upReceive], ([give, receive]) => give + receive));
  readonly up = lasting(new Compose([this.applyCount, this.upFetch], ([applied, hearts]) => applied + hearts));
  /** players whom the pop-up still recommends */
  readonly recommendCount = new DataSource(0);
  /** friends who are chosen to be let go */
  readonly removeCount = new DataSource(0);
  friendList: FriendRow[] = [];

  constructor() {
    super();
    kuser.redot.friend = this.up;
    lastingWatch(kuser.remote.source('stat.receiveHeartCount', 0), () => this.recount(), false);
  }

  /** Given today. */
  get giveHeartCount(): number {
    return kuser.remote.fetch('stat.giveHeartCount', 0);
  }

  /** Claimed today. */
  get receiveHeartCount(): number {
    return kuser.remote.fetch('stat.receiveHeartCount', 0);
  }

  /** What hearts bring. It comes back with time, so the chapel counts it. */
  get heartCount(): DataSource<number> {
    return above.interiorManger.upPrestige.dsCounter;
  }

  /** So many friends he may have now. */
  get friendMax(): number {
    return getConst('FRIEND_MAX', 0) + (getCurrPrivilege().get('friendAdd') ?? 0);
  }

  get couldClaimHeart(): boolean {
    return this.receiveHeartCount < getConst('FRIEND_RECEIVE_HEART_MAX', 0);
  }

  protected override recount(): void {
    super.recount();
    const friends = Object.values(this.friendDict);
    this.friendList = friends.map((friendData) => ({ userId: friendData.userId, type: RowType.friend, friendData }));
    const waiting = friends.filter(({ state }) => (state.receiveHeart ?? 0) > 0);
    this.upReceive.value = this.couldClaimHeart ? waiting.length : 0;
    this.upGive.value = friends.filter(({ state }) => couldGive(state)).length;
  }

  /** Without ids to every friend. */
  doGiveHeart(ids: string[] | null, answer: Answer): void {
    requestEachOnce(route.friendGiveHeart, { ids }, (reply) => {
      if (!reply.code) this.onFriendDictChange();
      answer(reply);
    });
  }

  doClaimHeart(ids: string[] | null, answer: Answer): void {
    requestEachOnce(route.friendClaimHeart, { ids }, (reply) => {
      if (!reply.code) this.onFriendDictChange();
      clock.callLater(answer, null, reply);
    });
  }

  /** That a list is full, if one of the codes says so. */
  applyCode(codes: readonly number[] = []): number | undefined {
    return codes.find((code) => code === OWN_LIST_FULL || code === OTHER_LIST_FULL);
  }
}

/** Whoever has no state yet has been given nothing today. */
export const couldGive = (state: FriendRow['friendData']['state'] = {}): boolean =>
  !Object.keys(state).length || (state.giveHeart ?? 0) > 0;
