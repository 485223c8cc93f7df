/**
 * What things give back when they begin anew, are taken apart or are given to the altar, and what that costs. The server
 * gives the same.
 */
import { ITEM_CLASS } from '#framework/def/items';
import { exact } from '#framework/helpers/numbers';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import type { AnyRecord } from '#items/records';
import { addInCost, type Cost } from '#ui/costs/costLists';
import type { ItemCount } from '#ui/rows/items';
import { costOf, levelOf, RUNICC_FROMID } from './runeLevels.ts';
import { undoing } from './undoing.ts';

declare module '#framework/tables' {
  interface Tables {
    /** What it takes to take something apart: its class, its quality */
    apartConf: { cost: readonly ItemCount[] };
    /** What the altar takes, by item: its fee and its yield for each unit. */
    talentAltar: { id: number; cost: readonly ItemCount[]; fixedReward: readonly ItemCount[] };
  }
}

declare module '#items/rows' {
  interface TreasureGradeRow {
    /** what this grade gives back */
    returnReward?: readonly ItemCount[];
  }
}

export interface Preview {
  /** each item once */
  refund: Cost[];
  cost: Cost[];
}

type Costs = Parameters<typeof addInCost>[1];

/** What each level from 1 on has cost until this one. */
const spentUntil = (level: number, costOf: (level: number) => Costs): Costs[] =>
  Array.from({ length: Math.max(0, level - 1) }, (_, i) => costOf(i + 1));

/** What each step gives back, from the first one. */
const steps = (record: AnyRecord, { field, returned }: (typeof undoing)[keyof typeof undoing]): Costs[] =>
  Array.from({ length: record[field] ?? 0 }, (_, i) => returned({ ...record, [field]: i + 1 }));

function addShare(refund: Cost[], spent: Costs[], rate: string): void {
  const sum: Cost[] = [];
  const share = getConst(rate, 0);
  for (const cost of spent) addInCost(sum, cost);
  addInCost(
    refund,
    sum.map(([id, count]): Cost => [id, Math.trunc(exact(count * share))]),
  );
}

function addHero(refund: Cost[], hero: AnyRecord): void {
  const { quality } = table.get('item', hero.cid);
  const { level = 1, skills = {} } = hero;
  const levels = spentUntil(level, (at) => table.getFromGroup('heroXp', quality, at, null)?.cost);
  const learnt = Object.values(skills).flatMap((skill) =>
    spentUntil(skill, (at) => table.get('skillUp', at, null)?.cost),
  );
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
  addInCost(refund, steps(piece, undoing.refining) as Costs);
  addInCost(refund, steps(piece, undoing.breach) as Costs);
}

/** What it has eaten comes back as the simplest food. */
function addRune(refund: Cost[], rune: AnyRecord): void {
  const { quality } = table.get('item', rune.cid);
  const { exp = 0, order = 0 } = rune;
  let eaten = exp;
  for (let level = 1; level < levelOf(rune); level++) eaten += costOf(quality, level);
  const { exp: worth = 1 } = table.get('item', RUNICC_FROMID);
  addInCost(refund, [RUNICC_FROMID, Math.trunc(exact((eaten * getConst('TREASURE_RESET_RATE', 0)) / worth))]);
  for (let grade = 1; grade <= order; grade++) {
    addInCost(refund, table.getFromGroup('treasureGrade', rune.cid, grade, null)?.returnReward);
  }
}

/** They begin anew. One record for each unit. */
export function resetPreview(units: readonly AnyRecord[]): Preview {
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
    addHero(refund, unit);
    addInCost(refund, apart);
  }
  return { refund, cost };
}

interface Growing {
  hasGrown(unit: AnyRecord): boolean;
  /** constant with what it costs that growth comes back */
  fee: string;
  add(refund: Cost[], unit: AnyRecord): void;
}

/** By the class of the thing. */
export const growing: Readonly<Record<Grown, Growing>> = {
  [ITEM_CLASS.Hero]: {
    hasGrown: ({ level = 1, star = 0, awakenLv = 0, skills = {} }) =>
      level > 1 || star > 0 || awakenLv > 0 || Object.values(skills).some((skill) => skill > 1),
    fee: 'HERO_REGRESS_COST',
    add: addHero,
  },
  [ITEM_CLASS.EQUIP]: {
    hasGrown: ({ enhanceLevel = 0, refineLevel = 0, breachLv = 0 }) =>
      enhanceLevel > 1 || refineLevel > 0 || breachLv > 0,
    fee: 'EQUIP_REGRESS_COST',
    add: addPiece,
  },
  [ITEM_CLASS.Runic]: {
    hasGrown: ({ exp = 0, level = 1, order = 0 }) => exp > 0 || level > 1 || order > 0,
    fee: 'TREASURE_REGRESS_COST',
    add: addRune,
  },
};
type Grown = typeof ITEM_CLASS.Hero | typeof ITEM_CLASS.EQUIP | typeof ITEM_CLASS.Runic;

/** They are given to the altar. Up to a level of the player, only the altar itself takes a fee. */
export function altarPreview(units: readonly AnyRecord[], playerLevel: number): Preview {
  const [refund, grown, cost]: Cost[][] = [[], [], []];
  const paysForGrowth = playerLevel > getConst('ONE_KEY_FREE_LEVEL', 50);
  for (const unit of units) {
    const offer = table.get('talentAltar', unit.cid);
    addInCost(cost, offer.cost);
    addInCost(refund, offer.fixedReward);
    const { hasGrown, fee, add } = growing[table.get('item', unit.cid).class as Grown];
    if (!hasGrown(unit)) continue;
    if (paysForGrowth) addInCost(cost, getConst<Costs>(fee, []));
    add(grown, unit);
  }
  addInCost(refund, grown);
  return { refund, cost };
}
