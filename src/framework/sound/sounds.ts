/** Rows of the table "sound" that many screens play. */
export const sounds = {
  tap: 200190,
  close: 200200,
  /** a lid or a bag */
  open: 200199,
  reward: 200197,
  won: 200195,
  lost: 200004,
  coins: 200202,
  grown: 200194,
  wear: 200311,
  takeOff: 200312,
  /** pieces or runes that belong together do more from now on */
  suit: 200313,
  /** a hero leaves his stand, and comes to one */
  lift: 200314,
  place: 200315,
  cityMusic: 100001,
  battleMusic: 100007,
} as const;
