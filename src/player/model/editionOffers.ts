/**
 * What an edition may ask of the player, by the flags that say so. They take turns at one place in the city: each waits
 * until those before it are done with.
 */
export const EDITION_OFFERS = [
  ...(['idCardOpen', 'follow', 'color_sign', 'share', 'fbShare', 'sendDesktop'] as const),
  ...(['questionnaire', 'assess', 'chatGroup', 'canInvite'] as const),
];

/** The flag that is on while an earlier one has the place. */
export const waitsFlag = (offer: (typeof EDITION_OFFERS)[number]): string => `${offer}Waits`;
