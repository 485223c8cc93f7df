/** What can be chosen: how it is called, and in which order it lies there. */

import { sortGem, sortHero, sortRunic } from '#items/bag/sorting';
import type { HeroRecord } from '#items/records';
import type { Thing } from '../bag/pages.ts';
import { Picked } from '../bag/widgetInventorySelect.ts';
import { armorWearSortFun, type Piece } from '../equipment/orders.ts';
import type { MyHero } from '../own/myHero.ts';

export type PickedKind = (typeof Picked)[keyof typeof Picked];
/** Heroes are given as such, all else as records of the bag. */
export type Entry = MyHero | Thing;

export const recordOf = (entry: Entry): Thing => ('data' in entry ? (entry.data as HeroRecord as Thing) : entry);

interface Kind {
  title: [key: string, fallback: string];
  order(a: Thing, b: Thing): number;
}

export const kinds: Readonly<Record<PickedKind, Kind>> = {
  [Picked.hero]: { title: ['lbSelectHero', '选择英雄'], order: sortHero },
  [Picked.armor]: { title: ['lbSelectEquip', '选择装备'], order: (a, b) => armorWearSortFun(a as Piece, b as Piece) },
  [Picked.runic]: { title: ['lbSelectRune', '选择符文'], order: sortRunic },
  [Picked.gem]: { title: ['lbSelectGemstone', '选择宝石'], order: sortGem },
};
