/** Rows of the table "sound" that many screens play. */
export const sounds = {
  tap: 200190,
  close: 200200,
  cityMusic: 100001,
  battleMusic: 100007,
} as const;
