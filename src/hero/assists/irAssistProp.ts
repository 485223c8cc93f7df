/** @namespace embattle */
import { widget } from '#engine/skins/skinned';
import { pub } from '#framework/pub';

const LONG_WORDS = 18;

/** One thing that an assist lends. */
export class IrAssistProp extends widget('IrAssistProp') {
  constructor() {
    super();
    // Done once for both labels; `setProp` leaves the size alone.
    if (pub.isLongLauage) for (const label of [this.lbName, this.lbPro]) label.size = LONG_WORDS;
  }

  setProp(name: string, value: string | number): void {
    this.lbName.text = name;
    // The plus is added here, so callers hand over the value without a sign.
    this.lbPro.text = `+${value}`;
  }
}
