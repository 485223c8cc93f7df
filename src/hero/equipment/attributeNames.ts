/** @namespace hero */

/** What a master of equipment lifts, each with its picture. */
export const ATTRIBUTENAMEARR = [
  ['hpMax', 'W-YX-ICHP_png'],
  ['phyAtk', 'W-YX-ICAT_png'],
  ['magAtk', 'W-YX-ICAT_png'],
  ['phyDef', 'W-YX-ICFY_png'],
  ['magDef', 'W-YX-ICFY_png'],
] as const;
