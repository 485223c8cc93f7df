/**
 * What kind of build this is.
 *
 * @namespace global
 */

/** The review build, which hides purchases, settings and battle effects. */
export const IS_CENSOR = (): boolean => false;

export const IS_PORTRAIT = (): boolean => true;
