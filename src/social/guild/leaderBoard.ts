/** @namespace pve */
import { kuser } from '#framework/kuser';
import { network } from '#net/network';
import { route } from '#net/route';
import type { LadderEntry } from '#player/boards/records';

declare module '#framework/kuser' {
  interface User {
    corpsPower: LeaderBoard;
    corpsLevel: LeaderBoard;
  }
}

/** A guild's place, as the rows show it. */
export interface GuildPlace extends LadderEntry {
  board?: string;
}

type Told = readonly GuildPlace[] | Readonly<Record<string, GuildPlace>>;

/** A board on which guilds stand. */
export class LeaderBoard {
  topLadder: readonly GuildPlace[] = [];
  /** that of the player's own guild */
  myLadder: readonly GuildPlace[] = [];

  constructor(readonly board: string) {}

  /** The age is what callers would be content with: the board is always asked. */
  request(_maxAgeSec: number, done: () => unknown): void {
    network.request(route.queryLeaderboard, { board: this.board }, ({ code, top = [], mine = [] }) => {
      if (!code) {
        this.topLadder = Object.values<GuildPlace>(top as Told);
        this.myLadder = Object.values<GuildPlace>(mine as Told);
      }
      kuser.setCallLater(done);
    });
  }

  queryLadder(guildId: string): GuildPlace | undefined {
    return this.myLadder.find(({ uid }) => uid === guildId);
  }

  /** Places that nobody holds yet. */
  fillRank(places: (GuildPlace | null)[], count: number): void {
    while (places.length < count) places.push(null);
  }
}
