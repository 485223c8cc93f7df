/** What things give back when they begin anew or are taken apart, and what that costs. The server gives the same. */
import { ITEM_CLASS } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { undoing } from '#hero/regress/undoing';
import type { AnyRecord } from '#items/records';
import { addInCost, type Cost } from '#ui/util/costLists';

export interface Preview {
  /** each item once */
  refund: Cost[];
  cost: Cost[];
}

/**
 * Whatever addInCost takes as its second argument, so a cost that is not in the tables can be
 * passed on unchecked.
 */
type Costs = Parameters<typeof addInCost>[1];

/** What each level from 1 on has cost until this one. */
const spentUntil = (level: number, costOf: (level: number) => Costs): Costs[] =>
  Array.from({ length: Math.max(0, level - 1) }, (_, i) => costOf(i + 1));

/** What each step gives back, from the first one. */
const steps = (record: AnyRecord, { field, returned }: (typeof undoing)[keyof typeof undoing]): Costs[] =>
  Array.from({ length: record[field] ?? 0 }, (_, i) => returned({ ...record, [field]: i + 1 }));

/**
 * Adds everything up before taking the share, so rounding down happens once for each item. At a
 * rate of 0.5, two costs of 5 give back 5, whereas rounding each alone would give 4. Without the
 * constant the share is 0.
 */
function addShare(refund: Cost[], spent: Costs[], rate: string): void {
  const sum: Cost[] = [];
  const share = getConst(rate, 0);
  for (const cost of spent) addInCost(sum, cost);
  addInCost(
    refund,
    sum.map(([id, count]): Cost => [id, Math.trunc(count * share)]),
  );
}

function addHero(refund: Cost[], hero: AnyRecord): void {
  const { quality } = table.get('item', hero.cid);
  const { level = 1, skills = {} } = hero;
  // A hero at level 4 has paid the costs listed at 1, 2 and 3; at level 1 nothing has been paid.
  const levels = spentUntil(level, (at) => table.getFromGroup('heroXp', quality, at, null)?.cost);
  const learnt = Object.values(skills).flatMap((skill) =>
    spentUntil(skill, (at) => table.get('skillUp', at, null)?.cost),
  );
  // Levels and skills go into one sum and are rounded together. What the stars return is added
  // afterwards, without the rate.
  addShare(refund, [...levels, ...learnt], 'HERO_RESET_RATE');
  addInCost(refund, steps(hero, undoing.star) as Costs);
}

function addPiece(refund: Cost[], piece: AnyRecord): void {
  const { quality } = table.get('item', piece.cid);
  const levels = spentUntil(
    piece.enhanceLevel ?? 0,
    (at) => table.getFromGroup('enhanceCost', quality, at, null)?.cost,
  );
  addShare(refund, levels, 'EQUIP_RESET_RATE');
  // Each step is asked with a copy of the record set to that step, so a piece refined 3 times is
  // asked as 1, 2 and 3 and the record itself stays unchanged.
  addInCost(refund, steps(piece, undoing.refining) as Costs);
  addInCost(refund, steps(piece, undoing.breach) as Costs);
}

/** They begin anew. One record for each unit. */
export function resetPreview(units: readonly AnyRecord[]): Preview {
  // The cost is added once for each unit, so a record with several units has to be passed several
  // times. Things that are neither heroes nor equipment add nothing to either list.
  const [refund, cost]: Cost[][] = [[], []];
  for (const unit of units) {
    const { class: kind } = table.get('item', unit.cid);
    if (kind === ITEM_CLASS.Hero) {
      addInCost(cost, getConst<Costs>('HERO_REGRESS_COST', []));
      addHero(refund, unit);
    } else if (kind === ITEM_CLASS.EQUIP) {
      addInCost(cost, getConst<Costs>('EQUIP_REGRESS_COST', []));
      addPiece(refund, unit);
    }
  }
  return { refund, cost };
}

/** Heroes are taken apart. */
export function apartPreview(units: readonly AnyRecord[]): Preview {
  const [refund, cost]: Cost[][] = [[], []];
  for (const unit of units) {
    const { class: kind, quality, apart } = table.get('item', unit.cid);
    addInCost(cost, table.getFromGroup('apartConf', kind, quality, null)?.cost);
    // Applied without looking at the class, so callers may pass heroes only. They get back what a
    // new beginning returns, and the item's apart list on top.
    addHero(refund, unit);
    addInCost(refund, apart);
  }
  return { refund, cost };
}
