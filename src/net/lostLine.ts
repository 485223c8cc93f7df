import { code } from '#framework/code';

const LOST: readonly number[] = [code.BAD_NETWORK, code.NETWORK_CLOSED, code.UNAUTH_STATE];

/** The line was lost before the server could answer: what was asked is still to be asked. */
export const isLineLost = (result: number): boolean => LOST.includes(result);
