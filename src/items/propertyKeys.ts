/**
 * The properties that heroes have and that things lift.
 *
 * @namespace hero2
 */

/** Amounts. A hero has one of the two attacks. */
export const BASIC_PROPS = ['phyAtk', 'magAtk', 'phyDef', 'magDef', 'hpMax'] as const;
export const BASIC_PROPS_NOHP = ['phyAtk', 'magAtk', 'phyDef', 'magDef'] as const;
export const BASIC_PROPS_INTSP = [...BASIC_PROPS, 'intSp'] as const;
/** Fractions, which are only ever summed. */
export const RATIO_PROPS = ['hitRat', 'evdRat', 'crtRat', 'atcRat', 'crtDmg', 'addDmg', 'subDmg'] as const;
export const ALL_PROPS = [...BASIC_PROPS, ...RATIO_PROPS] as const;

export type BasicProp = (typeof BASIC_PROPS)[number];
export type RatioProp = (typeof RATIO_PROPS)[number];
export type Prop = BasicProp | RatioProp;

/** Values of some properties; what is missing counts as 0. */
export type Props = { readonly [P in Prop]?: number };
export type BasicProps = { readonly [P in BasicProp]?: number };
