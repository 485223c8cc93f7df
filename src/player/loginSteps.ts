/**
 * Events of a login between the others. Features hear them with `when`, since they come again at each login.
 */
export const loginSteps = {
  /** The player's document is there, no manager yet: who keeps what belonged to the player before builds it anew. */
  BEGIN: 'loginBegin',
  /** All managers are there. Who keeps words of the table "str" in constants fills them in now. */
  END: 'loginEnd',
} as const;
