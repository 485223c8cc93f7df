/** Masters: the lowest of six pieces says how far a hero has come. */
import { table } from '#framework/table';
import { getPropStr } from '#ui/texts/propertyTexts';
import { ATTRIBUTENAMEARR } from '../equipment/attributeNames.ts';
import type { Attribute } from '../parts/attributes.ts';
import type { ArmorMasterRow } from '../rows.ts';

/** Group of the table, and which level of the pieces counts. */
export enum Master {
  enhance = 1,
  refine = 2,
}

/** Nobody is one yet, and the table need not say so. */
const NONE = { level: 0, equipLevel: 0 };

/** The one that the lowest level reaches, and the next; at the top the same one again. */
export function masterRows(type: Master, lowest: number): [now: ArmorMasterRow, next: ArmorMasterRow] {
  const rows = Object.values(table.getGroup('armorMaster', type) ?? {}).map((row) => ({ ...NONE, ...row }));
  const reached = rows.filter(({ equipLevel }) => equipLevel <= lowest);
  const now = reached.reduce<ArmorMasterRow>((best, row) => (row.equipLevel > best.equipLevel ? row : best), NONE);
  return [now, rows.find(({ level }) => level === now.level + 1) ?? now];
}

/** Both kinds of attack and defence are alike: one of each is told. */
export const attributesOfMaster = (row: ArmorMasterRow): Attribute[] =>
  ATTRIBUTENAMEARR.filter(([key]) => !key.includes('mag')).map(([key, icon]) => [
    icon,
    getPropStr(key, row[key] ?? 0),
    1,
  ]);
