import type { List } from '#engine/lists/list';
import type { Scroller } from '#engine/lists/scroller';
import { row } from '#engine/skins/skinned';
import { TOUCH } from '#engine/touch';
import { removeTweens, tween } from '#engine/tween';
import { callTwiceLater } from '#framework/plat/environment';

/** Three are seen, the middle one counts. */
const ROW = 60;
const SNAP = 100;

/** @namespace global */
export class WidgetQuizNumber extends row<number | null>()('WidgetQuizNumber') {
  protected override skinned(): void {
    this.touchEnabled = false; // a tap turns nothing
  }

  override dataChanged(): void {
    this.blNum.visible = this.data !== null;
    this.blNum.text = `${this.data ?? ''}`;
  }
}

/** A wheel of digits, which comes to rest with one of them in the middle. That one is lit, and told as chosen. */
export class Wheel {
  private values: readonly number[] = [];
  private isGone = false;

  constructor(
    private readonly scroller: Scroller,
    private readonly list: List,
    private readonly onChoice: (value: number) => unknown,
  ) {
    list.itemRenderer = WidgetQuizNumber;
    scroller.on('scrollEnd', this.snap, this);
    scroller.on(TOUCH.begin, this.hold, this);
  }

  /** The value that stands in the middle from now on is lit at once; the wheel turns there when it has been laid out. */
  fill(values: readonly number[], chosen: number): void {
    this.hold();
    this.scroller.stop();
    this.values = values;
    this.list.data = [null, ...values, null];
    this.light(values.indexOf(chosen));
  }

  private light(index: number): void {
    this.list.selectedIndex = index + 1;
    callTwiceLater(() => {
      if (!this.isGone) this.scroller.scrollV = index * ROW;
    });
  }

  private snap(): void {
    const index = Math.min(this.values.length - 1, Math.round(this.scroller.scrollV / ROW));
    if (index < 0) return;
    this.list.selectedIndex = index + 1;
    tween<Scroller>(this.scroller).to({ scrollV: index * ROW }, SNAP, 'quadOut');
    this.onChoice(this.values[index]);
  }

  private hold(): void {
    removeTweens(this.scroller);
  }

  end(): void {
    this.isGone = true;
    this.hold();
  }
}
