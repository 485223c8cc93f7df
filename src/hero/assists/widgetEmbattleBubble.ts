/** @namespace embattle */
import { widget } from '#engine/skins/skinned';

export class WidgetEmbattleBubble extends widget('WidgetEmbattleBubble') {
  constructor() {
    super();
    // The bubble and what it contains take no pointer events.
    this.eventMode = 'none';
  }
}
