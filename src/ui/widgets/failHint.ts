/** @namespace misc */
import { widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { tap } from '../tap.ts';

/** After a lost battle: the way to what makes the player stronger. */
export class FailHint extends widget('FailHint') {
  constructor() {
    super();
    tap(this.bnGoto, () => dispatchEvent(def.OPEN_STRONGER));
  }
}
