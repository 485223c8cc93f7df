/** @namespace misc */
import { Slider } from '#engine/display/slider';

/** The slider that skins place. */
export class WidgetHSlider extends Slider {
  constructor() {
    super('WidgetHSlider');
  }
}
