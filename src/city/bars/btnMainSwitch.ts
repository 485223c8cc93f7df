/** @namespace main */
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { noop } from '#framework/helpers/shared';
import { str_t } from '#framework/strings';
import { tap } from '#ui/tap';

const OPEN_ANGLE = 45;
const TURN_MS = 500;

/** Folds the rows of buttons at the top of the city. */
export class BtnMainSwitch extends widget('BtnMainSwitch') {
  flagOpen = true;
  change: (open: boolean) => unknown = noop;

  constructor() {
    super();
    tap(this, this.toggle, this);
  }

  /**
   * Sets the angle at once, without a turn, and does not call `change`.
   */
  setState(open: boolean): void {
    this.flagOpen = open;
    this.imIcon.angle = open ? OPEN_ANGLE : 0;
    str_t(this.lbFlag, open ? 'lbFlagOpen' : 'lbFlagClose');
  }

  /** Calls at once, and after each turn. */
  setFlagChange(change: (open: boolean) => unknown): void {
    this.change = change;
    change(this.flagOpen);
  }

  private toggle(): void {
    const { imIcon } = this;
    // The flag flips before the turn, so a second tap on the way turns back.
    this.flagOpen = !this.flagOpen;
    // Also drops the pending call of an interrupted turn: after two quick taps `change` is called
    // once, with the final state. Label and listener wait for the end of the 500 ms.
    removeTweens(imIcon);
    tween(imIcon)
      .to({ angle: this.flagOpen ? OPEN_ANGLE : 0 }, TURN_MS, 'circInOut')
      .call(() => {
        this.setState(this.flagOpen);
        this.change(this.flagOpen);
      });
  }
}
