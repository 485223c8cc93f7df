/**
 * The rows that tell how heroes grow. A feature that reads more columns adds them:
 *
 *     declare module '#hero/rows' {
 *       interface SkillRow { duration?: number }
 *     }
 */
import type { BasicProp, BasicProps, Props } from '#items/propertyKeys';
import type { ItemCount } from '#ui/rows/items';

type ByLevel = number | readonly number[];
/** for each level after the first, or for each level after `start`, `cap` of them at most */
type LevelGain = number | readonly [range: readonly [start: number, cap?: number], step: number];

/** Group: the quality of the hero or the piece; the base hero's id; what the comment says. */
declare module '#framework/tables' {
  interface Tables {
    skill: SkillRow;
    effect: EffectRow;
    /** by skill level */
    skillUp: SkillUpRow;
    /** quality, level */
    heroXp: HeroXpRow;
    /** base hero, awakening level from 1 */
    heroAwaken: HeroAwakenRow;
    /** base hero, fetter */
    fetter: FetterRow;
    talent: TalentRow;
    comb: CombRow;
    /** quality, star step */
    assistEffect: AssistEffectRow;
    /** world property, world level */
    worldProp: WorldPropRow;
    /** quality, enhance level */
    enhanceCost: { cost: readonly ItemCount[] };
    /** equipment, breach level */
    armorBreach: ArmorBreachRow;
    /** 1 enhance, 2 refine; master level */
    armorMaster: ArmorMasterRow;
    armorSuit: ArmorSuitRow;
    gemSlot: SlotRow;
    runicSlot: SlotRow;
    /** set, row */
    treasureSeries: TreasureSeriesRow;
  }
}

export interface SkillRow {
  name: string;
  /** a template, whose arguments are told by `hero.getSkillDetail` */
  detail: string;
  /** what it does, in one line */
  desc?: string;
  /** 1 normal attack, 3 rage skill, 5 lifts no properties */
  type: number;
  typeDisplay: number;
  hide?: boolean;
  /** tenths of a second */
  cd?: number;
  /** rows of "effect" */
  effect: readonly number[];
  /** what opens it: a star step of the hero, or a level of the player */
  star?: number;
  playerLevel?: number;
}

export interface EffectRow {
  /** what it does in a fight. Only effects without it lift properties. */
  func?: string;
  /** a key that ends with "_R" is a fraction for all of the property */
  property?: Readonly<Record<string, ByLevel>>;
  propertyAdd?: Readonly<Record<string, LevelGain>>;
  keyBase?: ByLevel;
  keyAdd?: LevelGain;
  basePower?: ByLevel;
  powerAdd?: LevelGain;
  adjustBase?: ByLevel;
  adjustAdd?: LevelGain;
}

export interface SkillUpRow {
  id: number;
  /** gold first */
  cost: readonly ItemCount[];
  /** of the player, to leave this level */
  needLevel: number;
}

export interface HeroXpRow {
  /** experience to the next level first; nothing on the last one */
  cost?: readonly ItemCount[];
}

export interface HeroAwakenRow {
  /** up to this level */
  effect: Props;
  allEffect?: number;
  cost: readonly ItemCount[];
  /** copies of the base hero */
  bodyCost?: number;
}

type BasicFractions = { readonly [P in BasicProp as `${P}_R`]?: number };

export interface FetterRow {
  fid: number;
  /** the base hero */
  mid: number;
  /** himself and his partner */
  hids?: readonly number[];
  /** instead of a partner: the star tier he needs, and the piece he wears */
  equip?: readonly [tier: number, equipment: number];
  effect: BasicFractions & Props;
}

export interface TalentRow {
  /** 0 for everybody, 4 for all basic properties, 5 to 8 for some classes */
  type: number;
  /** both for each level */
  allProp?: number;
  effect?: BasicProps;
}

export interface AssistEffectRow {
  effect: BasicFractions & Props;
  effectRate: number;
}

export interface WorldPropRow extends Props {
  skillLv: number;
}

/** A famous line-up of heroes, or a suit of equipment. */
export interface CombRow {
  ID: number;
  NAME: string;
  /** items */
  HEROES: readonly number[];
  /** a line-up of heroes: their faction */
  COUNTRY?: number;
  /** of equipment: its stars */
  star?: number;
  SORT: number;
  /** what it brings, line by line */
  DESC: readonly string[];
  /** rows of "reward": one for each member, and the last for the chest */
  award: readonly (readonly number[])[];
}

export interface ArmorBreachRow {
  cost: readonly ItemCount[];
  /** pieces of the same kind */
  bodyCost: number;
  effect: BasicProps;
  allEffect: number;
}

export interface ArmorMasterRow extends BasicProps {
  level: number;
  /** which the lowest piece needs */
  equipLevel: number;
  intSp?: number;
}

export interface ArmorSuitRow {
  id: number;
  name: string;
  equips: readonly number[];
  /** basic properties are fractions here */
  props: readonly (readonly [pieces: number, props: Props])[];
}

export interface SlotRow {
  id: number;
  /** of the player, that opens it */
  level: number;
}

export interface TreasureSeriesRow {
  id: number;
  setId: number;
  count: number;
  quality: number;
  name: string;
  skill: number;
}

declare module '#items/rows' {
  interface RefineRow {
    cost: readonly ItemCount[];
    costEquips?: readonly [quality: number, count: number];
    ratio: number;
    allPropMul: number;
  }

  interface TreasureGradeRow {
    /** of the step to the next grade: things, and other runes of the same quality */
    cost?: readonly ItemCount[];
    consume?: number;
    baseInprove?: Props;
    basePerInprove?: Props;
  }
}

type Growth = { readonly [P in BasicProp as `${P}Grow`]?: number };

declare module '#ui/rows/items' {
  interface UnitRow extends Props, Growth {
    /** the normal attack first */
    skills: readonly number[];
    atkSpd?: number;
    /** rage at the start */
    intSp?: number;
    /** rows of "model"; better ones come with the stars */
    model: number;
    model10?: number;
    model20?: number;
  }
}

declare module '#ui/widgets/bubbleTips' {
  interface ModelRow {
    /** of the figure */
    height?: number;
  }
}

declare module '#ui/texts/heroTexts' {
  interface HeroStarRow {
    name?: string;
    /** to the power of the step */
    ratio: number;
    /** how often the unit's base values count, and its health */
    starGrow: number;
    starGrowHp: number;
    /** of the step to the next row: things, and heroes of the same kind, faction or quality */
    cost?: readonly ItemCount[];
    toCostSame?: HeroCount;
    toCostCountry?: HeroCount;
    toCostHero?: HeroCount;
  }
}

/** Of the hero's own quality when none is named. */
export type HeroCount = number | readonly [count: number, quality?: number];

declare module '#ui/rows/armies' {
  interface JobRow {
    /** its soldiers */
    pid: readonly number[];
  }

  interface ArmyRow {
    /** factors for the unit's amounts, and what is added to its fractions */
    prop?: Props;
  }
}

declare module '#ui/pictures/playerImages' {
  interface TitleRow {
    property?: BasicProps;
    property_r?: BasicProps;
  }
}
