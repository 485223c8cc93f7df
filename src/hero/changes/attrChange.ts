/**
 * What a hero has gained, floating over whatever shows.
 *
 * @namespace hero2
 */
import { director } from '#framework/director';
import type { BasicProps } from '#items/propertyKeys';
import { PanelAttrChange } from './panelAttrChange.ts';

/** A new one closes the one that still shows. */
export function notifyAttrChange(gains: BasicProps): void {
  for (const earlier of director.scene.findViews(PanelAttrChange)) earlier.close();
  director.scene.push(new PanelAttrChange(gains));
}
