/** How often a player may still sweep the tower today for nothing. */
import type { PlayerDocument } from '#framework/protocol';
import { privilegesOf } from './privileges.ts';

export const sweepsLeft = (document: PlayerDocument, now: number): number =>
  (privilegesOf(document, now)('killGeneralSweepFree') ?? 0) - (document.counter.today.killGeneralSweepFree ?? 0);
