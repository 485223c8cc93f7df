/** @namespace global */
import { resources } from '#engine/resources/resources';
import type { Theme } from '#engine/skins/format';

/** Gives the engine the skins of a theme file. */
export class ThemeAdapter {
  getTheme(url: string): Promise<Theme> {
    return resources.getByUrl<Theme>(url, 'json');
  }
}
