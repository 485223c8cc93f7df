/** The shortest way through a board of the maze, for who may turn its slabs. */
import { anchorOf, canTurn, type Slab, shownType, stepBetween } from '#modes/maze/geometry';
import { Cell } from '#modes/maze/rows';

const TURNS = [0, 1, 2, 3];

interface Board {
  slabs: readonly Slab[];
  isMasterBeaten: boolean;
  isSecret?: boolean;
}

/** Who steps on one of these is on the next layer, or outside. */
const leadsAway = ({ td }: Slab, isMasterBeaten: boolean): boolean =>
  shownType(td, isMasterBeaten) === Cell.STAIRS || td.type === Cell.SECRET_EXIT;

/** With how each slab has to lie when he steps on it; nothing when no way leads there. */
export function wayBetween({ slabs, isMasterBeaten, isSecret = false }: Board, from: Slab, goal: Slab) {
  const keyOf = ({ td, rotation }: Slab) => `${td.row} ${td.col} ${rotation}`;
  const seen = new Set([keyOf(from)]);
  const ways: [at: Slab, way: Slab[]][] = [[from, []]];
  for (const [at, way] of ways) {
    if (way.length && at.td === goal.td) return way;
    for (const slab of slabs) {
      if (slab.td === at.td || (leadsAway(slab, isMasterBeaten) && slab.td !== goal.td)) continue;
      const rotations = canTurn(slab.td.type, isSecret) ? TURNS : [slab.rotation];
      for (const rotation of rotations) {
        const to = { td: slab.td, rotation };
        const around = slabs.map((one) => (one.td === slab.td ? to : one.td === at.td ? at : one));
        if ('code' in stepBetween(around, at, to)) continue;
        const next = anchorOf(around, to);
        if (seen.has(keyOf(next))) continue;
        seen.add(keyOf(next));
        ways.push([next, [...way, next]]);
      }
    }
  }
  return undefined;
}
