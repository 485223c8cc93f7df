/** @namespace misc */
import type { Box } from '#engine/display/box';
import type { SkinNode } from '#engine/skins/format';
import type { Label } from '#engine/text/label';
import type { AnySource } from '#framework/values/dataSource';
import { TabItem } from './tabItem.ts';

export interface BtnTabIrData {
  text?: string;
  /** the one of the list when there is none */
  skin?: string;
  /** the panel sets it and refreshes the bar */
  select?: boolean;
  selectColor?: number;
  unSelectColor?: number;
  /** fonts */
  fnt_s?: string;
  fnt_us?: string;
  txSize?: number;
  width?: number;
  height?: number;
  lock?: boolean;
  /** the lock's distance from the right edge */
  lockRight?: number;
  showDot?: boolean;
  dotSrc?: AnySource;
}

/** A tab whose look is up to its data. Its skin shows the states "normal", "selected" and "achieve". */
export class BtnTabIr extends TabItem<BtnTabIrData> {
  declare labelDisplay?: Label;
  declare imLock?: Box;
  declare imDot?: Box;
  /** the skin that the list gave it */
  private placed: string | SkinNode | undefined;
  private isPlaced = false;

  select(): void {
    this.currentState = 'selected';
  }

  unSelect(): void {
    this.currentState = 'normal';
  }

  achieve(): void {
    this.currentState = 'achieve';
  }

  protected override show(data: BtnTabIrData): void {
    if (!this.isPlaced) this.placed = this.skin;
    this.isPlaced = true;
    this.skin = data.skin ?? this.placed;
    if (data.select) this.select();
    else this.unSelect();
    this.width = data.width;
    this.height = data.height;
    this.showText(data);
    if (!this.imLock) return;
    this.imLock.visible = !!data.lock;
    if (data.lockRight !== undefined) this.imLock.right = data.lockRight;
  }

  private showText({ text, txSize, select, ...data }: BtnTabIrData): void {
    const { labelDisplay } = this;
    if (!labelDisplay) return;
    const look = {
      textColor: select ? data.selectColor : data.unSelectColor,
      fontFamily: select ? data.fnt_s : data.fnt_us,
      size: txSize,
    };
    for (const [name, value] of Object.entries(look)) {
      if (value !== undefined) Object.assign(labelDisplay, { [name]: value });
    }
    labelDisplay.text = text ?? '';
  }

  protected override follow({ showDot, dotSrc }: BtnTabIrData): void {
    if (!this.imDot) return;
    this.imDot.visible = !!showDot;
    this.showWhile(this.imDot, dotSrc);
  }
}
