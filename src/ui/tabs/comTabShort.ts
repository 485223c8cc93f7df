/** @namespace misc */
import { ComTab } from './comTab.ts';

/**
 * Differs from its parent in the skin's name alone.
 */
export class ComTabShort extends ComTab {
  constructor() {
    super('ComTabShort');
  }
}
