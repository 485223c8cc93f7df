/** How far the ready accounts are in the season of the training ladders in which the server starts. */
import type { LadderKind } from '#modes/training/ladders';

interface Past {
  wins: number;
  /** boxes that he has emptied */
  claimed?: number;
  /** of those whom he was dealt */
  beaten?: number;
}

/** By user id. */
export const ladderPasts: Record<string, Partial<Record<LadderKind, Past>> | undefined> = {
  '100001': { 1: { wins: 4, beaten: 1 } },
  '100002': {
    1: { wins: 7, claimed: 2 },
    2: { wins: 5, claimed: 1, beaten: 1 },
    3: { wins: 6, claimed: 1, beaten: 2 },
  },
};
