/** @namespace vip */
import { tween } from '#engine/tween';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { table } from '#framework/table';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { MClip } from '#ui/animation/mclip';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { Ladder } from './vip.ts';

const FLASH = 'JH-JHTX01';
const HALF_SECOND = 500;

/** The paid ladder has risen. */
export class PanelActiveVip extends panel('PanelActiveVip', { zOrder: Z.FLOAT, tapOutsideClose: true }) {
  /**
   * The level before is used for its picture alone and may lie several levels below the new one,
   * as 3 does below 5.
   */
  constructor(
    private readonly before: number,
    private readonly level: number,
  ) {
    super();
  }

  override onCreate(): void {
    const { image, group, lsReward, effect } = this;
    this.imVip1.source = `vip_big_${this.before}_png`;
    this.imVip2.source = `vip_big_${this.level}_png`;
    lsReward.itemRenderer = WidgetItemExReward2Tips;
    // Lists the packet of the level reached, not those of levels passed on the way; a level
    // without one gives an empty list.
    lsReward.data = table.get('vip', this.level).freeReward ?? [];
    this.getTweenGroupControl(this.animRise).play();
    const flash = new MClip(FLASH, undefined, 1);
    flash.autoRemove = true;
    effect.addChild(flash);
    for (const part of [image, group]) {
      // Both parts stay hidden for 500 ms, then turn visible and fade in over another 500, so they
      // stand there fully after one second.
      Object.assign(part, { visible: false, alpha: 0 });
      tween(part).wait(HALF_SECOND).to({ visible: true }).to({ alpha: 1 }, HALF_SECOND, 'cubicInOut');
    }
    tap(this.btnForward, () => {
      this.close();
      dispatchEvent(def.OPEN_VIP, Ladder.paid);
    });
  }
}
