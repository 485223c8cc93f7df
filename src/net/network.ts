/** @namespace global */
import { getNetwork } from './requests/requestLayer.ts';

/** The request layer of the whole run. */
export const network = getNetwork();
