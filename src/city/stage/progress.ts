/** How far the player is on a line of the stage ladder. A document that lacks the line has him at its beginning. */
import { kuser } from '#framework/kuser';
import { LINE_PATHS, type StageLine } from './lines.ts';
import type {} from './requests.ts';

export interface Progress {
  /** the stage to fight next */
  stageId: number;
  /** that one is passed too, and the player waits for the next county */
  isPassLast: boolean;
}

export function progressOf(line: StageLine): Progress {
  const { stageId = 1, isPassLast = false } = kuser.remote.fetch(LINE_PATHS[line]) ?? {};
  return { stageId, isPassLast };
}

/** Tells when all of a reply is known: either half of the progress alone names a wrong stage. */
export const progressSource = (line: StageLine) => kuser.remote.source(LINE_PATHS[line]);
