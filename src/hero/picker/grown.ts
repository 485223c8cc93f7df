/** Who can begin anew, be taken apart, or be given to the altar. */

import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { sortHero, sortRunic_2 } from '#items/bag/sorting';
import { checkNoWearing } from '#ui/rows/wearing';
import { Picked } from '../bag/widgetInventorySelect.ts';
import { armorWearSortFun_2, type Piece } from '../equipment/orders.ts';
import { growing } from '../growth/refunds.ts';
import type { MyHero } from '../own/myHero.ts';
import type { Unit } from './severalPicker.ts';

/** What the choice is for. */
export enum Purpose {
  reborn = 1,
  decompose,
  altar,
}

export type GrownKind = typeof Picked.hero | typeof Picked.armor | typeof Picked.runic;

const own = (): Unit[] => (Object.values(kuser.heroManage.heroes) as MyHero[]).map(({ data }) => data as Unit);
const fights = (sid: string): boolean => kuser.embattle.engagedHeroSids.includes(sid);

/**
 * Functions instead of lists, so each call reads what the player owns at that moment.
 */
const grown: Readonly<Record<GrownKind, () => Unit[]>> = {
  [Picked.hero]: () => own().filter(growing[ITEM_CLASS.Hero].hasGrown),
  [Picked.armor]: () =>
    (Object.values(kuser.armorManager.armorData) as Unit[]).filter(growing[ITEM_CLASS.EQUIP].hasGrown),
  [Picked.runic]: () =>
    (kuser.inventory.itemRunicList.value as unknown as Unit[]).filter(growing[ITEM_CLASS.Runic].hasGrown),
};

/** Nobody who assists can be taken apart either, since the server keeps him. */
const apartable = (): Unit[] =>
  own()
    .filter(({ sid, isLock, cdata }) => !fights(sid) && !isLock && !!cdata?.apart)
    .filter(({ sid }) => !kuser.heroManage.heroes[sid].dsIsAssist.value);

const classes = { [Picked.hero]: ITEM_CLASS.Hero, [Picked.armor]: ITEM_CLASS.EQUIP, [Picked.runic]: ITEM_CLASS.Runic };

/** Each unit of a stack is offered as one untouched thing. */
function offered(kind: GrownKind): Unit[] {
  const records = Object.keys(kuser.remote.fetch('inventory', {})).map((sid) => kuser.inventory.getItem(sid) as Unit);
  return records
    .filter(({ sid, cid, cdata, isLock, heroSid }) => {
      // The check for fighters runs for all kinds, but can only strike the sids of engaged heroes.
      const isFree = !isLock && checkNoWearing(heroSid) && !fights(sid);
      return cdata?.class === classes[kind] && isFree && !!table.get('talentAltar', cid, null);
    })
    .map((record) => {
      const { sid, cid, cdata, cnt } = record;
      // A stack of five stays one entry with `cnt` 5, cut down to a few fields and level 1. A
      // single thing keeps its whole record, with whatever has been grown on it.
      return cnt > 1 ? ({ sid, cid, cdata, cnt, level: 1 } as Unit) : record;
    });
}

/**
 * `PanelReborn` fills its list from here, and `Choice` asks again later to drop sids that are no
 * longer offered. Both must use the same kind and purpose, or a valid choice would be lost.
 */
export function grownUnits(kind: GrownKind, purpose: Purpose): Unit[] {
  if (purpose === Purpose.altar) return offered(kind);
  if (purpose === Purpose.reborn) return grown[kind]();
  // Only heroes can be taken apart; other kinds give an empty list. The copy carries `cnt` 1
  // because `Choice` counts down by it, and the player's own record stays as it is.
  return kind === Picked.hero ? apartable().map((hero) => ({ ...hero, cnt: 1 })) : [];
}

export const orders: Readonly<Record<GrownKind, (a: Unit, b: Unit) => number>> = {
  [Picked.hero]: sortHero,
  [Picked.armor]: (a, b) => armorWearSortFun_2(a as Piece, b as Piece),
  [Picked.runic]: sortRunic_2,
};
