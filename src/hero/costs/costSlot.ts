/**
 * One thing or one hero that a step of growth consumes, as the cells of its price show it.
 *
 * @namespace hero2
 */

export enum HeroRankUpCostType {
  ITEM,
  /** anybody of a quality */
  QUALITY,
  /** of a quality and a faction */
  COUNTY,
  /** a copy of one hero */
  SAME,
  /** the one who is raised to his next form */
  Main,
  /** a copy of his first form, or who stands in for anybody */
  Awaken,
}

export interface ItemSlot {
  type: HeroRankUpCostType.ITEM;
  slot: number;
  itemData: { cid: number; need: number };
  heroData?: undefined;
}

export interface HeroSlot {
  type: Exclude<HeroRankUpCostType, HeroRankUpCostType.ITEM>;
  slot: number;
  heroData: {
    quality: number;
    /** instance ids of those who have been chosen, one for each unit */
    selectHeros: readonly string[];
    count: number;
    cid?: number;
    country?: number;
    /** somebody could be chosen */
    hasSelect: boolean;
  };
}

export type CostSlot = ItemSlot | HeroSlot;

/** So many heroes of a kind, each of whom gets a slot of his own. */
export interface HeroPrice extends Pick<HeroSlot, 'type'>, Pick<HeroSlot['heroData'], 'quality' | 'cid' | 'country'> {
  units: number;
}

/** By quality, the thing whose sources stand for any hero of it. */
export const HERO_FROMS: readonly (number | null)[] = [null, null, 22001, 22002, 22003, 22004, 22005, 22006];
