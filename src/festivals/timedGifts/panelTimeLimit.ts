/** @namespace campaign */
import type { ItemTap } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str_t } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getPayCurrencyByRids } from '#ui/costs/prices';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { type Gift, payFor, restOf, rewardsOf } from './gift.ts';
import { isWaiting } from './records.ts';
import type { TimeLimit } from './timeLimit.ts';

/**
 * The width reveal() reckons with for each tab.
 */
const TAB = 116;
/** The strip is as long as its tabs from then on. */
const TWO_FRAMES = 34;

/** @namespace global */
export class WidgetTimeLimitTab extends row<Gift>()('WidgetTimeLimitTab') {
  override dataChanged(): void {
    const { data } = this;
    this.lbUp.text = this.lbDown.text = data.row.name;
    this.imDot.visible = isWaiting(data);
  }
}

/** The gifts of one kind. With the last one it goes. */
export class PanelTimeLimit extends panel('PanelTimeLimit', { tapOutsideClose: true, excludeKey: 'PanelTimeLimit' }) {
  private gifts: Gift[] = [];
  private shown?: Gift;

  constructor(private readonly openKey: string) {
    super();
  }

  /**
   * One panel serves both kinds; the key it was opened with decides whose gifts it lists.
   */
  private get manager(): TimeLimit {
    return this.openKey === def.OpenKey.timeLimit ? kuser.timeLimit : kuser.eventTimeLimit;
  }

  override onCreate(): void {
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.tabbar.itemRenderer = WidgetTimeLimitTab;
    itemTap(this.tabbar, ({ item }: ItemTap<Gift>) => {
      this.select(item);
      // Without this the label would keep the time of the former gift until the next second.
      this.countDown();
    });
    // When the gift has run out meanwhile, the list is made anew and drops it.
    tap(this.btnRecharge, () => this.shown && (payFor(this.shown) || this.list()));
    tap(this.btnClaim, this.claim, this);
    tap(this.btnClose, () => this.close());
    this.btnRecharge.visible = this.btnClaim.visible = false;
    this.bindWithFunc(this.manager.dsList, () => this.list());
    this.setInterval(this.countDown, this, OneSecond);
    this.countDown();
  }

  /**
   * Keeps gifts whose reward waits, even after their time, and unclaimed ones still in time. They
   * stand by level, then by id: level 2 with id 5, level 1 with id 9 and level 1 with id 4 become
   * 4, 9, 5. The filter makes a new array, so sorting leaves the manager's own in its order.
   */
  private list(): void {
    const now = getServerTime();
    this.gifts = this.manager.dsList.value
      .filter((gift) => isWaiting(gift) || (!gift.isClaim && gift.ts >= now))
      .sort((a, b) => a.row.level - b.row.level || a.id - b.id);
    const [first] = this.gifts;
    this.gpGifts.visible = !!first; // a moment without any: one is on its way
    if (!first) {
      if (!this.manager.isAwaited) this.close();
      return;
    }
    this.tabbar.data = this.gifts;
    // The chosen gift stays chosen as long as it is listed, found by its id; otherwise the first
    // one takes its place.
    this.select(this.gifts.find(({ id }) => id === this.shown?.id) ?? first);
    this.setTimeout(this.reveal, this, TWO_FRAMES);
  }

  /** The chosen tab comes into sight. */
  private reveal(): void {
    const index = this.gifts.findIndex(({ id }) => id === this.shown?.id);
    // Kept between 0 and the end of the strip. Five tabs are 580 long; in a width of 400 index 1
    // scrolls to 116, but index 3 only to 180 and not 348. Two tabs fit, so it stays at 0.
    this.sc.scrollH = Math.max(0, Math.min(TAB * index, TAB * this.gifts.length - this.sc.width));
  }

  private select(gift: Gift): void {
    // Must be asked before shown is replaced. Text and rewards are set only for another gift,
    // while the buttons are set each time, since the same gift may have been bought or claimed
    // meanwhile.
    const isOther = gift.id !== this.shown?.id;
    this.shown = gift;
    this.tabbar.selectedIndex = this.gifts.findIndex(({ id }) => id === gift.id);
    if (isOther) {
      this.lbDesc.text = gift.row.desc;
      this.lsReward.data = rewardsOf(gift);
    }
    this.btnClaim.visible = !!gift.isComplete;
    this.btnRecharge.visible = !gift.isComplete;
    this.btnClaim.enabled = !gift.isClaim;
    this.btnClaim.text = getCStr(gift.isClaim ? 'lbQuestClaimed' : 'lbClaimAward', '');
    this.btnRecharge.text = getPayCurrencyByRids(gift.row.rid);
  }

  /**
   * Runs each second and after a tap on a tab. Once the time is over, a gift that was not bought
   * sends the panel back to list(), which picks another or closes; a bought one stays until its
   * reward is claimed.
   */
  private countDown(): void {
    const { shown, lbTime } = this;
    if (!shown) return;
    const rest = restOf(shown);
    if (rest > 0) str_t(lbTime, 'lbTimeLimitTimes', duration2hhmmss(rest, true));
    else {
      str_t(lbTime, 'lbTimeLimitTimesEnd');
      if (!isWaiting(shown)) this.list();
    }
  }

  private claim(): void {
    const { shown } = this;
    // The answer can come after the panel was closed, so the list is made anew only while it is on
    // the stage.
    if (shown) requestEachOnce(route.claimLimitTimeReward, { id: shown.id }, () => this.onStage && this.list());
  }
}
