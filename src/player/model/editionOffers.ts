/**
 * What an edition may ask of the player, by the flags that say so. They take turns at one place in the city: each waits
 * until those before it are done with, for today at least.
 */
export const PASSING_OFFERS = [
  ...(['idCardOpen', 'follow', 'color_sign', 'sendDesktop'] as const),
  ...(['questionnaire', 'assess', 'share'] as const),
];

/** These never end. Once all others are done with, each has the place for a day. */
export const LASTING_OFFERS = ['fbShare', 'chatGroup', 'canInvite'] as const;

export const EDITION_OFFERS = [...PASSING_OFFERS, ...LASTING_OFFERS];

/** The flag that is on while another one has the place. */
export const waitsFlag = (offer: (typeof EDITION_OFFERS)[number]): string => `${offer}Waits`;
