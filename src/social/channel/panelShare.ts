/** @namespace kexSDK */
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneHour, OneSecond } from '#framework/time/serverTime';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { channelSdk } from '#net/channelSdk';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';

/** A share with friends, some times a day. */
export class PanelShare extends panel('PanelShare', { scaleMode: ScaleMode.SCALE }) {
  override onCreate(): void {
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    tap(this.btnShare, this.share, this);
    this.updateView();
    this.setInterval(this.showTime, this, OneSecond);
  }

  /**
   * Worked out afresh at each reading, so a new record from the server counts at once. Before the
   * first share `next` is one pause after time 0, long past.
   */
  private get shares() {
    const { count = 0, lastTime = 0 } = kuser.remote.fetch('dailyShare', {});
    const left = getConst('SHARE_COUNT_LIMIT', 3) - count;
    return { count, left, next: lastTime + getConst('SHARE_COUNT_TIME', 1) * OneHour };
  }

  updateView(): void {
    const { count, left } = this.shares;
    const rewards = Object.values(table.getAll('shareReward') ?? {}).map(({ fixReward }) => fixReward);
    // Shares beyond the table keep its last reward: with three rows, a count of 5 reads index 2.
    // An empty table gives index -1, hence the empty list.
    this.lsReward.data = rewards[Math.min(count, rewards.length - 1)] ?? [];
    this.lbCount.text = str('lbShareCounts', left);
    this.showTime();
  }

  /**
   * Runs each second and touches the countdown only, which goes blank when the pause is over or no
   * share is left.
   */
  private showTime(): void {
    const { left, next } = this.shares;
    const wait = next - getServerTime();
    this.lbTime.text = left > 0 && wait > 0 ? str('lbShareTime', duration2hhmmss(wait)) : '';
  }

  /** One more often counts only when the pause is over, but friends may always hear of the game. */
  private share(): void {
    channelSdk().invoke_inst('share', 2, null, (result: number) => {
      // The pause is judged when the host answers, not at the tap, so a share begun just before
      // its end can still count.
      if (result !== code.OK || getServerTime() <= this.shares.next) return;
      requestOnce(route.dailyShare, {}, () => this.destroyed || this.updateView());
    });
  }
}
