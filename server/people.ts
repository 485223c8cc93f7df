/** All forms of a hero are one person. */
import type { PlayerDocument } from '#framework/protocol';
import { getOrginCid } from '#hero/origin';
import type { HeroRecord } from '#items/records';
import { heroOf } from './wearing.ts';

export function personOf(document: PlayerDocument, sid: string): number | undefined {
  // Undefined when the player has no hero under this `sid`, so two unknown heroes compare as
  // equal; check for undefined before comparing.
  const hero = heroOf(document, sid);
  return hero && getOrginCid(hero.cid);
}

/** Who fights in each team. */
export const teamsOf = (document: PlayerDocument): HeroRecord[][] =>
  Object.values(document.embattle.main_1 ?? {}).map((team) =>
    Object.keys(team).flatMap((sid) => heroOf(document, sid) ?? []),
  );

/**
 * A `sid` without a hero is left out, so the list may be shorter than the record and an index in
 * it is no slot.
 */
export const assistsOf = (document: PlayerDocument): HeroRecord[] =>
  Object.keys(document.assist.main_1 ?? {}).flatMap((sid) => heroOf(document, sid) ?? []);
