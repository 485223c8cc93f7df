/** @namespace hero2 */
import { sum } from '#framework/helpers/lists';
import { table } from '#framework/table';

/** Of an enemy army: the sum over its units. */
export function getArmyPower(armyId: number): number {
  return sum(Object.values(table.getGroup('army', armyId) ?? {}).map(({ power }) => power));
}
