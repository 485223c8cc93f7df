/** @namespace dungeon */
import { widget } from '#engine/skins/skinned';

/** How often a dungeon has been passed. */
export class DungeonPass extends widget('WidgetDungeonPass') {
  constructor(count: number, isPlain: boolean) {
    super();
    this.blCount.text = String(count);
    this.imBg.visible = !isPlain;
  }
}
