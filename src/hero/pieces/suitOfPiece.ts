/** The suit that a piece belongs to, and what of it the piece's wearer wears. */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { NOBODY } from '#items/records';
import type { SuitStep } from '../parts/suits.ts';
import { checkArmorSuit, wornPieces } from '../properties/armorProps.ts';
import type { ArmorSuitRow } from '../rows.ts';

interface Piece {
  cid: number;
  heroSid?: string;
}

export interface WornSuit {
  row: ArmorSuitRow;
  steps: SuitStep[];
  /** those of its pieces that are worn together with this one */
  worn: number[];
}

export function suitOfPiece({ cid, heroSid = NOBODY }: Piece): WornSuit | undefined {
  const row = Object.values(table.getAll('armorSuit') ?? {}).find(({ equips }) => equips.includes(cid));
  if (!row) return undefined;
  const wearer = kuser.heroManage.heroes[heroSid]?.otherHero ?? {};
  const [, count = 0] = checkArmorSuit(wearer).find(([id]) => id === row.id) ?? [];
  return {
    row,
    steps: row.props.map(([needed, heroProp]) => ({ count: needed, heroProp, isState: count >= needed })),
    worn: wornPieces(wearer).flatMap((piece) => (row.equips.includes(piece.cid) ? piece.cid : [])),
  };
}
