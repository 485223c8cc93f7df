/**
 * The gems that nobody wears, and what can be made of them.
 *
 * @namespace gem
 */
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import { director } from '#framework/director';
import { addEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { lasting, lastingWatch } from '#player/lasting';
import { checkIsOpen } from '#ui/locks';
import type { ItemRow } from '#ui/rows/items';
import { checkIsWear } from '#ui/rows/wearing';
import { COMPOUND_NUM } from './materials.ts';
import { PanelGemCompound } from './panelGemCompound.ts';

declare module '#framework/kuser' {
  interface User {
    gemManager: GemManager;
  }
}

type Counts = Readonly<Record<string, number>>;

/**
 * Keeps three tallies in step with the bag: spare gems, what can be made by gem, and what can be
 * made by kind. Each change of the gem list leads to `count`, which works them out anew from
 * `gemTabJson`.
 */
export class GemManager {
  /** by kind, the lowest level first */
  gemTabJson: Record<string, ItemRow[]> = {};
  readonly slotIds: readonly number[] = Object.values(table.getAll('gemSlot') ?? {}).map(({ id }) => id);

  /** by gem, how many nobody wears */
  readonly gemCount = new DataSource<Counts>({});
  /** how many can be made now: by gem, of none that cannot be made, and by kind */
  readonly upCompound = new DataSource<Counts>({});
  /**
   * Counts the different gems of a kind that can be made, not the pieces: nine gems that make two
   * of the next one add 1 here and 2 in `upCompound`.
   */
  readonly upTypeCompound = new DataSource<Counts>({});
  /**
   * 1 while at least one gem can be made, else 0. It is built from `upCompound`, which must
   * therefore be declared above it.
   */
  readonly upMain = lasting(
    new Translate(this.upCompound, (makeable: Counts) => Number(Object.keys(makeable).length > 0)),
  );

  /**
   * The table of kinds is filled before the watch starts, because `count` walks through it.
   */
  constructor() {
    this.initGemItemData();
    lastingWatch(kuser.inventory.itemGemList, () => this.count());
    addEventListener(def.OPEN_GEMCOMPOUND, () => {
      if (checkIsOpen(def.OpenKey.Gem)) director.scene.push(new PanelGemCompound());
    });
  }

  /**
   * Starts from an empty table, so calling it again does not double the rows. Rows without a type
   * go under kind 0.
   */
  initGemItemData(): void {
    const rows = Object.values(table.getAll('item') ?? {}).filter((row) => row.class === ITEM_CLASS.Gem);
    this.gemTabJson = {};
    for (const row of rows) {
      const kind = row.type ?? 0;
      this.gemTabJson[kind] ??= [];
      this.gemTabJson[kind].push(row);
    }
    for (const kind of Object.values(this.gemTabJson)) kind.sort(this.sortGem);
  }

  sortGem(a: ItemRow, b: ItemRow): number {
    return (a.level ?? 0) - (b.level ?? 0);
  }

  /**
   * Gives 0 for a gem of which no spare one is there.
   */
  countGemItem(id: number): number {
    return this.gemCount.value[id] ?? 0;
  }

  private count(): void {
    // Whole-number keys are listed in ascending order, so the text comparison below does not
    // depend on the order of the bag. Several stacks of one gem are added up.
    const counts: Record<string, number> = {};
    for (const gem of kuser.inventory.itemGemList.value)
      if (!checkIsWear(gem)) counts[gem.cid] = (counts[gem.cid] ?? 0) + gem.cnt;
    // the bag tells of each of its changes, and most of them are not about gems
    if (JSON.stringify(counts) === JSON.stringify(this.gemCount.value)) return;
    // Has to be set before the loop, since `countGemItem` reads it from there.
    this.gemCount.value = counts;
    const makeable: Record<string, number> = {};
    const byKind: Record<string, number> = {};
    for (const [kind, rows] of Object.entries(this.gemTabJson)) {
      // A kind with nothing to make keeps its 0, whereas `makeable` leaves such gems out.
      byKind[kind] = 0;
      for (const { id, compound } of rows) {
        // Nine spare gems give floor(9 / 4) = 2, three give 0. One step is counted: gems that
        // would first have to be made themselves do not add to it.
        const count = compound ? Math.floor(this.countGemItem(compound[0][0]) / COMPOUND_NUM) : 0;
        if (!count) continue;
        makeable[id] = count;
        byKind[kind]++;
      }
    }
    this.upCompound.value = makeable;
    this.upTypeCompound.value = byKind;
  }
}
