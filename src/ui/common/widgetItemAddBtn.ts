/** @namespace inventory */
import { widget } from '#engine/skins/skinned';
import { tap } from '../tap.ts';

/** Chooses how many of an item. */
export class WidgetItemAddBtn extends widget('WidgetItemAddBtn') {
  /** its owner sets it */
  maxNum = 0;
  stepLength = 1;
  thisNum = 1;

  constructor() {
    super();
    this.tpUsedNum.touchEnabled = false; // typing is for fields whose owner reads them
    tap(this.bnAdd, this.funAdd, this);
    tap(this.bnReduce, this.funReduce, this);
    tap(this.bnMax, this.funMax, this);
    tap(this.bnMin, this.funMin, this);
    this.show(1);
  }

  funAdd(): void {
    this.show(Math.min(this.thisNum + this.stepLength, this.maxNum));
  }

  funReduce(): void {
    this.show(Math.max(this.thisNum - this.stepLength, 1));
  }

  funMax(): void {
    this.show(this.maxNum);
  }

  funMin(): void {
    this.show(1);
  }

  private show(count: number): void {
    this.thisNum = count;
    this.tpUsedNum.text = `${count}`;
  }
}
