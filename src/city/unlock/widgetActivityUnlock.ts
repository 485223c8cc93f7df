/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import type { EntryRow } from '#ui/entries/entryRow';
import { getIcon } from '#ui/icons';

declare module '#ui/entries/entryRow' {
  interface EntryRow {
    /** for the announcement of a new button */
    name?: string;
    desc?: string;
  }
}

/**
 * A new button of the city.
 *
 * @namespace global
 */
export class WidgetActivityUnlock extends row<EntryRow>()('WidgetActivityUnlock') {
  override dataChanged(): void {
    const { name = 'unknown name', icon = '', desc = 'unknown desc' } = this.data;
    this.lb_name.text = name;
    this.lb_desc.text = desc;
    this.img_icon.source = getIcon(typeof icon === 'string' ? icon : icon[0]);
  }
}
