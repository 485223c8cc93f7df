/** @namespace hero2 */
const ICONS: Readonly<Record<string, string | undefined>> = {
  hpMax: 'W-YX-ICHP_png',
  phyAtk: 'W-YX-ICAT_png',
  magAtk: 'W-YX-ICAT_png',
  phyDef: 'W-YX-ICFY_png',
  magDef: 'W-YX-ICFY_png',
  atkSpd: 'W-YX-ICAS_png',
  /** all of them, in percent */
  proAll: 'W-YX-ICQSX_png',
};

/** The picture before the value of a property; most have none. */
export const getPropertyIcon = (key: string): string => ICONS[key] ?? '';
