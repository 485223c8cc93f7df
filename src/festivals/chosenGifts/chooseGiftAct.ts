/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { director } from '#framework/director';
import { PanelChooseGift } from './panelChooseGift.ts';

/**
 * Opening updates the daily mark first, which takes the dot from 1 to 0, and then shows the panel.
 */
export class ChooseGiftAct extends NoopActivity {
  constructor(id: number) {
    super(id);
    this.initUpDaily(true);
  }

  override onOpenPanel(): void {
    this.updateUpDaily();
    director.scene.push(new PanelChooseGift(this));
  }
}
