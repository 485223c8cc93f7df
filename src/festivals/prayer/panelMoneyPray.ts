/** @namespace campaign */
import { widget } from '#engine/skins/skinned';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { duration2hhmmss2 } from '#framework/time/durations';
import { keepReward } from '#items/rewards/keepReward';
import { shrinkPage } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { ViewAgent } from '#ui/viewAgent';
import type { MoneyPrayManage } from './moneyPray.ts';
import { MoneyPrayNum } from './moneyPrayNum.ts';

/** As high as it was drawn. */
const DRAWN = 940;
/** Numbers of messages: more has to be recharged first, or all turns are used. */
const SAID = { moreFirst: 30011, allUsed: 30012 };
/** Each window begins so much later than its right neighbour. */
const LATER = 120;

/**
 * A tap asks for a turn, the windows roll to the count that comes back, and the reward is shown
 * when the last of them stands still. The button stays off all that time, and rest turns it on
 * again, whether the turn succeeded or not.
 */
export class PanelMoneyPray extends widget('PanelMoneyPray') {
  private readonly agent = new ViewAgent(this);
  private readonly dot = new Redot();

  constructor(private readonly activity: MoneyPrayManage) {
    super();
    this.dot.install(this.bnPray);
    tap(this.bnPray, this.pray, this);
  }

  /**
   * Child order is digit order: the first window gets the highest digit.
   */
  private get rollers(): MoneyPrayNum[] {
    return this.gpAni.children.filter((child) => child instanceof MoneyPrayNum);
  }

  onCreate(): void {
    const { activity, agent } = this;
    shrinkPage(this.gpUI, DRAWN);
    agent.bindWithFunc(activity.dataSource, () => this.checkDot(), false);
    agent.bindWithFunc(activity.diamonds, () => this.checkDot());
    agent.bindWithFunc(kuser.recharge.rexp, () => this.updateUI());
    agent.registerActTimer(activity.endTime, this.lbEndTime, 'activityOpenRankTime', undefined, duration2hhmmss2);
  }

  private checkDot(): void {
    const { activity, dot } = this;
    dot.value = activity.getPrayCount() > 0 && activity.diamonds.value >= activity.getCost();
  }

  updateUI(): void {
    const { activity } = this;
    // The least that comes back is shown as one more than the cost: a cost of 100 reads 101.
    this.lbMin.text = itoa(activity.getCost() + 1);
    this.lbMax.text = itoa(activity.getMax());
    this.lbCost.text = itoa(activity.getCost());
    this.lbCount.text = itoa(activity.getPrayCount());
  }

  private pray(): void {
    const { activity, bnPray } = this;
    if (activity.getPrayCount() <= 0) {
      // Once the highest sum is recharged, no further turns can be opened; below it, recharging
      // more still opens some.
      const isAtEnd = activity.getRemoteCharge() >= activity.getFullMax();
      dispatchEvent(evtd.ERROR, isAtEnd ? SAID.allUsed : SAID.moreFirst);
      return;
    }
    bnPray.enabled = false;
    const isAsked = activity.requestOnce(undefined, (reply) => {
      const drawn = reply.reward?.[0]?.[1];
      // Without a count or a page on stage there is nothing to roll, so the button is freed at
      // once.
      if (reply.code || drawn === undefined || !this.onStage) this.rest();
      else {
        const show = keepReward(this, reply);
        this.rollTo(drawn, () => {
          show();
          this.rest();
        });
      }
    });
    if (!isAsked) this.rest(); // a page that has closed meanwhile still waits
  }

  private rest(): void {
    // A reply or the last digit may come after the page is gone; then its button and labels must
    // not be touched.
    if (this.destroyed) return;
    this.bnPray.enabled = true;
    this.updateUI();
  }

  private rollTo(count: number, done: () => unknown): void {
    const { agent, rollers } = this;
    // Four windows show 58 as 0058; of 12345 they would keep the last four digits, 2345.
    const digits = String(count).padStart(rollers.length, '0').slice(-rollers.length);
    let rolling = rollers.length;
    for (const [i, roller] of rollers.entries()) {
      roller.reset();
      // Counts down as the windows stop; done runs when it reaches 0.
      const begin = () => roller.rollTo(Number(digits[i]), () => --rolling || done());
      // With four windows the rightmost starts after 0 and the leftmost after 360.
      agent.setTimeout(begin, null, (rollers.length - 1 - i) * LATER);
    }
  }
}
