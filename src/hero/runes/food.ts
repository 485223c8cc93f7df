/** What can be fed to a rune: one entry for each unit. */
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import type { AnyRecord, Listed } from '#items/records';
import { checkIsWear } from '#ui/rows/wearing';
import { foodExp } from '../growth/runeLevels.ts';
import { unitsOf } from '../picker/units.ts';

export interface Food {
  sid: string;
  thing: Listed<AnyRecord>;
  /** what it gives */
  gives: number;
  isSelect: boolean;
}

export const isRune = ({ thing }: Food): boolean => thing.cdata.class === ITEM_CLASS.Runic;

const byOrder = ({ thing: a }: Food, { thing: b }: Food): number =>
  b.cdata.class - a.cdata.class || a.cdata.quality - b.cdata.quality || Number(a.sid) - Number(b.sid);

/** Nothing that is worn, has a rank or is dear; and one of the rune's own stack is the rune itself. */
export function foodFor(runeSid: string): Food[] {
  const { itemRunicExpList, itemRunicList } = kuser.inventory;
  const dearest = getConst('RUNIC_CONSUME_QUALITY', 4);
  const runes = itemRunicList.value.filter(
    (rune) => !checkIsWear(rune) && !rune.order && rune.cdata.quality <= dearest,
  );
  const things: Listed<AnyRecord>[] = [...itemRunicExpList.value, ...runes];
  return unitsOf(things, (thing) => thing, { [runeSid]: 1 })
    .map((thing): Food => ({ sid: thing.sid, thing, gives: foodExp(thing), isSelect: false }))
    .sort(byOrder);
}
