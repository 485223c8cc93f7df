/** @namespace campaign */
import { widget } from '#engine/skins/skinned';
import { spanPage } from '#ui/placing';

/**
 * The frame of pages that sell something for many days: a banner with title, price and days left, and a row for each day
 * or goal below. Whoever derives from it fills both.
 */
export class WidgetRebate35 extends widget('WidgetRebate35') {
  onCreate(): void {
    spanPage(this.gp);
  }
}
