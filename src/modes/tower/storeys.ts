/** Which storeys of a line are to be seen: the player stands on the one that he has to win. */
import type { TowerLine } from '#battle/prelude/tower';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';

export interface Storey {
  id: TowerLine;
  layer: number;
  /** to be fought now */
  isLayer: boolean;
}

/** The lowest floor that can be swept. */
export const firstSwept = (): number => getConst('KILL_GENERAL_SWEEP_LAYER', 1);

export const floorToFight = (line: TowerLine): number => kuser.remote.fetch(`killGeneral.${line}.layers`, 1);

const AROUND = 5;

/** From the lowest to the highest. Nothing stands below the first floor and above the last one. */
export function storeysInView(line: TowerLine): (Storey | undefined)[] {
  const current = floorToFight(line);
  const storeys = Object.values(table.getGroup('killGeneral', line) ?? {})
    .map(({ layer }): Storey => ({ id: line, layer, isLayer: layer === current }))
    .sort((a, b) => a.layer - b.layer);
  const at = storeys.findIndex(({ isLayer }) => isLayer);
  if (at < 0) return [...storeys.slice(-2), undefined];
  const below = current > 1 && current <= firstSwept() ? 1 : 2;
  return Array.from({ length: AROUND }, (_, i) => storeys[at - below + i]);
}
