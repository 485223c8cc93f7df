/** What this floor, and those from here up to the features, ask of the managers above them. */
import type { DataSource } from '#framework/values/dataSource';
import type { LeaderBoard } from './boards/leaderBoard.ts';
import type { Friendship } from './friendship.ts';

declare module '#framework/kuser' {
  interface Above {
    friend: Friendship;
    recharge: {
      /** the subscription cards that run now */
      getBuyCard(): number[];
    };
    /** ladders, by their kinds */
    training?: {
      readonly leadBoards: Readonly<Record<number, LeaderBoard>>;
      /** what each opens with */
      readonly opens: Readonly<Record<number, string>>;
    };
    recruit: {
      /** the player has ever had the hero, in whatever form */
      hasHeroHandbook(itemId: number): boolean;
      /** heroes whose first coming still brings something */
      readonly upHandbook: DataSource<number>;
    };
  }
}
