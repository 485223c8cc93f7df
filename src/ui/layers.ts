/**
 * Where views stand and how they fit the screen.
 *
 * @namespace kui
 */

/** The layers of a scene: a larger value is drawn above. */
export const Z = {
  BASE: 10,
  BASE2: 15,
  LOW: 18,
  PANEL: 20,
  FRONT: 20,
  FLOAT: 40,
  POP: 70,
  TOP: 80,
  GUIDE: 100,
} as const;

export const ScaleMode = {
  NONE: 1,
  /** as large as the screen */
  FULL_SCREEN: 2,
  SCALE: 3,
  FIT_DESIGN: 4,
  /** one of the others, by the size of the view */
  AUTO: 5,
} as const;

export type ScaleMode = (typeof ScaleMode)[keyof typeof ScaleMode];
