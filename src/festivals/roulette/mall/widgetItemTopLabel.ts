/** @namespace campaign */
import { Ground } from '#framework/text/quality';
import { WidgetItemEx } from '#items/cells/namedCells';

/** A thing with its name above it. */
export class WidgetItemTopLabel extends WidgetItemEx {
  protected override colorTier = Ground.paper;

  constructor() {
    super();
    this.skin = 'WidgetItemTopLabel';
  }
}
