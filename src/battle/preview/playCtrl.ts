/** @namespace preview */
import { widget } from '#engine/skins/skinned';

/** Apply, play, pause, and how fast. */
export class WidgetPlayCtrl extends widget('WidgetPlayCtrl') {}
