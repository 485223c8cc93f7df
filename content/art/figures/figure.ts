/** The record of a hero, soldier or monster: what sets its puppet apart, in the words of the wardrobe. */
export interface Figure {
  id: string;
  name: string;
  /** 1 魏 2 蜀 3 吴 4 群 */
  faction: number;
  /** 1 战士 2 刺客 3 牧师 4 游侠 5 法师 6 坦克 */
  job: number;
  /** 3 to 7 */
  quality: number;
  /** the faction's dye set, 0 to 3 */
  tone: number;
  kind?: 'male' | 'female' | 'elder';
  /** what it is, if it walks on four legs */
  beast?: string;
  mount?: string;
  face?: string;
  eye?: string;
  brow?: string;
  beard?: string;
  paint?: string;
  hairdo?: string;
  hat?: string;
  wear?: string;
  weapon?: string;
  offhand?: string;
  /** cut-out pattern of the clothes */
  cut?: string;
  size?: number;
  girth?: number;
  skin?: string;
  hair?: string;
  coat?: string;
  mane?: string;
  main?: string;
  trim?: string;
  metal?: string;
}
