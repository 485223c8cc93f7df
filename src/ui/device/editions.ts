/** @namespace util */

/** The special edition; there is none. */
export const useSpecial = (): boolean => false;
