/**
 * A button that stays on until the next tap. Its skin looks for the state "selected", and may have "disabledSelected".
 * Raises `change` when the player has switched it.
 *
 * @namespace ui
 */
import { Button } from './button.ts';

export class ToggleButton extends Button {
  declare private isOn?: boolean;

  get selected(): boolean {
    return !!this.isOn;
  }
  set selected(on: boolean) {
    if (!!on === this.selected) return;
    this.isOn = !!on;
    this.showState();
  }

  protected override wantedStates(): string[] {
    if (!this.isOn) return super.wantedStates();
    return this.enabled ? ['selected'] : ['disabledSelected', 'selected'];
  }

  protected override released(): void {
    super.released();
    this.selected = !this.selected;
    this.emit('change');
  }
}

/** The same with the looks of a box for a tick. */
export class CheckBox extends ToggleButton {}
