/** @namespace campaign */
import { row } from '#engine/skins/skinned';
import { getItemIcon } from '#ui/rows/items';
import type { PotSlot } from './records.ts';
import { shareOf } from './share.ts';

interface Place {
  td: PotSlot;
  /** what is in the cauldron, and how many of it */
  coin: number;
  cn: number;
  ratio: readonly number[];
}

/** A thing, or a share that grows with the cauldron. */
export class IrLuckyRotaryDrawItem extends row<Place>()('IrLuckyRotaryDrawItem') {
  override dataChanged(): void {
    const { td, coin, cn, ratio } = this.data;
    const { lucky = 0, reward: [thing] = [] } = td;
    const [item = coin, count = 0] = lucky ? [coin, shareOf(ratio, lucky, cn)] : (thing ?? []);
    this.imLucky.visible = lucky > 0;
    if (lucky) this.imLucky.source = `XYDZP-DaJ0${lucky}_png`;
    this.imIcon.source = getItemIcon(item);
    this.lbNum.text = `${count}`;
    this.lbNum.visible = count > 1;
  }
}
