/**
 * A guild's emblem: a sign on a dye, written as their numbers ("1_12"), and the small parts that draw it.
 *
 * @namespace corps
 */
import { Component } from '#engine/display/component';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { row, widget } from '#engine/skins/skinned';
import { getConst } from '#framework/lookups';
import { useFont } from '#ui/texts/textStyles';

interface Emblazoned {
  icon: string;
}

interface Named extends Partial<Emblazoned> {
  name: string;
}

interface Emblem {
  dye: string;
  sign: string;
  border: string;
}

/** Whoever has written no sign gets the first one. */
export function emblemOf(icon: string): Emblem {
  // '1_12' gives dye 1, sign 12 and border 1, and '3' alone gives dye 3 with sign and border 1.
  const [dye, sign, border] = icon.split('_');
  // A border that is missing, zero or not a number becomes 1, so the crest's picture name has a
  // border number in it.
  return { dye, sign: sign || '1', border: Number(border) ? border : '1' };
}

const signImage = (sign: string | number): string => `army_icon_pt_${sign}_png`;
/**
 * The zero is a fixed part of the name and does not pad: dye 3 gives army_flags_03_png.
 */
const flagImage = (dye: string | number): string => `army_flags_0${dye}_png`;
const crestImage = ({ dye, border }: Emblem): string => `army_icon_bd_${dye}_b${border}_png`;

/**
 * The crest comes first and the sign second: '2_7_3' gives army_icon_bd_2_b3_png, then
 * army_icon_pt_7_png. Without a guild or an icon the list is empty.
 */
export function getArmyIcon(guild?: Partial<Emblazoned>): string[] {
  if (!guild?.icon) return [];
  const emblem = emblemOf(guild.icon);
  return [crestImage(emblem), signImage(emblem.sign)];
}

/**
 * Position and picture number part ways at 4, which wears the third badge. Position 3 has no
 * entry, so getPosImg gives undefined for it, as for other numbers outside the table.
 */
const BADGES: Readonly<Record<number, string | undefined>> = {
  1: 'army_job_1_png',
  2: 'army_job_2_png',
  4: 'army_job_3_png',
};

export const getPosImg = (position: number): string | undefined => BADGES[position];

/** The letter on a guild's banner. */
export const getTxt = (name = ''): string =>
  name.match(/[\u4e00-\u9fa5]/)?.[0] ?? getConst('CORPS_LOGO_DEF_NAME', '天');

export class CorpsIcon extends widget('CorpsIcon') {
  /** By its numbers, or as it is written. */
  setIcon(icon: string): void;
  setIcon(dye: number, sign: number, border: number): void;
  /**
   * Whether `sign` is given decides how `icon` is read: alone it is the whole written emblem,
   * otherwise it is the dye, and the three are joined so that emblemOf fills in the same defaults
   * for both.
   */
  setIcon(icon: string | number, sign?: number, border?: number): void {
    const emblem = emblemOf(sign === undefined ? `${icon}` : `${icon}_${sign}_${border}`);
    this.imBd.source = crestImage(emblem);
    this.imPt.source = signImage(emblem.sign);
  }

  /**
   * Unlike setIcon, this draws the shield without a border, so a border in the icon has no effect
   * here.
   */
  setCorps(guild: Emblazoned): void {
    showShield(this, guild.icon);
  }
}

/**
 * Shared by CorpsIcon and CorpsIcon2, whose skins must both have `imBd` and `imPt`.
 */
function showShield({ imBd, imPt }: Pick<Parts<'CorpsIcon'>, 'imBd' | 'imPt'>, icon: string): void {
  const { dye, sign } = emblemOf(icon);
  imBd.source = `army_icon_bd_${dye}_c_png`;
  imPt.source = signImage(sign);
}

const [BRIGHT, PLAIN] = [2205, 2204];

/**
 * Merges with the class below, which gives it the skin's parts as typed fields and adds nothing at
 * run time.
 */
export interface CorpsIcon2 extends Parts<'CorpsIcon2'> {}

export class CorpsIcon2 extends Component {
  constructor(skin = 'CorpsIcon2') {
    super(skin);
  }

  /**
   * Without an icon only the name changes, and the pictures stay as they were.
   */
  setCorps({ name, icon }: Named, isBright = false): void {
    this.lbName.text = name;
    useFont(isBright ? BRIGHT : PLAIN, this.lbName);
    if (icon) showShield(this, icon);
  }
}

interface Rival {
  cda: Named;
  type: number;
  otherServer?: boolean;
  win?: boolean;
}

/**
 * Indexed by a rival's `type`, so the order matters: type 1 gets the blue ground, and as OWN also
 * the bright name.
 */
const GROUNDS = ['red', 'blue', 'grey', 'winner'];
const OWN = 1;

export interface CorpsIcon3 extends Parts<'CorpsIcon3'> {}

/** A guild in a match. */
export class CorpsIcon3 extends CorpsIcon2 {
  constructor() {
    super('CorpsIcon3');
  }

  setData({ cda, type, otherServer, win }: Rival): void {
    this.setCorps(cda, type === OWN);
    this.imBg.source = `pvp_mask_bd_${GROUNDS[type]}_png`;
    this.imOtherServer.visible = !!otherServer;
    this.imWin.visible = !!win;
  }
}

/** What a flag is made of: a guild, or only its emblem. */
export interface Flag {
  icon: string;
  txt?: string;
}

export interface WidgetCorpsLogo2 extends Parts<'WidgetCorpsLogoMin'> {}

/**
 * The other logos differ mostly by the skin they pass up; each such skin needs `imFlag` and
 * `imIcon`, since dataChanged fills both.
 */
export class WidgetCorpsLogo2 extends ItemRenderer<Flag> {
  constructor(skin = 'WidgetCorpsLogoMin') {
    super(skin);
  }

  override dataChanged(): void {
    const { dye, sign } = emblemOf(this.data.icon);
    this.imFlag.source = flagImage(dye);
    this.imIcon.source = signImage(sign);
  }
}

export class WidgetCorpsLogoMax extends WidgetCorpsLogo2 {
  constructor() {
    super('WidgetCorpsLogoMax');
  }
}

export class WidgetCorpsLogoMin extends WidgetCorpsLogo2 {}

export class WidgetCorpsLogoMin2 extends WidgetCorpsLogo2 {
  constructor() {
    super('WidgetCorpsLogoMin2');
  }
}

export interface WidgetCorpsLogo3 extends Parts<'WidgetCorpsLogo3'> {}

/** Within a frame when it is chosen. */
export class WidgetCorpsLogo3 extends WidgetCorpsLogo2 {
  constructor() {
    super('WidgetCorpsLogo3');
  }

  override dataChanged(): void {
    // The flag and sign are drawn by the parent; only the frame is added here. `isBd` is not part
    // of Flag, and data without it hides the frame.
    super.dataChanged();
    this.imBd.visible = !!(this.data as Flag & { isBd?: boolean }).isBd;
  }
}

/** A dye to choose. */
export class WidgetCorpsColor extends row<number>()('WidgetCorpsColor') {
  override dataChanged(): void {
    this.imBd.source = `army_icon_bd_${this.data}_png`;
  }
}

/** A sign to choose. */
export class WidgetCorpsFlag extends row<number>()('WidgetCorpsFlag') {
  override dataChanged(): void {
    this.imIcon.source = signImage(this.data);
  }
}
