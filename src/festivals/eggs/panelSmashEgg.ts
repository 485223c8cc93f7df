/** @namespace campaign */
import { Draw } from '#activity/draws/draw';
import type { Box } from '#engine/display/box';
import { numberedParts } from '#engine/skins/parts';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { str } from '#framework/strings';
import { duration2hhmmss2 } from '#framework/time/durations';
import { postReward } from '#items/rewards/postReward';
import { offerQuickBuy } from '#ui/costs/checkCost';
import { panel } from '#ui/panel';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { GOLD_HAMMER } from './records.ts';
import type { SmashEggActivity } from './smashEgg.ts';

/**
 * The reply code on which hammers are offered for sale.
 */
const NO_HAMMER = 4012;

/**
 * The golden eggs. The record is read for the first drawing and as a guard before a blow; after
 * that the eggs move with the replies. Draw holds the order of a blow: ask, play, then show the
 * gift.
 */
export class PanelSmashEgg extends panel('PanelSmashEgg') {
  private readonly draw = new Draw(this);

  constructor(private readonly activity: SmashEggActivity) {
    super();
  }

  /**
   * The place in this list is also the number that the server gets and the index into the record.
   */
  private get eggs() {
    return [this.wgEgg0, this.wgEgg1, this.wgEgg2];
  }

  /** From then on the eggs follow the hammer, and not the document: it knows before it strikes. */
  override onCreate(): void {
    const { activity } = this;
    tap(this.btnClose, () => this.close());
    tap(this.btnRule, () => director.scene.push(new PanelRule('helpSmashEgg')));
    tap(this.btnRecharge, () => dispatchEvent(def.OpenKey.openCampaign2, 'accumulative_recharge'));
    for (const [k, place] of numberedParts<Box>(this, 'gpTouch', [0, 1, 2])) tap(place, () => this.smash(k));
    for (const [k, egg] of this.eggs.entries()) {
      egg.setResId(k);
      // Truthy is whole here. This is read once and not bound, since a bound egg would break as
      // soon as the record changed, ahead of its blow.
      if (activity.getEggState(k)) egg.setLive();
      else egg.setBreak();
    }
    this.bind(activity.dsHammerCount, this.lbHammer, 'text', (count) => str('lbSurplus', count));
    this.bind(activity.dsDailyHammer, this.lbDailyHammer, 'text', String);
    this.registerActTimer(activity.endTime, this.lbTime, null, true, duration2hhmmss2);
  }

  /**
   * Hammers are not counted beforehand: the request goes out even with none, and the reply
   * decides.
   */
  private smash(k: number): void {
    const { activity, eggs } = this;
    if (!activity.getEggState(k)) return;
    // Set while playing and read when the gift is shown, so it belongs to this one blow.
    let hasWon = false;
    this.draw.begin({
      ask: (done) =>
        activity.doSmashEgg(k, (reply) => {
          // The draw gets its reply first, and the offer to buy comes after it.
          done(reply);
          if (reply.code === NO_HAMMER) offerQuickBuy(GOLD_HAMMER);
        }),
      play: ({ win }, end) => {
        hasWon = !!win;
        // The draw ends only when the shell is open. If egg 1 held the great gift, eggs 0, 1 and 2
        // are then all refreshed, including those broken earlier.
        eggs[k].playSmash(() => {
          end();
          if (hasWon) for (const egg of eggs) egg.playRefresh();
        });
      },
      show: (reward) => postReward(reward, null, false, hasWon),
    });
  }
}
