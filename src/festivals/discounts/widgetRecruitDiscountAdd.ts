/** @namespace campaign */
import { widget } from '#engine/skins/skinned';
import { OneSecond } from '#framework/time/serverTime';
import { ViewAgent } from '#ui/viewAgent';
import { discountText, isOver, leftOf, type RecruitDiscount, timeLeftText } from './recruitDiscount.ts';

/** On the summoning screen: why ten pulls cost less, and how often they still do. */
export class WidgetRecruitDiscountAdd extends widget('WidgetRecruitDiscountAdd') {
  private readonly agent = new ViewAgent(this);
  private timer?: number;

  setData(activity: RecruitDiscount): void {
    const { agent } = this;
    agent.clearBind();
    agent.clearInterval(this.timer);
    agent.present(() => {
      agent.bindWithFunc(activity.dsRecord, (record) => {
        this.lbTimes.text = String(leftOf(record));
        this.lbDiscount.text = discountText(record);
      });
      agent.bind(activity.open, this, 'visible', Boolean);
      const tick = () => {
        this.lbLeftTimes.text = timeLeftText(activity);
        // it hides, and so does all that follows the flag, until the calendar is looked at again
        if (isOver(activity)) activity.timeOpen.value = 0;
      };
      this.timer = agent.setInterval(tick, this, OneSecond);
      tick();
    });
  }
}
