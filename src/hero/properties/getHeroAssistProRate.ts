/** @namespace hero */
import { assistRateOf } from './assistProps.ts';

/**
 * The same function under a second name, not a copy.
 */
export const getHeroAssistProRate = assistRateOf;
