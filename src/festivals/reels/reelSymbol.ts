import { widget } from '#engine/skins/skinned';
import { getItemIcon } from '#ui/rows/items';

/**
 * Who stands behind a door, or in the list of odds.
 *
 * @namespace campaign
 */
export class ReelSymbol extends widget('ReelSymbol') {
  setItem(id: number | undefined): void {
    this.imIcon.source = id ? getItemIcon(id) : '';
  }
}
