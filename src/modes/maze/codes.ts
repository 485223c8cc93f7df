/** Why the maze refuses something: results of its routes, and rows of "msg". */
export enum MazeCode {
  STAGE_LOCKED = 21800,
  NO_ATTEMPT = 21801,
  OTHER_RUN = 21802,
  TOO_FAR = 21803,
  NO_DOORS = 21804,
  /** a box whose condition is not met */
  BOX_LOCKED = 21810,
  SHOP_GONE = 21813,
}
