/** A row of the table "sound". */
export interface SoundRow {
  id: number;
  /** 1 music, 2 effect */
  type: number;
  /** resource name */
  res: string;
  /** how often it plays; 0 is for ever */
  loop: number;
  /** 0 to 1; none or 0 is 1 */
  volume?: number;
  /** the higher one wins */
  priority: number;
  /** how long a music takes to fade away, in ms; none or 0 is 1000 */
  fadeOut?: number;
}

export const MUSIC = 1;

declare module '../tables.ts' {
  interface Tables {
    sound: SoundRow;
  }
}
