/** @namespace global */
import { widget } from '#engine/skins/skinned';

/** An answer to choose. */
export class WidgetSelectQuestionnaire extends widget('WidgetSelectQuestionnaire') {
  /** which one it is, from 1 */
  number = 0;
  private isEnabled = true;

  setData(number: number, text: string): void {
    this.number = number;
    this.lbName.text = text;
  }

  get select(): boolean {
    return this.imgSelect.visible;
  }
  set select(isChosen: boolean) {
    this.imgSelect.visible = isChosen;
  }

  /** One that is not enabled cannot be chosen now. */
  setEnable(isEnabled: boolean): void {
    this.isEnabled = isEnabled;
    this.alpha = isEnabled ? 1 : 0.5;
  }

  getEnable(): boolean {
    return this.isEnabled;
  }
}
