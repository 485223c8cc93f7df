/** @namespace campaign */

import { dayRewardsOf } from '#activity/dayRewards';
import { campaignPage } from '#activity/hubs/panelCampainEmpty';
import type { Activity } from '#activity/model/activity';
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { keepReward } from '#items/rewards/keepReward';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { showcaseOf } from './showcase.ts';

declare module '#activity/dayRewards' {
  interface DayReward {
    /** that of the realm */
    dayReal?: number;
    /** What hangs in the gallery: only great days have it. */
    showIm?: string;
    bg?: string;
    name?: string;
  }
}

interface Shown {
  actId: number;
  day: number;
}

/** One painting and its gap. */
const STEP = { to: 244, ms: 1000 };
/**
 * A scroll needs a painting beyond these: a list of three or fewer stays where it is.
 */
const SEEN = 3;

export class PanelHalfMonth2 extends campaignPage('PanelHalfMonth2') {
  private day = 1;
  private shown: number[] = [];

  constructor(private readonly activity: Activity) {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    this.lsShowReward.itemRenderer = WidgetHalfMonth2Reward;
    tap(this.bnClaim, () => this.claim());
  }

  override onCreate(): void {
    super.onCreate();
    const { activity } = this;
    const claims = activity.source<Record<string, unknown>>('record.claim', {});
    this.day = activity.fetch('record.day', 1);
    const gifts = dayRewardsOf(activity.id);
    // Days with a painting, which alone can appear in the gallery.
    const great = gifts.filter(({ showIm }) => showIm).map(({ day }) => day);
    const today = gifts.find(({ day }) => day === this.day);
    this.lbDay.text = str('lbDayReward', today?.dayReal ?? this.day);
    this.lsReward.data = today?.fixedReward ?? [];
    // Worked out once, with the claim as it stands at opening. A claim made on the open page
    // leaves the list alone, and claim() relies on that to find today still in front.
    this.shown = showcaseOf(great, this.day, !!claims.value[this.day]);
    this.lsShowReward.data = this.shown.map((day): Shown => ({ actId: activity.id, day }));
    // Follows the record, so the button gives way to the claimed mark as soon as the server's
    // change arrives.
    this.agent.bindWithFunc(claims, (claim) => {
      const isClaimed = !!claim[this.day];
      this.imClaimed.visible = isClaimed;
      this.bnClaim.visible = this.imClaimDot.visible = !isClaimed;
    });
  }

  onDestroy(): void {
    // A scroll still running would otherwise go on moving a page that is gone.
    removeTweens(this.sc);
  }

  private claim(): void {
    this.activity.requestOnce(undefined, (reply) => {
      // Scrolls on after a success if today's painting is the first and a fourth waits. On day 3
      // with 3, 7, 10, 14 it does; on day 8 today is not in front and it does not.
      if (reply.code || this.shown[0] !== this.day || this.shown.length <= SEEN) return;
      // The scroll waits until what is shown for the reward has been destroyed; if there is
      // nothing of the kind, it does not happen.
      keepReward(this, reply)()?.byDestroy(() => this.goOn());
    });
  }

  /** To the next painting. */
  private goOn(): void {
    // The page may have left the stage while the reward was shown.
    if (this.onStage) tween(this.sc).to({ scrollH: STEP.to }, STEP.ms);
  }
}

export class WidgetHalfMonth2Reward extends row<Shown>()('WidgetHalfMonth2Reward') {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { actId, day } = this.data;
    // A row without a day of the realm goes by its own day, both in the label and in the test for
    // a missed one.
    const { name = '', bg, showIm, dayReal = day } = table.getFromGroup('fixedReward', actId, day);
    this.lbName.text = name;
    this.imBg.source = bg;
    this.im.source = showIm;
    this.agent.clearBind();
    this.agent.present(() =>
      this.agent.bindWithFunc(kuser.remote.source<string>(`activity.${actId}.record.claim.${day}`, 0), (isClaimed) => {
        // Day 10 is missed once the realm is at 11, not on day 10 itself. A claim is asked about
        // first, so a fetched gift never reads as ended.
        const isMissed = dayReal < kuser.openDay;
        this.lbDay.text = isClaimed
          ? getCStr('lbClaimed', '')
          : isMissed
            ? getCStr('lbActivityShowEnd', '')
            : str('sevenCarnivalDay', dayReal);
      }),
    );
  }
}
