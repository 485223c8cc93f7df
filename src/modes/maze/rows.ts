/** The tables of the maze: its boards, who and what is met there, and what one may find. */
import type { ItemCount } from '#ui/rows/items';

/** What lies on a slab. */
export enum Cell {
  HOLE,
  /** where a layer begins; the way out of the last one, as soon as its master is beaten */
  GATE,
  STAIRS,
  GUARD,
  CAPTAIN,
  /** a quarter of the great slab on which the master stands */
  MASTER,
  EVENT,
  BOX,
  MASTER_BOX,
  ITEMS,
  PLAIN,
  ITEMS_2,
  ITEMS_3,
  ITEMS_4,
  SECRET_BOX,
  SECRET_EXIT,
}

/** Up, right, down, left. */
export type Doors = readonly [number, number, number, number];

export interface CellRow {
  mazeId: number;
  row: number;
  col: number;
  type: Cell;
  door: Doors;
  /** of a master's quarter, clockwise from the upper left one */
  bossPos?: number;
  boxLv?: number;
  /** of a box its quest, if it has one; of a secret one `SecretBoxArgs` */
  args?: readonly unknown[];
}

/** `payId` 0: it costs diamonds. */
export type SecretBoxArgs = readonly [vip: number, reward: readonly ItemCount[], payId: number, diamonds: number];

export interface MazeRow {
  type: number;
  name: string;
  /** number of its pictures */
  bg: number;
  /** of its badge; 0: none */
  difficulty: number;
  /** stage that must be passed */
  unlockStage: number;
  typeTx: string;
  desc1: string;
  /** by layer: the boards of each stage */
  ids: Readonly<Record<number, readonly number[]>>;
  /** of each stage */
  showReward: readonly (readonly ItemCount[])[];
}

export enum Encounter {
  BLESSING = 1,
  SHOP = 2,
  MENTOR = 4,
}

/** By how much a blessing lifts those whom it is for: 0.1 is a tenth. */
export interface MazeEventRow {
  id: number;
  type: Encounter;
  country?: number;
  job?: number;
  hpMaxUp?: number;
  atkUp?: number;
  defUp?: number;
}

export interface MazeShopRow {
  id: number;
  buyReward: readonly (readonly ItemCount[])[];
  buyCost: readonly (readonly ItemCount[])[];
  /** in tenths */
  discount: number;
}

/** A layer of a stage. */
export interface MazeLayerRow {
  type: number;
  stage: number;
  bossArmy: number;
}

export interface QuestMazeRow {
  id: number;
  desc: string;
  /** 0: what is asked for stands in the quest's record, as `v` */
  count: number;
  /** row of "forward" */
  goto?: number;
}

declare module '#framework/tables' {
  interface Tables {
    maze: MazeRow;
    /** by maze; by row and column */
    mazeIds: Readonly<Record<number, CellRow>>;
    mazeEvent: MazeEventRow;
    mazeShop: MazeShopRow;
    /** by maze; by stage and layer */
    mazeLayer: Readonly<Record<number, MazeLayerRow>>;
    questMaze: QuestMazeRow;
  }
}

export const layersOf = ({ ids }: MazeRow): number => Math.max(...Object.keys(ids).map(Number));
