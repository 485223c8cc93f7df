/** @namespace campaign */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import type { EntryRow } from '#ui/entries/entryRow';
import { getIcon } from '#ui/icons';

declare module '#ui/entries/entryRow' {
  interface EntryRow {
    /** for the announcement of a new button */
    name?: string;
    desc?: string;
  }
}

export interface WidgetActivityUnlock extends Parts<'WidgetActivityUnlock'> {}

/** A new button of the city. */
export class WidgetActivityUnlock extends ItemRenderer<EntryRow> {
  constructor() {
    super('WidgetActivityUnlock');
  }

  override dataChanged(): void {
    const { name = 'unknown name', icon = '', desc = 'unknown desc' } = this.data;
    this.lb_name.text = name;
    this.lb_desc.text = desc;
    this.img_icon.source = getIcon(typeof icon === 'string' ? icon : icon[0]);
  }
}
