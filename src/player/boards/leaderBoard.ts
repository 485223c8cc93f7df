/**
 * One board of the game server, by its key. The model makes those that every player has; a feature makes its own:
 *
 *     const board = new LeaderBoard('star');
 *     board.request(0, () => (this.lsRank.data = board.topLadders));   // each entry with its owner's card
 *
 * @namespace com
 */
import { kuser } from '#framework/kuser';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { network } from '#net/network';
import type { ReplyTo } from '#net/reply';
import { route } from '#net/route';
import { lasting } from '../lasting.ts';
import { dbUserBasic, type UserBasic } from '../records/playerRecords.ts';
import type { LadderEntry } from './records.ts';

declare module '#framework/kuser' {
  interface User {
    levelBoard: LeaderBoard;
    powerBoard: LeaderBoard;
    worldStageBoard: LeaderBoard;
    worldStageBoard2: LeaderBoard;
    gladiatorBoard: LeaderBoard;
    gladiatorBoard2: LeaderBoard;
    titleRankBoard: LeaderBoard;
    historyDungeonBoard1: LeaderBoard;
    historyDungeonBoard2: LeaderBoard;
    killGeneralBoard1: LeaderBoard;
    killGeneralBoard2: LeaderBoard;
    /** on which heroes stand */
    bestHeroBoard: LeaderBoard;
  }
}

/** An entry as the rows show it. */
export interface Ladder extends LadderEntry {
  board?: string;
  user?: UserBasic;
  /** the text that shows its score */
  vstrid?: string;
}

/** Nobody needs to know when there is none. */
const SILENT = 'crossbattle';

/** Any card will do. */
const ANY_AGE = -1;

export class LeaderBoard {
  topLadders: readonly Ladder[] = [];
  /** the player's own */
  myLadders: readonly Ladder[] = [];
  /** whether somebody stands first; hoped for until the first answer */
  readonly hasFirst = new DataSource(true);
  /** the first one can still be worshipped today */
  readonly redot: Compose<boolean>;

  constructor(readonly board: string) {
    const worshipped = kuser.remote.source(`worship.${board}`, false);
    this.redot = lasting(new Compose([this.hasFirst, worshipped], ([hasFirst, isDone]) => hasFirst && !isDone));
  }

  /** The places alone. The age is what callers would be content with: the board is always asked. */
  requestRank(_maxAgeSec: number, done: () => unknown): void {
    this.query(done, done);
  }

  /** The places, with their owners' cards. */
  request(_maxAgeSec: number, done: () => unknown): void {
    this.query(
      () =>
        this.requestData(
          this.entries().map(({ uid }) => uid),
          done,
        ),
      done,
    );
  }

  /** Gives each entry the card of its owner. */
  requestData(uids: readonly string[], done: () => unknown): void {
    dbUserBasic.request(uids, ANY_AGE, () => {
      for (const entry of this.entries()) {
        entry.board = this.board;
        entry.user = dbUserBasic.get(this.getUserId(entry.uid));
      }
      done();
    });
  }

  /** Hears only a success. */
  requestUidsScore(uids: string[], done: (result: readonly LadderEntry[] | undefined) => unknown): void {
    network.request(route.queryLeaderBoardByUids, { board: this.board, uids }, ({ code, result }) => {
      if (!code) done(result);
    });
  }

  /** The player's own place. */
  queryLadder(userId: string): Ladder | undefined {
    return this.myLadders.find(({ uid }) => this.getUserId(uid) === userId);
  }

  /** Whose entry it is. */
  getUserId(uid: string): string {
    return uid;
  }

  private entries(): Ladder[] {
    return [...this.topLadders, ...this.myLadders];
  }

  private query(done: () => unknown, failed: () => unknown): void {
    network.request(route.queryLeaderboard, { board: this.board }, (reply) => {
      if (reply.code) {
        if (this.board === SILENT) reply.code = 0;
        kuser.setCallLater(failed);
        return;
      }
      this.take(reply);
      done();
    });
  }

  private take({ top = [], mine = [] }: ReplyTo<typeof route.queryLeaderboard>): void {
    this.topLadders = top;
    this.hasFirst.value = top.length > 0;
    this.myLadders = mine;
  }
}
