/** @namespace campaign */

import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import type { Activity } from '#activity/model/activity';
import type { Label } from '#engine/text/label';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str, str_t } from '#framework/strings';
import { time2minute2 } from '#framework/time/dates';
import { getServerTime } from '#framework/time/serverTime';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { requestEachOnce, requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkIsAdv, tryWatchAdvVideo } from '#ui/device/adverts';
import { ADV_TYPE } from '#ui/device/advertTypes';
import { spanPage } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import type { FoodWingManager } from './foodWingManager.ts';
import { rewardOf } from './records.ts';

/** For the server, which says that it is over. */
const NO_MEAL = -1;

/** By the player's own clock. */
const windowOf = ({ beginTime, endTime }: Activity): string =>
  str('lbFoodWingTime', `${time2minute2(beginTime)}-${time2minute2(endTime)}`);

/** The table as it stood when he came to it. */
export class FoodWing extends campaignPage('FoodWing') {
  protected override readonly fit = spanPage;
  /**
   * Sits on the eat button and is switched by lay, together with the button itself.
   */
  private readonly dot = new Redot();

  constructor(private readonly manager: FoodWingManager) {
    super();
    const { meals, served } = manager;
    str_t(this.lbDesc1, 'lbDwsyDesc1');
    str_t(this.lbDesc2, 'lbDwsyDesc2');
    // The skin may hold more labels than there are meals; those left over are hidden and get no
    // text.
    this.gpTimes.children.forEach((child, i) => {
      const label = child as Label;
      label.visible = i < meals.length;
      if (label.visible) label.text = windowOf(meals[i]);
    });
    // The meal served now, else the next to begin, else the first again. With meals at 11 and 17
    // o'clock, 14 o'clock gives the second and 20 o'clock the first. The search relies on the
    // meals being in order of time.
    const shown = served ?? meals.find(({ beginTime }) => beginTime > getServerTime()) ?? meals[0];
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsReward.data = rewardOf(shown.cdata);
    this.lbNext.text = windowOf(shown);
    // The hint at the next meal and the eat button exclude each other.
    this.lbNext.visible = !served;
    this.btnEat.visible = !!served;
    this.dot.install(this.btnEat);
    // Steam needs a meal that is both served and unclaimed. With none served, lay writes the
    // caption for a claimed one, but the button is hidden then.
    this.lay(!!served && !served.dsRecord.value.haveClaim);
    tap(this.btnEat, this.eat, this);
    tap(this.btnExtra, this.eatMore, this);
  }

  override onCreate(): void {
    super.onCreate();
    this.btnExtra.visible = checkIsAdv();
    // Without adverts the binding must not be made, since it sets visible itself and could bring
    // the button back.
    if (!this.btnExtra.visible) return;
    this.agent.bind(kuser.remote.source('adv.foodWings.haveClaim', false), this.btnExtra, 'visible', (had) => !had);
  }

  /** The dishes steam as long as they are his. */
  private lay(isWaiting: boolean): void {
    // Picture, button, caption and dot change together here, so that they cannot disagree.
    this.imBg.source = isWaiting ? 'diwangbuji1_png' : 'diwangbuji0_png';
    this.btnEat.enabled = isWaiting;
    this.btnEat.text = getCStr(isWaiting ? 'lbClaim' : 'lbClaimed', '');
    this.dot.show = isWaiting;
  }

  private eat(): void {
    // The served meal is looked up at the tap, not taken from the constructor: if it has ended
    // while the page stood open, NO_MEAL is sent instead of the old id. After an error the button
    // stays as it was, and he can try again.
    requestEachOnce(route.claimActivity, { actId: this.manager.served?.id ?? NO_MEAL }, ({ code }) => {
      if (!code) this.lay(false);
    });
  }

  private eatMore(): void {
    // An extra helping is asked for under the manager's id, not under that of a meal.
    const args = { actId: this.manager.id };
    // A code from the advert ends it here; the helping is requested just when there is none.
    tryWatchAdvVideo(ADV_TYPE.food, ({ code }) => code || requestOnce(route.watchAdv, { type: 'foodWings', args }));
  }
}
