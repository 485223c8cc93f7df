/**
 * Steps of a login beside the event "login", for floors and features that keep something of their own for each player.
 * They hear them with `when`:
 *
 *     when(loginSteps.BEGIN, initEntrySystem);
 */
export const loginSteps = {
  /** The player's document is there, no manager yet: what was kept for the player before is built anew. */
  BEGIN: 'loginBegin',
  /** All managers are there. Words of the table "str" that stand in constants are filled in now. */
  END: 'loginEnd',
} as const;
