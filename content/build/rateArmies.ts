/**
 * Armies of the tables fight with the heroes' own numbers. A row that says its `power` is lifted or weakened until the
 * formula that rates heroes agrees, to half a per cent, and all others are told theirs: so the sign that warns of an enemy
 * never lies.
 */
import { table } from '#framework/table';
import { factionFactors, multiplied } from '#hero/properties/factionProps';
import { calcHeroPower } from '#hero/properties/power';
import { strangerOf } from '#hero/properties/strangers';
import type { Vector } from '#hero/properties/vectors';
import { BASIC_PROPS } from '#items/propertyKeys';
import type { ArmyRow } from '#ui/rows/armies';
import type { TableSource } from '../tables/table.ts';

const STEP = 1.01;
const WEAKEST = 0.05;

/** Among those with whom he fights: their faction may make him stronger. */
function powerOf(row: ArmyRow, factors: Vector): number {
  const { hero, property } = strangerOf(row);
  return calcHeroPower(hero, multiplied(property, factors));
}

const lifted = (row: ArmyRow, factor: number): ArmyRow => ({
  ...row,
  prop: Object.fromEntries(BASIC_PROPS.map((prop) => [prop, factor])),
});

/** Thousands of enemies share a few hundred factors: with one for each, they would be half of what all tables weigh. */
function nearestStep(factor: number): number {
  const steps = Math.round(Math.log(factor) / Math.log(STEP));
  return Number((STEP ** steps).toPrecision(4));
}

/** Power grows evenly with the properties. */
function rate({ power: wanted, ...row }: ArmyRow, factors: Vector): ArmyRow {
  const plain = powerOf(row, factors);
  if (!wanted) return { ...row, power: plain };
  const step = powerOf(lifted(row, 2), factors) - plain;
  const fitted = lifted(row, nearestStep(Math.max(WEAKEST, 1 + (wanted - plain) / step)));
  return { ...fitted, power: powerOf(fitted, factors) };
}

export function rateArmies(tables: TableSource[]): void {
  const armies = tables.find(({ name }) => name === 'army');
  if (!armies) return;
  table.among(Object.fromEntries(tables.map(({ name, content }) => [name, content])), () => {
    armies.content = Object.fromEntries(
      Object.entries(armies.content as Record<string, Record<string, ArmyRow>>).map(([id, rows]) => {
        const factors = factionFactors(Object.values(rows).map(({ heroId }) => heroId));
        // by `seq` others tell what is left of somebody
        const rated = Object.entries(rows).map(([key, row]) => [key, { seq: Number(key), ...rate(row, factors) }]);
        return [id, Object.fromEntries(rated)];
      }),
    );
  });
}
