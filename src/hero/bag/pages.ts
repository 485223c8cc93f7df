/**
 * The pages of the bag, and what lies in their cells.
 *
 * @namespace inventory
 */

import { kuser } from '#framework/kuser';
import type { DataSource } from '#framework/values/dataSource';
import { sortArmor, sortHero, sortItem, sortRunic } from '#items/bag/sorting';
import { splitItem } from '#items/bag/splitItem';
import type { AnyRecord, Listed } from '#items/records';
import { checkIsWear } from '#ui/rows/wearing';

export enum InventoryPage {
  item = 1,
  hero = 2,
  armor = 3,
  runic = 4,
}

export type Thing = Listed<AnyRecord>;
/** Empty ones hold nothing. */
export type Cells = readonly (Thing | null)[];

const COLUMNS = 5;
const LEAST = 35;

const sources = {
  [InventoryPage.item]: () => kuser.inventory.itemGeneralList,
  [InventoryPage.hero]: () => kuser.inventory.itemHeroList,
  [InventoryPage.armor]: () => kuser.inventory.itemArmorList,
  [InventoryPage.runic]: () => kuser.inventory.itemRunicList,
};

export const sourceOf = (page: InventoryPage): DataSource<readonly Thing[]> =>
  sources[page]() as unknown as DataSource<readonly Thing[]>;

const orders = {
  [InventoryPage.item]: sortItem,
  [InventoryPage.hero]: sortHero,
  [InventoryPage.armor]: sortArmor,
  [InventoryPage.runic]: sortRunic,
};

/** What heroes can wear can be hidden while they do. */
export const hasWorn = (page: InventoryPage): boolean => page >= InventoryPage.armor;

export const padded = (things: Cells, count = LEAST): Cells => [
  ...things,
  ...Array.from({ length: Math.max(0, count - things.length) }, () => null),
];

/** The page is as long as it would be with everything. */
export function cellsOf(page: InventoryPage): Cells {
  const stacks = sourceOf(page)
    .value.flatMap((thing) => splitItem(thing))
    .sort(orders[page]);
  const hidesWorn = hasWorn(page) && !!kuser.inventory.flagNoShowWear.value;
  const shown = hidesWorn ? stacks.filter((thing) => !checkIsWear(thing)) : stacks;
  return padded(shown, Math.max(LEAST, Math.ceil(stacks.length / COLUMNS) * COLUMNS));
}
