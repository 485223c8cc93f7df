/** What refining and breaking through take: things of the bag, and other pieces. */
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import type { Material } from '#items/cells/materialCells';
import type { ItemCount } from '#ui/rows/items';
import { checkIsWear } from '#ui/rows/wearing';
import type { Piece } from '../equipment/orders.ts';

export interface Needed extends Material {
  /** the player chooses which piece it is */
  isSelect?: boolean;
  /** the chosen piece */
  sid?: string;
  hideName: true;
  colorTier: 2;
}

export type Used = Record<string, number>;

const TOO_LITTLE = 0xae0a22;
const look = { hideName: true, colorTier: 2 } as const;

/** Of gold only the price is told. */
const countOf = (cid: number, held: number, needed: number) =>
  cid === def.ITEM_GOLD ? num2str(needed) : `${num2str(held)}/${num2str(needed)}`;

/** `enough`: the colour of what can be paid. */
export const thingsOf = (cost: readonly ItemCount[], enough: number): Needed[] =>
  cost.map(([cid, cnt]) => {
    const held = kuser.inventory.countItem(cid);
    const isBuy = held >= cnt;
    const color = isBuy ? enough : TOO_LITTLE;
    return { cid, cdata: table.get('item', cid), cnt, cntLast: countOf(cid, held, cnt), color, isBuy, ...look };
  });

// Refining takes pieces of a quality, which the player may choose himself

export const filled = ({ sid, cid, cdata }: Piece, enough: number): Needed => ({
  ...{ sid, cid, cdata, cntLast: '1/1', color: enough, isBuy: true, isSelect: true },
  ...look,
});

/** The cheapest of those that nobody needs, each only once; places for which there is none stay empty. */
export function piecesOf(
  piece: Piece,
  [quality, count]: readonly [quality: number, count: number],
  enough: number,
): Needed[] {
  const used: Used = { [piece.sid]: 1 };
  return Array.from({ length: count }, () => {
    const [material] = kuser.armorManager.getCostArmors(quality, used);
    if (!material)
      return { quality, slot: piece.cdata?.slot, color: TOO_LITTLE, isBuy: false, isSelect: true, ...look };
    used[material.sid] = (used[material.sid] ?? 0) + 1;
    return filled(material, enough);
  });
}

// Breaking through takes pieces of the same kind

/** Their sids, one for each piece, the least enhanced first. */
export function copiesOf({ sid, cid }: Piece): string[] {
  return Object.values(kuser.armorManager.armorData)
    .filter((copy) => copy.cid === cid && !checkIsWear(copy) && !copy.refineLevel && !copy.breachLv)
    .sort((a, b) => a.enhanceLevel - b.enhanceLevel)
    .flatMap((copy) => Array.from({ length: copy.cnt - (copy.sid === sid ? 1 : 0) }, () => copy.sid));
}

export function copiesNeeded({ cid, cdata }: Piece, held: number, needed: number, enough: number): Needed {
  const isBuy = held >= needed;
  const color = isBuy ? enough : TOO_LITTLE;
  return { cid, cdata, cntLast: `${held}/${needed}`, color, isBuy, ...look };
}
