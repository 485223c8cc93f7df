/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';
import { waitingDot } from '#activity/offers/offerActivity';
import { director } from '#framework/director';
import { PanelAccumulativeGift } from './panelAccumulativeGift.ts';

/** A ladder for the sum of a festival, whose best gifts are shown one by one. */
export class AccumulativeGiftActivity extends NoopActivity {
  constructor(id: number) {
    super(id);
    this.setUp(waitingDot(this));
    this.setUserTimer();
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelAccumulativeGift(this));
  }
}
