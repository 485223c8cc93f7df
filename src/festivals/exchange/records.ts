/**
 * What an offer of the exchange takes, as slots: copies of somebody, anybody of a quality, and plain things.
 *
 * @namespace campaign
 */
import { ITEM_CLASS } from '#framework/def/items';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';

export interface ExchangeRow {
  id: number;
  /** the activity */
  actId: number;
  /** how often a player may exchange it */
  times: number;
  /** plain things */
  cost?: readonly ItemCount[];
  /** copies of one hero or thing */
  toCostSame?: readonly ItemCount[];
  /** anybody, or anything, of a quality and a rarity */
  toCostHero?: readonly (readonly [quality: number, count: number, rare: number])[];
  /** the class of both; heroes when it is not given */
  toCostType?: ITEM_CLASS;
  fixedReward: readonly ItemCount[];
}

declare module '#framework/tables' {
  interface Tables {
    /** by activity */
    actExchangeHero: ExchangeRow;
  }
}

export enum ItemChooseType {
  ITEM = 0,
  QUALITY = 1,
  SAME = 3,
}

export interface ItemSlot {
  type: ItemChooseType.ITEM;
  itemData: { cid: number; need: number };
}

interface Chosen {
  quality: number;
  need: number;
  /** a sid for each unit */
  selectHero: readonly string[];
}

export interface SameSlot {
  type: ItemChooseType.SAME;
  /** the class of what is taken */
  tct: ITEM_CLASS;
  heroData: Chosen & { heroId: number };
}

export interface QualitySlot {
  type: ItemChooseType.QUALITY;
  tct: ITEM_CLASS;
  /** `canAdd`: there is somebody for a place that is still free */
  heroData: Chosen & { rare: number; canAdd: boolean };
}

export type ChosenSlot = SameSlot | QualitySlot;
export type Slot = ItemSlot | ChosenSlot;

export function slotsOf({
  cost = [],
  toCostSame = [],
  toCostHero = [],
  toCostType: tct = ITEM_CLASS.Hero,
}: ExchangeRow): Slot[] {
  const selectHero: readonly string[] = [];
  return [
    ...toCostSame.map(([heroId, need]): Slot => {
      const { quality } = table.get('item', heroId);
      return { type: ItemChooseType.SAME, tct, heroData: { heroId, quality, need, selectHero } };
    }),
    ...toCostHero.map(([quality, need, rare]): Slot => {
      return { type: ItemChooseType.QUALITY, tct, heroData: { quality, rare, need, selectHero, canAdd: false } };
    }),
    ...cost.map(([cid, need]): Slot => ({ type: ItemChooseType.ITEM, itemData: { cid, need } })),
  ];
}
