/** The tiles of the map as its two lists show them: felt with its marks below, buildings above. Each camp sees its own base at the bottom. */
import { Collection } from '#engine/lists/collection';
import { Drawn, type MapDict, type Place } from './records.ts';
import { COLUMNS, campAt, isAt, neighboursOf, ROWS, tilesOf } from './rules.ts';

export interface GroundItem {
  camp?: number;
  /** the player stands there */
  me?: boolean;
  select?: boolean;
  /** the camps that attack it */
  fights?: readonly number[];
}

export interface BuildingItem extends Place {
  actid: number;
  /** how it is drawn */
  type: number;
  camp?: number;
  fights?: readonly number[];
  adjacentEnemy?: boolean;
  /** nobody may attack it yet */
  protect?: boolean;
}

export class Board {
  readonly grounds: Collection<GroundItem>;
  readonly buildings: Collection<BuildingItem>;
  /** the lists have been turned for the red camp */
  arrReversed = false;

  constructor(actid: number) {
    const tiles = tilesOf();
    this.grounds = new Collection(tiles.map(({ occupy }) => ({ camp: occupy })));
    this.buildings = new Collection(
      tiles.map(({ row, col, type, clientType = type, occupy }) => ({
        actid,
        row,
        col,
        type: clientType,
        camp: occupy,
      })),
    );
  }

  reverse(): void {
    if (this.arrReversed) return;
    this.arrReversed = true;
    for (const list of [this.grounds, this.buildings]) list.items = list.items.toReversed() as never;
  }

  change(index: number, ground: Partial<GroundItem>, building?: Partial<BuildingItem>): void {
    if (!(index in this.grounds.items)) return;
    this.grounds.replaceAt(index, { ...this.grounds.items[index], ...ground });
    if (building) this.buildings.replaceAt(index, { ...this.buildings.items[index], ...building });
  }
}

export const indexOf = ({ row, col }: Place, isBlue: boolean): number =>
  isBlue ? COLUMNS * (row - 1) + col - 1 : COLUMNS * (ROWS - row) + COLUMNS - col;

export const hasEnemyBeside = (map: MapDict, place: Place, camp?: number): boolean =>
  neighboursOf(place).some((other) => {
    const holder = campAt(map, other);
    return !!holder && holder !== camp;
  });

/** What the server tells of a tile. One of nobody keeps the camp that it had. */
export function lookOf(map: MapDict, place: Place, own: Place, drawn: number, before?: number) {
  const { camp = before, isDefend, attackBelongs: fights } = map[place.row][place.col];
  return {
    ground: { camp, me: isAt(place, own), fights },
    building: {
      ...{ camp, fights, type: isDefend ? Drawn.CAMP : drawn },
      adjacentEnemy: hasEnemyBeside(map, place, camp),
    },
  };
}
