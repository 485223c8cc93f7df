/** @namespace misc */
import { Component } from '#engine/display/component';
import type { Parts } from '#engine/skins/parts';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { tap } from '../tap.ts';

export interface FailHint extends Parts<'FailHint'> {}

/** After a lost battle: the way to what makes the player stronger. */
export class FailHint extends Component {
  constructor() {
    super('FailHint');
    tap(this.bnGoto, () => dispatchEvent(def.OPEN_STRONGER));
  }
}
