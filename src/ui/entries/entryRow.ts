/**
 * Rows of the table "entry": the buttons of the main screens and the tabs of the hub panels, in groups.
 *
 * The keys in `open`, `redot`, `hover` and so on name reactive values in the registries of `kuser`.
 */
export interface EntryRow {
  id: number;
  group?: string;
  /** place in the strip; rows with the same one stand by their ids */
  order: number;
  /** a picture; a clip with `btnType` 1; of several pictures the value of the flag `open` chooses one, from 1 on */
  icon?: string | readonly string[];
  btnType?: number;

  // when it shows
  /** a flag that has to be on */
  open?: string;
  /** a flag that has to be off */
  exOpen?: string;
  level?: number;
  /** level of the super VIP */
  svip?: number;
  /** day of the role's life, and of the realm's */
  createDay?: number;
  openDay?: number;

  // what a tap does
  event?: string;
  /** buildings hand them over as one value */
  args?: readonly unknown[] | number;

  // what it tells
  redot?: string;
  /** the red dot waits for this level of the player, and for this stage to be passed */
  redotLevel?: number;
  redotStage?: number;
  /** 2 shows a number */
  redType?: number;
  redOff?: readonly [top: number, right: number];
  btnEff?: EntryEffect;
  /** "1": a light that is always on */
  cirLight?: string | number;
  hover?: string;
  /** row of table "font" */
  hoverFont?: number;
  hoverOff?: readonly [x: number, y: number];
}

export const argsOf = ({ args = [] }: Pick<EntryRow, 'args'>): readonly unknown[] => [args].flat();

/** A picture on the button, or a countdown below it. */
export interface EntryEffect {
  /** "tag", "timer", "timer2" or "timer3"; buildings of the city have effects of other kinds */
  type?: string;
  src?: string;
  top?: number;
  left?: number;
  bottom?: number;
  right?: number;
  scale?: number;
  /** the tag shows while one of these flags is on */
  open?: string | readonly string[];
}

declare module '#framework/tables' {
  interface Tables {
    entry: EntryRow;
  }
}
