/** What the board tells each of its cells, made from the tables and from what the server keeps of the run. */
import type { Container } from 'pixi.js';
import { itemIds } from '#framework/def/items';
import { obj2Reward2 } from '#framework/helpers/rewards';
import { table } from '#framework/table';
import { findAncestor } from '#ui/placing';
import type { ItemCount } from '#ui/rows/items';
import { View } from '#ui/view';
import { cellsOf, type Slab } from './geometry.ts';
import type { MazeRun } from './records.ts';

export interface CellView extends Slab {
  /** not drawn yet since the layer was built */
  first: boolean;
  lastLayer: boolean;
  secret: boolean;
  /** the secret maze of this run can be entered where the master stood */
  secretEnter: boolean;
  /** he was there */
  light: boolean;
  army: number | undefined;
  resources: ItemCount[];
  /** he stands there */
  role: boolean;
}

/** What cells, events and dialogs ask of the board around them. */
export interface Board extends View {
  readonly moving: boolean;
  onGridTap(cell: { data: CellView }): void;
  showEvent(): void;
}

/** It is the only view that has cells. */
export const boardAround = (part: Container): Board => findAncestor(part, View) as unknown as Board;

const qualityOf = ([id]: ItemCount): number => table.get('item', id).quality;
const isGold = ([id]: ItemCount): number => Number(id === itemIds.ITEM_GOLD);

/** The best comes first, and gold after what is as good. */
export const sortedLoot = (resources: Record<string, number> = {}): ItemCount[] =>
  obj2Reward2(resources).sort((a, b) => qualityOf(b) - qualityOf(a) || isGold(a) - isGold(b) || b[1] - a[1]);

export function cellViewsOf(run: MazeRun, secret: boolean, secretTime: number | undefined): CellView[] {
  const { ids, layer, map, row, col, time } = run;
  return cellsOf(ids[layer - 1]).map((td) => {
    const state = map[td.row]?.[td.col] ?? {};
    return {
      ...{ td, secret, first: true, lastLayer: ids.length === layer, secretEnter: !secret && time === secretTime },
      ...{ light: !!state.isEnter, rotation: state.revolve ?? 0, army: state.army },
      ...{ resources: sortedLoot(state.resources), role: td.row === row && td.col === col },
    };
  });
}
