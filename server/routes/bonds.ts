/** Which bonds between heroes count, and between a hero and his weapon. */
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { getOrginCid } from '#hero/origin';
import type { FetterRow } from '#hero/rows';
import type { HeroRecord } from '#items/records';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { oneOf, whole } from '#server/checks';
import { assistsOf, teamsOf } from '#server/people';

/**
 * Heroes are compared by their origin, since the cid of a record can differ from the person that a
 * bond names.
 */
const isOneOf = (heroes: readonly HeroRecord[], person: number) =>
  heroes.some(({ cid }) => getOrginCid(cid) === person);

/** Whether the partner stands by him, or he wears the piece and has the stars for it. */
function isMet(document: PlayerDocument, person: number, { hids, equip }: FetterRow): boolean {
  // Only teams in which he stands himself matter; if there are none, no bond of his is met.
  const teams = teamsOf(document).filter((team) => isOneOf(team, person));
  // The partner, second in hids, has to be in the same team or among the assists; standing in
  // another team is not enough. A bond with hids is settled here, and equip is not looked at.
  if (hids?.length) return teams.some((team) => isOneOf([...team, ...assistsOf(document)], hids[1]));
  const himself = teams.flat().find(({ cid }) => getOrginCid(cid) === person);
  if (!equip || !himself) return false;
  const [tier, piece] = equip;
  // The tier comes from the row for his quality and stars; without such a row it counts as 0.
  const step = table.getFromGroup('heroStar', table.get('item', himself.cid).quality, himself.star, null);
  return (
    (step?.star ?? 0) >= tier && Object.values(himself.armors).some((sid) => document.inventory[sid]?.cid === piece)
  );
}

export default {
  [route.enableFetter]: answer({ cid: whole, fid: whole, st: oneOf(0, 1) }, ({ payload, document }) => {
    const { cid, fid, st } = payload;
    const person = getOrginCid(cid);
    const bond = table.getFromGroup('fetter', person, fid, null);
    // Switching a bond off asks only that it exists, while switching it on asks that it is met
    // now.
    if (!bond || (st && !isMet(document, person, bond))) return { code: code.FAIL };
    // Kept under the origin, so whichever cid of the person is sent reaches the same switches. His
    // other bonds stay as they are.
    document.fettEn[person] = { ...document.fettEn[person], [fid]: !!st };
    return {};
  }),
} satisfies Routes;
