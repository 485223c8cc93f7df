/** @namespace campaign */
import { row, widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { getPayCurrencyByRids } from '#ui/costs/prices';
import { tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { stackRewards } from '../packages/rewardStack.ts';
import { type Gift, restOf, rewardsOf } from './gift.ts';
import { PanelTimeLimitBuy } from './panelTimeLimitBuy.ts';
import { type GiftRecord, isWaiting } from './records.ts';

/**
 * Vertical position that onCreate gives the title picture when the language is English; in other
 * languages the skin's own position stays.
 */
const ENGLISH_TITLE = 20;

/** All gifts, as a page in the hub of the offers. */
export class TabTimeLimit extends widget('TabTimeLimit') {
  readonly agent = new ViewAgent(this);

  onCreate(): void {
    if (pub.language === pub.Language.en) this.imgTitle.y = ENGLISH_TITLE;
    this.lbTips.text = str('lbTimeLimitTips');
    this.lbVipTips.text = str('lbVipAddExpTips');
    this.lbEmpty.text = str('lbGiftEmpty');
    const now = getServerTime();
    // Gifts of both kinds go into one list. A gift stays while its end is now or later, even if it
    // has been claimed, and beyond its end only while it waits to be claimed. The list is made
    // once, so later changes reach the page through the cards, which follow their own records.
    const gifts = [kuser.timeLimit, kuser.eventTimeLimit]
      .flatMap(({ dsList }) => dsList.value)
      .filter((gift) => gift.ts >= now || isWaiting(gift));
    this.lsItem.itemRenderer = WidgetTimeLimit2;
    this.lsItem.data = gifts;
    this.gpEmpty.visible = !gifts.length;
  }
}

/**
 * A whole card is the button: it buys, and later it leads to where the reward is claimed.
 *
 * @namespace global
 */
export class WidgetTimeLimit2 extends row<Gift>()('WidgetTimeLimit2') {
  private readonly agent = new ViewAgent(this);
  private interval?: number;

  constructor() {
    super();
    tapAloud(this.gpClick, this.choose, this);
  }

  /**
   * Reads the live record at each call, because the row's data is a copy made when the list was
   * built. If the entry is gone, the copied end time stands in, so the countdown still has
   * something to count to.
   */
  private get record(): GiftRecord {
    const { key, id, ts } = this.data;
    return kuser.remote.fetch(key, {})[id] ?? { ts };
  }

  override dataChanged(): void {
    const { key, id, row } = this.data;
    this.lbName.text = row.name;
    stackRewards(this.gpReward, rewardsOf(this.data));
    this.gpReward.touchChildren = false; // a tap buys, and the pop-up tells of what is in it
    this.agent.present(() => {
      // A row can be given another gift, so the old binding goes first; otherwise changes of the
      // former gift would still call follow for this one.
      this.agent.clearBind();
      this.agent.bindWithFunc(kuser.remote.source<string>(`${key}.${id}`, {}), () => this.follow());
    });
  }

  private follow(): void {
    const { record } = this;
    const { isClaim } = record;
    // Each change of the record starts over here. Without this, a second change would leave two
    // countdowns running, and only the later one could be stopped.
    this.agent.clearInterval(this.interval);
    this.gpClaim.visible = !!isClaim;
    // The time shows only for a gift that is neither claimed nor waiting; for the other two the
    // method ends below without a timer.
    this.gpTime.visible = !isClaim && !isWaiting(record);
    this.lbCost.text = isWaiting(record) ? str('lbClaimAward') : getPayCurrencyByRids(this.data.row.rid);
    if (!this.gpTime.visible) return;
    // The interval is stored before the first countDown, so that a gift which is already over can
    // stop it at once. The direct call fills the label without a second's delay.
    this.interval = this.agent.setInterval(this.countDown, this, OneSecond);
    this.countDown();
  }

  private countDown(): void {
    const rest = restOf(this.record);
    if (rest <= 0) this.agent.clearInterval(this.interval);
    this.lbTime.text = rest > 0 ? str('lbOutTime', duration2hhmmss(rest)) : str('lbActivityShowEnd');
  }

  /**
   * Judges by the record at the moment of the tap. A waiting gift opens the panel of its own kind,
   * a running one the purchase pop-up, and a claimed or expired one does nothing.
   */
  private choose(): void {
    const { data, record } = this;
    if (isWaiting(record)) kuser[data.key === 'limitTimeReward' ? 'timeLimit' : 'eventTimeLimit'].openPanel();
    else if (!record.isClaim && restOf(record) > 0) director.scene.push(new PanelTimeLimitBuy(data));
  }
}
