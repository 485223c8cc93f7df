/** Players whom the player has brought into the game, and what he gets for them. */
import type { ItemCount } from '#ui/rows/items';

interface InviteQuestRow {
  /** so many have to come */
  count: number;
  /** what each of them has to reach */
  value: readonly number[];
  fixedReward: readonly ItemCount[];
}

/** How many have come, or -1 once the reward is claimed. */
export type InviteProgress = readonly [progress: number];

/** By the quest's id. */
export type InviteQuests = Readonly<Record<string, InviteProgress>>;

declare module '#framework/tables' {
  interface Tables {
    inviteQuest: InviteQuestRow;
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    inviteQuest?: InviteQuests;
  }
  interface Requests {
    'game.handler.claimInviteQuest': { ask: { id: string }; reply: { reward?: ItemCount[] } };
    'game.handler.bindInviteCode': { ask: { code: string }; reply: object };
  }
}
