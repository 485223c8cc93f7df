import { kuser } from '#framework/kuser';
import type { LadderKind, LadderRecord, Rival } from './ladders.ts';

/** How the player is doing this season. */
export const recordOf = (type: LadderKind): LadderRecord | undefined => kuser.remote.data.training?.[type];

/** What he was told of a rival whom he was dealt. */
export const rivalOf = (type: LadderKind, uid: string): Rival => recordOf(type)?.enemyDict[uid] ?? { score: 0 };
