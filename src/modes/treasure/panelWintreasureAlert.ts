/** @namespace wintreasure */
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap, tapAloud } from '#ui/tap';

/** Whether the player is asked before other rivals come. */
export let isTips = true;
// Without this, a player who switched the question off would pass that choice on to whoever logs
// in next.
when(evtd.LOGOUT, () => {
  isTips = true;
});

/** Shrines that wait are emptied before other rivals come. */
export class PanelWintreasureAlert extends panel('PanelWintreasureAlert', { zOrder: Z.PANEL }) {
  override onCreate(): void {
    // Each tap on the tick changes isTips at once, so cancelling needs the value from opening:
    // true, one tap makes it false, cancel puts true back.
    const before = isTips;
    this.lbContent.text = str('lbWintreasureAlert');
    this.showTick();
    for (const part of [this.imCheck, this.imCheck2]) {
      tapAloud(part, () => {
        isTips = !isTips;
        this.showTick();
      });
    }
    tap(this.bnOk, this.onOk, this);
    tap(this.bnCancel, () => {
      isTips = before;
      this.close();
    });
  }

  private showTick(): void {
    this.imCheck.visible = !isTips;
  }

  private onOk(): void {
    const { wintreasure } = kuser;
    // The waiting getter builds a new array, so claims can't disturb this loop. They go out ahead
    // of the request for other rivals.
    for (const id of wintreasure.waiting) wintreasure.onClaim(id);
    this.close();
    wintreasure.onRefreshMatch();
  }
}
