/** The columns of table "item" that the bag, equipment, gems and runes read. */
import type { BasicProp, BasicProps, Props } from './propertyKeys.ts';

/** Of equipment: how much an enhance level adds. */
type EnhanceGrowth = { readonly [P in BasicProp as `${P}Eg`]?: number };

declare module '#framework/tables' {
  interface Tables {
    armorSlot: ArmorSlotRow;
    /** quality, refine level */
    refine: RefineRow;
    /** rune, grade */
    treasureGrade: TreasureGradeRow;
  }
}

/** A place where a hero wears equipment. */
export interface ArmorSlotRow {
  id: number;
  bgIcon: string;
}

export interface RefineRow {
  /** behind the name of the piece */
  name: string;
}

export interface TreasureGradeRow {
  /** behind the name of the rune */
  name?: string;
}

declare module '#ui/rows/items' {
  interface ItemRow extends BasicProps, EnhanceGrowth {
    /** in its place for comparisons */
    sortQuality?: number;
    /** place on the bag's item page; those without one come last */
    order?: number;
    /** 1 and 2 usable, 2 with buttons, a hint and a flight into the bag; 3 not usable */
    usage?: number;
    /** usable from the bag */
    isUses?: boolean | number;
    /** rewards: all of what using it gives, or those to choose from, some from a level of the player on */
    args?: readonly (number | { cid: number; level?: number })[];
    /** it waits until a feature is open */
    associate?: readonly ['useNeedFuncOpen', key: string];
    /** says what using it gave, for `toastItemUse` */
    useToast?: string;
    /** row of "forward": where it is used */
    forward?: number;
    /** from when to when it is usable */
    openTime?: readonly [begin: string, end?: string];
    /** who wants to hear when its count changes: "heroUpStar", "gem", "runic" */
    tags?: string | readonly string[];
    /** 1: each one gained opens its box at once; 2: all gained together do */
    clientUseType?: number;
    /** a hero's next form */
    upTarget?: number;
    /** of heroes that come with stars: the step */
    star?: number;
    /** of gems, and of things with a level */
    level?: number;
    /** of equipment, gems and runes: how good it is */
    score?: number;
    /** whoever gives it away as material is asked before */
    destroyAlert?: boolean | number;
    /** what remains when it is taken apart */
    apart?: readonly ItemCount[];
    /** where it is worn: row of "armorSlot" or "runicSlot" */
    slot?: number;
    /** kind of a gem (1 to 4) or rune: only so many of a kind are worn together */
    type?: number;
    /** of gems: what it adds, and a fraction for all basic properties */
    prop?: Props;
    allProp?: number;
    /** of runes: the set, amounts and fractions, and what each level adds to them */
    setId?: number;
    shuxing?: Props;
    grow?: Props;
    shuxingPct?: Props;
    growPct?: Props;
  }
}
